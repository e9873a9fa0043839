import { inject } from '@angular/core';
import { PopupService } from '../../core/popup/popup.service';
import { whileShown } from '../../core/while-shown';
import { LocationService, Ubicacion } from './location.service';

/** Where the customer is, as a field of the frame whose screens measure from there. It is asked for at once. */
export class Posicion {
  private readonly location = inject(LocationService);
  private readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();

  currentLocation = this.whileShown(this.location.getLocation());

  renovar(): Promise<Ubicacion> {
    return (this.currentLocation = this.whileShown(this.location.getLocation()));
  }

  /** Asks the device again only if it gave none. */
  async reintentar(): Promise<Ubicacion> {
    const ubicacion = await this.currentLocation;
    return ubicacion.locationNotFound ? this.renovar() : ubicacion;
  }

  async avisarSiFalta(): Promise<void> {
    if (!(await this.currentLocation).locationNotFound) return;
    const texto = 'No se puede acceder a su ubicación. Verifique que su localización se encuentre activa.';
    void this.popups.inform(texto, 'Ubicación no disponible.', 'button-royal');
  }
}
