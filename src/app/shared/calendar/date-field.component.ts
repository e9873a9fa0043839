import { Component, Input } from '@angular/core';
import { ModalComponent } from '../../core/modal/modal.component';
import { IconComponent } from '../../core/screen/icon.component';
import { formatDay } from './dates';
import { InputBase } from '../form/input-base';
import { CalendarComponent } from './calendar.component';

/** A field that opens a calendar. Its value is the day as text, "YYYY-MM-DD". */
@Component({
  selector: 'app-date-field',
  imports: [CalendarComponent, IconComponent, ModalComponent],
  templateUrl: './date-field.html',
  host: { '[attr.campo]': "rotulado === undefined ? null : ''" },
})
export class DateFieldComponent extends InputBase<string> {
  /** What screen readers say of the field, before the chosen day. Also the title of the calendar, if `titulo` is missing. */
  @Input({ required: true }) etiqueta!: string;
  /** Caption above the field. If the attribute has no value, the caption is `etiqueta`. */
  @Input() rotulado?: string;
  @Input() titulo?: string;
  @Input() placeholder = 'Seleccionar';
  /** The first and the last day that can be chosen. */
  @Input() desde?: string;
  @Input() hasta?: string;
  /** Days in between that can't be chosen, such as bank holidays. */
  @Input() deshabilitados: readonly string[] = [];
  readonly formatDay = formatDay;
  open = false;

  choose(dia: string): void {
    this.set(dia);
    this.open = false;
  }
}
