/*
 * Lets the customer choose between email and text message, and then asks the bank to send the code
 * there. The choice is stored in `BlanqueoService`, not here, because the code screen uses the
 * same service to send the code again. `motivo` explains what is missing before that, and `error`
 * holds the reason of a failed request.
 */
import { Component, inject } from '@angular/core';
import { takeReason } from '../core/http/outcome';
import { NavigationService } from '../core/navigation/navigation.service';
import { oneAtATime } from '../core/one-at-a-time';
import { ScreenComponent } from '../core/screen/screen.component';
import { whileShown } from '../core/while-shown';
import { FormsModule } from '../shared/form/forms.module';
import { ResultComponent } from '../shared/result/result.component';
import { SelectorComponent } from '../shared/selector/selector.component';
import { Canal, BlanqueoService } from './blanqueo.service';

/** Asks where to send the code. */
@Component({
  imports: [FormsModule, ResultComponent, ScreenComponent, SelectorComponent],
  templateUrl: './views/blanqueo-de-clave-tarjeta.html',
})
export class BlanqueoDeClaveTarjetaCtrl {
  private readonly whileShown = whileShown();
  readonly navigation = inject(NavigationService);
  readonly blanqueo = inject(BlanqueoService);
  readonly canales: { canal: Canal; texto: string }[] = [
    { canal: 'correo', texto: 'Correo electrónico' },
    { canal: 'mensaje', texto: 'Mensaje de texto' },
  ];
  error = '';

  constructor() {
    // The service may still hold a choice from an earlier visit, so it is cleared before the
    // screen is shown.
    this.elegir(null);
  }

  /** The reason why no code can be sent yet, if it doesn't belong to a field. */
  get motivo(): string | undefined {
    const { destinos, canal } = this.blanqueo;
    // Checked before the channel, since choosing one can't help when the bank has neither
    // destination. One destination is enough to go on.
    if (!destinos.correo && !destinos.mensaje) return 'El banco no tiene un correo ni un celular tuyo adonde enviar el código.';
    return canal ? undefined : 'Elegí cómo recibir el código.';
  }

  elegir(canal: Canal | null): void {
    this.blanqueo.canal = canal;
    // A destination belongs to one channel, so changing the channel must drop it; otherwise an
    // email address could remain for a text message.
    this.blanqueo.destino = null;
  }

  readonly goKeyDigits = oneAtATime(async () => {
    try {
      // The next screen opens only after the code has been sent. On failure the customer stays
      // here with the channel and destination still chosen.
      await this.whileShown(this.blanqueo.generarCodigo());
      this.navigation.go('blanqueo-de-clave.ingresar-clave');
    } catch (fallo) {
      this.error = takeReason(fallo, 'Error al enviar los datos.');
    }
  });
}
