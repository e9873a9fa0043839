import { Injectable, inject } from '@angular/core';
import type { Position } from '../../../platform/platform';
import { Api } from '../../core/http/api';
import { listaDe } from '../list/listas';
import { CysUtils, Punto } from './cys-utils';

export interface Sucursal extends Punto {
  /** The branch's name. */
  description: string;
  /** The branch's number. */
  businessPK?: string | number;
  calleDomicilio?: string;
  numeroDomicilio?: string | number;
  localidad?: string;
  provincia?: string;
  coords: Pick<Punto, 'latitude' | 'longitude'>;
  /** In metres, where a position was given. */
  distance?: number;
  [field: string]: unknown;
}

@Injectable({ providedIn: 'root' })
export class FilialesService {
  private readonly utils = inject(CysUtils);
  private readonly getAll = inject(Api).get<void, Omit<Sucursal, 'coords'>[]>('/publico/sucursales');

  /** With a position, returns only the branches that have coordinates, and adds their distance. */
  async getAllSucursales(posicion?: Partial<Position>): Promise<Sucursal[]> {
    const sucursales = listaDe(await this.getAll()).map(
      (sucursal) => ({ ...sucursal, coords: { latitude: sucursal.latitude, longitude: sucursal.longitude } }) as Sucursal,
    );
    return posicion && Object.keys(posicion).length ? this.utils.addDistance(sucursales, posicion as Position) : sucursales;
  }
}
