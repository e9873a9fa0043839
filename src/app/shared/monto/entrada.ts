import type { ValidationErrors } from '@angular/forms';
import { bareAmount, formatCents, readTyped, toCents } from '../../core/money';
import { AL_ENVIAR } from '../form/campo.directive';
import { soloDigitos } from '../textos';

export const NO_ES_MONTO = 'Ingresar un monto en números, por ejemplo 1.500,50';
export const SIN_CENTAVOS = 'Ingresar un monto sin centavos';
export const DOS_CIFRAS = 'Ingresar los centavos con dos cifras, por ejemplo 05 o 50';
/** Error if the amount is too small. A zero is reported only on submit. */
export function faltaDeMonto(monto: number | null, minimo: number, requerido: boolean, simbolo = '$'): ValidationErrors | null {
  if ((monto ?? Infinity) >= (minimo || Number(requerido) / 100)) return null;
  const texto = minimo ? `Ingresar un monto de ${simbolo}\u00a0${formatCents(toCents(minimo))} o más` : 'Ingresar un valor mayor que cero.';
  return { [monto ? 'minimo' : AL_ENVIAR]: texto };
}

export const sobreElLimite = (simbolo: string, centavos: number): string =>
  `El monto supera el límite de ${simbolo}\u00a0${formatCents(centavos)}`;

export interface Entrada {
  /** The new text of the box. */
  texto: string;
  /** Error message if the input was rejected. */
  aviso?: string;
  /** A typed key, not a paste: the amount may still be incomplete. */
  tecla: boolean;
}

/** Reads an input event of an amount's box. A wrong key is undone; a pasted text that is not an amount empties the box. */
export function recibir(evento: Event, anterior: string, cifras: number): Entrada {
  const caja = evento.target as HTMLInputElement;
  const detras = caja.value.length - caja.selectionEnd!;
  const tecla = esTecla(evento as InputEvent);
  if (tecla || esParte(evento as InputEvent, caja.value)) desagrupar(caja, anterior, evento as InputEvent);
  const texto = bareAmount(caja.value);
  const aviso = /[^\d.,]/.test(texto)
    ? NO_ES_MONTO
    : (readTyped(texto)?.whole.length ?? 0) > cifras
      ? `Ingresar un monto de hasta ${cifras} cifras`
      : undefined;
  if (!aviso) return { texto, tecla };
  if (!tecla) return { texto: '', aviso, tecla };
  caja.value = anterior;
  caja.setSelectionRange(anterior.length - detras, anterior.length - detras);
  return { texto: anterior, aviso, tecla };
}

const sinPuntos = (texto: string) => texto.replaceAll('.', '');

/** Removes the thousands points while an amount is edited: "9.000" without its last zero would be read as 9.00. */
function desagrupar(caja: HTMLInputElement, anterior: string, { inputType, data }: InputEvent): void {
  if (caja.value === anterior || data?.includes('.') || !/^[1-9]\d{0,2}(\.\d{3})+(,\d*)?$/.test(anterior)) return;
  if (inputType.startsWith('delete') && sinPuntos(caja.value) === sinPuntos(anterior)) {
    // Deleting a thousands point deletes the digit beside it.
    const lugar = caja.selectionStart! - Number(inputType !== 'deleteContentForward');
    caja.setRangeText('', lugar, lugar + 1, 'end');
  }
  mostrar(caja, sinPuntos(caja.value));
}

/** Changes the text and keeps the caret before the same digit. */
export function mostrar(caja: HTMLInputElement, texto: string): void {
  if (texto === caja.value) return;
  const detras = sinPuntos(caja.value.slice(caja.selectionEnd!)).length;
  caja.value = texto;
  if (document.activeElement !== caja) return;
  let lugar = texto.length;
  while (lugar && sinPuntos(texto.slice(lugar)).length < detras) lugar--;
  caja.setSelectionRange(lugar, lugar);
}

/** True for a typed or deleted character. Screen readers, voice control and autofill replace the whole text instead. */
const esTecla = ({ inputType, data }: InputEvent) => (inputType === 'insertText' ? data?.length === 1 : !!inputType?.startsWith('delete'));

/** True for a paste into an amount that keeps some of its digits. */
const esParte = ({ data }: InputEvent, texto: string) => !!data && soloDigitos(data) !== soloDigitos(texto);
