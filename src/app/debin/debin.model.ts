import type { FechaServidor } from '../core/user/user.model';
import type { CuentaPropia } from '../shared/cuenta/cuentas-propias.service';

/** The customer's side of a DEBIN: "C" pays it, "V" collects it. */
export type Lado = 'C' | 'V';

export type Id = string | number;
type Importe = string | number;

export interface CuentaDebin extends CuentaPropia {
  /** True if the account may collect DEBINs. */
  adherida?: boolean;
}

export interface Parte {
  titular?: string;
  cuit?: string;
  nombreBanco?: string;
  cuentaFormateada?: string;
  cbu?: string;
  idCuentaBanca?: Id;
}

export interface Debin {
  idDebin: Id;
  /** "INICIADO" while the DEBIN waits for the payer; later "ACREDITADO", "VENCIDO" or another status. */
  estado?: string;
  tipo?: string;
  importeAsString?: string;
  importeValue?: Importe;
  importe?: Importe;
  moneda?: Id;
  concepto?: Id;
  descripcion?: string;
  fecha?: FechaServidor;
  fechaExpiracion?: FechaServidor;
  fechaNegocio?: FechaServidor;
  preautorizado?: boolean;
  devolucion?: boolean;
  /** Set once the payer has requested a refund ("contracargo"). */
  idOperacionOriginal?: Id | null;
  comprador?: Parte;
  vendedor?: Parte;
  /** Added by the application: the concept as text, and the reason typed for a refund. */
  conceptoTraducido?: string;
  descripcionEscrita?: string;
}

export interface Titular {
  nombre?: string;
  cuit?: string;
}

/** The account behind a CBU or an alias. */
export interface Pagador {
  titulares?: Titular[];
  /** `entero` is the currency: 1 pesos, 2 dollars. */
  cuenta?: { nroCBU?: string; nombreBanco?: string; cuenta?: { tipoCuenta?: { entero?: number } } };
  alias?: { valor?: string };
}

/** A permission for recurring DEBINs. */
export interface Recurrencia {
  idPreautorizado: Id;
  /** The collector's CUIT. */
  cuit?: string;
  vendedor?: { cuit?: string };
  nombreCobrador?: string;
  cuenta?: string;
  cbuComprador?: string;
  prestacion?: string;
  referencia?: string;
  descripcion?: string;
  concepto?: string;
  /** "032" pesos, "840" dollars. */
  moneda?: string;
  autorizado?: string;
  estado?: string;
  fechaCreacionStr?: string;
  /** Only a programmed DEBIN has instalments. */
  cantCuotas?: number | null;
  importe?: string;
}

/** A permission for recurring DEBINs within limits. */
export interface Preautorizacion {
  idPreautorizado: Id;
  /** The collector's CUIT. */
  cuit?: string;
  cuitComprador?: string;
  cbuComprador?: string;
  cuenta?: Id;
  cantidad?: number;
  cantidadDebines?: number;
  cantidadSinLimite?: boolean;
  montoMaximoPorDebin?: Importe;
  montoMaximoPorDebinSinLimite?: boolean;
  montoMaximoPorPeriodo?: Importe;
  montoMaximoPorPeriodoSinLimite?: boolean;
  periodicidad?: string;
  concepto?: string;
  descripcion?: string;
  moneda?: string;
  estado?: string;
}
