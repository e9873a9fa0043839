import { Component, EventEmitter, Input, Output, booleanAttribute } from '@angular/core';
import { afterTap } from '../../core/screen/forms';
import { sinSeparadores } from '../../shared/textos';

/** A line of text, judged at every key and told what is wrong once it has been left. What is marked `junto` stands beside it. */
@Component({
  selector: 'apertura-campo',
  host: { campo: '', '[class.invalido]': 'falta' },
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
          [attr.aria-label]="etiqueta ?? titulo"
          [attr.aria-description]="descripcion"
          [attr.aria-invalid]="!!falta"
          [placeholder]="placeholder"
          [disabled]="disabled"
          [value]="valor"
          (input)="escribir(caja, $event)"
          (focus)="visitado = false"
          (blur)="salir()"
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
  /** A key too many is passed over. A pasted text stays whole, is told, and can't be sent. */
  @Input() largo?: number | string;
  @Input() disabled = false;
  /** Rewrites what was typed; may look at what stood there. */
  @Input() formato?: (texto: string, anterior: string) => string;
  @Input() error?: string | false;
  /** The error shows without the field having been left. */
  @Input({ transform: booleanAttribute }) yaMismo = false;
  @Input({ required: true }) valor!: string;
  @Output() readonly valorChange = new EventEmitter<string>();
  @Output() readonly dejar = new EventEmitter<void>();
  visitado = false;

  get falta(): string | false | undefined {
    if (this.disabled) return undefined;
    return ((this.visitado || this.yaMismo) && this.error) || (this.demasiado && `Ingresá hasta ${this.largo} caracteres.`);
  }

  get demasiado(): boolean {
    return !this.disabled && this.valor.length > Number(this.largo ?? Infinity);
  }

  salir(): void {
    afterTap(() => (this.visitado = true));
    this.dejar.emit();
  }

  escribir(caja: HTMLInputElement, evento: Event): void {
    const formato = this.formato ?? (this.teclado === 'numeric' ? sinSeparadores : undefined);
    const sobra =
      (evento as InputEvent).data?.length === 1 && this.valor.length === Number(this.largo) && caja.value.length > this.valor.length;
    const texto = sobra ? this.valor : (formato?.(caja.value, this.valor) ?? caja.value);
    if (texto !== caja.value) reescribir(caja, texto);
    // The next key may come before the page is drawn.
    this.valor = texto;
    this.valorChange.emit(texto);
  }
}

/** What stands after the cursor stays there: a digit in the middle can be mended. */
function reescribir(caja: HTMLInputElement, texto: string): void {
  const despues = caja.value.length - (caja.selectionEnd ?? caja.value.length);
  caja.value = texto;
  const cursor = Math.max(0, texto.length - despues);
  caja.setSelectionRange(cursor, cursor);
}
