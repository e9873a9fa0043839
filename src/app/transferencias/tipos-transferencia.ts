/*
 * Holds everything in which the five kinds of transfer differ, as one table from kind to settings.
 * Code shared by the forms can look up titles, states, signing paths and codes by the kind instead
 * of branching on it. Groups of kinds share a base object that is spread first, and each entry
 * then adds its own values.
 */
import { CONST_CORE } from '../core/config/const-core';
import type { StateName } from '../core/navigation/states';
import type { Firmantes } from '../shared/confirmacion/confirmacion.component';
import type { TipoCarga } from './carga';

export type TipoTransferencia = 'cuentaPropia' | 'terceroMismoBanco' | 'inmediata' | 'diferida' | 'credin';

/** Settings of a kind of transfer. */
interface Tipo extends TipoCarga {
  titulo: string;
  /** Title of the confirmation after the signature; by default "Firmar" stays. */
  tituloResultado?: string;
  /** Where the confirmation's "Editar" leads. */
  formulario: StateName;
  /**
   * Screen that shows the transfer before it is signed.
   */
  confirmacion: StateName;
  /** Menu from which the form is opened. */
  menu: StateName;
  firmantes: Firmantes;
  /** The bank's code for this kind of operation, for example for its receipt. */
  codigoOperacion: number;
  /** Whether a new challenge is requested after a wrong factor. */
  nuevaFirma: boolean;
  /** The form, as the fraud-detection collector knows it. */
  contexto: string;
}

const { codigoOperacion } = CONST_CORE;

/**
 * Signing paths for four of the five kinds, those within the bank included; only CREDIN has its
 * own.
 */
const firmantes: Firmantes = { firmar: 'trfOtrosBancos/firmar', enviarFirma: 'trfOtrosBancos/enviarFirma' };

const mismoBanco = {
  nuevaFirma: true,
  componenteFecha: '3',
  confirmacion: 'banca.transferencias.detalleMismoBanco',
  menu: 'banca.transferencias.menuMismoBanco',
  firmantes,
} as const;

const sinFecha = 'banca.transferencias.menu';

/**
 * Has no `componenteFecha`, because the two kinds that share it differ there: '13' for the
 * immediate one, '4' for the deferred.
 */
const otrosBancos = {
  nuevaFirma: false,
  confirmacion: 'banca.transferencias.detalleOtrosBancos',
  menu: 'banca.transferencias.menuOtrosBancos',
  firmantes,
} as const;

/**
 * The `Record` type makes the compiler demand an entry for each kind, so a new one in
 * `TipoTransferencia` must be described here too. CREDIN does not build on `otrosBancos`, as its
 * confirmation, menu, signing paths and `nuevaFirma` are all different; it does borrow the
 * immediate transfer's component for the concepts. Those two kinds also share one
 * `codigoOperacion`, so the kind can not be told back from the code. `diaFijo` is set for both,
 * but not for the deferred transfer, where the customer chooses the day.
 */
export const tipos: Record<TipoTransferencia, Tipo> = {
  cuentaPropia: {
    ...mismoBanco,
    titulo: 'Cuentas Propias',
    componente: 'trfCtasPropias',
    formulario: 'banca.transferencias.cuentasPropias',
    codigoOperacion: codigoOperacion.CUENTA_PROPIA,
    contexto: 'trfCtasPropias_confeccion',
  },
  terceroMismoBanco: {
    ...mismoBanco,
    titulo: 'A Terceros',
    tituloResultado: 'A terceros',
    componente: 'trfCtasTercerosMismoBanco',
    formulario: 'banca.transferencias.cuentasTerceros',
    codigoOperacion: codigoOperacion.TERCERO_MISMO_BANCO,
    contexto: 'trfCtasTercerosMismoBanco_confeccion',
  },
  inmediata: {
    ...otrosBancos,
    titulo: 'Inmediata',
    tituloResultado: 'Inmediata',
    componente: 'transferenciaOnlineOtrosBancos',
    componenteFecha: '13',
    otroBanco: { sinFecha, diaFijo: true },
    formulario: 'banca.transferencias.inmediatas',
    codigoOperacion: codigoOperacion.COMPROBANTE_CREDIN,
    contexto: 'transferenciaOnlineOtrosBancos_confeccion',
  },
  diferida: {
    ...otrosBancos,
    titulo: 'Diferida',
    componente: 'trfOtrosBancos',
    componenteFecha: '4',
    otroBanco: { sinFecha },
    formulario: 'banca.transferencias.diferidas',
    codigoOperacion: codigoOperacion.DIFERIDA,
    contexto: 'trfOtrosBancos_confeccion',
  },
  credin: {
    titulo: 'CREDIN (Crédito Inmediato)',
    tituloResultado: 'CREDIN (Crédito Inmediato)',
    componente: 'creditoDebin',
    componenteConceptos: 'transferenciaOnlineOtrosBancos',
    componenteFecha: '13',
    otroBanco: { sinFecha, diaFijo: true },
    formulario: 'banca.transferencias.credin',
    confirmacion: 'banca.transferencias.detallecredin',
    menu: 'banca.menuDebin',
    firmantes: { firmar: 'creditoDebin/firmar', enviarFirma: 'creditoDebin/enviarFirma' },
    codigoOperacion: codigoOperacion.COMPROBANTE_CREDIN,
    nuevaFirma: true,
    contexto: 'creditoDebin_confeccion',
  },
};
