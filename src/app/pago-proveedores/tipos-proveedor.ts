/*
 * Holds the settings that tell the two kinds of supplier payment apart. The form picks one entry
 * when it is created and follows it through loading, checking and confirming.
 */
import { CONST_CORE } from '../core/config/const-core';
import type { StateName } from '../core/navigation/states';
import type { TipoPago } from '../transferencias';

export type TipoProveedor = 'terceroMismoBancoProveedor' | 'diferidaProveedor';

interface Tipo extends TipoPago {
  titulo: string;
  /**
   * Where `continuar` goes when the checks pass.
   */
  confirmacion: StateName;
  /** Where the confirmation's "Editar" leads. */
  formulario: StateName;
  /** The kind of receipt. */
  codigoOperacion: number;
}

export const menuProveedores = 'banca.pago-proveedores.menuProveedores';

/**
 * Both kinds load their suppliers with this same code; what separates them is `otroBanco`.
 */
const tipoTransf = CONST_CORE.codTipoTransferencia.TRANSFERS_TYPE_OTHERS;

/**
 * `Record` makes the compiler demand an entry for each `TipoProveedor`. Adding `otroBanco` to an
 * entry also turns on the concepts and the CUIT check in the form.
 */
export const tipos: Record<TipoProveedor, Tipo> = {
  terceroMismoBancoProveedor: {
    tipoTransf,
    titulo: 'Pago a Proveedores Mismo Banco',
    componente: 'paymentProviders',
    componenteFecha: '3',
    confirmacion: 'banca.pago-proveedores.cuentasPropiasTercerosDetalle',
    formulario: 'banca.pago-proveedores.cuentasPropiasTercerosEditar',
    codigoOperacion: CONST_CORE.codigoOperacion.TERCERO_MISMO_BANCO,
  },
  diferidaProveedor: {
    tipoTransf,
    titulo: 'Pago a Proveedores Otros Bancos',
    componente: 'paymentProvidersOther',
    componenteFecha: '8',
    otroBanco: { sinFecha: menuProveedores },
    confirmacion: 'banca.pago-proveedores.diferidaDetalle',
    formulario: 'banca.pago-proveedores.diferidasEditar',
    codigoOperacion: CONST_CORE.codigoOperacion.DIFERIDA,
  },
};
