/*
 * Serves a merchant platform: requests to be paid card coupons in advance, and the search of
 * settlements credited to the merchant. The first half keeps no state of its own; whether a client
 * has a pending or active request is read from the bank's operations, with a few companies fixed
 * in one situation. The second half generates 180 settlements per client by formula, and its list,
 * totals, CSV and PDF all draw on that same set. Searches go through `cumple`, while a single
 * settlement is found by number and date.
 */
import type {
  Consulta,
  CuentaComercio,
  PedidoLiquidacion,
  PlataformaComerciosResource as Comercios,
} from '../../src/app/plataforma-comercios/plataforma-comercios.resource';
import {
  Api,
  Bank,
  Cliente,
  Cuenta,
  Usuario,
  cuentaVisible,
  dia,
  formatCents,
  hoy,
  noData,
  pdf,
  pendiente,
  refuse,
  stateOf,
  toCents,
} from '../ground';
import { ADELANTO_DE_CUPONES } from './registro-operaciones';

/**
 * Serves both as the description of new operations and as the filter that finds them again, so the
 * two uses must share this constant.
 */
const ADELANTO = 'Pago Anticipado de Cupones';
/**
 * In cents, that is 3,000,000.00.
 */
const LIMITE = 300_000_000;
/**
 * Numbers run from 48200100 to 48200106. There are seven merchants and seven entries in `MEDIOS`,
 * so a given merchant appears with the same processor and card in all its settlements; changing
 * the length of one list ends that pairing.
 */
const COMERCIOS = ['CB', 'VI', 'MA', 'VI', 'CB', 'VI', 'CB'].map((marca, n) => ({
  nroComercio: String(48_200_100 + n),
  marca,
  filial: String(7 + n),
}));
const MEDIOS = [
  ['Cabal', 'Cabal', 'Credito'], ['Payway', 'Visa', 'Debito'], ['Fiserv', 'Mastercard', 'Credito'],
  ['Cabal', 'Cabal', 'Debito'], ['Payway', 'Visa', 'Credito'], ['Payway', 'Amex', 'Credito'], ['Fiserv', 'Mastercard', 'Debito'],
]; // prettier-ignore

