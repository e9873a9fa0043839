import { Component, EventEmitter, Input, Output, booleanAttribute } from '@angular/core';

/** A line of text, judged at every key and told what is wrong once it has been left. What is marked `junto` stands beside it. */
@Component({
  selector: 'apertura-campo',
  host: { class: 'campo', '[class.invalido]': 'falta' },
  template: `
    @if (titulo) {
      <span aria-hidden="true">{{ titulo }}</span>
    }
    <div class="sobre-lista">
      <span class="campo-caja" [class.campo-prefijo]="prefijo" [class.apagado]="disabled">
        @if (prefijo) {
          <span>{{ prefijo }}</span>
        }
        <input
          #caja
          autocomplete="off"
          [attr.inputmode]="teclado"
          [attr.maxlength]="largo"
          [attr.aria-label]="etiqueta ?? titulo"
          [attr.aria-description]="descripcion"
          [attr.aria-invalid]="!!falta"
          [placeholder]="placeholder"
          [disabled]="disabled"
          [value]="valor"
          (input)="escribir(caja)"
          (focus)="visitado = false"
          (blur)="visitado = true; dejar.emit()"
        />
      </span>
      <ng-content select="[junto]" />
    </div>
    <ng-content />
    @if (falta) {
      <span class="campo-error" role="alert">{{ falta }}</span>
    }
  `,
  styles: ':host { min-width: 0 } input { width: 100% } .apagado { background: var(--fondo); color: var(--texto-suave) }',
})
export class CampoComponent {
  @Input() titulo?: string;
  /** What screen readers call it; its title unless given. */
  @Input() etiqueta?: string;
  @Input() descripcion?: string;
  @Input() placeholder = '';
  @Input() prefijo?: string;
  @Input() teclado: 'text' | 'numeric' | 'email' = 'text';
  @Input() largo?: number | string;
  @Input() disabled = false;
  /** Rewrites what was typed. */
  @Input() formato?: (texto: string) => string;
  @Input() error?: string | false;
  /** The error shows without the field having been left. */
  @Input({ transform: booleanAttribute }) yaMismo = false;
  @Input({ required: true }) valor!: string;
  @Output() readonly valorChange = new EventEmitter<string>();
  @Output() readonly dejar = new EventEmitter<void>();
  visitado = false;

  get falta(): string | false | undefined {
    return !this.disabled && (this.visitado || this.yaMismo) && this.error;
  }

  escribir(caja: HTMLInputElement): void {
    const texto = this.formato?.(caja.value) ?? caja.value;
    if (texto !== caja.value) caja.value = texto;
    this.valorChange.emit(texto);
  }
}
