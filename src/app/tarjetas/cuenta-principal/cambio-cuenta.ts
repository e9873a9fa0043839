import { unir } from '../../shared/textos';
import type { CuentaVinculadaDebito, TarjetaDebitoCabal } from '../tarjetas.model';

/** A card with the accounts that are linked to it, once they have come, and the two that are to be its principal ones. */
export interface CtaPpal {
  tarjeta: TarjetaDebitoCabal;
  cuentas?: CuentaVinculadaDebito[];
  cuentaDomestica?: CuentaVinculadaDebito;
  cuentaExterior?: CuentaVinculadaDebito;
}

/** Travels from the form to the confirmation and back. */
export interface CambioCuentaPrincipal {
  tarjetas: TarjetaDebitoCabal[];
  sourceAccountId: string;
  ctaPpal: CtaPpal;
}

export const nombreDe = (cuenta?: CuentaVinculadaDebito) => unir([cuenta?.shortDescription, cuenta?.description], ' ');
