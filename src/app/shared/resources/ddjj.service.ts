import { Injectable, inject } from '@angular/core';
import { Api } from '../../core/http/api';
import { User, esPersonaFisica } from '../../core/user/user.model';

/** What a customer declares before investing. The texts are HTML. */
export interface DeclaracionJurada {
  ddjj: { habilitar?: boolean; titulo_confeccion?: string; titulo_confirmacion?: string; circulares?: (number | string)[] };
  parrafos: ParrafoDdjj[];
}

export interface ParrafoDdjj {
  texto?: string;
  mostrar?: boolean;
  /** Has a box to tick. */
  checkbox?: boolean;
  /** Shown in the form; otherwise in the confirmation. */
  pantalla_confeccion?: boolean;
  suscribir?: boolean;
  rescatar?: boolean;
  /** The code of the fund that the text is about. */
  codigo?: string;
}

/** The declaration depends on the customer's type of document, not on personal or business banking. */
export const tipoAdherente = (user: User): 'persona' | 'empresa' => (esPersonaFisica(user) ? 'persona' : 'empresa');

@Injectable({ providedIn: 'root' })
export class DdjjService {
  private readonly obtenerDeclarJurada = inject(Api).get<{ tipoInversion: string; tipoAdh: string }, (string | object)[]>(
    '/privado/decjurada/obtener/:tipoInversion/:tipoAdh',
  );

  async procesarDDJJ(tipoInversion: 'fci' | 'plazofijo' | 'compra' | 'venta', tipoAdh: 'persona' | 'empresa'): Promise<DeclaracionJurada> {
    const partes = await this.obtenerDeclarJurada({ tipoInversion, tipoAdh });
    const [ddjj, ...parrafos] = partes.map((parte) => (typeof parte === 'string' ? JSON.parse(parte) : parte));
    return { ddjj, parrafos };
  }
}
