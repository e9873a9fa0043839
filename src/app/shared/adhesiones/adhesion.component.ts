import { Component, EventEmitter, Input, Output, inject } from '@angular/core';
import { IconComponent } from '../../core/screen/icon.component';
import { UserService } from '../../core/user/user.service';
import { AccionesComponent } from '../acciones/acciones.component';

/**
 * The card of a registered phone or service ("adhesión"). A company's menu shows only past payments, because companies
 * register in the web banking.
 */
@Component({
  selector: 'li[appAdhesion]',
  imports: [AccionesComponent, IconComponent],
  templateUrl: './adhesion.html',
  host: { class: 'tarjeta' },
  styles: ':host { gap: 4px; padding-top: 6px; overflow-wrap: anywhere } app-acciones { margin-right: -10px }',
})
export class AdhesionComponent {
  readonly esPersona = inject(UserService).user.tipo === 'persona';

  @Input({ required: true }) titulo!: string;
  /** Text of the menu entry for past payments. */
  @Input({ required: true }) textoHistorial!: string;
  @Output() readonly verHistorial = new EventEmitter<void>();
  @Output() readonly editar = new EventEmitter<void>();
  @Output() readonly darDeBaja = new EventEmitter<void>();
}
