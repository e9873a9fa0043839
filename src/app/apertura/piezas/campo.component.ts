import { Component, Input, inject } from '@angular/core';
import { AL_ENVIAR, CampoDirective } from '../../shared/form/campo.directive';
import { InputBase } from '../../shared/form/input-base';
import { stopSurplus, rewrite } from '../../core/typing/keys';
import { sinSeparadores } from '../../shared/textos';

/** A text field. Content with the attribute `junto` is placed beside its box. */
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
          (beforeinput)="largo && stopSurplus($event, +largo)"
          (input)="escribir(caja)"
        />
      </span>
      <ng-content select="[junto]" />
    </div>
    <ng-content />
  `,
  styles: ':host { min-width: 0 }',
})
export class CampoComponent extends InputBase<string> {
  private readonly campo = inject(CampoDirective);
  readonly stopSurplus = stopSurplus;

  @Input() titulo?: string;
  @Input() descripcion?: string;
  @Input() placeholder = '';
  @Input() teclado: 'text' | 'numeric' | 'email' = 'text';
  /** The maximum length. Further keys are ignored; a longer pasted text stays, but its error message blocks the form. */
  @Input() largo?: number | string;
  /** Rewrites the typed text. `anterior` is the value before it. */
  @Input() formato?: (texto: string, anterior: string) => string;

  constructor() {
    super();
    this.campo.control.control!.addValidators(() => (this.sobra ? { [AL_ENVIAR]: this.sobra } : null));
  }

  private get sobra(): string | undefined {
    return (this.value ?? '').length > Number(this.largo ?? Infinity) ? `Ingresá hasta ${this.largo} caracteres.` : undefined;
  }

  escribir(caja: HTMLInputElement): void {
    const formato = this.formato ?? (this.teclado === 'numeric' ? sinSeparadores : undefined);
    const texto = formato?.(caja.value, this.value ?? '') ?? caja.value;
    rewrite(caja, texto);
    this.set(texto);
    this.campo.decir(this.sobra);
    // Update the field before a phone's keyboard composes the next letter.
    this.changes.detectChanges();
  }
}
