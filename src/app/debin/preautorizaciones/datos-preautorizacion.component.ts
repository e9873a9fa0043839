import { Component, Input } from '@angular/core';
import { DatoComponent } from '../../shared/dato/dato.component';
import { DisponiblePipe } from '../formatos';
import { PreautorizacionParams, montoMaximo } from './preautorizacion';

/** The limits of a pre-authorisation and the account that it debits. */
@Component({
  selector: 'preautorizacion-datos',
  imports: [DatoComponent, DisponiblePipe],
  template: `
    @let item = de.preautorizacionData;
    <dl class="datos">
      <div dato="Periodicidad">{{ item.periodicidad | disponible }}</div>
      <div dato="Cantidad de Debines">
        {{ item.cantidadDebines ?? (item.cantidadSinLimite ? 'SIN LIMITE' : item.cantidad) | disponible }}
      </div>
      <div dato="Monto máximo por Debin">{{ montoMaximo(item, 'Debin') }}</div>
      <div dato="Monto máximo por Período">{{ montoMaximo(item, 'Periodo') }}</div>
      <div dato="Concepto">{{ item.concepto | disponible }}</div>
      <div dato="Descripción">{{ item.descripcion | disponible }}</div>
      <div dato="Cuenta de Débito">
        {{ de.cuentaDebito.descripcionCorta | disponible }} {{ de.cuentaDebito.cuentaFormateada | disponible }}
      </div>
    </dl>
  `,
})
export class DatosPreautorizacionComponent {
  readonly montoMaximo = montoMaximo;

  @Input({ required: true }) de!: PreautorizacionParams;
}
