import { Component, EventEmitter, Input, Output, booleanAttribute } from '@angular/core';
import { FormsModule } from '../form/forms.module';
import { DateFieldComponent } from './date-field.component';

export interface RangoDias {
  desde?: string;
  hasta?: string;
}

/** "Desde:" and "Hasta:", side by side. "Hasta" offers no day before "Desde". */
@Component({
  selector: 'app-rango-dias',
  imports: [DateFieldComponent, FormsModule],
  templateUrl: './rango-dias.html',
  host: { class: 'lado-a-lado' },
})
export class RangoDiasComponent {
  @Input() desde?: string;
  @Output() readonly desdeChange = new EventEmitter<string>();
  @Input() hasta?: string;
  @Output() readonly hastaChange = new EventEmitter<string>();
  @Input({ transform: booleanAttribute }) required = false;
  /** The first and the last day that either calendar offers. */
  @Input() minimo?: string;
  @Input() maximo?: string;
  /** `maximo` limits only "Hasta". */
  @Input() desdeSinMaximo = false;
  /** A "Desde" after "Hasta" moves "Hasta" to the same day, can't be chosen, or is accepted. */
  @Input() cruce: 'arrastrar' | 'impedir' | 'permitir' = 'arrastrar';

  elegirDesde(dia: string): void {
    this.desdeChange.emit(dia);
    if (this.cruce === 'arrastrar' && this.hasta && dia > this.hasta) this.hastaChange.emit(dia);
  }
}
