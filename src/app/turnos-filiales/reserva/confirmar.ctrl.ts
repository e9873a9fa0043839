/*
 * Shows the collected booking for a last check and sends it. The data comes from the base class,
 * as do the ways to edit and cancel; reservar makes the request and moves on to the detail step
 * once it succeeds.
 */
import { Component } from '@angular/core';
import { oneAtATime } from '../../core/one-at-a-time';
import { ScreenComponent } from '../../core/screen/screen.component';
import { ConfirmacionComponent } from '../../shared/confirmacion/confirmacion.component';
import { DatoComponent } from '../../shared/dato/dato.component';
import { DiaPipe } from '../../shared/formats/fechas';
import { unir } from '../../shared/textos';
import { PasoDeReserva } from './paso-de-reserva';

@Component({
  imports: [ConfirmacionComponent, DatoComponent, DiaPipe, ScreenComponent],
  template: `
    <app-screen titulo="Selecciona el día y la hora" [volver]="volver">
      <app-confirmacion [editar]="editar" [cancelar]="cancelar" [confirmar]="reservar">
        <dl class="datos">
          <div dato="Filial">
            <span class="lineas">
              {{ data.sucursal.calleDomicilio }} {{ data.sucursal.numeroDomicilio }}
              <span class="suave">{{ data.sucursal.description }} (Filial {{ data.sucursal.businessPK }})</span>
              <span class="suave">{{ localidad }}</span>
            </span>
          </div>
          <div dato="Trámite Seleccionado" [valor]="data.tramite?.nombreTotem"></div>
          <div dato="Fecha del Turno" [valor]="data.diaPago | dia"></div>
          <div dato="Hora del Turno" [valor]="data.horario"></div>
        </dl>
      </app-confirmacion>
    </app-screen>
  `,
})
export class ConfirmarTurnoCtrl extends PasoDeReserva {
  readonly localidad = unir([this.data.sucursal.localidad, this.data.sucursal.provincia]);
  /**
   * Goes back with the day and time kept, unlike the inherited editar, which clears both.
   */
  readonly volver = () => this.ir('Calendario');

  readonly reservar = oneAtATime(async () => {
    try {
      await this.whileShown(this.service.generarTurnos(this.data));
      // Reached after generarTurnos has resolved. If it fails, the popup appears and the customer
      // stays on this screen with the data intact, so the booking can be tried again.
      this.ir('Detalle');
    } catch (fallo) {
      void this.popups.failure(fallo, undefined, 'Informe');
    }
  });
}
