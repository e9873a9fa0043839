import { Pipe, PipeTransform } from '@angular/core';
import { formatCents, readDecimal, toCents } from '../../core/money';
import { asText } from '../../core/popup/safe-html';
import { MedioPago, minusculas } from '../modo/medios';
import { ultimosCuatro } from './cuentas';
import { given } from './given';

const prefijo = ({ accountType }: MedioPago) => (accountType === 'CURRENT' ? 'CC$' : 'CA$');

function numeroDeCuenta({ sucursalCode, accountNumber }: MedioPago): string {
  const numero = String(accountNumber ?? '');
  return `947-${sucursalCode ?? ''}-${numero.slice(4, -1)}/${numero.slice(-1)}`;
}

/** "Tarjeta de crédito", "Tarjeta de débito", or just "Tarjeta" for an unknown kind. */
export const claseDeTarjeta = ({ tipoTarjeta }: MedioPago): string =>
  ({ credito: 'Tarjeta de crédito', debito: 'Tarjeta de débito' })[minusculas(tipoTarjeta)] ?? 'Tarjeta';

/** A card or an account as HTML on two lines. For an account, `full` shows the whole number, and `inline` gives one line. */
export function modoMedioPagoFormat(medio: MedioPago | null | undefined, full = false, inline = false): string {
  if (medio?.cardId) {
    const emisor = String(medio.emisor ?? '').replace(/^./, (inicial) => inicial.toUpperCase());
    return `${claseDeTarjeta(medio)}<br>${asText(`${emisor} ${ultimosCuatro(medio.number)}`)}`;
  }
  if (!medio?.cbuHash) return '';
  const numero = numeroDeCuenta(medio);
  const visible = full ? numero : numero.slice(0, -5).replace(/\d/g, 'x') + numero.slice(-5);
  return `Pago con transferencia${inline ? ' desde tu cuenta ' : '<br>'}${prefijo(medio)} ${asText(visible)}`;
}

/** "CA$ 947-5-123/4". */
export const modoBankAccountToString = (cuenta: MedioPago): string => `${prefijo(cuenta)} ${numeroDeCuenta(cuenta)}`;

/** Masks a text of `modoBankAccountToString`: "CA$ *** *** 123/4". */
export const modoBankAccountObsfuscate = (text: string): string => `${text.slice(0, 3)} *** *** ${text.slice(-5)}`;

/** NaN if the balance is missing. */
export const saldoEnCentavos = ({ saldo }: MedioPago): number => toCents(readDecimal(saldo));

/** Formats an amount of the wallet: "$ 1.500,50". A missing one gives an empty text. */
export const importeModo = (importe: MedioPago['saldo']): string => formatCents(toCents(readDecimal(importe))).replace(/^(?=.)/, '$ ');

/** "7/27". */
export const vencimiento = ({ month, year }: MedioPago): string => (month ? `${month}/${String(year ?? '').slice(-2)}` : '');

/** Initials of the first and the last word. A blank replaces a missing one. */
export function inicialesContacto(nombre: string | null | undefined): string {
  if (!nombre) return ' ';
  const palabras = String(nombre).split(' ');
  const inicial = (palabra = '') => (palabra.length > 1 && /^[a-z]/i.exec(palabra.normalize('NFD'))?.[0]) || ' ';
  return inicial(palabras[0]) + inicial(palabras.slice(1).at(-1));
}

export const telefonoFormat = given((numero) => numero.replace('+549', '(+549) - '));

@Pipe({ name: 'modoMedioPagoFormat' })
export class ModoMedioPagoFormatPipe implements PipeTransform {
  readonly transform = modoMedioPagoFormat;
}

@Pipe({ name: 'importeModo' })
export class ImporteModoPipe implements PipeTransform {
  readonly transform = importeModo;
}

@Pipe({ name: 'inicialesContacto' })
export class InicialesContactoPipe implements PipeTransform {
  readonly transform = inicialesContacto;
}
