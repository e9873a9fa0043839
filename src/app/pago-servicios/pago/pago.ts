import { formatAmount, toCents } from '../../core/money';
import { formatDay, today } from '../../shared/calendar/dates';
import type { CuentaPropia } from '../../shared/cuenta/cuentas-propias.service';
import type { Limite } from '../../shared/monto/monto.component';
import type { Limites } from '../../shared/resources/contrato.resource';
import type { Factura } from '../pago-servicios.resource';

/** A bill with what the form adds to it. The bill itself stays as it came: the list that shows it may be handed back. */
export interface Pago {
  servicio: Factura;
  cuentaOrigen?: CuentaPropia;
  referencia: string;
  /** The typed amount, where the bill lets the payer say it. */
  montoCompleto: number | null;
}

/** The bank's "no" may come as a text. */
export const esEditable = ({ concepto }: Factura): boolean => !!concepto?.importeEditable && String(concepto.importeEditable) !== 'false';

export function nuevoPago(servicio: Factura): Pago {
  const sugerido = esEditable(servicio) && servicio.conBase && toCents(servicio.importe) / 100;
  return { servicio, referencia: '', montoCompleto: sugerido && sugerido > 0 ? sugerido : null };
}

/** What is sent, and so what is shown. */
export const importeDe = ({ servicio, montoCompleto }: Pago) => (esEditable(servicio) ? montoCompleto! : servicio.importe);

/** In the currency of the account. Nothing for a bill without an amount. */
export function montoDe(pago: Pago): string {
  const monto = formatAmount(importeDe(pago));
  return monto && `${pago.cuentaOrigen?.simboloMoneda ?? '$'} ${monto}`;
}

/** A card's number never shows whole. */
export const identificadorDe = ({ tarjeta, usuario }: Factura) =>
  tarjeta && usuario ? `XXXX-XXXX-XXXX-${String(usuario).slice(-4)}` : usuario;

/** Every account is held to the limit in pesos; that of its own currency is the one that shows. */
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
