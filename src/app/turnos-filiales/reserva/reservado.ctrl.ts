/*
 * Presents the booking from the shared data once more, together with its branch. It also gives the
 * template the parent component, whose state and actions outlive the single steps.
 */
import { Component, inject } from '@angular/core';
import { ScreenComponent } from '../../core/screen/screen.component';
import { DiaPipe } from '../../shared/formats/fechas';
import { ResultComponent } from '../../shared/result/result.component';
import { ImportanteComponent } from '../importante.component';
import { FilialComponent } from '../sucursales/filial.component';
import { SucursalesTurnosCtrl } from '../sucursales/sucursales.ctrl';
import { PasoDeReserva } from './paso-de-reserva';

@Component({
  imports: [DiaPipe, FilialComponent, ImportanteComponent, ResultComponent, ScreenComponent],
  templateUrl: '../views/reservado.html',
})
export class ReservadoCtrl extends PasoDeReserva {
  /**
   * Injects the component that hosts this screen, not a new instance.
   */
  readonly sucursales = inject(SucursalesTurnosCtrl);
  readonly filial = this.data.sucursal;
}
