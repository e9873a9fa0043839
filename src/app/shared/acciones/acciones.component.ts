import { Component, Input } from '@angular/core';
import { ModalComponent } from '../../core/modal/modal.component';
import { IconComponent, IconName } from '../../core/screen/icon.component';

/**
 * A small button that opens a sheet with the actions of a screen or a row. The content is a `<button class="fila">` for each
 * action; a tap closes the sheet.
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
    <app-modal chico [titulo]="titulo" [(abierto)]="open">
      <div class="lista" role="presentation" (click)="open = false"><ng-content /></div>
    </app-modal>
  `,
})
export class AccionesComponent {
  @Input() titulo = 'Opciones';
  /** What screen readers say of the button. */
  @Input() etiqueta = 'Menú contextual';
  @Input() icono: IconName = 'ellipsis';
  /** Marks the button while a filter among the actions is applied. */
  @Input() aplicado = false;
  open = false;
}
