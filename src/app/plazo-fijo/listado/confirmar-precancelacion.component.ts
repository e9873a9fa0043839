/*
 * Asks the customer to confirm an early cancellation. It closes nothing and sends nothing: both
 * buttons only call `responder`, with false to go back and true to confirm, and whoever opened the
 * popup must close it and act on the answer.
 */
import { Component, Input } from '@angular/core';
import { ResultComponent } from '../../shared/result/result.component';

@Component({
  selector: 'plazofijo-confirmar-precancelacion',
  imports: [ResultComponent],
  host: { class: 'hoja' },
  template: `
    <app-result icono="2">
      <p>
        Estás por precancelar este plazo fijo con vencimiento el {{ vencimiento }}. Tené en cuenta que la acreditación se realizará dentro
        de las próximas 48 hs. hábiles.
      </p>
    </app-result>
    <div class="botones">
      <button type="button" class="boton secundario" (click)="responder(false)">Volver</button>
      <button type="button" class="boton" (click)="responder(true)">Confirmar</button>
    </div>
  `,
  styles: 'app-result { padding: 8px 0; border: 0; box-shadow: none; }',
})
export class ConfirmarPrecancelacionComponent {
  /**
   * Shown as given, so the caller passes a date that is already formatted.
   */
  @Input({ required: true }) vencimiento!: string;
  @Input({ required: true }) responder!: (confirma: boolean) => void;
}
