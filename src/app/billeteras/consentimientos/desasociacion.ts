import type { Institucion } from '../billeteras.resource';

/** The institutions to unlink: one linked institution, or several with a granted consent. */
export interface Desasociacion {
  /** The screen on which they were chosen. */
  templateOrigen: 'banca.billeteras.cuentasAsociadas' | 'banca.billeteras.otorgados';
  listaCuentasDesasociar: readonly Institucion[];
  /** All institutions with a granted consent, to reopen their list. */
  consentimientosOtorgados?: Institucion[];
}
