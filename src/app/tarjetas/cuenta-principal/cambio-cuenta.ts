import { unir } from '../../shared/textos';
import type { CuentaVinculadaDebito, TarjetaDebitoCabal } from '../tarjetas.model';

/** A debit card, its linked accounts once they are loaded, and the two accounts that the customer chooses as principal. */
export interface CtaPpal {
  tarjeta: TarjetaDebitoCabal;
  cuentas?: CuentaVinculadaDebito[];
  cuentaDomestica?: CuentaVinculadaDebito;
  cuentaExterior?: CuentaVinculadaDebito;
}

/** Passed from the form to the confirmation and back. */
export interface CambioCuentaPrincipal {
  tarjetas: TarjetaDebitoCabal[];
  sourceAccountId: string;
  ctaPpal: CtaPpal;
}

export const nombreDe = (cuenta?: CuentaVinculadaDebito) => unir([cuenta?.shortDescription, cuenta?.description], ' ');
