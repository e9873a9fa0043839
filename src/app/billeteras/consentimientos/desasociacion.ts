import type { Institucion } from '../billeteras.resource';

/** What is to be unlinked: one linked institution, or several of those that a consent was granted to. */
export interface Desasociacion {
  /** The screen on which they were chosen. */
  templateOrigen: 'banca.billeteras.cuentasAsociadas' | 'banca.billeteras.otorgados';
  listaCuentasDesasociar: readonly Institucion[];
  /** All that were granted, for the way back. */
  consentimientosOtorgados?: Institucion[];
}