export function plataformaComercios(api: Api, bank: Bank): void {
  bank.permitir({ consultaAcreditaciones: ['ingresar'], pagoExcedentes: ['ingresar', 'firmar', 'enviarFirma'] });
  // `n` is a single digit that completes both the company number and the user's document. The
  // client is returned because the handlers below compare clients by identity.
  const empresa = (n: number, nombre: string, muestra: string, mas?: Partial<Usuario>) =>
    bank.operador(bank.empresa(`25${n}`, `${nombre} S.R.L.`), `2255000${n}`, nombre, muestra, mas).cliente;
  const sinComercios = empresa(1, 'Ramiro Ibarra', 'Sin comercios ni acreditaciones');
  const sinCupo = empresa(2, 'Sonia Juárez', 'Sin calificación para adelantar cupones');
  const activo = empresa(3, 'Tomás Krause', 'Ya adelanta sus cupones');
  const enCurso = empresa(4, 'Úrsula Lema', 'Con un pedido de adelanto en curso');
  empresa(5, 'Víctor Molina', 'Sin permisos de comercio ni de WhatsApp', { sinPermisos: ['consultaAcreditaciones', 'contactoWhatsapp'] });

  acreditaciones(api, sinComercios);

  // The figures are fixed texts that agree with each other: 1.8% off 100,000 leaves 98,200.00;
  // 1.48% of that is 1,453.36; the difference is 96,746.64. Changing one means recalculating the
  // rest.
  api.get<Comercios['getTasaCupones']>('/privado/plataformaComercio/consultaPagoQuelvarCuponesTasas', () => ({
    consultaPagoQuelvarCuponesDTO: {
      montoVenta: '100.000', arancel: '1,8', plazoPago: 14, montoNeto: '98.200,00', costoAnticipoTasa: '1,48',
      tna: '45,00', tea: '56,31', cftea: '56,31', costoAnticipo: '1.453,36', costoTotal: '96.746,64',
    }, // prettier-ignore
  }));
  api.get<Comercios['consultaOperacionVrq']>('/privado/plataformaComercio/consultaSolicitudesPreviasVRQ', ({ usuario }) => {
    // The `Comercios` attribute is set by `generarOperacionCupones` below; renaming it there would
    // hide new requests from this query.
    const pedidos = bank.operaciones
      .de(usuario)
      .filter(({ descripcion, atributos }) => descripcion === ADELANTO && atributos?.['Comercios']);
    // Pending is tested before active, so a client with an accepted request and a newer one still
    // waiting is told about the waiting one.
    if (usuario.cliente === enCurso || pedidos.some(pendiente)) {
      return { solicitudPreviaVRQ: { tieneVrqPendiente: true, mensaje: 'Tu solicitud espera su firma o su activación.' } };
    }
    // A request that is neither pending nor accepted leaves the client as if it had never asked,
    // free to ask again.
    if (usuario.cliente !== activo && !pedidos.some(({ estado }) => estado === 'Aceptada')) return {};
    return { solicitudPreviaVRQ: { tieneVrqActivo: true, mensaje: 'Ya tenés el servicio activo; para modificarlo dirigite a tu filial.' } };
  });
  api.get<Comercios['getComercio']>('/privado/plataformaComercio/findcomercio', ({ usuario: { cliente, cuentas } }) =>
    cliente === sinComercios
      ? {}
      : { comerciosDTO: { comercios: COMERCIOS, cuentas: cuentas.filter(({ moneda }) => moneda === '1').map(cuentaVisible) } },
  );
  api.get<Comercios['getLimiteMonto']>('/privado/plataformaComercio/consultaCupoMasivo', ({ usuario }) => ({
    consultaCupoMasivoDTO: { monto: formatCents(usuario.cliente === sinCupo ? 0 : LIMITE), fechaVigencia: dia(180) },
  }));
  api.post<Comercios['postAdhesionVRQ']>('/privado/plataformaComercio/sendMailSolicitarAdhesionVRQ', () => ({ errorCode: 0 }));
  api.post<Comercios['generarOperacionCupones']>(
    '/privado/plataformaComercio/crearOperacionPagoQuelvarCupones/:conFirma',
    ({ usuario, body, params }) => {
      const importe = toCents(body.importeTotal);
      // The limit itself is allowed: 3,000,000.00 passes and 3,000,000.01 is refused.
      if (importe > LIMITE) refuse('El monto supera el límite precalificado.');
      const destino = bank.cuentaPropia(usuario, body.cuentaComercio);
      const atributos = { Comercios: body.cupones.map(({ nroComercioCUIT }) => nroComercioCUIT).join(', '), Vigencia: body.fechaVigencia };
      // This operation opens a line of credit: no money moves.
      return bank.operaciones.crear(
        usuario,
        { tipo: ADELANTO_DE_CUPONES, descripcion: ADELANTO, importe, destino, partidas: [], atributos },
        params.conFirma,
      );
    },
  );

  api.post<Comercios['postPaxumo']>('/privado/plataformaComercio/accesoPlataformaPaxumo', () => ({ url: ' /sitio/paxumo ' }));
  api.page('/sitio/paxumo', (c) => c.html('<h1>Portal Paxumo</h1>'));
}

function comoCuentaDeComercio({ descripcionCorta, cuentaFormateada }: Cuenta): CuentaComercio {
  // The part before the first separator is dropped. `Number` removes leading zeros, so a text
  // shaped like 'A-012-345/6' gives branch 12, number 345 and check digit 6.
  const [, sucursal, numero, digitoVerificador] = cuentaFormateada.split(/[-/]/).map(Number);
  return { tipoCuenta: { descripcionCorta }, sucursal: { numero: sucursal }, numero, digitoVerificador };
}

