/*
 * Holds the filters while they are edited and switches between two modes: the cheque's number
 * alone, or the other filters. Both modes are entered through empezar, which replaces the whole
 * filters object and folds the groups of fields. Focus on the number's field starts the first
 * mode, and leaving it empty brings back the defaults.
 */
import { NgTemplateOutlet } from '@angular/common';
import { Component, ElementRef, ViewChild } from '@angular/core';
import { FormsModule } from '../../shared/form/forms.module';
import { ImporteDirective } from '../../shared/monto/importe.directive';
import { IconComponent } from '../../core/screen/icon.component';
import { today } from '../../shared/calendar/dates';
import { DateFieldComponent } from '../../shared/calendar/date-field.component';
import type { RangoDias } from '../../shared/calendar/rango-dias.component';
import { NumberValidationDirective } from '../../shared/directives/number-validation.directive';
import { MaskDirective } from '../../shared/mask/mask.directive';
import { Filtros, filtrosIniciales } from './filtros';

/** The fields of the search. A cheque's number can't be combined with other filters: entering its field clears and disables them. */
@Component({
  selector: 'app-filtros-descuento',
  imports: [DateFieldComponent, FormsModule, IconComponent, ImporteDirective, MaskDirective, NgTemplateOutlet, NumberValidationDirective],
  templateUrl: './views/filtros.html',
  styles: '.fila-detalle { display: grid; gap: 8px } .lista[inert] { opacity: 0.5 }',
  host: { class: 'formulario' },
})
export class FiltrosComponent {
  /**
   * Filled in only once the view exists, so empezar and the methods that call it can't run before
   * that.
   */
  @ViewChild('grupos') private readonly grupos!: ElementRef<HTMLElement>;
  readonly primerDia = '2017-01-01';
  readonly hoy = today();
  readonly largos = 'Puedes ingresar hasta 13 números enteros y hasta 2 dígitos decimales.';
  /** Each field is disabled while the other one has a value. */
  readonly partes = [
    { titulo: 'Emisor', cuit: 'numEmisor', otra: 'numEndosante' },
    { titulo: 'Endosante', cuit: 'numEndosante', otra: 'numEmisor' },
  ] as const;
  filtros = filtrosIniciales();
  soloNumero = false;

  limpiar(): void {
    this.empezar(false, filtrosIniciales());
  }

  onFocusSearch(): void {
    // The number already typed is kept, so returning to the field doesn't erase it. The emission
    // range is emptied too, or the default 30 days would still limit the search.
    this.empezar(true, { numCheque: this.filtros.numCheque, emision: {}, pago: {} });
  }

  onBlurSearch(): void {
    // The check of soloNumero keeps a blur outside the number mode from resetting the other
    // filters.
    if (this.soloNumero && !this.filtros.numCheque) this.limpiar();
  }

  elegirDesde(dias: RangoDias, dia: string): void {
    dias.desde = dia;
    // Days are texts such as 2026-05-01, which sort by date. With an end of 2026-05-01, choosing
    // 2026-05-10 as the start moves the end to that day, and an end not yet chosen stays empty.
    if (dias.hasta && dias.hasta < dia) dias.hasta = dia;
  }

  private empezar(soloNumero: boolean, filtros: Filtros): void {
    this.soloNumero = soloNumero;
    this.filtros = filtros;
    for (const grupo of this.grupos.nativeElement.querySelectorAll('details')) grupo.open = false;
  }
}
