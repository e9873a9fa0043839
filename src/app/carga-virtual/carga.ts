import { formatAmount } from '../core/money';
import type { CuentaPropia } from '../shared/cuenta/cuentas-propias.service';
import type { Empresa, Importe, NuevaCarga, Rubro } from './carga-virtual.resource';

/** The data of a top-up. Each screen adds its part and passes the same object on. */
export interface Carga {
  rubro: Rubro;
  empresa: Empresa;
  codIdentificador?: string | null;
  /** Area code and number of a new phone, without the prefixes 0 and 15. */
  codigoLocal?: string | null;
  nroTelefono?: string | null;
  anotacion?: string | null;
  /** One of the company's fixed amounts. */
  monto?: Importe | null;
  /** The typed amount. */
  montoFinal?: number | null;
  cuenta?: CuentaPropia;
}

export interface CargaParams {
  carga: Carga;
  /** The identifier is new: this top-up saves it as an adhesion. */
  nueva: boolean;
}

export const sinMonto = { monto: null, montoFinal: null, cuenta: undefined } satisfies Partial<Carga>;

export const sinIdentificador = { codIdentificador: null, codigoLocal: null, nroTelefono: null, anotacion: null } satisfies Partial<Carga>;

type Monto = Pick<Carga, 'monto' | 'montoFinal'>;

export const pesosDe = ({ monto, montoFinal }: Monto): number => (monto ? Number(monto.importe) / 100 : montoFinal!);

export const montoDe = (monto: Monto): string => `$ ${formatAmount(pesosDe(monto))}`;

export const esTelefonoNuevo = ({ rubro, codIdentificador }: Carga): boolean => rubro.codigoRubro === 'TP' && !codIdentificador;

export const identificadorDe = (carga: Carga): string | null =>
  esTelefonoNuevo(carga) ? `${carga.codigoLocal}${carga.nroTelefono}` : (carga.codIdentificador ?? null);

export const cuerpoDe = (carga: Carga, numeroTarjetaDebito: string): NuevaCarga => ({
  idCuentaOrigen: carga.cuenta!.id,
  monto: pesosDe(carga),
  numeroIdentificador: identificadorDe(carga),
  numeroTarjetaDebito,
  rubro: carga.rubro.codigoRubro,
  codigoEmpresa: carga.empresa.codigoEmpresa,
  nombreEmpresa: carga.empresa.nombreEmpresa,
  anotacionPersonal: carga.anotacion,
  codigoImporteCVAL: carga.monto?.codigo,
});
