import { entre } from '../../shared/dato/filas.component';
import { formatCurrencyCabal } from '../../shared/formats/importes';
import type { CuentaDebin, Preautorizacion } from '../debin.model';
import type { PedidoPreautorizacion } from '../debin.resource';
import { simboloDe } from '../formatos';

export interface PreautorizacionParams {
  preautorizacionData: Preautorizacion;
  cuentaDebito: CuentaDebin;
}

export const montoMaximo = (item: Preautorizacion, por: 'Debin' | 'Periodo', sinLimite = 'SIN LIMITE'): string =>
  item[`montoMaximoPor${por}SinLimite`]
    ? sinLimite
    : entre(`${simboloDe(item.moneda) || '$'} `, formatCurrencyCabal(item[`montoMaximoPor${por}`]));

/** With `activo` "true" the request accepts the pre-authorisation; with "false" it rejects a pending one or cancels an accepted one. */
export function pedidoPreautorizacion(
  { preautorizacionData: item, cuentaDebito }: PreautorizacionParams,
  activo: 'true' | 'false',
): PedidoPreautorizacion {
  return {
    idPreautorizado: item.idPreautorizado,
    cuenta: cuentaDebito.id,
    cantidad: item.cantidad,
    montoMaximoPorDebin: item.montoMaximoPorDebin,
    montoMaximoPorPeriodo: item.montoMaximoPorPeriodo,
    concepto: item.concepto,
    descripcion: item.descripcion,
    periodicidad: item.periodicidad,
    cuit: item.cuit,
    cuitComprador: item.cuitComprador,
    moneda: item.moneda,
    cbuComprador: item.cbuComprador,
    estado: item.estado,
    activo,
  };
}
