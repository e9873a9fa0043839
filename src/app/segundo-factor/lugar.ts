import { CONST_CORE } from '../core/config/const-core';
import { LATEST_MOVEMENTS, Lookup, NO_LONGER_PREPARED, OPERATION_LOG } from '../core/http/lost-answer';
import { isAllowed, isSwitchedOff } from '../core/permissions/permissions';
import type { User } from '../core/user/user.model';
import { today } from '../shared/calendar/dates';

const { codigoOperacion } = CONST_CORE;

/** Codes of the operations that appear among an account's movements. */
const CON_MOVIMIENTO = new Set<number>([
  codigoOperacion.CUENTA_PROPIA,
  codigoOperacion.TERCERO_MISMO_BANCO,
  codigoOperacion.COMPRA_DOLARES,
  codigoOperacion.DIFERIDA,
  codigoOperacion.PAGO_HABERES,
  codigoOperacion.PRESTAMO_AUTOMATICO,
  codigoOperacion.PAGO_SERVICIOS,
  codigoOperacion.PLAZO_FIJO,
  codigoOperacion.PAGO_VEP,
  codigoOperacion.INMEDIATA,
  codigoOperacion.CARGA_VIRTUAL,
  codigoOperacion.ACEPTAR_DEBIN,
  codigoOperacion.COMPROBANTE_CREDIN,
  codigoOperacion.ENVIO_MODO,
  codigoOperacion.PEDIDO_MODO,
]);

/**
 * Screen where the customer can check an activated operation. The movements show only some kinds, on their payment day; the
 * log shows all.
 */
export function lugarDe(user: User, tipo?: number | string, diaPago?: string): Lookup {
  if (CON_MOVIMIENTO.has(Number(tipo)) && (diaPago || today()) <= today()) return LATEST_MOVEMENTS;
  const hasLog = isAllowed(user, ['modelosOrdenesFrecuentes/ingresar']) && !isSwitchedOff(user, ['modelosOrdenesFrecuentes']);
  if (hasLog) return OPERATION_LOG;
  return user.tipo === 'empresa' ? NO_LONGER_PREPARED : LATEST_MOVEMENTS;
}
