import { Component, Input } from '@angular/core';
import { ModalComponent } from '../../core/modal/modal.component';
import { IconComponent } from '../../core/screen/icon.component';

/** A question mark button that opens a sheet with its content. */
@Component({
  selector: 'app-help',
  imports: [IconComponent, ModalComponent],
  template: `
    <button type="button" class="boton-icono" [attr.aria-label]="etiqueta" aria-haspopup="dialog" (click)="open = true">
      <app-icon name="help" />
    </button>
    <app-modal chico [titulo]="titulo" [(abierto)]="open"><ng-content /></app-modal>
  `,
})
export class HelpComponent {
  /** What screen readers say of the question mark. */
  @Input({ required: true }) etiqueta!: string;
  @Input() titulo = 'Ayuda';
  open = false;
}
