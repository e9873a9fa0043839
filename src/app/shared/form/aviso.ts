import { DestroyRef, ElementRef, inject } from '@angular/core';
import { FAULTY } from '../../core/screen/forms';

/**
 * For a directive of a field: marks it as wrong, with a word below it, or takes both away. No template needs a line for
 * it, and no button behind the field acts while it is marked (`core/screen/forms.ts`).
 */
export function avisoDelCampo(): (texto?: string) => void {
  const campo = inject<ElementRef<HTMLInputElement>>(ElementRef).nativeElement;
  const aviso = Object.assign(document.createElement('span'), { className: 'campo-error', role: 'alert' });
  inject(DestroyRef).onDestroy(() => aviso.remove());
  return (texto = '') => {
    if (texto === aviso.textContent) return;
    aviso.textContent = texto;
    campo.toggleAttribute(FAULTY, !!texto);
    campo.setAttribute('aria-invalid', String(!!texto));
    if (!texto) aviso.remove();
    else (campo.closest('.campo') ?? campo.parentElement)!.append(aviso);
  };
}
