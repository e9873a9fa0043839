/*
 * Lets the customer choose a procedure within an area and continues to the calendar. The choice is
 * written to the shared booking data before navigating, because the next step reads it from there.
 */
import { Component } from '@angular/core';
import { ModalComponent } from '../../core/modal/modal.component';
import { IconComponent } from '../../core/screen/icon.component';
import { ScreenComponent } from '../../core/screen/screen.component';
import type { Tramite } from '../turnos.resource';
import { PasoDeReserva } from './paso-de-reserva';

@Component({ imports: [IconComponent, ModalComponent, ScreenComponent], templateUrl: '../views/tramites.html' })
export class TramitesCtrl extends PasoDeReserva {
  readonly areas = this.data.areas;
  area?: string;
  abierto = false;

  setTramiteDisponible(tramite: Tramite): void {
    this.data.tramite = tramite;
    this.abierto = false;
    this.ir('Calendario');
  }
}
