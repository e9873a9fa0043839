import { Component, EventEmitter, Input, Output } from '@angular/core';
import { FormsModule } from '../../shared/form/forms.module';

/**
 * Field for a reason, with only the characters that the clearing house accepts. Spaces alone are a valid reason, but `campo`
 * treats them as missing in a required field: so the field is only required while it is empty.
 */
@Component({
  selector: 'echeq-motivo',
  imports: [FormsModule],
  template: `
    <label campo>
      {{ titulo }}
      <input
        #campo="ngModel"
        class="campo-caja"
        autocomplete="off"
        [required]="!motivo"
        [pattern]="'[A-Za-z0-9. ]{1,' + largo + '}'"
        [ngModel]="motivo"
        (ngModelChange)="motivoChange.emit($event)"
      />
      @if (campo.hasError('pattern')) {
        <span class="campo-error" role="alert">Use hasta {{ largo }} letras sin acento ni ñ, números, puntos y espacios.</span>
      }
    </label>
  `,
})
export class MotivoComponent {
  @Input() titulo = 'Motivo';
  @Input({ required: true }) largo!: number;
  @Input() motivo?: string;
  @Output() readonly motivoChange = new EventEmitter<string>();
}
