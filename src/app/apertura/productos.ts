/*
 * Holds a constant table of four accounts, each with a numeric code, a page address and the names
 * of two PDF files. The addresses are built once, when the module loads, from the host in the
 * settings. `as const` makes the table read-only for the compiler and keeps codes and file names
 * as literal types.
 */
import { SETTINGS } from '../../settings';

const { publicSiteHost } = SETTINGS;

/** The accounts that an individual can open, with the bank's codes and documents. */
export const PRODUCTOS = {
  cuentaSueldo: {
    codigo: 60016035,
    url: `${publicSiteHost}/personas/asalariados/plan-sueldos/cuenta-sueldo`,
    pdfTyC: 'TerminosCondicionesCuentaSueldo.pdf',
    pdfComisiones: 'comisionesBancaIndividuo.pdf',
  },
  cgu: {
    codigo: 60016025,
    url: `${publicSiteHost}/personas/asalariados/cuentas/cuenta-gratuita-universal`,
    pdfTyC: 'TerminosCondicionesCGU.pdf',
    pdfComisiones: 'comisionesBancaIndividuo.pdf',
  },
  cajaAhorroPesos: {
    codigo: 60016000,
    url: `${publicSiteHost}/personas/asalariados/cuentas/caja-de-ahorros`,
    pdfTyC: 'TerminosCondicionesCajaAhorro.pdf',
    pdfComisiones: 'comisionesBancaIndividuo.pdf',
  },
  cuentaAdolescente: {
    codigo: 60016009,
    url: `${publicSiteHost}/personas/asalariados/cuentas/cuenta-orvalenta-jovenes`,
    pdfTyC: 'TerminosCondicionesCuentaAdolescente.pdf',
    pdfComisiones: 'comisionesBancaIndividuo.pdf',
  },
} as const;
