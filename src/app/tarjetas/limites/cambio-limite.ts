import { readAmount } from '../../core/money';
import type { Cuenta } from '../../core/user/user.model';
import { Listado } from '../../shared/list/listado';
import { listaDe } from '../../shared/list/listas';
import type { ClaseLimiteDebito, SolicitudCambioLimite, TarjetaDebitoCabal } from '../tarjetas.model';
import type { TarjetasResource } from '../tarjetas.resource';

/** The data of a permanent or temporary change, passed from screen to screen. */
export interface CambioLimiteDebito {
  tarjeta: TarjetaDebitoCabal;
  /** The limits that the bank offers, without the card's present class. */
  ofrecidos?: Listado<ClaseLimiteDebito>;
  /** Only for a permanent change. */
  nuevoLimite?: ClaseLimiteDebito;

  /** Only for a temporary change: a withdrawal or purchase limit, its amount and its last day. */
  tipo?: 'LTR' | 'LTC';
  montoTemporal?: number;
  inDolares?: boolean;
  temporal?: 'hoy' | 'maniana';
}

/** Clears the new limit, as every form starts without it. */
export const sinNuevoLimite = (data: CambioLimiteDebito): CambioLimiteDebito =>
  Object.assign(data, { nuevoLimite: undefined, montoTemporal: undefined, inDolares: false });

/** Returns the offered limits: the first form of a change creates the list, the next ones reuse it. Needs an injection context. */
export function ofrecidosPara(data: CambioLimiteDebito, pedir: TarjetasResource['getLimitesTarjetas']): Listado<ClaseLimiteDebito> {
  const esOtra = ({ claseTarjeta }: ClaseLimiteDebito) => String(claseTarjeta) !== String(data.tarjeta.claseTarjeta);
  return (data.ofrecidos ??= new Listado(async () => listaDe((await pedir())?.limites).filter(esOtra)));
}

/** The offered limit in whole pesos. */
export const montoOfrecido = (monto?: string | number): number => Math.trunc(readAmount(monto));

/** Undefined if the customer has no accounts. */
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
