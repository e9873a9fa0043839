/*
 * Lists the branches that take appointments, either all of them or the near ones sorted by
 * distance. One component serves both lists, told apart by the cercanas parameter. The branches
 * come from the parent, which keeps them, so switching lists needs no new request.
 */
import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { IconComponent } from '../../core/screen/icon.component';
import { ScreenComponent } from '../../core/screen/screen.component';
import { Listado } from '../../shared/list/listado';
import { porDistancia } from '../../shared/lugares/cercanos';
import type { Sucursal } from '../../shared/lugares/filiales.service';
import { FilaLugar, LugaresComponent } from '../../shared/lugares/lugares.component';
import { unir } from '../../shared/textos';
import { SucursalesTurnosCtrl } from './sucursales.ctrl';

const CERCA = 2000;

@Component({
  imports: [IconComponent, LugaresComponent, ScreenComponent],
  templateUrl: '../views/listado.html',
  styles: `
    [aria-current='false'] {
      color: var(--texto-suave);
    }
  `,
})
export class ListadoCtrl {
  private readonly navigation = inject(NavigationService);
  readonly sucursales = inject(SucursalesTurnosCtrl);
  readonly cercanas = screenParams<'banca.turnosFiliales.sucursales.listado'>().cercanas;
  readonly points = new Listado(async () => {
    const todas = await this.sucursales.habilitadas();
    // The limit is inclusive: 2000 stays and 2001 goes. A branch without a distance drops out too,
    // because comparing undefined with a number gives false.
    return this.cercanas ? porDistancia(todas.filter(({ distance }) => distance! <= CERCA)) : todas;
  }).pedirSiFalta();

  readonly fila = (filial: Sucursal): FilaLugar => ({
    icono: 'bank',
    titulo: `${filial.description ?? ''} (filial ${filial.businessPK})`,
    direccion: unir([filial.calleDomicilio, filial.numeroDomicilio, filial.localidad, filial.provincia]),
  });

  ver(cercanas: boolean): void {
    // Choosing the list already on display does nothing.
    if (cercanas !== this.cercanas) this.navigation.go(`banca.turnosFiliales.sucursales.${cercanas ? 'listadoCercanas' : 'listado'}`);
  }
}
