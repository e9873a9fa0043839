import { DestroyRef, ElementRef, inject } from '@angular/core';
import { NgControl } from '@angular/forms';
import { FAULTY } from '../../core/screen/forms';

/** The word for a number that is there, and has too few digits or too many. */
export function faltaDeCifras(digitos: string, minimo: number, maximo: number): string | undefined {
  if (!digitos || (digitos.length >= minimo && digitos.length <= maximo)) return undefined;
  if (minimo === maximo) return `Ingrese los ${maximo} dígitos`;
  return minimo ? `Ingrese entre ${minimo} y ${maximo} dígitos` : `Ingrese hasta ${maximo} dígitos`;
}

/** The word for a paste of which nothing stays. A stray key is only passed over. */
export const sinCifras = (texto: string): string | undefined => (/^\D{2,}$/.test(texto.trim()) ? 'Debe ingresar sólo números' : undefined);

/**
 * For a directive of a field: puts a word below it, or takes it away, without a line in the template. `impide` tells
 * whether the entry can't be sent: then no main button behind the field acts (`core/screen/forms.ts`).
 */
export function avisoDelCampo(): (texto: string | undefined, impide: boolean) => void {
  const campo = inject<ElementRef<HTMLInputElement>>(ElementRef).nativeElement;
  const aviso = Object.assign(document.createElement('span'), { className: 'campo-error', role: 'alert' });
  inject(DestroyRef).onDestroy(() => aviso.remove());
  const avisar = (texto = '', impide: boolean) => {
    campo.toggleAttribute(FAULTY, impide);
    if (texto === aviso.textContent) return;
    aviso.textContent = texto;
    campo.setAttribute('aria-invalid', String(!!texto));
    if (!texto) aviso.remove();
    else (campo.closest('.campo') ?? campo.parentElement)!.append(aviso);
  };
  // What the screen has emptied has nothing wrong.
  const control = inject(NgControl, { self: true, optional: true })?.control;
  control?.valueChanges.subscribe((value) => value || campo === document.activeElement || avisar(undefined, false));
  return avisar;
}
