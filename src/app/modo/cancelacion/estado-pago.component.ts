import { Component, Input, booleanAttribute } from '@angular/core';
import { IconComponent } from '../../core/screen/icon.component';

const estados: Record<string, string> = {
  APPROVED: 'Aprobado',
  IN_PROCESS: 'En Proceso',
  ANNULED: 'Anulado',
  REFUNDED: 'Reembolsado',
  REJECTED: 'Rechazado',
};

/** A purchase's status with its mark. The list marks all that is not approved as failed; the detail only a rejection. */
@Component({
  selector: 'estado-pago',
  imports: [IconComponent],
  template: `
    @if (status === 'APPROVED') {
      <app-icon class="aprobado" name="check-circle" />
    } @else if (enLista || status === 'REJECTED') {
      <app-icon name="cross-circle" />
    }
    {{ estados[status ?? ''] || 'Desconocido' }}
  `,
  styles: `
    :host {
      display: flex;
      align-items: center;
      gap: 6px;
    }
    app-icon {
      width: 18px;
      height: 18px;
      color: var(--error);
    }
    .aprobado {
      color: var(--exito);
    }
  `,
})
export class EstadoPagoComponent {
  @Input({ required: true }) status?: string;
  @Input({ transform: booleanAttribute }) enLista = false;
  readonly estados = estados;
}
