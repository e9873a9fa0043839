/*
 * Lists the promotions that are still in force and opens the detail of the chosen one. Only the id
 * travels to the detail screen, which requests the promotion again.
 */
import { Component, inject } from '@angular/core';
import { NavigationService } from '../core/navigation/navigation.service';
import { ScreenComponent } from '../core/screen/screen.component';
import { LogosTarjetasComponent } from '../shared/beneficios/logos-tarjetas.component';
import { Listado } from '../shared/list/listado';
import { ListadoComponent } from '../shared/list/listado.component';
import { listaDe } from '../shared/list/listas';
import { TandasComponent } from '../shared/list/tandas.component';
import { Promocion, PromocionesResource } from './promociones.resource';
import { vigente } from './vigencia';

@Component({ imports: [ListadoComponent, LogosTarjetasComponent, ScreenComponent, TandasComponent], templateUrl: './views/listado.html' })
export class PromocionesListadoCtrl {
  private readonly resource = inject(PromocionesResource);
  readonly navigation = inject(NavigationService);
  /**
   * The filter runs when the answer arrives, so a promotion that ends while the list is open stays
   * in it. An end at second 1000 is dropped from 1000000 ms on.
   */
  readonly promociones = new Listado(async () => listaDe(await this.resource.getAll()).filter(vigente)).pedirSiFalta();

  abrir({ id }: Promocion): void {
    this.navigation.go(this.navigation.twin('promocion.detalle'), { id });
  }
}
