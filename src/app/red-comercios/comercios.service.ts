/*
 * Finds shops for the chosen filters and gives them back with their distance and sorted by name.
 * The filters pick one of three endpoints, and the customer's position is needed in every case,
 * because the distances are measured from it.
 */
import { Injectable, inject } from '@angular/core';
import type { Position } from '../../platform/platform';
import { alfabetico } from '../shared/list/alfabetico';
import { listaDe } from '../shared/list/listas';
import { CysUtils } from '../shared/lugares/cys-utils';
import { Comercio, ComerciosResource, Entrada } from './comercios.resource';

export interface Filtros {
  /** A shop's name. */
  query?: string;
  rubro?: Entrada;
  subrubro?: Entrada;
  provincia?: Entrada;
  localidad?: Entrada;
}

@Injectable({ providedIn: 'root' })
export class ComerciosService {
  private readonly resource = inject(ComerciosResource);
  private readonly utils = inject(CysUtils);

  /** Searches by name, else by subcategory, else around the customer. Sorts the shops by name. */
  async getComercios(filtros: Filtros, posicion: Position): Promise<Comercio[]> {
    const comercios = this.utils.addDistance(listaDe(await this.pedir(filtros, posicion)), posicion);
    return alfabetico(comercios, ({ nombre }) => nombre);
  }

  private pedir({ query, subrubro, localidad }: Filtros, posicion: Position): Promise<Comercio[]> {
    // Both filtered searches need a locality, so "%" goes in its place when none is chosen.
    const idLocalidad = localidad?.id ?? '%';
    if (query) return this.resource.filterComercio({ nombre: query, idLocalidad });
    if (subrubro) return this.resource.filterRubro({ idSubRubro: subrubro.id, idLocalidad });
    // A category without a subcategory, or a province or locality alone, also ends here, and the
    // search ignores it.
    return this.resource.getComercios({ lat: posicion.latitude, lon: posicion.longitude, delta: 1 });
  }
}
