/*
 * Holds the data side of a deposit, without any screen: the request body, the rows shown before
 * and after it, and the reading of the answer. Totals are added in whole cents and turned into
 * text or a number only at the end. The functions take a list that must hold at least one cheque,
 * and treat one cheque differently from several. The currency sign comes from the first cheque, so
 * all must share its currency.
 */
import { outcome, reasonOf } from '../../core/http/outcome';
import { formatCents } from '../../core/money';
import { OperacionAFirmar, Resultado, fallida, leerResultado } from '../../segundo-factor';
import type { CuentaPropia } from '../../shared/cuenta/cuentas-propias.service';
import type { Fila } from '../../shared/dato/filas.component';
import { currencySymbolEcheq } from '../../shared/formats/importes';
import { datosDelCheque } from '../campos/datos';
import { Cheque, centavosDe, fechaDe, importeDe, montoDe } from '../cheque';
import type { RespuestaDeposito } from '../echeq.resource';

/**
 * Cents avoid rounding errors in the sum. One amount that can't be read makes the whole total NaN.
 */
const total = (cheques: Cheque[]) => cheques.reduce((suma, cheque) => suma + centavosDe(cheque), 0);

const totalCon = (signo: string, cheques: Cheque[]) => `${signo} ${formatCents(total(cheques))}`;

/** The bank expects the total of one cheque as displayed text, but that of several as a number. `nombreBenef` is the issuer's name. */
export const cuerpoDeDeposito = (cheques: Cheque[], cuenta: CuentaPropia) => ({
  cheques: cheques.map((cheque) => ({
    nroCheque: cheque.chequeNumero,
    idCheque: cheque.chequeId,
    fechaPago: fechaDe(cheque.fechaPago),
    cmc7: cheque.cmc7,
    nombreBenef: cheque.emisorRazonSocial,
    cuitEmisor: cheque.emisorCuitFormat,
    tipoDocBenef: cheque.tenencia?.documentoTipo,
    documentoBenef: cheque.tenencia?.documento,
    monto: montoDe(cheque),
  })),
  montoTotal: cheques.length > 1 ? total(cheques) / 100 : cheques[0].monto,
  idCuentaOrigen: cuenta.id,
});

export function datosPorDepositar(cheques: Cheque[]): Fila[] {
  // A single cheque gets its full details. Several get a summary, with their numbers on separate
  // lines.
  if (cheques.length === 1) return datosDelCheque(cheques[0]);
  return [
    ['Cantidad de Cheques', cheques.length],
    ['Nro. de Cheques', cheques.map(({ chequeNumero }) => chequeNumero).join('\n')],
    ['Monto Total', totalCon(currencySymbolEcheq(cheques[0].moneda).replace('U$S', 'U$D'), cheques), { monto: true }],
  ];
}

export function datosDepositados(cheques: Cheque[], cuenta: CuentaPropia): Fila[] {
  const [cheque] = cheques;
  const depositado: Fila[] =
    cheques.length > 1
      ? [
          ['Cantidad Total', cheques.length],
          ['Monto Total', totalCon(currencySymbolEcheq(cheque.moneda), cheques), { monto: true }],
        ]
      : [
          ['Nro. de Cheque', cheque.chequeNumero],
          ['ID de Cheque', cheque.chequeId],
          ['Importe', importeDe(cheque), { monto: true }],
        ];
  return [...depositado, ['Cuenta de Depósito', cuenta.tipoYcuentaFormateada]];
}

/** The bank creates and activates a deposit in one step, so the answer is already the final result. */
export function leerDeposito(respuesta?: RespuestaDeposito): Resultado & { operacion?: OperacionAFirmar } {
  // The empty default makes every field undefined when any level of the answer is missing, so the
  // lines below need no further checks.
  const { idOperacion, estado, estadoDetalle, imprimeComprobante } = respuesta?.activarResponse?.activarResponse ?? {};
  // The conversion matters for the mark 0: as the text '0' it is truthy and passes the `!icono`
  // test, whereas the number 0 would look like a missing mark.
  const icono = String(estado?.tipoEstado?.iconoBusinessPK ?? '');
  const mensaje = estadoDetalle || reasonOf(respuesta);
  // Must come before the mark is looked at, because a refused answer may still carry a good one:
  // error code 3 with mark 0 is a failure.
  if (outcome(respuesta) === 'refused') return fallida('final', reasonOf(respuesta));
  // Without a mark, success can't be claimed from this answer; the shared reader decides from the
  // message alone.
  if (!icono) return leerResultado({ mensaje });
  if (icono === '1') return fallida('final', mensaje);
  const comprobante = !!idOperacion && String(imprimeComprobante) === 'true';
  // Marks other than '1' end here, such as '0' and '2'. They count as done, with the detail shown,
  // and with a receipt only if there is an operation id and the bank allows printing.
  return { operacion: { idOperacion }, paso: 'final', error: false, icono, mensaje: mensaje ?? '', detalle: true, comprobante };
}
