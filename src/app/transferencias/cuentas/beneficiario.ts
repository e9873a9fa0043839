/** A saved account of somebody else. */
export interface Beneficiario {
  idCuentaTercero: number;
  /** The holder's name. */
  beneficiario: string | null;
  /** Addresses to notify, joined by ";". */
  mail?: string;

  // In this bank.
  /** "CA$", "CAU$S", "CC$" or "CCU$S". */
  tipoCuenta?: string;
  banco?: string;
  sucursal?: string;
  /** With its check digit at the end. */
  numero?: string;
  /** An employee's number. */
  legajo?: string | number;

  // In another one.
  /** Or CVU; written with or without "-" after the eighth digit. */
  cbu?: string;
  cbuAlias?: string;
  /** 1 CUIT, 2 CUIL, 3 CDI; 0 or none when unknown. */
  tipoCuit?: number | string | null;
  cuit?: string | number | null;
}

export interface ListaBeneficiarios {
  cuentasTerceros?: Beneficiario[];
}

/** Of an account in this bank: "947-12-345678/9". */
export function numeroFormateado({ banco, sucursal, numero }: Partial<Beneficiario>): string {
  const digitos = String(numero ?? '');
  return `${banco}-${sucursal}-${digitos.slice(0, -1)}/${digitos.slice(-1)}`;
}
