/*
 * Settings for the two kinds of salary batch, one for accounts in this bank and one for other
 * banks. What they share is spread into each entry first, and the entry then adds its own titles,
 * codes and states. The record is keyed by `TipoHaberes`, so a new kind doesn't compile until it
 * has an entry here.
 */
import { CONST_CORE } from '../../core/config/const-core';
import type { StateName } from '../../core/navigation/states';
import { utcDayOf } from '../../shared/calendar/dates';
import type { TipoLote } from '../lote/lote';

export type TipoHaberes = 'terceroMismoBancoHaberes' | 'diferidaHaberes';

interface Tipo extends TipoLote {
  confirmacion: StateName;
  /** Where the confirmation's "Editar" leads. */
  formulario: StateName;
  /** The kind of receipt. */
  codigoOperacion: number;
}

/**
 * `as const` keeps `menu` a literal type instead of a plain string, so it can still be checked as
 * a `StateName` after the spread.
 */
const haberes = {
  tipoTransf: CONST_CORE.codTipoTransferencia.TRANSFERS_TYPE_PAYROLL,
  diaDe: utcDayOf,
  menu: 'banca.pago-haberes.menuHaberes',
  origen: { titulo: 'Cuenta Origen' },
} as const;

export const tipos: Record<TipoHaberes, Tipo> = {
  terceroMismoBancoHaberes: {
    ...haberes,
    titulo: 'Pago de Haberes a Mismo Banco',
    componente: 'payroll',
    componenteFecha: '3',
    confirmacion: 'banca.pago-haberes.terceroMismoBanco',
    formulario: 'banca.pago-haberes.terceroMismoBancoHaberesEditar',
    codigoOperacion: CONST_CORE.codigoOperacion.PAGO_HABERES,
  },
  diferidaHaberes: {
    ...haberes,
    titulo: 'Pago de Haberes a Otros Bancos',
    componente: 'payrollOtherBanks',
    componenteFecha: '6',
    otroBanco: { sinFecha: 'banca.transferencias.menu' },
    confirmacion: 'banca.pago-haberes.diferidaDetalle',
    formulario: 'banca.pago-haberes.diferidaHaberesEditar',
    codigoOperacion: CONST_CORE.codigoOperacion.DIFERIDA,
  },
};
