import type { Cuenta } from '../../core/user/user.model';
import type { ClaseLimiteDebito, SolicitudCambioLimite, TarjetaDebitoCabal } from '../tarjetas.model';

/** One record for a whole run of either change, handed from screen to screen. */
export interface CambioLimiteDebito {
  tarjeta: TarjetaDebitoCabal;
  /** What the bank offers, but for the card's own class. Filled when it answers, whichever screen shows by then. */
  limites?: ClaseLimiteDebito[];
  limitesTemporalesRetiro?: ClaseLimiteDebito[];
  /** Of a permanent change. */
  nuevoLimite?: ClaseLimiteDebito;

  /** Of a temporary one: withdrawal or purchase, how much, and until the end of which day. */
  tipo?: 'LTR' | 'LTC';
  montoTemporal?: number;
  inDolares?: boolean;
  temporal?: 'hoy' | 'maniana';
}

/** Every form starts without the new limit. */
export const sinNuevoLimite = (data: CambioLimiteDebito): CambioLimiteDebito =>
  Object.assign(data, { nuevoLimite: undefined, montoTemporal: undefined, inDolares: false });

/** In whole pesos, of "150.000" or "150.000,00". */
export const montoOfrecido = (monto?: string | number): number =>
  typeof monto === 'number' ? monto : parseFloat(String(monto).replaceAll('.', ''));

/** Nothing for a customer without accounts. */
export function solicitudDe(data: CambioLimiteDebito, cuentas: Cuenta[]): SolicitudCambioLimite | undefined {
  const [cuenta] = [...cuentas].sort((a, b) => parseInt(String(a.tipo)) - parseInt(String(b.tipo)));
  if (!cuenta) return undefined;
  const { tarjeta, nuevoLimite, tipo, temporal } = data;
  const de = { idCuenta: cuenta.id, numeroTarjetaDebito: tarjeta.numeroTarjetaDebito };
  if (!temporal)
    return { ...de, importeTotal: nuevoLimite?.limiteRetiro, claseAnterior: tarjeta.claseTarjeta, claseNueva: nuevoLimite?.claseTarjeta };
  const monto = String(data.montoTemporal);
  return {
    ...de,
    importeTotal: monto,
    claseAnterior: '',
    claseNueva: '',
    tipoLimite: tipo,
    tipoVigencia: temporal === 'hoy' ? 'T24' : 'T48',
    moneda: data.inDolares ? 2 : undefined,
    montoTemporal: monto,
  };
}
