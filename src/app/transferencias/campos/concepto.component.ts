/*
 * Lets the customer pick a concept and, unless `sinDescripcion` is set, type a description. Both
 * fields write straight into the parent's `datos`, and `elegir` then tells the parent that the
 * concept changed. The provided `ControlContainer` registers them in the surrounding `NgForm`, so
 * a missing concept makes that whole form invalid.
 */
import { Component, EventEmitter, Input, Output, booleanAttribute } from '@angular/core';
import { ControlContainer, NgForm } from '@angular/forms';
import { TextoHastaDirective } from '../../shared/directives/texto-hasta.directive';
import { FormsModule } from '../../shared/form/forms.module';
import { SelectorComponent } from '../../shared/selector/selector.component';
import type { Listas } from '../carga';
import type { Concepto } from '../cuentas/concepto.service';

/** The reason for a transfer to another bank: one of the bank's concepts and an optional description. Edits the given record. */
@Component({
  selector: 'app-concepto',
  imports: [FormsModule, SelectorComponent, TextoHastaDirective],
  template: `
    <app-selector
      name="concepto"
      required
      rotulado
      etiqueta="Concepto"
      titulo="Seleccione Concepto"
      vacio="No se encontraron conceptos."
      [opciones]="datos.listas!.conceptos"
      [(ngModel)]="datos.concepto"
      (ngModelChange)="elegir.emit()"
    />
    @if (!sinDescripcion) {
      <input
        class="campo-caja"
        name="conceptoIngresado"
        placeholder="Descripción opcional"
        aria-label="Descripción opcional"
        textoHasta="12"
        [(ngModel)]="datos.conceptoIngresado"
      />
    }
  `,
  viewProviders: [{ provide: ControlContainer, useExisting: NgForm }],
  host: { class: 'formulario' },
})
export class ConceptoComponent {
  /**
   * `listas` is optional in the type, yet the template reads it unchecked: create `Carga`, which
   * sets it, before the first render.
   */
  @Input({ required: true }) datos!: { listas?: Pick<Listas, 'conceptos'>; concepto?: Concepto; conceptoIngresado?: string };
  @Input({ transform: booleanAttribute }) sinDescripcion = false;
  /**
   * Carries no value: by then `datos.concepto` already holds the choice, because the two-way
   * binding comes first in the template.
   */
  @Output() readonly elegir = new EventEmitter<void>();
}
