/*
 * Decides whether a company can ask for an advance and gathers what the form needs. The steps run
 * one after another: an earlier request, then merchants and accounts, then the limit. An obstacle
 * is returned as a value, while a failure other than "found nothing" rejects the promise.
 */
import { foundNothing } from '../../core/http/outcome';
import { toCents } from '../../core/money';
import type { PlataformaComerciosResource, Tasas } from '../plataforma-comercios.resource';
import type { Adelanto, Impedimento } from './adelanto';

/**
 * The line breaks in the message are visible because the screen that shows it uses `white-space:
 * pre-line`.
 */
const SIN_COMERCIOS: Impedimento = {
  titulo: 'No encontramos comercios asociados a tu CUIT',
  mensaje:
    'Para usar el servicio de Pago Anticipado de Cupones (VRQ) necesitás ventas acreditadas.\n\nSi actualmente utilizás el servicio de cobro anticipado con Payway/Fiserv, deberás gestionar primero la BAJA con ese proveedor antes de solicitar el servicio en el Banco.',
  pedido: { texto: 'Solicitar Adhesión', tieneComercio: 'NO' },
};

const NO_PRECALIFICADO: Impedimento = {
  titulo:
    'Aún no contás con calificación vigente para la línea de Pago Quelvar de Cupones. Vamos a derivar el pedido a tu filial habitual.',
  pedido: { texto: 'Solicitar Precalificación', tieneComercio: 'SI' },
};

/** Undefined if the bank refuses the request because it found nothing. */
const siHay = <T>(respuesta: Promise<T>): Promise<T | undefined> =>
  respuesta.catch((fallo: unknown) => (foundNothing(fallo) ? undefined : Promise.reject(fallo)));

/** Checks with up to three requests if the company can ask for an advance. The first obstacle ends the check. */
export async function precalificar(resource: PlataformaComerciosResource, tasas: Tasas): Promise<Adelanto | Impedimento> {
  // If the bank finds nothing, there is no earlier request and the check goes on.
  const previa = (await siHay(resource.consultaOperacionVrq()))?.solicitudPreviaVRQ;
  if (previa?.tieneVrqPendiente) return { titulo: 'Solicitud pendiente', mensaje: previa.mensaje };
  if (previa?.tieneVrqActivo) {
    // The text before the first semicolon is the title: "Activo; ya tenés uno" gives "Activo" and
    // "Ya tenés uno". Anything after a second semicolon is dropped.
    const [titulo, resto = ''] = String(previa.mensaje ?? '').split(';');
    return { titulo, mensaje: resto.trim().replace(/^./, (inicial) => inicial.toUpperCase()) };
  }

  const { comercios, cuentas } = (await siHay(resource.getComercio({})))?.comerciosDTO ?? {};
  if (!Array.isArray(comercios) || !comercios.length) return SIN_COMERCIOS;

  const { consultaCupoMasivoDTO: cupo, fechaVigencia } = (await siHay(resource.getLimiteMonto())) ?? {};
  // `|| 0` turns NaN into 0, so a missing or unreadable limit counts as no limit.
  const limite = toCents(cupo?.monto) || 0;
  if (limite <= 0) return NO_PRECALIFICADO;
  // An account without an id is left out because `solicitudDe` sends the id to the bank.
  const propias = Array.isArray(cuentas) ? cuentas.filter((cuenta) => cuenta.id) : [];
  return {
    tasas,
    limite,
    fechaVigencia: cupo?.fechaVigencia ?? fechaVigencia,
    cuentas: propias,
    comercios,
    lineas: [],
  };
}
