/*
 * Translates the bank's status into a Spanish label, from which `tonoDe` derives the tone that
 * selects the icon; a tone other than `bien` or `mal` gets none.
 */
import { Component, Input } from '@angular/core';
import { IconComponent } from '../../core/screen/icon.component';
import { EstadoComponent, tonoDe } from '../../shared/estado/estado.component';

/**
 * The keys must match the bank's codes letter for letter, including the spelling `ANNULED`.
 */
const estados: Record<string, string> = {
  APPROVED: 'Aprobado',
  IN_PROCESS: 'En Proceso',
  ANNULED: 'Anulado',
  REFUNDED: 'Reembolsado',
  REJECTED: 'Rechazado',
};

/** A purchase's status with its icon. */
@Component({
  selector: 'estado-pago',
  imports: [EstadoComponent, IconComponent],
  template: `
    <app-estado [de]="estado">
      @switch (tonoDe(estado)) {
        @case ('bien') {
          <app-icon name="check-circle" />
        }
        @case ('mal') {
          <app-icon name="cross-circle" />
        }
      }
    </app-estado>
  `,
})
export class EstadoPagoComponent {
  readonly tonoDe = tonoDe;
  @Input({ required: true }) status?: string;

  get estado(): string {
    // A missing status and an unlisted one both end as "Desconocido".
    return estados[this.status ?? ''] ?? 'Desconocido';
  }
}
