/*
 * Describes the fields that the customer fills in for the reset: their texts, input mask, validity
 * check and error message. The form's controller uses `name` to reach the matching text in
 * `Documento`, `valido` to check it and `ordenar` to correct it. The document type isn't listed
 * here, so it has no check.
 */
import { isBirthDate, isExpiry } from '../shared/calendar/typed-date';
import { soloDigitos } from '../shared/textos';
import type { Documento } from './blanqueo-de-clave.resource';

export interface Campo {
  name: keyof Documento;
  /** The heading above this field. */
  titulo?: string;
  rotulo: string;
  etiqueta: string;
  mask: string;
  /**
   * The controller calls this only with a text that isn't empty; it reports an empty one itself.
   */
  valido: (text: string) => boolean;
  error: string;
  /** When the error message appears. By default when the field is left. */
  avisa?: 'alEscribir';
  /** Corrects the text when the field is left. */
  ordenar?: (text: string) => string;
}

export const campos: Campo[] = [
  {
    name: 'nroDocumento',
    rotulo: 'Nro. de documento',
    etiqueta: 'Ingrese numero de documento',
    mask: '9?9999999',
    // One digit from 1 to 9, then six or seven more: "1234567" passes, "0123456" and "123456"
    // don't.
    valido: (text) => /^[1-9]\d{6,7}$/.test(text),
    error: 'Ingresá los 7 u 8 dígitos de tu documento, sin ceros delante.',
  },
  {
    name: 'fechaNacimiento',
    rotulo: 'Fecha de nacimiento (dd/mm/aaaa)',
    etiqueta: 'Ingrese su fecha de nacimiento',
    mask: '99/99/9999',
    valido: isBirthDate,
    error: 'Verificá tu fecha de nacimiento.',
  },
  {
    name: 'nroTarjetaDebito',
    titulo: 'Datos de tu Tarjeta Cabal Débito',
    rotulo: 'Últimos 4 números de la tarjeta',
    etiqueta: 'Ingrese numero de tarjeta',
    mask: '9999',
    // Zeros in front count here, so "0012" is valid. The value has to stay a text, as a number
    // would lose them.
    valido: (text) => /^\d{4}$/.test(text),
    error: 'Números de la tarjeta inválidos. Verificá los 4 últimos dígitos en tu tarjeta y reingresalos.',
  },
  {
    name: 'codigoSeguridadCvv',
    rotulo: 'Código de seguridad',
    etiqueta: 'Ingrese su clave cvv',
    mask: '999',
    valido: (text) => /^\d{3}$/.test(text),
    error: 'Números del CVV inválidos. Verificá los 3 dígitos al dorso de tu tarjeta y reingresalos.',
  },
  {
    name: 'fechaVencimientoTarjeta',
    rotulo: 'Vencimiento (mm/aa)',
    etiqueta: 'Ingrese la fecha de vencimiento del plastico',
    mask: '99/99',
    valido: isExpiry,
    error: 'Formato de fecha incorrecto. Por favor, ingresá el mm/aa para continuar con el blanqueo de clave.',
    avisa: 'alEscribir',
    ordenar: formatFechaVencimiento,
  },
];

/** A month typed as one digit gets its zero: "530" is "05/30". */
function formatFechaVencimiento(text: string): string {
  const digits = soloDigitos(text);
  // Only three digits that don't start with zero are changed: "12/3" has the digits 123 and
  // becomes "01/23". The rest, such as "03/0" or "12/30", returns as typed.
  return /^[1-9]\d\d$/.test(digits) ? `0${digits[0]}/${digits.slice(1)}` : text;
}
