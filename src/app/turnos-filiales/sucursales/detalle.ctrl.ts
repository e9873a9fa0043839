/*
 * Shows one branch, received whole as a route parameter, and starts a booking for it. The request
 * for its procedures and the navigation are left to the parent component, so this screen needs no
 * error handling of its own.
 */
import { Component, inject } from '@angular/core';
import { screenParams } from '../../core/navigation/navigation.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { FilialComponent } from './filial.component';
import { SucursalesTurnosCtrl } from './sucursales.ctrl';

@Component({
  imports: [FilialComponent, ScreenComponent],
  template: `
    <app-screen titulo="Detalle" volver="banca.turnosFiliales.sucursales.listadoCercanas">
      <turnos-filial [de]="sucursal" />
      <button type="button" class="boton" (click)="sucursales.solicitarTurnoDetalle(sucursal)">Solicitar Turno</button>
    </app-screen>
  `,
})
export class DetalleCtrl {
  readonly sucursales = inject(SucursalesTurnosCtrl);
  readonly sucursal = screenParams<'banca.turnosFiliales.sucursales.detalle-sucursal'>().sucursal;
}