/** Two settlements every other day for six months; the fifth is a chargeback, which has no gross amount. */
const liquidaciones = stateOf(({ cuentas }: Cliente) =>
  Array.from({ length: 180 }, (_, n) => {
    // Positions 1, 10, 19 and so on go to the dollar account. A client without one gets
    // `undefined` here, and those settlements fall back to pesos.
    const enDolares = cuentas.find(({ moneda }) => moneda === '2' && n % 9 === 1);
    // Settlements use their own currency codes, 0 for pesos and 20 for dollars, unlike the '1' and
    // '2' of the accounts.
    const moneda = enDolares ? 20 : 0;
    // All arithmetic is in cents. The multiplication and remainder scatter the amounts without
    // randomness, so they repeat on every run: position 2 gives 38 steps of 61,025 over 4,500,000,
    // which is 6,818,950, or 68,189.50.
    const bruto = n === 4 ? 0 : (enDolares ? 12_000 : 4_500_000) + ((n * 7919) % 50) * (enDolares ? 350 : 61_025);
    // Only every third settlement carries a financial cost. Position 0 has a gross of 4,500,000
    // less 81,000, 135,000 and 180,000, which leaves a net of 4,104,000, or 41,040.00.
    const [descuento, impuestos, costo] = [0.018, 0.03, n % 3 ? 0 : 0.04].map((parte) => Math.round(bruto * parte));
    const importe = (centavos: number) => ({ monto: centavos / 100, moneda });
    const [nombre, marcaTarjeta, tipoTarjeta] = MEDIOS[n % MEDIOS.length];
    // Positions 0 and 1 fall on today, 2 and 3 two days earlier, and so on, with numbers
    // descending from 90500. Peso settlements alternate between the first and the last peso
    // account, because `at(-0)` is the first element and `at(-1)` the last; the client must have
    // at least one. The chargeback has a fixed negative net, since its gross is zero.
    return {
      fecha: { string: dia(-2 * Math.floor(n / 2)) },
      nroLiquidacion: 90_500 - n,
      nroComercio: COMERCIOS[n % COMERCIOS.length].nroComercio,
      procesadora: { nombre },
      medioDePago: { marca: (n % MEDIOS.length) + 1, marcaTarjeta, tipoTarjeta, descripcion: `${marcaTarjeta} ${tipoTarjeta}` },
      cuenta: comoCuentaDeComercio(enDolares ?? cuentas.filter(({ moneda }) => moneda === '1').at(-(n % 2))!),
      tipoDeCupon: n === 4 ? 'Contracargo' : 'Ventas en un pago',
      neto: importe(n === 4 ? -9_800_000 : bruto - descuento - impuestos - costo),
      bruto: importe(bruto),
      descuento: importe(descuento),
      impuestos: importe(impuestos),
      costoFinanciero: importe(costo),
    };
  }),
);

type Liquidacion = ReturnType<typeof liquidaciones>[number];

