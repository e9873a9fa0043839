import { plainText } from '../../core/popup/safe-html';
import { formatDay } from '../../shared/calendar/dates';
import type { CuentaPropia } from '../../shared/cuenta/cuentas-propias.service';
import { Fila, entre } from '../../shared/dato/filas.component';
import { conCentavos, formatCurrency, formatEntero } from '../../shared/formats/importes';
import { frase } from '../../shared/textos';
import { conDecimales } from '../comun/numeros';
import type { Fondo, Validacion } from '../cuentas-comitentes.resource';

/** The differences between a subscription and a rescue, except for their forms. */
export const tiposOperacion = {
  suscribir: { titulo: 'Suscribir FCI', componente: 'suscribirFondos', componenteFecha: '53', crear: 'crearSuscripcionFCI' },
  rescatar: { titulo: 'Rescatar FCI', componente: 'rescatarFondos', componenteFecha: '52', crear: 'crearRescateFCI' },
} as const;

export type TipoOperacionFondo = keyof typeof tiposOperacion;

/** A subscription or a rescue that the bank has priced. */
export interface OperacionFondo {
  tipo: TipoOperacionFondo;
  fondo: Fondo;
  cuentaVinculada: CuentaPropia;
  cuentaComitente: string;
  /** An empty text for a rescue that isn't by amount. */
  monto: number | '';
  /** Only for display: it is not sent to the bank. */
  diaPago?: number;
  validacion: Validacion;
}

/** The body of the request that creates a subscription or a rescue. */
export function datosOperacion({ tipo, fondo, cuentaVinculada, cuentaComitente, monto, validacion }: OperacionFondo) {
  const { nombre, cotizacion, fechaHoraCotizacion, simboloMoneda, descripcionMoneda, codigoInterno, plazo, agrupante, mercado } = fondo;
  return {
    idCuentaDebito: cuentaVinculada.id,
    importe: tipo === 'suscribir' ? monto : '',
    rescatePorMonto: monto,
    isRescatePorMonto: tipo === 'rescatar' && monto !== '',
    importeCalculado: validacion.importeCalculado,
    cuotaPartes: validacion.cantidadCuotasPartes,
    cuentaComitente,
    conversationId: validacion.conversationId,
    codigoEspecie: fondo.codigo,
    ...{ nombre, cotizacion, fechaHoraCotizacion, simboloMoneda, descripcionMoneda, codigoInterno, plazo, agrupante, mercado },
  };
}

/** The operation's rows. Only the confirmation of a rescue shows the estimated amount. */
export function filasDe(operacion: OperacionFondo, { conEstimado }: { conEstimado: boolean }): Fila[] {
  const { tipo, fondo, cuentaVinculada, cuentaComitente, monto, diaPago, validacion } = operacion;
  const cuentas = (debitar: string, acreditar: string): Fila[] => [
    ['Cuenta a Debitar', debitar],
    ['Cuenta a Acreditar', acreditar],
    ['Fondo', plainText(fondo.labelProperty ?? '')],
    ['Moneda Fondo', fondo.descripcionMoneda],
  ];
  if (tipo === 'suscribir') {
    return [
      ...cuentas(cuentaVinculada.tipoYcuentaFormateada, cuentaComitente),
      ['Monto a suscribir', entre(frase`${fondo.simboloMoneda} `, formatCurrency(monto)), { monto: true }],
      ['Fecha de Suscripción', formatDay(diaPago)],
    ];
  }
  return [
    ...cuentas(cuentaComitente, cuentaVinculada.tipoYcuentaFormateada),
    ['Cantidad de cuotapartes a rescatar', conDecimales(formatEntero(validacion.cantidadCuotasPartes), 0)],
    ['Monto estimado a rescatar', conEstimado && conCentavos(validacion.importeCalculado)],
    ['Fecha de Rescate', formatDay(diaPago)],
  ];
}
