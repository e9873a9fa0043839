/*
 * Keeps the state that outlives the single screens: the customer's position and the list of
 * branches. The lists call habilitadas, abrir fetches one branch and opens its detail, and
 * solicitarTurnoDetalle creates the Reserva that the booking steps then pass along.
 */
import { Component, inject } from '@angular/core';
import { UIView } from '@uirouter/angular';
import { SucursalService } from '../../cajeros-y-sucursales';
import { toldTogether } from '../../core/connectivity/untold';
import { NavigationService } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { PopupService } from '../../core/popup/popup.service';
import { whileShown } from '../../core/while-shown';
import type { Sucursal } from '../../shared/lugares/filiales.service';
import { Posicion } from '../../shared/lugares/posicion';
import { leaveForUpdate } from '../../shared/nueva-app/leave-for-update';
import { Reserva } from '../reserva/reserva';
import { TurnosFilialesService } from '../turnos.service';

/** The parent of the booking screens. They share its list of the branches that take appointments. */
@Component({ imports: [UIView], template: '<ui-view />' })
export class SucursalesTurnosCtrl {
  private readonly service = inject(TurnosFilialesService);
  private readonly sucursales = inject(SucursalService);
  private readonly navigation = inject(NavigationService);
  private readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();
  readonly posicion = new Posicion();
  private pedidas?: Promise<Sucursal[]>;

  constructor() {
    leaveForUpdate();
  }

  readonly abrir = oneAtATime(async ({ id }: Sucursal) => {
    try {
      // Asks for the branch again by its id, with the position, and passes on that answer rather
      // than the list entry.
      const sucursal = await this.whileShown(this.sucursales.getSucursal(id, await this.posicion.currentLocation));
      this.navigation.go('banca.turnosFiliales.sucursales.detalle-sucursal', { sucursal });
    } catch (fallo) {
      void this.popups.failure(fallo);
    }
  });

  readonly solicitarTurnoDetalle = oneAtATime(async (sucursal: Sucursal) => {
    try {
      // The procedures are awaited before the Reserva is constructed, so a failed request leaves
      // no half-filled booking and no navigation.
      const data = new Reserva(sucursal, await this.whileShown(this.service.getTramitesDisponibles(sucursal)));
      this.navigation.go('banca.turnosFiliales.sucursales.detalle-sucursal-SolicitarTurno', { data });
    } catch (fallo) {
      this.service.informar(fallo);
    }
  });

  /** The branches for both lists. After a failure, the next call repeats the request. */
  habilitadas(): Promise<Sucursal[]> {
    // Stores the promise, not its result, so calls made while the request is running share it. The
    // handler forgets a failed promise and then throws again, so the current caller still sees the
    // error.
    return (this.pedidas ??= this.cargar().catch((fallo: unknown) => {
      this.pedidas = undefined;
      throw fallo;
    }));
  }

  private async cargar(): Promise<Sucursal[]> {
    // Only the branch list waits for the position; the request for the enabled branches starts
    // without it.
    const todas = this.posicion.currentLocation.then((posicion) => this.sucursales.getSucursales({ distanceInKm: '999999999' }, posicion));
    const [habilitada, sucursales] = await this.whileShown(toldTogether(this.service.getFilialesHabilitadas(), todas));
    void this.posicion.avisarSiFalta();
    // The first answer is a predicate, applied here to the full list.
    return sucursales.filter(habilitada);
  }
}
