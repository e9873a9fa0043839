import { Component, Input } from '@angular/core';
import { ModalComponent } from '../../core/modal/modal.component';
import { IconComponent, IconName } from '../../core/screen/icon.component';

/**
 * The actions of a screen's bar or of a row, behind one small button. Between its tags stands a
 * `<button class="fila">` for each; a tap on any of them closes the sheet.
 */
@Component({
  selector: 'app-acciones',
  imports: [IconComponent, ModalComponent],
  template: `
    <button
      type="button"
      class="boton-icono"
      aria-haspopup="dialog"
      [class.aplicado]="aplicado"
      [attr.aria-label]="etiqueta"
      (click)="open = true"
    >
      <app-icon [name]="icono" />
    </button>
    <app-modal chico [titulo]="titulo" [(open)]="open">
      <div class="lista" role="presentation" (click)="open = false"><ng-content /></div>
    </app-modal>
  `,
})
export class AccionesComponent {
  @Input() titulo = 'Opciones';
  /** What screen readers say of the button. */
  @Input() etiqueta = 'Menú contextual';
  @Input() icono: IconName = 'ellipsis';
  /** They filter, and a filter is in force. */
  @Input() aplicado = false;
  open = false;
}
