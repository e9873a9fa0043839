import { Component, Input, booleanAttribute, inject } from '@angular/core';
import { ModalComponent } from '../../core/modal/modal.component';
import { PopupService } from '../../core/popup/popup.service';
import { IconComponent } from '../../core/screen/icon.component';
import { today } from '../calendar/dates';
import { InputBase } from '../form/input-base';
import { RangoMeses, meses, mesesEntre, textoDelMes } from './rango-meses';

const MAX_MONTHS = 24;

/**
 * The first or the last month of a range; two of these components fill the same `data`. `ngModel` only tells the form
 * whether a month is chosen.
 */
@Component({
  selector: 'datepickeryearmonth',
  imports: [IconComponent, ModalComponent],
  templateUrl: './datepickeryearmonth.html',
})
export class DatepickeryearmonthComponent extends InputBase<string> {
  private readonly popups = inject(PopupService);

  @Input({ required: true }) tipo!: 'desde' | 'hasta';
  @Input({ required: true }) data!: RangoMeses;
  /** In "Hasta", the month can be chosen before the year. A "Hasta" earlier than "Desde" is kept, and "Desde" must be chosen again. */
  @Input({ transform: booleanAttribute }) libre = false;
  readonly meses = meses;
  readonly years = Array.from({ length: 11 }, (_, ago) => Number(today().slice(0, 4)) - ago);
  open = false;
  /** The month and the year chosen since the calendar opened. */
  mes?: number;
  year?: number;

  get elegido(): string | undefined {
    const elegido = this.data[this.tipo];
    return elegido && textoDelMes(elegido);
  }

  get titulo(): string {
    const { mes, year } = this;
    return `${this.tipo === 'desde' ? 'Desde' : 'Hasta'}: ${[mes && meses[mes - 1], year].filter(Boolean).join(' - ')}`;
  }

  openCalendar(): void {
    this.data[this.tipo] = this.mes = this.year = undefined;
    this.open = true;
  }

  setYear(year: number): void {
    if (this.enOrden && year < Number(this.data.desde?.slice(0, 4))) {
      this.year = undefined;
      return this.refuse('La fecha desde no puede ser mayor que la fecha hasta.');
    }
    this.year = year;
    if (!this.finish() && this.enOrden) this.year = undefined;
  }

  setMonth(mes: number): void {
    if (this.enOrden && !this.year) return this.refuse('Por favor primero seleccione el año');
    this.mes = mes;
    if (this.tipo === 'desde') this.data.hasta = undefined;
    this.finish();
  }

  private get enOrden(): boolean {
    return this.tipo === 'hasta' && !this.libre;
  }

  /** Stores the month once month and year are chosen. Returns false if the range is too long. */
  private finish(): boolean {
    const { data, libre, mes, tipo, year } = this;
    if (!mes || !year) return true;
    const elegido = `${year}-${String(mes).padStart(2, '0')}`;
    const months = tipo === 'hasta' && data.desde ? mesesEntre(data.desde, elegido) : 0;
    if (libre && months < 0) {
      this.refuse('Fecha Desde no Puede ser Mayor a Fecha hasta');
      data.desde = undefined;
    }
    if ((libre ? Math.abs(months) : months) >= MAX_MONTHS) {
      this.refuse('La diferencia entre fechas debe ser menor a 2 (dos) años.');
      return false;
    }
    this.open = false;
    if (months < 0 && !libre) this.refuse('La fecha desde no puede ser mayor que la fecha hasta.');
    else data[tipo] = elegido;
    return true;
  }

  private refuse(reason: string): void {
    void this.popups.inform(reason, 'Informe');
  }
}
