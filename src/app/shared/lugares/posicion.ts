import { inject } from '@angular/core';
import { PopupService } from '../../core/popup/popup.service';
import { whileShown } from '../../core/while-shown';
import { LocationService, Ubicacion } from './location.service';

/**
 * The customer's position, requested when this object is created. The parent controller of several screens creates it, so that
 * they share the position.
 */
export class Posicion {
  private readonly location = inject(LocationService);
  private readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();

  /** The device answered without a position. */
  private falta = false;
  currentLocation = this.pedir();

  renovar(): Promise<Ubicacion> {
    return (this.currentLocation = this.pedir());
  }

  /** Requests the position again only if the device gave none. Otherwise it returns the known one, or waits for the running request. */
  reintentar(): Promise<Ubicacion> {
    return this.falta ? this.renovar() : this.currentLocation;
  }

  async avisarSiFalta(): Promise<void> {
    if (!(await this.currentLocation).locationNotFound) return;
    const texto = 'No se puede acceder a su ubicación. Verifique que su localización se encuentre activa.';
    void this.popups.inform(texto, 'Ubicación no disponible.');
  }

  private async pedir(): Promise<Ubicacion> {
    this.falta = false;
    const ubicacion = await this.whileShown(this.location.getLocation());
    this.falta = !!ubicacion.locationNotFound;
    return ubicacion;
  }
}
