/*
 * Finds the name, logo and documents of the account whose terms are shown. The user's
 * firmaPrimerIngreso decides the source: a fixed configuration entry, or the product stored in the
 * session data.
 */
import { inject } from '@angular/core';
import { PrimerIngresoService } from '../core/session/primer-ingreso.service';
import { UserService } from '../core/user/user.service';
import { CONST_OBCC, Documento } from '../shared/onboarding/const-obcc';

const CUENTA_COMERCIAL = 10053000;

/** The account whose terms are accepted. */
export interface Producto {
  descripcion: string;
  logo?: string;
  docs: Documento[];
}

/** The account of the current first login. Needs an injection context. */
export function productoDelIngreso(): Producto {
  if (inject(UserService).user.firmaPrimerIngreso) {
    const corriente = CONST_OBCC.tycConfig[CUENTA_COMERCIAL]!;
    return { descripcion: 'Cuenta Corriente', logo: corriente.logo_empresa, docs: corriente.docsTyC! };
  }
  const { codigoProducto = '', producto: descripcion = '' } = inject(PrimerIngresoService).getData().onboardingDigital ?? {};
  // The keys have no dot, so the first one is removed: '1005.3000' becomes '10053000'. An unknown
  // code still gives a product, without logo or documents.
  const abierta = CONST_OBCC.tycConfig[String(codigoProducto).replace('.', '')];
  return { descripcion, logo: abierta?.logo_empresa, docs: abierta?.docs ?? [] };
}
