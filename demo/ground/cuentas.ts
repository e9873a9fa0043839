import { formatCents } from '../../src/app/core/money';
import type { CuentaPropia } from '../../src/app/shared/cuenta/cuentas-propias.service';
import type { Cliente } from './clientes';
import { dia, instante } from './dias';
import { cbu } from './digitos';

export type TipoCuenta = 'CC$' | 'CA$' | 'CAU$S' | 'CCU$S';

export interface Movimiento {
  momento: number;
  descripcion: string;
  /** In cents; debits are negative. */
  importe: number;
  idOperacion?: number;
}

export interface Cuenta {
  id: string;
  descripcionCorta: TipoCuenta;
  cuentaFormateada: string;
  moneda: '1' | '2';
  /** In cents. */
  saldo: number;
  cbu: string;
  alias?: string;
  titular: string;
  cuit: string;
  /** Opened online, but not linked to the customer's banking yet. */
  sinVincular?: boolean;
  /** The latest first; they add up to the balance. */
  movimientos: Movimiento[];
  /** Additional fields for every list that shows the account, such as `{ opera: false }`. */
  respuesta?: Partial<CuentaPropia>;
}

/** Days ago, description, and amount in thousandths of today's balance. */
const pasado = [
  [1, 'COMPRA CON TARJETA DE DEBITO', -12],
  [2, 'TRANSFERENCIA RECIBIDA', 180],
  [4, 'PAGO DE SERVICIOS', -31],
  [9, 'EXTRACCION EN CAJERO', -50],
  [16, 'DEPOSITO EN EFECTIVO', 95],
  [27, 'COMISION DE MANTENIMIENTO', -4],
  [45, 'TRANSF. INMEDIATA', -140],
] as const;

/** Creates an account. Its numbers are made from the holder's CUIT, so they stay the same when other customers are added. */
export function crearCuenta({ nombre, cuit, cuentas }: Cliente, descripcionCorta: TipoCuenta, saldo: number): Cuenta {
  const id = `${cuit.slice(2, 10)}${cuentas.length + 1}`;
  const numero = String(Number(id) % 9_999_991).padStart(7, '0');
  const movimientos: Movimiento[] = pasado
    .map(([dias, descripcion, parte]) => ({
      momento: instante(dia(-dias), '11:20'),
      descripcion,
      importe: Math.round((saldo * parte) / 1000),
    }))
    .filter(({ importe }) => importe);
  const resto = movimientos.reduce((resto, { importe }) => resto - importe, saldo);
  if (resto) movimientos.push({ momento: instante(dia(-80), '10:00'), descripcion: 'ACREDITACION', importe: resto });
  const palabra = nombre
    .normalize('NFD')
    .replace(/ .*|[^a-z]/gi, '')
    .slice(0, 8)
    .toUpperCase();
  return {
    id,
    descripcionCorta,
    cuentaFormateada: `947-001-${numero.slice(0, 6)}/${numero[6]}`,
    moneda: descripcionCorta.endsWith('U$S') ? '2' : '1',
    saldo,
    cbu: cbu('9470001', id),
    alias: `${palabra}.RIO.${numero}`,
    titular: nombre,
    cuit,
    movimientos,
  };
}

export const simbolo = ({ moneda }: Pick<Cuenta, 'moneda'>) => (moneda === '1' ? '$' : 'U$S');

export function mover(cuenta: Cuenta, importe: number, descripcion: string, idOperacion?: number): void {
  cuenta.saldo += importe;
  cuenta.movimientos.unshift({ momento: Date.now(), descripcion, importe, idOperacion });
}

/** An account as every list of accounts shows it. */
export const cuentaVisible = (cuenta: Cuenta) => ({
  id: cuenta.id,
  tipo: cuenta.descripcionCorta.startsWith('CC') ? '0' : '1',
  descripcionCorta: cuenta.descripcionCorta,
  descripcionLarga: `${cuenta.descripcionCorta.startsWith('CC') ? 'Cuenta Corriente' : 'Caja de Ahorro'} ${simbolo(cuenta)}`,
  cuentaFormateada: cuenta.cuentaFormateada,
  tipoYcuentaFormateada: `${cuenta.descripcionCorta} ${cuenta.cuentaFormateada}`,
  simboloMoneda: simbolo(cuenta),
  moneda: cuenta.moneda,
  saldo: formatCents(cuenta.saldo),
  sucursal: '001',
  numero: cuenta.cuentaFormateada.split('-')[2].replace('/', ''),
  banco: '947',
  cbu: cuenta.cbu,
  alias: cuenta.alias,
  consulta: true,
  opera: true,
  ...cuenta.respuesta,
});
