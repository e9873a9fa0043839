/*
 * Two constant records hold what differs between opening a dollar savings account and a custody
 * account. The request screen picks one and takes from it the texts, the query for candidate
 * accounts, the rule that blocks an account, the eligibility request and the legal documents. A
 * new difference between the two can often be added here as data, without another branch in the
 * screen.
 */
import { CONST_CORE } from '../../core/config/const-core';
import type { TipoUsuario } from '../../core/user/user.model';
import type { CuentaPropia } from '../../shared/cuenta/cuentas-propias.service';

/** The differences between the two accounts that can be opened. */
interface Apertura {
  tipo: '1' | '2';
  titulo: string;
  campoCuenta: string;
  /** Sent as `componente` to request the accounts to which the new account can be linked. */
  componente: string;
  /**
   * Only the dollar opening sets it; for the custody account `undefined` is passed on with the
   * query.
   */
  moneda?: 'pesos';
  /**
   * True means that the account cannot be linked.
   */
  bloquea: (cuenta: CuentaPropia) => boolean;
  /**
   * Used as a key on `SolicitudResource`, so it must match a method name there.
   */
  apto: 'aptoCuentaDolar' | 'aptoCuentaComitente';
  /**
   * Without `solo`, the document is listed for every type of user.
   */
  documentos: { texto: string; archivo: string; solo?: TipoUsuario }[];
  aceptacion: string;
}

const archivos = CONST_CORE.codTipoDocumento;

export const dolar: Apertura = {
  tipo: '1',
  titulo: 'Caja de Ahorro en Dólares',
  campoCuenta: 'Cuenta Origen a Asociar',
  componente: 'solicitarAperturaCuentaDolar',
  moneda: 'pesos',
  // Only an explicit `false` blocks, so an account without the flag can be linked here, while the
  // custody rule blocks it.
  bloquea: ({ isAptoSolicitud }) => isAptoSolicitud === false,
  apto: 'aptoCuentaDolar',
  documentos: [
    { texto: 'Ver comisiones vigentes', archivo: archivos.COMISION_CUENTA_DOLAR },
    { texto: 'Ver términos y condiciones', archivo: archivos.TERMINOS_CUENTA_DOLAR },
  ],
  aceptacion: 'Declaro conocer y aceptar los términos, condiciones y comisiones vigentes que he leído.',
};

export const comitente: Apertura = {
  tipo: '2',
  titulo: 'Cuentas Comitentes',
  campoCuenta: 'Asociar a Cuenta',
  componente: 'solAperCuentaComitente',
  // In this list, `false` marks the accounts that can be linked.
  bloquea: ({ isAptoSolicitud }) => isAptoSolicitud !== false,
  apto: 'aptoCuentaComitente',
  documentos: [
    { texto: 'Informe Explicativo y Código de Protección al Inversor MAE', archivo: archivos.INVERSOR_MAE_COMITENTES },
    { texto: 'Informe Explicativo y Código de Protección al Inversor FCI', archivo: archivos.PROTECCION_FCI_COMITENTE },
    { texto: 'Código de Protección al Inversor BYMA', archivo: archivos.CODIGO_PROT_INVERSOR_BYMA },
    { texto: 'Comisiones Banca Personal', archivo: archivos.COMISIONES_CUENTA_COMITENTE, solo: 'persona' },
    { texto: 'Comisiones Banca Empresa', archivo: archivos.COMISIONES_BANCA_EMPRESA, solo: 'empresa' },
    { texto: 'Productos/Servicios - Condiciones Aplicables', archivo: archivos.CONDICIONES_CUENTA_COMITENTE },
    { texto: 'Resumen de Contrato de Cuenta Comitente', archivo: archivos.RESUMEN_CONTRATO_CCOMITENTE },
  ],
  aceptacion:
    'Acepto expresamente las condiciones y comisiones aplicables a la cuenta comitente detalladas en Productos/Servicios - Condiciones Aplicables y haber leído el Informe Explicativo de las normas incluidas en el Código de Protección al inversor.',
};
