import { Component, EventEmitter, Input, Output } from '@angular/core';
import { ModalComponent } from '../../core/modal/modal.component';
import { IconComponent } from '../../core/screen/icon.component';
import { BotonDirective } from '../form/boton.directive';
import { FormularioDirective } from '../form/formulario.directive';
import type { Filtro } from './filtro';

/**
 * The filter button and its sheet. `de` is the screen's `Filtro`: bind the fields in the tag's content to its `copia`. The
 * sheet stays open until `de.filtrar` gets its answer or the screen calls `de.aplicar`.
 */
@Component({
  selector: 'app-filtro',
  imports: [BotonDirective, FormularioDirective, IconComponent, ModalComponent],
  // Passes the projected fields on to the form in the template.
  hostDirectives: [FormularioDirective],
  templateUrl: './filtro.html',
})
export class FiltroComponent {
  @Input({ required: true }) de!: Filtro<object>;
  @Input({ required: true }) titulo!: string;
  /** What screen readers say of the button. */
  @Input() etiqueta = 'Abrir filtro';
  @Input() etiquetaCerrar = 'Cerrar pantalla';
  @Input() etiquetaQuitar?: string;
  /** Why "Filtrar" can't act yet, if no field shows the reason. */
  @Input() impide?: string | false | null;
  @Output() readonly abrir = new EventEmitter<void>();
  @Output() readonly filtrar = new EventEmitter<void>();
  @Output() readonly quitar = new EventEmitter<void>();
}
