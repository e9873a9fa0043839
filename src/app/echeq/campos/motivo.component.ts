import { Component, EventEmitter, Input, Output } from '@angular/core';

/** Blanks count, and are sent as typed. */
export const motivoValido = (motivo: string | undefined, largo: number): boolean =>
  !!motivo && motivo.length <= largo && /^[A-Za-z0-9. ]+$/.test(motivo);

/** A reason, in the few signs that the clearing house takes. */
@Component({
  selector: 'echeq-motivo',
  template: `
    <label campo>
      {{ titulo }}
      <input
        #campo
        class="campo-caja"
        placeholder="Motivo"
        autocomplete="off"
        required
        [class.invalido]="invalido"
        [attr.aria-invalid]="invalido"
        [value]="motivo ?? ''"
        (input)="motivoChange.emit(conBlancos(campo.value))"
      />
    </label>
    @if (invalido) {
      <span class="campo-error" role="alert">Use hasta {{ largo }} letras sin acento ni ñ, números, puntos y espacios.</span>
    }
  `,
  host: { campo: '' },
})
export class MotivoComponent {
  @Input() titulo = 'Motivo';
  @Input({ required: true }) largo!: number;
  @Input() motivo?: string;
  @Output() readonly motivoChange = new EventEmitter<string>();

  /** A pasted text may hold blanks of other kinds, which look no different. */
  readonly conBlancos = (texto: string) => texto.replace(/\s/g, ' ');

  get invalido(): boolean {
    return !!this.motivo && !motivoValido(this.motivo, this.largo);
  }
}
