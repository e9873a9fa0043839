import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import { ScreenComponent } from '../core/screen/screen.component';
import { LogosTarjetasComponent } from '../shared/beneficios/logos-tarjetas.component';
import { Listado } from '../shared/list/listado';
import { ListadoComponent } from '../shared/list/listado.component';
import { rows } from '../shared/list/rows';
import { entradaAPromociones } from './entrada';
import { Promocion, PromocionesResource } from './promociones.resource';
import { vigente } from './vigencia';

@Component({ imports: [ListadoComponent, LogosTarjetasComponent, ScreenComponent], templateUrl: './views/listado.html' })
export class PromocionesListadoCtrl {
  private readonly navigation = inject(NavigationService);
  readonly volver = entradaAPromociones().home;
  readonly promociones = new Listado<Promocion>();

  constructor() {
    const pedido = screenParams<'promocion.listado'>().promociones ?? inject(PromocionesResource).getAll();
    void this.promociones.cargar(Promise.resolve(pedido).then((todas) => rows(todas).filter(vigente)));
  }

  abrir({ id }: Promocion): void {
    this.navigation.go(this.navigation.twin('promocion.detalle'), { id });
  }
}
