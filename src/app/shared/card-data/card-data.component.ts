import { Component, Input, booleanAttribute } from '@angular/core';
import { isExpiry } from '../calendar/typed-date';
import { FormsModule } from '../form/forms.module';
import { HelpComponent } from '../help/help.component';
import { MaskDirective } from '../mask/mask.directive';

export interface CardData {
  /** The last four digits. */
  numerotarjeta: string;
  cvv: string;
  /** "MM/AA" */
  fechaDeVencimiento: string;
}

/** Fields to prove that the customer has the debit card. They write into `datos`. */
@Component({
  selector: 'app-card-data',
  imports: [FormsModule, HelpComponent, MaskDirective],
  templateUrl: './card-data.html',
  host: { class: 'formulario' },
})
export class CardDataComponent {
  readonly esVencimiento = isExpiry;

  @Input({ required: true }) datos!: CardData;
  /** The card is known already: only its code and expiry are asked for. */
  @Input({ transform: booleanAttribute }) sinNumero = false;
}
