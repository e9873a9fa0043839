import { formatDay } from '../../core/calendar/dates';
import type { CuentaPropia } from '../../core/cuentas/cuentas-propias.service';
import { plainText } from '../../core/popup/safe-html';
import { formatCurrency, formatEntero } from '../../shared/filters/importes';
import type { Fila } from '../comun/filas.component';
import { conSigno } from '../comun/numeros';
import type { Fondo, Validacion } from '../cuentas-comitentes.resource';

/** In what a subscription and a rescue differ, but for their forms. */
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
  /** Of a rescue that is not by amount, the empty text. */
  monto: number | '';
  /** Only shown. */
  diaPago?: number;
  validacion: Validacion;
}

/** The body of either create call. */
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

/** The estimate of a rescue is for its verification only. */
export function filasDe(operacion: OperacionFondo, { conEstimado }: { conEstimado: boolean }): Fila[] {
  const { tipo, fondo, cuentaVinculada, cuentaComitente, monto, diaPago, validacion } = operacion;
  const cuentas = (debitar: string, acreditar: string): Fila[] => [
    { dato: 'Cuenta a Debitar', valor: debitar },
    { dato: 'Cuenta a Acreditar', valor: acreditar },
    { dato: 'Fondo', valor: plainText(fondo.labelProperty ?? '') },
    { dato: 'Moneda Fondo', valor: fondo.descripcionMoneda },
  ];
  if (tipo === 'suscribir') {
    return [
      ...cuentas(cuentaVinculada.tipoYcuentaFormateada, cuentaComitente),
      { dato: 'Monto a suscribir', valor: conSigno(fondo.simboloMoneda, formatCurrency(monto)) },
      { dato: 'Fecha de Suscripción', valor: formatDay(diaPago) },
    ];
  }
  return [
    ...cuentas(cuentaComitente, cuentaVinculada.tipoYcuentaFormateada),
    { dato: 'Cantidad de cuotapartes a rescatar', valor: formatEntero(validacion.cantidadCuotasPartes) },
    { dato: 'Monto estimado a rescatar', valor: conEstimado ? validacion.importeCalculado : undefined },
    { dato: 'Fecha de Rescate', valor: formatDay(diaPago) },
  ];
}
