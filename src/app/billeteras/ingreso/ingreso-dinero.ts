import type { CuentaPropia } from '../../shared/cuenta/cuentas-propias.service';
import type { ConsentimientoSolicitado, CuentaVinculada } from '../billeteras.resource';

/** A linked institution, and the customer's account in it. */
export interface Origen {
  consentimiento: ConsentimientoSolicitado;
  cuenta: CuentaVinculada;
}

/** Money that is brought in, from the form to the confirmation and back. */
export interface IngresoDinero {
  origen?: Origen | null;
  cuentaDestino?: CuentaPropia;
  /** None while what was typed is no amount. */
  montoCompleto: number | null;
  conceptoIngresado: string;
}
