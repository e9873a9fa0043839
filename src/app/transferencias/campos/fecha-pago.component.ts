import { Component, Input, booleanAttribute } from '@angular/core';
import { ControlContainer, NgForm } from '@angular/forms';
import { DateFieldComponent } from '../../shared/calendar/date-field.component';
import { FormsModule } from '../../shared/form/forms.module';
import type { Cargado } from '../carga';

/** Field for the day of a payment, among those that the bank allows. It writes the chosen day into `datos`. */
@Component({
  selector: 'app-fecha-pago',
  imports: [DateFieldComponent, FormsModule],
  template: `
    <span aria-hidden="true">Fecha</span>
    <app-date-field
      name="diaPago"
      [required]="required"
      titulo="Fecha"
      [etiqueta]="etiqueta"
      [desde]="datos.fechaDesde"
      [hasta]="datos.fechaHasta"
      [deshabilitados]="datos.diasDeshabilitados"
      [disabled]="disabled"
      [(ngModel)]="datos.diaPago"
    />
  `,
  viewProviders: [{ provide: ControlContainer, useExisting: NgForm }],
  host: { campo: '' },
})
export class FechaPagoComponent {
  @Input({ required: true }) datos!: Cargado;
  /** Optional within this bank: a payment can be sent without a date if the bank gave none. */
  @Input({ transform: booleanAttribute }) required = false;
  @Input() disabled = false;
  /** What screen readers say of the field. */
  @Input() etiqueta = 'A continuación ingrese la fecha en la que desea realizar el pago de haber.';
}
