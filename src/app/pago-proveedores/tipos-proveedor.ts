import { CONST_CORE } from '../core/config/const-core';
import type { StateName } from '../core/navigation/states';
import { dayOf } from '../shared/calendar/dates';
import type { TipoPago } from '../transferencias';

export type TipoProveedor = 'terceroMismoBancoProveedor' | 'diferidaProveedor';

interface Tipo extends TipoPago {
  titulo: string;
  confirmacion: StateName;
  /** Where the confirmation's "Editar" leads. */
  formulario: StateName;
  /** The kind of receipt. */
  codigoOperacion: number;
}

export const menuProveedores = 'banca.pago-proveedores.menuProveedores';

const proveedores = { tipoTransf: CONST_CORE.codTipoTransferencia.TRANSFERS_TYPE_OTHERS, diaDe: dayOf };

export const tipos: Record<TipoProveedor, Tipo> = {
  terceroMismoBancoProveedor: {
    ...proveedores,
    titulo: 'Pago a Proveedores Mismo Banco',
    componente: 'paymentProviders',
    componenteFecha: '3',
    confirmacion: 'banca.pago-proveedores.cuentasPropiasTercerosDetalle',
    formulario: 'banca.pago-proveedores.cuentasPropiasTercerosEditar',
    codigoOperacion: CONST_CORE.codigoOperacion.TERCERO_MISMO_BANCO,
  },
  diferidaProveedor: {
    ...proveedores,
    titulo: 'Pago a Proveedores Otros Bancos',
    componente: 'paymentProvidersOther',
    componenteFecha: '8',
    otroBanco: { sinFecha: menuProveedores },
    confirmacion: 'banca.pago-proveedores.diferidaDetalle',
    formulario: 'banca.pago-proveedores.diferidasEditar',
    codigoOperacion: CONST_CORE.codigoOperacion.DIFERIDA,
  },
};
