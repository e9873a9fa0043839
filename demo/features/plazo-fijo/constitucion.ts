/*
 * Quotes and creates time deposits. Validation and creation both go through `cotizar`, so the
 * limits and the rate are worked out again at creation and not taken from the client. Validation
 * stores nothing; creation hands an operation a callback that records either a certificate or an
 * ordinary deposit, depending on the kind. Amounts are in cents inside and become text in the
 * answers.
 */
import { CONST_CORE } from '../../../src/app/core/config/const-core';
import type { PlazoFijoResource as Plazos } from '../../../src/app/plazo-fijo/plazo-fijo.resource';
import { Api, Bank, dia, esHabil, formatCents, formatDay, hoy, instante, refuse, simbolo, toCents } from '../../ground';
import { emitir } from './certificados';
import { circular, circulares, interesDe, porciento } from './circulares';
import { depositos } from './vigentes';

const declaracion = [
  { habilitar: true, circulares: [98] },
  { texto: 'Conozco que el capital se ajusta por el valor de la <b>UVA</b>.', mostrar: true, checkbox: true },
  { texto: 'Texto reservado a la sucursal.', mostrar: false },
];

/** Checks the deposit and finds its rate. From one million on, the rate is better. */
function cotizar(idCircular: unknown, capital: number, plazo: number) {
  // The lines below rely on `refuse` not returning.
  const tipo = circular(idCircular) ?? refuse('El tipo de plazo fijo no está disponible.');
  // The negated comparison also refuses NaN, which `capital < minimum` would let through; the term
  // check works the same way. A minimum of 1000 means 100,000 cents here.
  if (!(capital >= tipo.montoMinimo * 100)) refuse('El monto es inferior al mínimo.');
  if (!(plazo >= tipo.plazoMinimo && plazo <= tipo.plazoMaximo)) refuse('El plazo no es válido.');
  // The due day is counted from today, as in the two routes that call this.
  if (!esHabil(dia(plazo))) refuse({ errorCode: 201, errorMessage: 'La fecha de vencimiento debe ser un día hábil.' });
  const rectificada = capital >= 100_000_000;
  // The two surcharges add up: the kind with rate 34 pays 35.5 for two million over 90 days, and
  // 34 for half a million over 30 days.
  return { tipo, rectificada, tasa: tipo.tasa + (rectificada ? 1 : 0) + (plazo >= 90 ? 0.5 : 0) };
}

export function constitucion(api: Api, bank: Bank): void {
  // Each part is sent as a JSON string of its own, not as an object.
  api.get('/privado/decjurada/obtener/plazofijo/:tipoAdh', () => declaracion.map((parte) => JSON.stringify(parte)));

  // The currency is read from the user's account, not from the path.
  api.get<Plazos['getCirculares']>('/privado/plazofijo/circulares/:moneda/:idCuenta', ({ usuario, params }) => ({
    circulares: circulares[bank.cuentaPropia(usuario, params.idCuenta).moneda],
  }));

  // The answer returns the request as `altaPlazoFijo` with its amount formatted; the creation
  // route expects it back under that name and parses the amount again.
  api.post<Plazos['validar']>('/privado/plazofijo/validar', ({ usuario, body }) => {
    const cuenta = bank.cuentaPropia(usuario, body.idCuentaDebito);
    const [capital, plazo] = [toCents(body.monto), Number(body.plazo)];
    const { tipo, tasa, rectificada } = cotizar(body.idCircular, capital, plazo);
    const interes = interesDe(capital, tasa, plazo);
    // Only companies pay this: interest of 100,000 cents costs them 3,000. A zero leaves
    // `impuestos` undefined, so no tax line is sent.
    const impuesto = usuario.tipo === 'empresa' ? Math.round(interes * 0.03) : 0;
    const { renovacion, plazoRenovacion, cantidadRenovaciones, capitalizaInteresesRenovacion } = body;
    return {
      altaPlazoFijo: { ...body, monto: formatCents(capital) },
      monedaSimbolo: simbolo(cuenta),
      denominacionComercial: tipo.descripcionComercial,
      interes: formatCents(interes),
      impuestos: impuesto ? [{ nombre: 'Retención de Ganancias', importe: formatCents(impuesto) }] : undefined,
      reembolso: formatCents(capital + interes - impuesto),
      fechaEmision: instante(hoy()),
      fechaVencimiento: instante(dia(plazo)),
      tasaNominalAnual: porciento(tasa),
      tasaEfectivaMensual: porciento((tasa * 30) / 365),
      tnaRectificada: rectificada,
      tnaRectificadaMensaje: rectificada ? 'Tasa <b>preferencial</b> por el monto.' : undefined,
      cantEquivalenteUVAs: tipo.indiceInicial && capital / 100 / Number(tipo.indiceInicial),
      periodosPrecancelables: tipo.tramosPrecancelacion?.map((tramo) => ({ cantDias: tramo.plazo, tasaAcordada: tramo.tasa })),
      renueva: renovacion,
      plazoRenovacion,
      cantidadRenovaciones,
      capitalizaInteresesRenovacion,
    };
  });

  api.post<Plazos['crear']>('/privado/plazofijo/crear', ({ usuario, body: { altaPlazoFijo: alta, conFirma } }) => {
    const { cliente } = usuario;
    const cuenta = bank.cuentaPropia(usuario, alta.idCuentaDebito);
    const [capital, plazo] = [toCents(alta.monto), Number(alta.plazo)];
    const { tipo, tasa } = cotizar(alta.idCircular, capital, plazo);
    // Drawn before the operation exists, because the receipt and the later deposit or certificate
    // must carry the same number.
    const numero = 700_000 + bank.nuevoId();
    // Capital, rate and term are fixed when the operation is created, but `hoy()` runs inside the
    // callback, so the deposit starts on the day of activation.
    const alActivar = () => {
      if (tipo.isCEDIP) emitir(bank, cliente, { numero, capital, tasa, plazo, cbu: cuenta.cbu });
      else depositos(cliente).push({ numero, tipo, cuenta, capital, tasa, plazo, desde: hoy(), renueva: alta.renovacion });
    };
    const operacion = {
      tipo: CONST_CORE.codigoOperacion.PLAZO_FIJO,
      descripcion: 'Constitución de Plazo Fijo',
      importe: capital,
      origen: cuenta,
      atributos: { Tipo: tipo.descripcionComercial, Vencimiento: formatDay(dia(plazo)) },
      comprobante: { fechaDeConstitucion: Date.now(), titulares: cliente.nombre, nroCertificadoPlazoFijo: numero, nroOperacion: numero },
      alActivar,
    };
    return bank.operaciones.crear(usuario, operacion, conFirma);
  });
}
