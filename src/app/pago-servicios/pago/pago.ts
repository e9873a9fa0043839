import { formatAmount, toCents } from '../../core/money';
import { formatDay, today } from '../../shared/calendar/dates';
import type { CuentaPropia } from '../../shared/cuenta/cuentas-propias.service';
import type { Limite } from '../../shared/monto/monto.component';
import type { Limites } from '../../shared/resources/contrato.resource';
import type { Factura } from '../pago-servicios.resource';

/** A bill, with the data that the form adds. Don't change `servicio`: it also belongs to the list that the customer returns to. */
export interface Pago {
  servicio: Factura;
  cuentaOrigen?: CuentaPropia;
  referencia: string;
  /** The typed amount, if the customer may change the bill's amount. */
  montoCompleto: number | null;
}

/** Whether the customer enters the amount. The bank may send "false" as text. */
export const esEditable = ({ concepto }: Factura): boolean => !!concepto?.importeEditable && String(concepto.importeEditable) !== 'false';

export function nuevoPago(servicio: Factura): Pago {
  const sugerido = esEditable(servicio) && servicio.conBase && toCents(servicio.importe) / 100;
  return { servicio, referencia: '', montoCompleto: sugerido && sugerido > 0 ? sugerido : null };
}

/** The amount to send, which the screens must show too. */
export const importeDe = ({ servicio, montoCompleto }: Pago) => (esEditable(servicio) ? montoCompleto! : servicio.importe);

/** The amount with the account's currency. Empty for a bill without an amount. */
export function montoDe(pago: Pago): string {
  const monto = formatAmount(importeDe(pago));
  return monto && `${pago.cuentaOrigen?.simboloMoneda ?? '$'} ${monto}`;
}

/** Shows only the last four digits of a card's number. */
export const identificadorDe = ({ tarjeta, usuario }: Factura) =>
  tarjeta && usuario ? `XXXX-XXXX-XXXX-${String(usuario).slice(-4)}` : usuario;

/** The limit shown is that of the account's currency, but `maximo` is the limit in pesos for every account. */
export function limiteDePago({ limites, limiteTransitorio }: Limites, simboloMoneda?: string): Limite {
  const diario = (simbolo?: string) => limites?.find((limite) => limite.monedaSimbolo === simbolo)?.monto;
  const transitorio = limiteTransitorio?.fechaDisponibilidad === today() && limiteTransitorio.limitePesos;
  const pesos = transitorio || diario('$');
  const propio = simboloMoneda === '$' ? pesos : diario(simboloMoneda);
  return {
    limite: propio && formatAmount(propio),
    textoLimite: transitorio ? `Límite transitorio del día ${formatDay(today())}:` : 'Límite diario:',
    maximo: pesos ? toCents(pesos) / 100 : undefined,
  };
}
