import type { CuentaPropia } from '../../shared/cuenta/cuentas-propias.service';
import type { ConsentimientoSolicitado, CuentaVinculada } from '../billeteras.resource';

/** A linked institution, and the customer's account in it. */
export interface Origen {
  consentimiento: ConsentimientoSolicitado;
  cuenta: CuentaVinculada;
}

/** The form's data, passed to the confirmation and back. */
export interface IngresoDinero {
  origen?: Origen | null;
  cuentaDestino?: CuentaPropia;
  /** Null while the typed text is not an amount. */
  montoCompleto: number | null;
  conceptoIngresado: string;
}
