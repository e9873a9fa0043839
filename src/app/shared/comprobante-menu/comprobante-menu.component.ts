import { Component, EventEmitter, Output, inject } from '@angular/core';
import { Platform } from '../../../platform/platform';
import { IconComponent } from '../../core/screen/icon.component';
import { AccionesComponent } from '../acciones/acciones.component';

/** What can be done with an operation's receipt. */
@Component({
  selector: 'app-comprobante-menu',
  imports: [AccionesComponent, IconComponent],
  template: `
    <app-acciones titulo="Comprobante" icono="share">
      <button type="button" class="fila" (click)="generarPdf.emit()"><app-icon name="download" /><span>Descargar comprobante</span></button>
      @if (isNative) {
        <button type="button" class="fila" (click)="compartirPdf.emit()">
          <app-icon name="share" /><span>Enviar comprobante...</span>
        </button>
      }
    </app-acciones>
  `,
})
export class ComprobanteMenuComponent {
  readonly isNative = inject(Platform).isNative;
  @Output() readonly generarPdf = new EventEmitter<void>();
  @Output() readonly compartirPdf = new EventEmitter<void>();
}
