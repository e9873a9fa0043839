/*
 * Answers the requests for card-free cash withdrawals. The private routes list a customer's orders
 * and create new ones, and the public ones take a request that carries no user. A posted order
 * goes to the bank as an operation first, and it joins the customer's list when that operation's
 * activation callback runs. Both groups of routes share the amounts and the rejected document
 * number.
 */
import type { DinvexaResource as Dinvexa, Orden } from '../../src/app/dinvexa/dinvexa.resource';
import type { RetiroDineroResource as Retiro } from '../../src/app/retiro-dinero/retiro-dinero.resource';
import { Api, Bank, Cliente, Cuenta, dia, formatCents, instante, refuse, stateOf, toCents } from '../ground';

/**
 * The ids start at 1. The first two amounts, 500_000 and 1_000_000 cents, get aptAnonimoBM 1 and
 * the two larger ones get 0.
 */
const IMPORTES = [500_000, 1_000_000, 2_000_000, 5_000_000].map((centavos, n) => ({
  id: n + 1,
  importe: formatCents(centavos),
  aptAnonimoBM: n < 2 ? 1 : 0,
}));
const RECHAZADO = '11111111';

/**
 * Builds a pending order dated now. The seeded orders spread this result and then override its
 * date and state, so those keys must come after the spread.
 */
const orden = (referencia: string | undefined, tipo: string, numero: string, cuenta: Cuenta, centavos: number): Orden => ({
  referencia,
  tipoNroDocumento: `${tipo} ${numero}`,
  documento: { descripcionDocumento: `${tipo} ${numero}`, numeroDocumento: numero },
  cuenta: { tipoCuenta: cuenta.descripcionCorta, cuentaPBF: cuenta.cuentaFormateada },
  importe: `$${formatCents(centavos)}`,
  fechaCreacion: Date.now(),
  estadoODE: 'Pendiente de cobro',
});

/** Cash withdrawals without a card: a customer's orders, and the request that needs no login. */
export function dinvexa(api: Api, bank: Bank): void {
  bank.notas.push(`Retiro sin ingresar: /#/retiro-dinero-digDoc. El documento ${RECHAZADO} es rechazado, también en una orden.`);
  // Only the customer's first account is used, so a customer needs at least one. The newer order
  // comes first, the same order that unshift keeps later.
  const ordenes = stateOf(({ cuentas: [cuenta] }: Cliente): Orden[] => [
    { ...orden('Mamá', 'DNI', '12.345.678', cuenta, 1_000_000), fechaCreacion: instante(dia(-6)), estadoODE: 'Cobrada' },
    { ...orden('Tía Rosa', 'LC', '4.567.890', cuenta, 500_000), fechaCreacion: instante(dia(-40)), estadoODE: 'Vencida' },
  ]);

  api.get<Dinvexa['getAll']>('/privado/dinvexa/getAll', ({ usuario }) => ordenes(usuario.cliente));
  api.get<Dinvexa['getImportes']>('/privado/dinvexa/findImportes', () => IMPORTES);
  api.post<Dinvexa['save']>('/privado/dinvexa/generarDinvexa', ({ usuario, body }) => {
    const documento = String(body.numeroDoc);
    if (documento === RECHAZADO) refuse('El documento no está habilitado para extracciones.');
    const origen = bank.cuentaPropia(usuario, body.idCuenta);
    const importe = toCents(body.importeDebitar);
    const comprobante = {
      tipoDocumento: body.tipoDocumento, documento, cuentaFormateada: origen.cuentaFormateada, simboloMonedaCtaDebito: '$', montoTotal: formatCents(importe),
      fechaPago: Date.now(), fechaVencimiento: instante(dia(2)), correo: body.mail, anotacionPersonal: body.anotacionPersonal,
    }; // prettier-ignore
    const alActivar = () => {
      // This runs on activation, so an order that is still waiting for signatures does not show in
      // getAll.
      ordenes(usuario.cliente).unshift(orden(body.anotacionPersonal, body.tipoDocumento, documento, origen, importe));
      return { datosAdicionales: bank.enviarCodigo('la orden de extracción', 8) };
    };
    return bank.operaciones.crear(
      usuario,
      { tipo: 59, descripcion: 'Orden de extracción', importe, origen, comprobante, alActivar },
      body.conFirma,
    );
  });

  api.get<Retiro['getProvincias']>('/publico/retirodinero/provincias', () => ({
    provincias: ['Buenos Aires', 'Ciudad de Buenos Aires', 'Córdoba', 'Entre Ríos', 'Mendoza', 'Santa Fe'].map((description) => ({
      description,
    })),
  }));
  api.get<Retiro['getImportes']>('/publico/retirodinero/findImportes/:version', () => IMPORTES);
  api.post<Retiro['altaSolicitudODE']>('/publico/retirodinero/altaSolicitudOde', ({ body }) => {
    if (!body.dniFrente || !body.dniDorso) refuse('Faltan las imágenes del documento.');
    // Here the rejected document gives a normal answer with errorCode -1, while the private route
    // refuses the whole request.
    return String(body.numeroDocumento) === RECHAZADO
      ? { errorCode: -1, errorMessage: 'El documento no es de un asociado.' }
      : { errorCode: 0 };
  });
}
