import { Component, EventEmitter, Input, Output, booleanAttribute } from '@angular/core';
import { NumberValidationDirective } from '../directives/number-validation.directive';
import { FormsModule } from '../form/forms.module';
import { SelectorComponent } from '../selector/selector.component';
import { tiposIdentificador } from './identificador';

/** A tax number's kind, "1" CUIT, "2" CUIL or "3" CDI, and its 11 digits. The tag's content shows above. */
@Component({
  selector: 'app-identificador',
  imports: [FormsModule, NumberValidationDirective, SelectorComponent],
  templateUrl: './identificador.html',
  styles: '.partes { display: flex; gap: 8px; } app-selector { flex: none; } input { flex: 3 1 140px; min-width: 0; }',
  host: { campo: '', role: 'group' },
})
export class IdentificadorComponent {
  @Input() tipos = tiposIdentificador;
  @Input() tipo?: string;
  @Output() readonly tipoChange = new EventEmitter<string>();
  @Input() numero = '';
  @Output() readonly numeroChange = new EventEmitter<string>();
  /** `false` hides the field for the kind or the number, if the screen knows it already. */
  @Input() pideTipo = true;
  @Input() pideNumero = true;
  @Input({ transform: booleanAttribute }) required = false;
  @Input() placeholder = 'Número';
}
