/*
 * Finds ATMs around a position, from the bank when online and from the phone's store when not.
 * Both ways add the distance from that position, and `getCajeros` then filters by network. On a
 * phone, the bank's full answer is stored before that filter, so a later offline search can also
 * show the other network.
 */
import { Injectable, inject } from '@angular/core';
import { Platform, Position } from '../../../platform/platform';
import { ConnectivityMonitor } from '../../core/connectivity/connectivity-monitor.service';
import { DbService } from '../../core/database/db.service';
import { logFailure } from '../../core/log';
import { listaDe } from '../../shared/list/listas';
import { CysUtils } from '../../shared/lugares/cys-utils';
import type { Busqueda } from '../buscador';
import { CODIGO_PROPIO, Cajero, CajeroResource } from './cajero.resource';
import { CajerosStore } from './cajeros.store';

@Injectable({ providedIn: 'root' })
export class CajeroService {
  private readonly resource = inject(CajeroResource);
  private readonly store = inject(CajerosStore);
  private readonly db = inject(DbService);
  private readonly utils = inject(CysUtils);
  private readonly connectivity = inject(ConnectivityMonitor);
  private readonly platform = inject(Platform);

  /** Without a connection it searches the ATMs that are stored on the phone, at any distance. */
  async getCajeros({ distanceInKm, showCajerosLink }: Busqueda, posicion: Position): Promise<Cajero[]> {
    const cajeros = await (this.connectivity.isOnline() ? this.delBanco(distanceInKm, posicion) : this.guardados(posicion));
    // With `showCajerosLink` all ATMs stay; without it, only those marked `isOrvalenta`.
    return cajeros.filter(({ isOrvalenta }) => showCajerosLink || isOrvalenta);
  }

  private async delBanco(delta: string, posicion: Position): Promise<Cajero[]> {
    const recibidos = listaDe(await this.resource.getByLocation({ lat: posicion.latitude, lon: posicion.longitude, delta }));
    // The mark is stored with the ATM, so the offline search can filter without working it out
    // again.
    const marcados = recibidos.map((cajero) => ({ ...cajero, isOrvalenta: cajero.codigo === CODIGO_PROPIO }));
    const cajeros = this.utils.addDistance(marcados, posicion);
    // Not awaited: the customer gets the list at once, and a failed save is only logged.
    if (this.platform.isNative) this.db.saveAll<Cajero>(cajeros, this.store).catch((fallo) => logFailure('Offline ATMs', fallo));
    return cajeros;
  }

  private async guardados(posicion: Position): Promise<Cajero[]> {
    // Outside the native app nothing is stored, so there is nothing to search.
    if (!this.platform.isNative) return [];
    const cajeros = (await this.db.getAll<Cajero>(this.store)).rows.map(({ doc }) => doc!);
    // The stored distance belongs to the position of an earlier search, so it is worked out again.
    return this.utils.addDistance(cajeros, posicion);
  }
}
