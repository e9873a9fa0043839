/*
 * Shows the text it is given and hands each edit to the parent, without changing `texto` itself.
 * The input registers as "observacion" in the surrounding `NgForm`, so the component has to stand
 * inside a form.
 */
import { Component, EventEmitter, Input, Output } from '@angular/core';
import { ControlContainer, NgForm } from '@angular/forms';
import { TextoHastaDirective } from '../../shared/directives/texto-hasta.directive';
import { FormsModule } from '../../shared/form/forms.module';

/** The customer's optional comment on a payment. */
@Component({
  selector: 'app-observacion',
  imports: [FormsModule, TextoHastaDirective],
  template: `
    <label campo>
      Observación
      <input
        class="campo-caja"
        name="observacion"
        placeholder="Opcional"
        [attr.aria-label]="etiqueta"
        [textoHasta]="largo"
        [ngModel]="texto"
        (ngModelChange)="textoChange.emit($event)"
      />
    </label>
  `,
  viewProviders: [{ provide: ControlContainer, useExisting: NgForm }],
})
export class ObservacionComponent {
  /** Label for screen readers, if it differs from the caption. */
  @Input() etiqueta?: string;
  /**
   * Passed on to `textoHasta`; `Infinity` stands for no limit.
   */
  @Input() largo = Infinity;
  @Input({ required: true }) texto!: string;
  /**
   * Its name pairs with `texto`, so a parent can bind `[(texto)]`; with `[texto]` alone the edits
   * don't reach the parent's record.
   */
  @Output() readonly textoChange = new EventEmitter<string>();
}