function acreditaciones(api: Api, sinComercios: Cliente): void {
  const todas = ({ cliente }: Usuario) => (cliente === sinComercios ? [] : liquidaciones(cliente));
  const buscar = (usuario: Usuario, consulta: Consulta) => todas(usuario).filter((liquidacion) => cumple(liquidacion, consulta));
  // The number may arrive as text, as in the PDF route, hence the conversion. The date has to
  // match as well.
  const una = (usuario: Usuario, pedido: PedidoLiquidacion) =>
    todas(usuario).find(({ nroLiquidacion, fecha }) => nroLiquidacion === Number(pedido.nroLiquidacion) && fecha.string === pedido.fecha) ??
    noData();
  // Adds in cents and divides once at the end, so decimals do not drift. The currency is that of
  // the first settlement; an empty list gives 0 and no currency.
  const total = (lista: Liquidacion[], campo: 'neto' | 'bruto' | 'descuento' | 'impuestos' | 'costoFinanciero') => ({
    monto: lista.reduce((suma, liquidacion) => suma + toCents(liquidacion[campo].monto), 0) / 100,
    moneda: lista[0]?.neto.moneda,
  });

  api.get<Comercios['getComercioData']>('/privado/plataformaComercio/plataformaComercio', ({ usuario }) => {
    // Fourteen settlements run twice through the seven entries of `MEDIOS`, enough to offer every
    // processor and brand. The lists therefore contain repeats.
    const primeras = todas(usuario).slice(0, 14);
    const marcaTarjetaSimplificado = primeras.map(({ medioDePago }) => medioDePago.marcaTarjeta);
    return {
      filtros: {
        cuentas: primeras.map(({ cuenta }) => cuenta),
        procesadoras: primeras.map(({ procesadora }) => procesadora),
        marcaTarjetaSimplificado,
      },
    };
  });
  api.post<Comercios['getAcreditaciones']>('/privado/plataformaComercio/acreditaciones', ({ usuario, body }) => {
    const dias = new Map<string, Liquidacion[]>();
    for (const liquidacion of buscar(usuario, body)) {
      // The currency is part of the key so that pesos and dollars of one day are never added
      // together. For a client with a dollar account, today yields two rows of one settlement
      // each. The map keeps insertion order, so rows stay newest first.
      const clave = liquidacion.fecha.string + liquidacion.neto.moneda;
      dias.set(clave, [...(dias.get(clave) ?? []), liquidacion]);
    }
    const filas = [...dias.values()].map((lista) => ({
      fecha: lista[0].fecha,
      neto: total(lista, 'neto'),
      cantLiquidaciones: lista.length,
    }));
    return filas.length ? { acreditaciones: { acreditaciones: filas } } : {};
  });
  api.post<Comercios['postAcreditacionesTotales']>('/privado/plataformaComercio/acreditacionesTotales', ({ usuario, body }) => {
    const lista = buscar(usuario, body);
    // The names are matched by position with the list of fields below, so both must keep the same
    // order.
    const [totalNeto, totalBruto, totalComisiones, totalImpuestos, totalCFT] = (
      ['neto', 'bruto', 'descuento', 'impuestos', 'costoFinanciero'] as const
    ).map((campo) => total(lista, campo));
    return { liquidacionesTotales: { totalNeto, totalBruto, totalComisiones, totalImpuestos, totalCFT, acreditacionesDetalladas: lista } };
  });
  api.post<Comercios['postAcreditacionParticular']>('/privado/plataformaComercio/acreditacionParticular', ({ usuario, body }) => ({
    acreditacion: una(usuario, body),
  }));
  api.post<Comercios['postCsv']>('/privado/plataformaComercio/generarCsv', ({ usuario, body }) => {
    // Semicolons separate the columns because the net amount is written with a decimal point and
    // no formatting. A search without results still yields the header row.
    const lineas = buscar(usuario, body).map((l) =>
      [l.fecha.string, l.nroLiquidacion, l.nroComercio, l.procesadora.nombre, l.neto.monto].join(';'),
    );
    return new Response(['Fecha;Liquidacion;Comercio;Procesadora;Neto', ...lineas].join('\n'), { headers: { 'Content-Type': 'text/csv' } });
  });
  api.get('/privado/plataformaComercio/getAcreditacionParticularPdf', ({ usuario, params }) => {
    const { nroLiquidacion, nroComercio, neto } = una(usuario, params);
    return pdf(`Liquidación ${nroLiquidacion}`, [`Comercio ${nroComercio}`, `Neto ${formatCents(toCents(neto.monto))}`]);
  });
}

function cumple(
  liquidacion: Liquidacion,
  { flag, desde, hasta, moneda, cuentas, procesadoras, marcaTarjetaSimplificado, comercios }: Consulta,
): boolean {
  // Dates are compared as text, which works because YYYY-MM-DD sorts chronologically.
  const { string: fecha } = liquidacion.fecha;
  // Both ends of the period are included, so flag 7 starts six days back; without `desde`, the
  // flag must be 7, 3 or 6. The currency is tested against null because 0 is a real code, pesos.
  // For the lists, null means no filter, whereas an empty list matches nothing. An account is
  // matched by number and check digit, without its branch.
  return (
    fecha >= (desde ?? dia(-{ 7: 6, 3: 90, 6: 180 }[flag!])) &&
    fecha <= (hasta ?? hoy()) &&
    (moneda === null || moneda === liquidacion.neto.moneda) &&
    (!cuentas ||
      cuentas.some(
        ({ numero, digitoVerificador }) =>
          numero === liquidacion.cuenta.numero && digitoVerificador === liquidacion.cuenta.digitoVerificador,
      )) &&
    (!procesadoras || procesadoras.some(({ nombre }) => nombre === liquidacion.procesadora.nombre)) &&
    (!marcaTarjetaSimplificado || marcaTarjetaSimplificado.includes(liquidacion.medioDePago.marcaTarjeta)) &&
    (!comercios || comercios.some(({ nroComercio }) => nroComercio === liquidacion.nroComercio))
  );
}
