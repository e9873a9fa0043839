import { Component, Input, inject } from '@angular/core';
import { AL_ENVIAR, CampoDirective } from '../../shared/form/campo.directive';
import { Field } from '../../shared/form/field';
import { sinSeparadores } from '../../shared/textos';

/** A line of text. What is marked `junto` stands beside it. */
@Component({
  selector: 'apertura-campo',
  host: { campo: '' },
  template: `
    @if (titulo) {
      <span aria-hidden="true">{{ titulo }}</span>
    }
    <div class="sobre-lista">
      <span class="campo-caja">
        <input
          #caja
          autocomplete="off"
          [attr.inputmode]="teclado"
          [attr.aria-label]="titulo"
          [attr.aria-description]="descripcion"
          [placeholder]="placeholder"
          [disabled]="disabled"
          [value]="value ?? ''"
          (input)="escribir(caja, $event)"
        />
      </span>
      <ng-content select="[junto]" />
    </div>
    <ng-content />
  `,
  styles: ':host { min-width: 0 }',
})
export class CampoComponent extends Field<string> {
  private readonly campo = inject(CampoDirective);

  @Input() titulo?: string;
  @Input() descripcion?: string;
  @Input() placeholder = '';
  @Input() teclado: 'text' | 'numeric' | 'email' = 'text';
  /** A key too many is passed over. A pasted text stays whole, is told, and can't be sent. */
  @Input() largo?: number | string;
  /** Rewrites what was typed; may look at what stood there. */
  @Input() formato?: (texto: string, anterior: string) => string;

  constructor() {
    super();
    this.campo.control.control!.addValidators(() => (this.sobra ? { [AL_ENVIAR]: this.sobra } : null));
  }

  private get sobra(): string | undefined {
    return (this.value ?? '').length > Number(this.largo ?? Infinity) ? `Ingresá hasta ${this.largo} caracteres.` : undefined;
  }

  escribir(caja: HTMLInputElement, evento: Event): void {
    const anterior = this.value ?? '';
    const formato = this.formato ?? (this.teclado === 'numeric' ? sinSeparadores : undefined);
    const noEntra =
      (evento as InputEvent).data?.length === 1 && anterior.length === Number(this.largo) && caja.value.length > anterior.length;
    const texto = noEntra ? anterior : (formato?.(caja.value, anterior) ?? caja.value);
    if (texto !== caja.value) reescribir(caja, texto);
    this.set(texto);
    this.campo.decir(this.sobra);
  }
}

/** What stands after the cursor stays there: a digit in the middle can be mended. */
function reescribir(caja: HTMLInputElement, texto: string): void {
  const despues = caja.value.length - (caja.selectionEnd ?? caja.value.length);
  caja.value = texto;
  const cursor = Math.max(0, texto.length - despues);
  caja.setSelectionRange(cursor, cursor);
}
