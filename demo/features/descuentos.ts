/*
 * Lets a customer discount eCheqs and paper cheques before their payment day. The read requests
 * supply candidates, rates and conditions; the final request creates an operation with the full
 * amount and an entry for the chosen account with the interest taken off. The cheques change only
 * in `alActivar`, which first checks that they are still available. eCheqs come from the wallet
 * shared with the eCheq feature, paper cheques from a map that only `deCpd` uses.
 */
import type { ConsultaEcheqs, DescuentosResource as Descuentos, Negociacion } from '../../src/app/descuentos/descuentos.resource';
import { Api, Bank, Cliente, Usuario, dia, fechaServidor, formatCents, hoy, instante, refuse, stateOf, toCents } from '../ground';
import { Echeq, anotarEcheq, echeqVisible, recibidosPor, terceros } from './echeq/cartera';

/**
 * Sent to the client as a limit and enforced again in `crear`.
 */
const MAXIMO = 5;
/**
 * A yearly percentage. `neto` divides by 1200, which is 100 for the percentage times 12 months:
 * 100,000 cents × (1 − 45.5 / 1200) gives 96,208 after rounding.
 */
const TASA_CPD = 45.5;
/** The discounts that were agreed at a branch, by their number. */
const ACUERDOS: Record<string, string> = { '10002000': 'TIPO_DESC_DIRECTO', '10003000': 'TIPO_DESC_CUSTODIA' };

/** The bank keeps a month's interest. */
const neto = (importe: number, tasa: number) => Math.round(importe * (1 - tasa / 1200));

export function descuentos(api: Api, bank: Bank): void {
  const funciones = ['ingresar', 'sign', 'sendToSign'];
  bank.permitir({ descontarEcheq: funciones, compraChequesCustodia: funciones });
  bank.notas.push('Descuento de eCheqs gestionado en filial: operación 10002000, o 10003000 desde custodia');
  deEcheqs(api, bank);
  deCpd(api, bank);
}

