/*
 * Adapts the general search to branches: it supplies the texts, the row layout, the request and
 * what happens when a row is opened. It offers itself to child views under the Buscador token, so
 * a screen shown in its ui-view can work without knowing that the places are branches. Opening a
 * row fetches that branch again by id and hands the result to the detail screen.
 */
import { Component, inject } from '@angular/core';
import { UIView } from '@uirouter/angular';
import type { Position } from '../../../platform/platform';
import { NavigationService } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { PopupService } from '../../core/popup/popup.service';
import { whileShown } from '../../core/while-shown';
import type { Sucursal } from '../../shared/lugares/filiales.service';
import { FilaLugar } from '../../shared/lugares/lugares.component';
import { unir } from '../../shared/textos';
import { Buscador, Busqueda } from '../buscador';
import { SucursalService, calleDe } from './sucursal.service';

/**
 * useExisting makes the token return this same instance. With useClass, child views would get a
 * second search with its own state.
 */
@Component({ imports: [UIView], template: '<ui-view />', providers: [{ provide: Buscador, useExisting: SucursalesCtrl }] })
export class SucursalesCtrl extends Buscador<Sucursal> {
  private readonly service = inject(SucursalService);
  private readonly navigation = inject(NavigationService);
  private readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();

  readonly pantalla = {
    titulo: 'Búsqueda de Filiales',
    contexto: 'Filiales',
    etiquetaFiltro: 'Filtro de sucursales',
    vacio: 'No se encontraron filiales cercanas a su posición',
  };

  readonly fila = (filial: Sucursal): FilaLugar => ({
    icono: 'bank',
    titulo: filial.description,
    direccion: unir([calleDe(filial), filial.localidad]),
    distancia: filial.distance,
    etiqueta: unir([`Filial de la ciudad de ${filial.localidad ?? ''}, calle`, filial.calleDomicilio, 'altura', filial['sucursal']], ' '),
  });

  /**
   * The position is awaited before the branch is requested, because getSucursal needs it for the
   * distance. The detail screen makes no request, so it is entered only with a branch that has
   * arrived. A failure of the position, the request or the description check ends in the same
   * popup, and the list stays open.
   */
  readonly abrir = oneAtATime(async ({ id }: Sucursal) => {
    try {
      const sucursal = await this.whileShown(this.service.getSucursal(id, await this.points.posicion.currentLocation));
      this.navigation.go(this.navigation.twin('cajerosysucursales.sucursales.detalle-sucursal'), { sucursal });
    } catch (fallo) {
      void this.popups.failure(fallo);
    }
  });

  /**
   * The request behind the inherited search. Of the filter, only distanceInKm has an effect on the
   * result.
   */
  protected pedir(filter: Busqueda, posicion: Position): Promise<Sucursal[]> {
    return this.service.getSucursales(filter, posicion);
  }
}
