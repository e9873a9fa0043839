/*
 * Declares the bank's public endpoints for shops and their benefits, with the shapes of what they
 * take and return. The searches give whole shops, while categories, subcategories, provinces and
 * localities all share the plain `Entrada` shape, so one selector can show any of them. The colon
 * names in a path match the parameters of its request type.
 */
import { Injectable, inject } from '@angular/core';
import { Api } from '../core/http/api';
import type { Punto } from '../shared/lugares/cys-utils';

export type Id = string | number;

export interface Beneficio {
  /**
   * Goes back to the bank as `idPromocion` to ask for the benefit's legal text.
   */
  idBeneficio: Id;
  /** Each entry has the day's name as its key. */
  dias?: Record<string, unknown>[];
  porcentaje?: number | string | null;
  cuotas?: number | string | null;
  /** In pesos. */
  tope?: number | string | null;
  tarjetas?: string[];
}

export interface Comercio extends Punto {
  idComercio: Id;
  idSucursal: Id;
  nombre: string;
  direccion?: string;
  localidad?: string;
  provincia?: string;
  telefono?: string;
  web?: string;
  logoRubro?: string;
  /**
   * The order matters: the text for sharing a shop uses only the first benefit.
   */
  beneficios?: Beneficio[];
  distance?: number;
}

/** A category, a subcategory, a province or a locality. */
export interface Entrada {
  id: Id;
  nombre: string;
}

@Injectable({ providedIn: 'root' })
export class ComerciosResource {
  private readonly api = inject(Api);

  readonly getComercios = this.api.get<{ lat: number; lon: number; delta: number }, Comercio[]>(
    '/publico/comercio/cercanos/:lat/:lon/:delta',
  );
  readonly filterComercio = this.api.get<{ nombre: string; idLocalidad: Id }, Comercio[]>('/publico/comercio/buscar');
  readonly filterRubro = this.api.get<{ idSubRubro: Id; idLocalidad: Id }, Comercio[]>('/publico/comercio/filtro');
  /**
   * Unlike the other lists, this one comes wrapped in `data`. The name search shows its failures
   * itself, below the typed text.
   */
  readonly getNombres = this.api.get<{ nombre: string }, { data?: { nombre: string }[] }>('/publico/comercio/lista', { quiet: true });
  readonly getRubros = this.api.get<void, Entrada[]>('/publico/comercio/rubros');
  readonly getSubrubros = this.api.get<{ idRubro?: Id }, Entrada[]>('/publico/comercio/rubros/:idRubro');
  readonly getProvincias = this.api.get<void, Entrada[]>('/publico/comercio/provincias');
  readonly getLocalidades = this.api.get<{ idProvincia?: Id }, Entrada[]>('/publico/comercio/provincias/:idProvincia');
  readonly getSucursal = this.api.get<{ id: Id }, Comercio>('/publico/comercio/sucursal/:id');
  readonly getLegales = this.api.get<{ idPromocion: Id }, { legales?: string }>('/publico/comercio/legales/:idPromocion');
}
