import type { Cuenta } from '../../core/user/user.model';
import { frase } from '../../shared/textos';

/** A saved account of somebody else. */
export interface Beneficiario {
  idCuentaTercero: number;
  /** The holder's name. */
  beneficiario: string | null;
  /** Addresses to notify, joined by ";". */
  mail?: string;

  // For an account in this bank.
  /** "CA$", "CAU$S", "CC$" or "CCU$S". */
  tipoCuenta?: string;
  descripcionTipoCuenta?: string;
  banco?: string;
  sucursal?: string;
  /** With its check digit at the end. */
  numero?: string;
  /** An employee's number. */
  legajo?: string | number;

  // For an account in another bank.
  /** CBU or CVU, with or without "-" after the eighth digit. */
  cbu?: string;
  cbuAlias?: string;
  /** 1 CUIT, 2 CUIL, 3 CDI; 0 or missing if unknown. */
  tipoCuit?: number | string | null;
  cuit?: string | number | null;
}

export interface ListaBeneficiarios {
  cuentasTerceros?: Beneficiario[];
}

/** The addresses to notify. Without an address, the list contains one empty text. */
export const mailsDe = ({ mail }: Beneficiario) =>
  String(mail ?? '')
    .split(';')
    .map((direccion) => direccion.trim());

/** Number of an account in this bank: "947-12-345678/9". */
export function numeroFormateado({ banco, sucursal, numero }: Partial<Beneficiario>): string {
  const digitos = String(numero ?? '');
  return digitos && frase`${banco}-${sucursal}-${digitos.slice(0, -1)}/${digitos.slice(-1)}`;
}

/** Currency of an account in this bank: "$" or "U$S". */
export const monedaDe = ({ tipoCuenta }: Beneficiario) => String(tipoCuenta ?? '').slice(2);

/** Beneficiaries with an account in the currency of `origen`. Excludes `origen` itself, which may have been saved as a beneficiary. */
export function destinosDe(origen: Cuenta, beneficiarios: Beneficiario[]): Beneficiario[] {
  const esOrigen = ({ tipoCuenta, sucursal, numero }: Beneficiario) =>
    tipoCuenta === origen.descripcionCorta && Number(sucursal) === Number(origen.sucursal) && Number(numero) === Number(origen.numero);
  return beneficiarios.filter((beneficiario) => monedaDe(beneficiario) === origen.simboloMoneda && !esOrigen(beneficiario));
}
