/*
 * Holds the exchange in progress and the ways out of it: back to the catalogue, a stock alert, or
 * sending the order. The subclasses receive the same `Canje` through the screen parameters and
 * pass it on, so what the member typed survives from one screen to the next.
 */
import { inject } from '@angular/core';
import { CONST_CORE } from '../../core/config/const-core';
import { reasonOf } from '../../core/http/outcome';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { PopupService } from '../../core/popup/popup.service';
import { whileShown } from '../../core/while-shown';
import { DatosDeEntrega, PuntosOrvalentaResource } from '../programas.resource';

/** What the screens between the catalogue and the result have in common. */
export abstract class PasoDeCanje {
  protected readonly resource = inject(PuntosOrvalentaResource);
  protected readonly navigation = inject(NavigationService);
  protected readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();
  readonly canje = screenParams<'banca.puntosorvalenta.canje'>().canje;

  readonly cancelar = () => this.navigation.go('banca.puntosorvalenta.catalogo', { catalogo: this.canje.catalogo });

  /** Shows an alert if there is not enough stock. */
  protected hayStock(): boolean {
    // The alert is not awaited, so the caller gets its answer at once. An unknown stock counts as
    // enough.
    if (!this.canje.hayStock) void this.popups.inform('Debe ingresar una cantidad menor al stock disponible.', 'Stock insuficiente');
    return this.canje.hayStock;
  }

  protected async enviar(entrega?: DatosDeEntrega): Promise<void> {
    try {
      // Without `entrega` the order carries empty address fields; with it, the card fields are the
      // empty ones.
      const answer = await this.whileShown(this.resource.canjear(this.canje.pedido(entrega)));
      this.navigation.go('banca.puntosorvalenta.resultado', {
        exito: true,
        mensaje: answer?.errorMessage || 'Su canje se realizó con éxito.',
      });
    } catch (fallo) {
      // A failure also ends on the result screen, with the bank's reason or, if there is none, the
      // general communication message.
      this.navigation.go('banca.puntosorvalenta.resultado', {
        exito: false,
        mensaje: reasonOf(fallo) ?? CONST_CORE.mensajeError.sinComunicacion,
      });
    }
  }
}
