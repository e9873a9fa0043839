/*
 * Supplies branches to the search screens, both as a list within a radius and one by one. Both
 * ways need the customer's position. The list is fetched first and then cut to the radius, while a
 * single branch is requested by id, checked, and passed through addDistance before it is returned.
 */
import { Injectable, inject } from '@angular/core';
import type { Position } from '../../../platform/platform';
import { Api } from '../../core/http/api';
import { calculateDistanceFilter } from '../../shared/formats/distancias';
import { CysUtils } from '../../shared/lugares/cys-utils';
import { FilialesService, Sucursal } from '../../shared/lugares/filiales.service';
import { unir } from '../../shared/textos';
import type { Busqueda } from '../buscador';

export const calleDe = ({ calleDomicilio, numeroDomicilio }: Sucursal) => unir([calleDomicilio, numeroDomicilio], ' ');

@Injectable({ providedIn: 'root' })
export class SucursalService {
  private readonly filiales = inject(FilialesService);
  private readonly utils = inject(CysUtils);
  /**
   * The answer is typed without coords, which is why getSucursal has to cast it before calling
   * addDistance.
   */
  private readonly get = inject(Api).get<Pick<Sucursal, 'id'>, Omit<Sucursal, 'coords'>>('/publico/sucursales/:id');

  async getSucursales({ distanceInKm }: Busqueda, posicion: Position): Promise<Sucursal[]> {
    return calculateDistanceFilter(await this.filiales.getAllSucursales(posicion), distanceInKm);
  }

  async getSucursal(id: Sucursal['id'], posicion: Position): Promise<Sucursal> {
    const sucursal = await this.get({ id });
    // The optional chaining also covers an empty answer. An answer without a description ends here
    // as an error, which the caller has to catch.
    if (!sucursal?.description) throw new Error('The answer has no branch');
    return this.utils.addDistance(sucursal as Sucursal, posicion);
  }
}
