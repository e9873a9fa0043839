import { HttpErrorResponse } from '@angular/common/http';
import { Component, inject } from '@angular/core';
import { CONST_CORE } from '../../core/config/const-core';
import { SqliteWrapService } from '../../core/database/sqlite-wrap.service';
import { alreadyReported } from '../../core/http/error-body';
import { doubtful } from '../../core/http/lost-answer';
import { codeOf, mayBeDone, reasonOf, takeReason } from '../../core/http/outcome';
import { logFailure } from '../../core/log';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { HtmlDirective } from '../../core/screen/html.directive';
import { ScreenComponent } from '../../core/screen/screen.component';
import { whileShown } from '../../core/while-shown';
import { CodeBoxesComponent } from '../../shared/code-boxes/code-boxes.component';
import { FormsModule } from '../../shared/form/forms.module';
import { InformacionComponent } from '../../shared/informacion/informacion.component';
import { ResultComponent } from '../../shared/result/result.component';
import { unir } from '../../shared/textos';
import { ClaveMovilResource } from '../clave-movil.resource';
import { ClaveMovilService, SIN_SEMILLA } from '../clave-movil.service';
import { NO_SINCRONIZADA } from '../generador/generador';
import { TokensIdentidad } from '../identidad/tokens-identidad';
import { PrimerIngresoEnCurso } from '../primer-ingreso-en-curso';

const SIN_GUARDAR = 'No pudimos guardar la Clave Móvil en este dispositivo. Por favor, intentá nuevamente.';
const CLAVE_INCORRECTA = 'Usted ha ingresado una Clave Móvil incorrecta.';

/** For `catch`: replaces the error by one with a message for the customer. */
const diciendo = (texto: string) => () => Promise.reject(new Error(texto));

/** Downloads the seed with the code of the SMS, stores it, and activates it with its first code. */
@Component({
  imports: [CodeBoxesComponent, FormsModule, HtmlDirective, InformacionComponent, ResultComponent, ScreenComponent],
  templateUrl: './views/activacion.html',
})
export class ActivacionClaveMovilCtrl {
  private readonly service = inject(ClaveMovilService);
  private readonly resource = inject(ClaveMovilResource);
  private readonly database = inject(SqliteWrapService);
  private readonly tokens = inject(TokensIdentidad);
  private readonly primerIngreso = inject(PrimerIngresoEnCurso);
  private readonly navigation = inject(NavigationService);
  private readonly params = screenParams<'banca.clave-movil.activacion'>();
  private readonly whileShown = whileShown();

  codigoIdentificador = '';
  codigoIncorrecto = false;
  codigoIncorrectoMensaje = '';
  /** The seed is stored: the form now asks for the mobile key's four digits instead of the code of the SMS. */
  haySemilla = false;
  clave = '';
  errorActivacion = '';
  /** The answer to an activation got lost: the key may be active, so its seed must not be deleted. */
  private quizasActiva = false;
  /** The downloaded seed. The code of the SMS may only work once, so the next attempt reuses this seed. */
  private recibida?: { cupon: string; seed: string };

  get coincide(): boolean {
    return this.clave === this.params.passcode;
  }

  readonly obtenerSemilla = oneAtATime(async () => {
    // The code consists of capital letters and digits.
    const cupon = this.codigoIdentificador.replace(/\s/g, '').toUpperCase();
    this.codigoIncorrecto = false;
    try {
      if (this.recibida?.cupon !== cupon) this.recibida = { cupon, seed: await this.whileShown(this.service.getEncryptedSeed(cupon)) };
      const { delta } = await this.whileShown(this.service.getTimeDelta()).catch(diciendo(NO_SINCRONIZADA));
      await this.database.saveSeed(true, this.recibida.seed, delta).catch(diciendo(SIN_GUARDAR));
      this.haySemilla = true;
    } catch (fallo) {
      this.codigoIncorrecto = true;
      this.codigoIncorrectoMensaje = (fallo as Error).message;
    }
  });

  readonly activar = oneAtATime(async () => {
    this.errorActivacion = '';
    const tokenPin = await this.whileShown(this.service.generarToken(this.clave)).catch(() => undefined);
    if (!tokenPin) {
      this.errorActivacion = tokenPin === null ? CLAVE_INCORRECTA : SIN_SEMILLA;
      return;
    }
    try {
      await this.whileShown(this.resource.activar({ tokenPin, tokenJWT: this.tokens.deLaClave(this.params) }));
      this.seguir();
    } catch (fallo) {
      this.quizasActiva = doubtful.has(fallo as object);
      // For status 404 or 500 the connection alert would open, even if the bank refused the key. Show the refusal here instead.
      const soloAlerta = (fallo as HttpErrorResponse).status >= 404 && !!(reasonOf(fallo) ?? codeOf(fallo));
      // Without a clear answer the key may be right: show a communication error, unless the connection alert already does.
      if (mayBeDone(fallo)) {
        if (!alreadyReported(fallo)) this.errorActivacion = CONST_CORE.mensajeError.sinComunicacion;
      } else if (this.quizasActiva) {
        this.errorActivacion = takeReason(fallo);
      } else if (soloAlerta || !alreadyReported(fallo)) {
        this.errorActivacion = unir([CLAVE_INCORRECTA, takeReason(fallo, '')], '<br>');
      }
    }
  });

  readonly goBack = () => this.navigation.go(this.primerIngreso.activo ? 'banca.clave-movil.activacion-celular' : 'banca.clave-movil.info');

  readonly cancelar = (): void => {
    if (!this.quizasActiva) this.database.deleteSeed().catch((fallo) => logFailure('Removal of the seed', fallo));
    this.navigation.go(this.primerIngreso.activo ? 'banca.clave-movil.activacion-celular' : 'banca.cuentas');
  };

  private seguir(): void {
    if (this.primerIngreso.firmaDeLaEmpresa) this.navigation.go('banca.primer-ingreso.tyc-spinner');
    else if (this.primerIngreso.activo)
      this.navigation.go('banca.primer-ingreso.tyc-activo', { previousState: 'banca.clave-movil.activacion' });
    else this.navigation.go('banca.clave-movil.activada');
  }
}
