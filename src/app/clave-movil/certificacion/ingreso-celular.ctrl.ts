/*
 * Takes a phone number, checks its length and has the bank send an SMS to it. `validarTelefono`
 * keeps the state of the error messages, while `enviarSms` first compares the number with the
 * certified phones, whose request starts when the screen is created. The number and the identity
 * token then travel to the screen for the code. If sending fails, the error screen opens with the
 * bank's reason and a way to retry.
 */
import { Component, inject } from '@angular/core';
import { reasonOf } from '../../core/http/outcome';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { ScreenComponent } from '../../core/screen/screen.component';
import { whileShown } from '../../core/while-shown';
import { CodPaisComponent } from '../../shared/cod-pais/cod-pais.component';
import { NumberValidationDirective } from '../../shared/directives/number-validation.directive';
import { FormsModule } from '../../shared/form/forms.module';
import { HelpComponent } from '../../shared/help/help.component';
import { ClaveMovilService } from '../clave-movil.service';
import { CertificacionCelularResource } from '../identidad/identidad.resource';
import { TokensIdentidad } from '../identidad/tokens-identidad';

/** How many characters area code and number have together. */
const LARGOS = {
  argentina: {
    minimo: 10,
    maximo: 10,
    aviso: 'El número telefónico debe contener 10 dígitos en total (código de área + número) – Verifique el dato ingresado.',
  },
  exterior: {
    minimo: 2,
    maximo: 12,
    aviso: 'El número telefónico debe contener 12 dígitos como máximo (código de área + número) – Verifique el dato ingresado.',
  },
};

/** Asks for the number to certify, and has a code sent to it. */
@Component({
  imports: [CodPaisComponent, FormsModule, HelpComponent, NumberValidationDirective, ScreenComponent],
  templateUrl: './views/ingreso-celular.html',
  styles: '.numero { display: grid; grid-template-columns: 5.5em minmax(0, 1fr); gap: 12px; }',
})
export class IngresoCelularCtrl {
  private readonly resource = inject(CertificacionCelularResource);
  private readonly navigation = inject(NavigationService);
  private readonly params = screenParams<'banca.clave-movil.certificacion-cel-ingreso-cel'>();
  /** The phones that are already certified. If they can't be loaded, only the bank checks the number. */
  private readonly habilitados = inject(ClaveMovilService)
    .celularesHabilitados()
    .catch(() => []);
  private readonly whileShown = whileShown();

  /**
   * Area code and number are texts, so leading zeros survive and their lengths can be added.
   */
  readonly telefono = { codPais: null as string | number | null, area: '', numero: '' };
  readonly volver = () => this.navigation.back();
  /** The error message if area code and number together have the wrong length. */
  falta = '';
  /** True after the number became too long, until its length is correct. Meanwhile the error message is shown during typing. */
  demasiado = false;
  yaCertificado = false;

  constructor() {
    // Records the token as approved only on arrival from the identity check. Coming back from the
    // SMS screen passes the token without the flag, so it is not recorded again.
    if (this.params.vieneDeVeritran && this.params.token) inject(TokensIdentidad).aprobada(this.params.token);
  }

  get esArgentino(): boolean {
    // Accepts the code as a number or a text. Without a country, `parseInt` reads "null" as NaN,
    // so the limits for foreign numbers apply.
    return parseInt(String(this.telefono.codPais)) === 54;
  }

  validarTelefono(): void {
    // The finding belonged to the number before the edit.
    this.yaCertificado = false;
    const { area, numero } = this.telefono;
    const { minimo, maximo, aviso } = LARGOS[this.esArgentino ? 'argentina' : 'exterior'];
    const largo = area.length + numero.length;
    this.falta = largo < minimo || largo > maximo ? aviso : '';
    // Needs the new `falta`. For Argentina, 11 digits set the flag, 9 digits after that keep it
    // because the length is still wrong, and 10 digits clear it. Typing up to 9 digits from the
    // start never sets it.
    this.demasiado = largo > maximo || (this.demasiado && !!this.falta);
  }

  readonly enviarSms = oneAtATime(async () => {
    const { codPais, area, numero } = this.telefono;
    // The default turns a missing token into null, the form that the request and the next screen
    // expect.
    const { token = null } = this.params;
    const habilitados = await this.whileShown(this.habilitados);
    // Compares the last four digits, such as 1234 for 45551234. A match stops here, before any SMS
    // is requested.
    this.yaCertificado = habilitados.some((celular) => String(celular.numero).includes(numero.slice(-4)));
    if (this.yaCertificado) return;
    try {
      await this.whileShown(
        this.resource.sendNumeroCel({ codigoPaisCelular: codPais, codigoAreaCelular: area, numeroCelular: numero, token }),
      );
      this.navigation.go('banca.clave-movil.certificacion-cel-validacion-sms', {
        numeroCel: numero,
        codigoAreaCelular: area,
        codPais,
        token,
      });
    } catch (fallo) {
      this.navigation.go('banca.clave-movil.certificacion-clavemovil-veritran-error', {
        tramite: { mensaje: reasonOf(fallo) ?? 'Ha ocurrido un error', reintentar: 'certificacion' },
      });
    }
  });
}
