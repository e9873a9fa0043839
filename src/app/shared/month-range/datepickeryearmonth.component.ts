import { Component, Input, booleanAttribute, inject } from '@angular/core';
import { ModalComponent } from '../../core/modal/modal.component';
import { PopupService } from '../../core/popup/popup.service';
import { IconComponent } from '../../core/screen/icon.component';
import { today } from '../calendar/dates';
import { RangoMeses, borrarMes, meses } from './rango-meses';

const MAX_MONTHS = 24;

/** One end of a range of months, which two of these fill together. */
@Component({
  selector: 'datepickeryearmonth',
  imports: [IconComponent, ModalComponent],
  templateUrl: './datepickeryearmonth.html',
})
export class DatepickeryearmonthComponent {
  private readonly popups = inject(PopupService);

  @Input({ required: true }) tipo!: 'desde' | 'hasta';
  @Input({ required: true }) data!: RangoMeses;
  /** The end's month may come before its year, and an end before the beginning stands: the beginning is asked for again. */
  @Input({ transform: booleanAttribute }) libre = false;
  readonly meses = meses;
  readonly years = Array.from({ length: 11 }, (_, ago) => Number(today().slice(0, 4)) - ago);
  open = false;

  /** What the names of this end's fields end in. */
  get side(): '' | 'Hasta' {
    return this.tipo === 'desde' ? '' : 'Hasta';
  }

  get chosen(): { month?: string; year?: number; text?: string } {
    const { data, side } = this;
    return { month: data[`month${side}`], year: data[`year${side}`], text: data[`monthYear${side}`] };
  }

  get titulo(): string {
    const { month, year } = this.chosen;
    return `${this.tipo === 'desde' ? 'Desde' : 'Hasta'}: ${[month, year].filter(Boolean).join(' - ')}`;
  }

  openCalendar(): void {
    borrarMes(this.data, this.side);
    this.open = true;
  }

  setYear(year: number): void {
    if (this.side && !this.libre && year < this.data.year!) {
      this.data.yearHasta = undefined;
      this.refuse('La fecha desde no puede ser mayor que la fecha hasta.');
      return;
    }
    this.data[`year${this.side}`] = year;
    if (!this.finish() && !this.libre) this.data.yearHasta = undefined;
  }

  setMonth(index: number): void {
    if (this.side && !this.libre && !this.data.yearHasta) {
      this.refuse('Por favor primero seleccione el año');
      return;
    }
    this.data[`month${this.side}`] = meses[index];
    this.data[`mes${this.side}`] = index + 1;
    // A new beginning asks for the end again.
    if (!this.side) this.data.monthYearHasta = undefined;
    this.finish();
  }

  /** Once month and year are there; false where the range would be too long. */
  private finish(): boolean {
    const { data, side } = this;
    const { month, year } = this.chosen;
    if (!month || !year) return true;
    const months = side ? (data.yearHasta! - data.year!) * 12 + data.mesHasta! - data.mes! : 0;
    if (this.libre && months < 0) {
      this.refuse('Fecha Desde no Puede ser Mayor a Fecha hasta');
      borrarMes(data, '');
    }
    if ((this.libre ? Math.abs(months) : months) >= MAX_MONTHS) {
      this.refuse('La diferencia entre fechas debe ser menor a 2 (dos) años.');
      return false;
    }
    this.open = false;
    if (months < 0 && !this.libre) this.refuse('La fecha desde no puede ser mayor que la fecha hasta.');
    else data[`monthYear${side}`] = `${month}/${year}`;
    return true;
  }

  private refuse(reason: string): void {
    void this.popups.inform(reason, 'Informe');
  }
}
