/*
 * Defines the request that the paper cheque screens hand to each other, and turns it into the body
 * sent to the bank. Amounts stay as shown texts until descuentoDe converts them for sending.
 */
import { amountToSend, formatAmount } from '../../core/money';
import { fechaDe } from '../../echeq';
import type { CuentaPropia } from '../../shared/cuenta/cuentas-propias.service';
import { sumar } from '../comun';
import type { ChequeCpd, DescuentoCpd } from '../descuentos.resource';

export interface SolicitudCpd {
  tasaCpd: number;
  cuenta: CuentaPropia;
  /** The account's cheques that can be discounted. */
  cheques: ChequeCpd[];
  /**
   * Readonly: the screens replace the choice with a new array instead of changing it.
   */
  elegidos: readonly ChequeCpd[];
}

/**
 * Empty if one of the amounts can't be read.
 */
export const totalDe = (cheques: readonly ChequeCpd[]): string => sumar(cheques.map(({ importe }) => importe));

/**
 * Repeats the same rate on each cheque. A missing text field is sent empty, and an icCelular other
 * than "Y", even a missing one, is sent as "NO".
 */
export const descuentoDe = ({ cuenta, elegidos, tasaCpd }: SolicitudCpd): DescuentoCpd => ({
  idCuentaOrigen: cuenta.id,
  // The bank expects one decimal for a whole total ("1500.0"), and two for any other.
  importeTotal: amountToSend(totalDe(elegidos)).replace(/\.00$/, '.0'),
  cheques: elegidos.map((cheque) => ({
    importe: amountToSend(cheque.importe),
    cuenta: cheque.cuenta ?? '',
    sucursal: cheque.sucursal ?? '',
    fechaVto: fechaDe(cheque.fechaVto),
    banco: cheque.banco ?? '',
    nroCheque: cheque.nroCheque ?? '',
    nroOperacion: cheque.nroOperacion ?? '',
    idOperCheque: cheque.idOperCheque ?? '',
    tasa: formatAmount(tasaCpd),
    icCelular: cheque.icCelular === 'Y' ? 'SI' : 'NO',
  })),
});
