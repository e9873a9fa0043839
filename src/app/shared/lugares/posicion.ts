import { inject } from '@angular/core';
import { PopupService } from '../../core/popup/popup.service';
import { whileShown } from '../../core/while-shown';
import { LocationService, Ubicacion } from './location.service';

/** Where the customer is, as a field of the frame whose screens measure from there. It is asked for at once. */
export class Posicion {
  private readonly location = inject(LocationService);
  private readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();

  /** The device has answered, and gave none. */
  private falta = false;
  currentLocation = this.pedir();

  renovar(): Promise<Ubicacion> {
    return (this.currentLocation = this.pedir());
  }

  /** Asks the device again only if it gave none; who comes while it looks waits for that. */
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