function deEcheqs(api: Api, bank: Bank): void {
  const acopio = bank.empresa('160', 'Acopio Las Rosas S.A.', { saldos: [['CC$', 90_000_000], ['CC$', 1_500_000]] }); // prettier-ignore
  bank.operador(acopio, '21650001', 'Nora Quiroga', 'Más eCheqs para descontar que los permitidos; una cuenta sin CPD');
  // Six eCheqs are active, one more than `MAXIMO`, and two are in custody. Payment days run from
  // 75 down to 40 days ahead. `(n * 5) % 8` yields 0, 5, 2, 7, 4, 1, 6, 3, so the amounts all
  // differ and do not follow the order of the dates.
  for (let n = 0; n < 8; n++) {
    const datos = { importe: 15_000_000 + ((n * 5) % 8) * 3_250_025, pago: dia(75 - n * 5), endosantes: n === 1 ? [terceros.marta] : [] };
    anotarEcheq(bank, { beneficiario: acopio, estado: n < 6 ? 'ACTIVO' : 'CUSTODIA', ...datos });
  }
  // Any type other than custody, negotiation included, looks for active eCheqs. They must be in
  // pesos and payable after today; one payable today is already out.
  const descontables = ({ cliente }: Usuario, tipoDescuento: string) =>
    recibidosPor(bank, cliente).filter(
      ({ estado, moneda, pago }) =>
        estado === (tipoDescuento === 'TIPO_DESC_CUSTODIA' ? 'CUSTODIA' : 'ACTIVO') && moneda === '1' && pago > hoy(),
    );
  // The rate rises by one point with the account's position: 42.75 for the first account and 43.75
  // for the second.
  const tasaDe = (usuario: Usuario, idCuenta: string) => 42.75 + usuario.cuentas.indexOf(bank.cuentaPropia(usuario, idCuenta));

  api.get<Descuentos['getLimites']>('/privado/echeq/find-limites', () => ({ limites: { cantMaximaActivos: MAXIMO } }));
  api.get<Descuentos['getCargaCheques']>('/privado/echeq/cargaCheques', ({ usuario, params }) => ({
    cheques: descontables(usuario, params.tipoDescuento)
      .filter((echeq) => cumple(echeq, params))
      .map((echeq) => ({ ...echeqVisible(echeq), idOperCheque: `OP${echeq.numero}` })),
  }));
  api.get<Descuentos['findTasa']>('/privado/echeq/findTasa', ({ usuario, params }) => ({
    tasa: tasaDe(usuario, params.accountId),
    idSubOperacion: 7,
  }));
  // The number and the type must agree: 10002000 is accepted as a direct discount, but asked for
  // as custody it gets error -1.
  api.get<Descuentos['operacionDDIF']>('/privado/echeq/OperacionDDIF', ({ params: { nroOperacion, tipoDescuento } }) =>
    ACUERDOS[nroOperacion] === tipoDescuento ? { errorCode: 0, tasa: 39.5, cnNroOperacion: `CN${nroOperacion}` } : { errorCode: -1 },
  );
  api.get<Descuentos['findCondiciones']>('/privado/echeq/find-condiciones', ({ params: { nroOperacion } }) => ({
    errorCode: 0,
    condiciones: [
      { tasa: 39.5, nroOperacion, comisionRechazo: '3.500,00', comisionAdmCabaGba: '850,00', comisionAdmInterior: '1.200,00', costoRescateSocio: '2.100,00',
        comisionGestionCabaGba: '0,35', comisionGestionInterior: '0,50', costoRescateAutomatico: '1.750,00' },
    ], // prettier-ignore
  }));
  api.get<Descuentos['getDDJJDescuento']>('/privado/echeq/DDJJDescuento', () => ({
    ddjjs: [
      {
        id: 1,
        orden: 1,
        titulo: 'Cupo MiPyme',
        texto: 'Declaro bajo juramento que la empresa reviste la condición de MiPyme y que su certificado está vigente.',
      },
      { id: 2, texto: 'Declaro que los fondos se destinarán a capital de trabajo.' },
    ],
  }));

  // Both kinds of eCheq discount end here; `tipoDescuento` decides which eCheqs are eligible.
  function crear(usuario: Usuario, body: Negociacion, tipoDescuento: string, descripcion: string, conFirma: string) {
    // Looks the eCheqs up afresh on each call and refuses if one is missing. It runs at the
    // request and again on activation, because an eCheq may have been used in between.
    const disponibles = () =>
      body.cheques.map(
        ({ chequeId }) =>
          descontables(usuario, tipoDescuento).find(({ id }) => id === chequeId) ??
          refuse({ codigoError: -1, errorMessage: 'Un eCheq ya no puede descontarse.' }),
      );
    // Availability is tested while the list is built, so a missing eCheq is reported before an
    // excess.
    if (disponibles().length > MAXIMO) refuse({ codigoError: -1, errorMessage: 'Se superó el máximo de eCheqs.' });
    const destino = bank.cuentaPropia(usuario, body.idCuentaOrigen);
    const importe = toCents(body.montoTotal);
    // At 42.75, a total of 1,200,000 cents leaves 1,157,250 for the account. The operation's own
    // `importe` stays at the full total.
    const partidas = [{ cuenta: destino, importe: neto(importe, tasaDe(usuario, destino.id)) }];
    // `disponibles()` finishes before the first holder is changed, so if one eCheq is refused,
    // none of them moves to the bank.
    const alActivar = () => disponibles().forEach((echeq) => (echeq.tenedor = { nombre: 'BANCO ORVALENTA', cuit: '30500000000' }));
    const atributos = { 'Cantidad de eCheqs': String(body.cheques.length) };
    return bank.operaciones.crear(usuario, { tipo: 121, descripcion, importe, destino, partidas, atributos, alActivar }, conFirma);
  }
  // Here `body.tipoDescuento` is used as a yes or no: any truthy value means custody.
  api.post<Descuentos['generarOperacionDescuento']>('/privado/echeq/generar-operacion-descuento/:conFirma', ({ usuario, params, body }) =>
    crear(usuario, body, body.tipoDescuento ? 'TIPO_DESC_CUSTODIA' : 'TIPO_DESC_DIRECTO', 'Descuento de eCheqs', params.conFirma),
  );
  api.post<Descuentos['generarOperacionNegociado']>('/privado/echeq/operacion-negociado/:conFirma', ({ usuario, params, body }) =>
    crear(usuario, body, 'TIPO_DESC_NEGOCIACION', 'Negociación de eCheqs', params.conFirma),
  );
}

