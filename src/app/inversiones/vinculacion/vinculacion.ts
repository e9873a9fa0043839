import { formatAccount } from '../../shared/formats/cuentas';
import { listaDe } from '../../shared/list/listas';
import type { CuentaOperativa, CuentasComitentesResource, Vinculo } from '../cuentas-comitentes.resource';

export interface CuentaVinculable extends CuentaOperativa {
  /** True if the customer has linked or unlinked this account on these screens. */
  cambiada?: boolean;
}

/** Changes to the bank accounts linked to a custody account. They are stored nowhere else: each screen passes them to the next. */
export interface Vinculacion {
  /** The custody account's number. */
  cuentaSeleccionada: string;
  /** Both the linked accounts and those that can be linked. */
  cuentasVinculadas: CuentaVinculable[];
}

const descripciones: Record<string, string | undefined> = { 0: 'CC$', 1: 'CA$', 2: 'CAU$S', 5: 'CCU$S' };

const tipo = ({ tipoCuenta }: CuentaOperativa) => String(tipoCuenta ?? '').trim();

const numero = ({ sucursalCuenta, nroCuenta }: CuentaOperativa) =>
  `${String(sucursalCuenta ?? '').padStart(3, '0')}-${formatAccount(String(nroCuenta ?? '').padStart(7, '0'))}`;

/** "CA$ 007-001234/5". */
export const describir = (cuenta: CuentaOperativa): string => `${descripciones[tipo(cuenta)] ?? ''} ${numero(cuenta)}`.trim();

/** The accounts that are linked or can be linked. Rejects if the answer has no list. */
export async function cuentasOperativas(comitentes: CuentasComitentesResource, numCuentaComitente: string): Promise<CuentaOperativa[]> {
  const { cuentas } = await comitentes.postCuentasVinculadas({ numCuentaComitente });
  if (!Array.isArray(cuentas)) throw new Error('The answer has no accounts');
  return listaDe(cuentas).filter(({ nroCuenta }) => nroCuenta);
}

export const esLaMisma = (una: CuentaOperativa, otra: CuentaOperativa): boolean =>
  String(una.nroCuenta) === String(otra.nroCuenta) && tipo(una) === tipo(otra);

/** Returns the list with this account linked or unlinked, and adds the account if it is missing. */
export function cambiar(cuentas: CuentaVinculable[], cuenta: CuentaOperativa, vinculada: boolean): CuentaVinculable[] {
  const esElla = (otra: CuentaOperativa) => esLaMisma(otra, cuenta);
  const todas = cuentas.some(esElla) ? cuentas : [...cuentas, cuenta];
  return todas.map((otra) => (esElla(otra) ? { ...otra, vinculada, cambiada: true } : otra));
}

/** The request names every account, changed or not: first those to link, then those to unlink. */
export function vinculos({ cuentaSeleccionada, cuentasVinculadas }: Vinculacion): Vinculo[] {
  const vinculo = (cuenta: CuentaOperativa): Vinculo => ({
    cuentaComitente: cuentaSeleccionada,
    targetAccountNumberWithFormat: numero(cuenta),
    targetAccountShortDescription: cuenta.vinculada ? descripciones[tipo(cuenta)] : undefined,
    targetAccountTypeBusinesPK: tipo(cuenta),
    tipoAccion: cuenta.vinculada ? 'Vincular' : 'Desvincular',
  });
  return [true, false].flatMap((estado) => cuentasVinculadas.filter(({ vinculada }) => vinculada === estado)).map(vinculo);
}
