import { readAmount } from '../../core/money';
import type { Cuenta } from '../../core/user/user.model';
import { Listado } from '../../shared/list/listado';
import { listaDe } from '../../shared/list/rows';
import type { ClaseLimiteDebito, SolicitudCambioLimite, TarjetaDebitoCabal } from '../tarjetas.model';
import type { TarjetasResource } from '../tarjetas.resource';

/** One record for a whole run of either change, handed from screen to screen. */
export interface CambioLimiteDebito {
  tarjeta: TarjetaDebitoCabal;
  /** What the bank offers for the change, but for the card's own class. */
  ofrecidos?: Listado<ClaseLimiteDebito>;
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

/** Asked for by the first form of a run, while it is being built. */
export function ofrecidosPara(data: CambioLimiteDebito, pedir: TarjetasResource['getLimitesTarjetas']): Listado<ClaseLimiteDebito> {
  const esOtra = ({ claseTarjeta }: ClaseLimiteDebito) => String(claseTarjeta) !== String(data.tarjeta.claseTarjeta);
  return (data.ofrecidos ??= new Listado(async () => listaDe((await pedir())?.limites).filter(esOtra)));
}

/** The offered limit in whole pesos. */
export const montoOfrecido = (monto?: string | number): number => Math.trunc(readAmount(monto));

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
