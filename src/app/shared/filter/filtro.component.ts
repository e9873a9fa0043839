import { Component, EventEmitter, Input, Output } from '@angular/core';
import { ModalComponent } from '../../core/modal/modal.component';
import { IconComponent } from '../../core/screen/icon.component';
import { BotonDirective } from '../form/boton.directive';
import { FormularioDirective } from '../form/formulario.directive';
import type { Filtro } from './filtro';

/**
 * The filter's button, and the sheet that it opens with the fields between these tags, bound to `de.copia`. The sheet
 * stays until `de.filtrar` has its answer, or the screen calls `de.aplicar`: a check can keep it open.
 */
@Component({
  selector: 'app-filtro',
  imports: [BotonDirective, FormularioDirective, IconComponent, ModalComponent],
  // The fields between the tags are known to it, and through it to the form.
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
  /** Why "Filtrar" can't act yet, where no field says so. */
  @Input() impide?: string | false | null;
  @Output() readonly abrir = new EventEmitter<void>();
  @Output() readonly filtrar = new EventEmitter<void>();
  @Output() readonly quitar = new EventEmitter<void>();
}
