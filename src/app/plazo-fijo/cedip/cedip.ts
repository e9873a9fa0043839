import type { RangoDias } from '../../shared/calendar/rango-dias.component';
import { entre } from '../../shared/dato/filas.component';
import { currencySymbolEcheq, formatCurrency } from '../../shared/formats/importes';

/** A date in two formats. Both are sent back to the bank unchanged. */
interface Fecha {
  date?: number | string;
  string?: string;
}

interface CuitEnPartes {
  tipoPersona?: number | string;
  nroDocumento?: number | string;
  digitoVerificador?: number | string;
}

/** An electronic certificate of a term deposit (CEDIP). Amounts come as they are shown. */
export interface Cedip {
  id?: number | string;
  tipoCertificado?: string;
  numeroCertificado?: number | string;
  codigoBanco?: string;
  fechaEmision?: Fecha;
  fechaVencimiento?: Fecha;
  lugarEmision?: string;
  /** "032" pesos, "840" dollars. */
  tipoMoneda?: string;
  plazo?: number;
  fraccionado?: boolean;
  fraccionNumero?: number | string;
  montoDepositado?: string;
  montoDepositadoLetras?: string;
  montoIntereses?: string;
  montoRetencion?: string;
  montoAcobrar?: string;
  tna?: number | string;
  tea?: number | string;
  codigoRuta?: string;
  tenedorNombre?: string;
  tenedorDocumento?: string;
  tenedorTipoDocumento?: string;
  /** Only in received certificates. */
  tenedorCuit?: CuitEnPartes;
  cbuAcreditar?: string;
  ctaAcreditarCorta?: string;
  /** "AV" at maturity, "PC" when presented for collection. */
  tipoAcreditacion?: string;
  fechaAcreditacion?: unknown;
  estado?: { businessPK?: string; descripcion?: string };
  ultimaTransmision?: {
    /** "NOM" for a nominal one. */
    tipo?: string;
    estado?: string;
    razonSocialTransmisor?: string;
    cuitTransmisor?: CuitEnPartes;
    razonSocialBeneficiario?: string;
    beneficiarioCuitString?: string;
  };
  leyendas?: { leyenda?: string }[];
  isAptoDeposito?: boolean;
  isAptoTransmision?: boolean;
  isAptoModificacionCta?: boolean;
  /** Under a court order. */
  isCedipEmbargado?: boolean;
}

export interface RespuestaCedips {
  cedips?: Cedip[] | null;
  /** The bank has more certificates than it sent. */
  excedeLimiteBM?: boolean;
}

export interface EstadoCedip {
  businessPK?: string;
  /** Its name, which the queries use as its code. */
  descripcion: string;
  descripcionTransmitido?: string;
  acciones?: { descripcion?: string }[];
}

export interface CuentaAcreditacion {
  cbu?: string;
  tipoCuentaDescripcionCorta?: string;
  nroCuentaFormateada?: string;
}

export interface Beneficiario {
  razonSocial?: string;
  cuitCuil?: string;
  cuitCuilTipo?: string;
}

export interface Titular {
  nombre?: string;
  documento?: string;
  documentoTipo?: string;
}

export const ACTIVO = 'ACTIVO';
export const PENDIENTE = 'ACTIVO-PENDIENTE';

export interface FiltroCedips {
  estado: string;
  emision?: RangoDias;
  vencimiento?: RangoDias;
  numIdentificador?: string;
}

/** The bank requires all six fields, even the empty ones. */
export const consulta = ({ estado, emision, vencimiento, numIdentificador }: FiltroCedips) => ({
  codigoEstado: estado,
  fechaEmisionDesde: emision?.desde ?? '',
  fechaEmisionHasta: emision?.hasta ?? '',
  fechaVencimientoDesde: vencimiento?.desde ?? '',
  fechaVencimientoHasta: vencimiento?.hasta ?? '',
  cuitTenedor: numIdentificador ?? '',
});

export type ConsultaCedips = ReturnType<typeof consulta>;

/** Empty for a currency that is not known. */
export const simboloDe = ({ tipoMoneda }: Cedip): string => currencySymbolEcheq(String(tipoMoneda).padStart(3, '0'));

export const importe = (cedip: Cedip, monto?: string): string => simboloDe(cedip) && entre(`${simboloDe(cedip)} `, formatCurrency(monto));

/** For the customer's own certificates: a missing value counts as "yes". */
export const esFraccionado = ({ fraccionado }: Cedip): boolean => fraccionado !== false;

/** Joins the parts of a CUIT. The middle part may come as a number, so its leading zeros are added again. */
export const unirCuit = (cuit: CuitEnPartes | undefined, separador = ''): string | undefined =>
  cuit?.nroDocumento ? [cuit.tipoPersona, String(cuit.nroDocumento).padStart(8, '0'), cuit.digitoVerificador].join(separador) : undefined;

export const textoCuenta = (cuenta: CuentaAcreditacion | undefined, separador = ' '): string =>
  cuenta ? [cuenta.tipoCuentaDescripcionCorta, cuenta.nroCuentaFormateada].join(separador) : '';