/**
 * Filters arrive as text, and an empty or missing one is ignored. Dates are compared as numbers
 * without dashes, so 1 June 2030 counts as 20300601, and amounts are compared in pesos, not cents.
 * The endorser filter looks at the last endorser only; an eCheq without endorsers fails it.
 */
function cumple(echeq: Echeq, consulta: { [Campo in keyof ConsultaEcheqs]: string }): boolean {
  const entre = (valor: number, desde?: string, hasta?: string) => (!desde || valor >= Number(desde)) && (!hasta || valor <= Number(hasta));
  const es = (valor: string | undefined, buscado: string) => !buscado || valor === buscado;
  return (
    entre(Number(echeq.emision.replaceAll('-', '')), consulta.fechaEmisionDesde, consulta.fechaEmisionHasta) &&
    entre(Number(echeq.pago.replaceAll('-', '')), consulta.fechaPagoDesde, consulta.fechaPagoHasta) &&
    entre(echeq.importe / 100, consulta.importeDesde, consulta.importeHasta) &&
    es(echeq.numero, consulta.nroCheque) &&
    es(echeq.emisor.cuit, consulta.cuitEmisor) &&
    es(echeq.endosantes.at(-1)?.cuit, consulta.cuitEndosante)
  );
}

/** A customer's paper cheques in custody all belong to the first checking account in pesos. */
function deCpd(api: Api, bank: Bank): void {
  // The factory builds a new map for each client, so a discount by one customer does not touch the
  // cheques of another.
  const enCustodia = stateOf<Cliente, Map<string, number>>(
    () =>
      new Map([
        ['62000403', 123_456_00],
        ['62000117', 76_544_00],
        ['62000285', 310_250_75],
      ]),
  );

  // Sent with a decimal comma, as '45,5'.
  api.get<Descuentos['getTasaCpd']>('/privado/echeq/tasaCpd', () => ({ tasa: String(TASA_CPD).replace('.', ',') }));
  api.get<Descuentos['getAvisoCpd']>('/privado/echeq/avisoCpd', () => ({ aviso: 'La solicitud queda sujeta a la aprobación del Banco.' }));
  api.get<Descuentos['getChequesCpd']>('/privado/echeq/cargaChequesCpd', ({ usuario, params }) => {
    // For any other account the answer has no `cheques` key at all.
    if (bank.cuentaPropia(usuario, params.numeroCuenta) !== usuario.cuentas.find(({ descripcionCorta }) => descripcionCorta === 'CC$'))
      return {};
    // The starting cheques fall due 60, 45 and 30 days from today.
    const cheques = [...enCustodia(usuario.cliente)].map(([nroCheque, importe], n) => ({
      nroCheque, importe: formatCents(importe), fechaVto: fechaServidor(instante(dia(60 - n * 15))), icCelular: n === 1 ? 'Y' : 'N',
      cuenta: '00012345678', banco: '072', sucursal: '034', nroOperacion: 880_100 + n, idOperCheque: `CPD${nroCheque}`,
    })); // prettier-ignore
    return { cheques };
  });

  api.post<Descuentos['generarOperacionCPD']>('/privado/echeq/operacion-cheque-CPD/:conFirma', ({ usuario, params, body }) => {
    const destino = bank.cuentaPropia(usuario, body.idCuentaOrigen);
    const importe = toCents(body.importeTotal);
    // The map's keys are strings, so a numeric cheque number would not be found without this
    // conversion.
    const numeros = body.cheques.map(({ nroCheque }) => String(nroCheque));
    // All numbers are checked before the first is removed, so a refusal leaves the custody as it
    // was.
    const alActivar = () => {
      const cheques = enCustodia(usuario.cliente);
      if (!numeros.every((numero) => cheques.has(numero))) refuse('Un cheque ya no está en custodia.');
      for (const numero of numeros) cheques.delete(numero);
    };
    // Paper cheques use the fixed rate that `tasaCpd` reports, whatever the account.
    const partidas = [{ cuenta: destino, importe: neto(importe, TASA_CPD) }];
    const operacion = {
      tipo: 122,
      descripcion: 'Descuento de CPD',
      importe,
      destino,
      partidas,
      atributos: { Cheques: numeros.join(', ') },
      alActivar,
    };
    return bank.operaciones.crear(usuario, operacion, params.conFirma);
  });
}
