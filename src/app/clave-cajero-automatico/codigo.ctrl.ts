/*
 * Turns the typed digits into a request for a new ATM key and opens the result. With a seed on
 * this device the digits unlock it and the code made from it is sent; without one the digits
 * themselves are sent. `confirmar` picks the path, `pedir` makes the call and sorts its outcome
 * into a result screen or a popup that leaves the customer here.
 */
import { Component, inject } from '@angular/core';
import { ClaveMovilService, SIN_SEMILLA } from '../clave-movil';
import { takeReason } from '../core/http/outcome';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import { oneAtATime } from '../core/one-at-a-time';
import { PopupService } from '../core/popup/popup.service';
import { ScreenComponent } from '../core/screen/screen.component';
import { whileShown } from '../core/while-shown';
import { CodeBoxesComponent } from '../shared/code-boxes/code-boxes.component';
import { NumberValidationDirective } from '../shared/directives/number-validation.directive';
import { FormsModule } from '../shared/form/forms.module';
import { fueRechazado, tiposDeClave } from './tipos-de-clave';

/** Confirms the request with the mobile key: its 4 digits if this device has the seed, otherwise a code from another device. */
@Component({
  imports: [CodeBoxesComponent, FormsModule, NumberValidationDirective, ScreenComponent],
  templateUrl: './views/codigo.html',
})
export class CodigoCajeroCtrl {
  private readonly claveMovil = inject(ClaveMovilService);
  private readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();
  private readonly navigation = inject(NavigationService);

  readonly params = screenParams<'banca.clave-cajero-automatico.obtener-claveMovil'>();
  readonly clave = tiposDeClave()[this.params.tipo];
  digitos = '';

  readonly confirmar = oneAtATime(async () => {
    if (!this.params.haySemilla) return this.pedir(this.digitos);
    // A wrong 4-digit key resolves to null, while a missing seed rejects. The catch turns the
    // rejection into undefined, so that the two cases get different messages below.
    const codigo = await this.whileShown(this.claveMovil.generarToken(this.digitos)).catch(() => undefined);
    if (codigo) await this.pedir(codigo);
    else if (codigo === null) void this.popups.inform('Contraseña de Clave Móvil incorrecta', 'Error de datos');
    else void this.popups.inform(SIN_SEMILLA, '');
  });

  private async pedir(claveMovil: string): Promise<void> {
    const { tipo, tarjeta } = this.params;
    // This `pedir` is the request function of the key type, not this method. It is called without
    // its object, so no entry of the table may rely on `this`.
    const { pedir, resultado } = this.clave;
    const fallar = (motivo: unknown) => this.navigation.go(resultado, { tipo, error: takeReason(motivo) });
    try {
      const respuesta = await this.whileShown(pedir({ pan: tarjeta.pan, claveMovil }));
      const clavePin = String(respuesta?.clave ?? '');
      // The PIL request resolves to undefined, so an empty key counts as success for that type
      // alone. For a PIN it is an error.
      if (clavePin || tipo === 'PIL') this.navigation.go(resultado, { tipo, clavePin });
      else fallar(respuesta);
    } catch (fallo) {
      if (fueRechazado(fallo)) fallar(fallo);
      else void this.popups.failure(fallo, undefined, '');
    }
  }
}
