import { Injectable, inject } from '@angular/core';
import { Api } from '../core/http/api';

export interface Promocion {
  id: string | number;
  titulo?: string;
  nombre?: string;
  descripcion?: string;
  /** A PNG as Base64 text. */
  imagenPromocion?: string;
  tarjetas?: string[];
  /** In seconds since the epoch. Missing, empty or 0 if the promotion has no end. */
  fechaVencimiento?: number | string | null;
}

export interface Legal {
  bases?: string;
  legales?: string;
}

interface Clave {
  idPromocion: Promocion['id'];
}

@Injectable({ providedIn: 'root' })
export class PromocionesResource {
  private readonly api = inject(Api);

  readonly getAll = this.api.get<void, Promocion[]>('/publico/promociones');
  readonly getDestacada = this.api.get<void, Promocion>('/publico/promociones/destacada');
  readonly getPromocion = this.api.get<Clave, Promocion>('/publico/promociones/:idPromocion');
  readonly getLegales = this.api.get<Clave, Legal[]>('/publico/promociones/legales/:idPromocion', { quiet: true });
}
