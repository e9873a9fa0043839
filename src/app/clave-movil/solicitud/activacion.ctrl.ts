import { Component, inject } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { SqliteWrapService } from '../../core/database/sqlite-wrap.service';
import { logFailure } from '../../core/log';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { ScreenComponent } from '../../core/screen/screen.component';
import { whileShown } from '../../core/while-shown';
import { CodeBoxesComponent } from '../../shared/code-boxes/code-boxes.component';
import { InformacionComponent } from '../../shared/informacion/informacion.component';
import { ResultComponent } from '../../shared/result/result.component';
import { ClaveMovilResource } from '../clave-movil.resource';
import { ClaveMovilService } from '../clave-movil.service';
import { TokensIdentidad } from '../identidad/tokens-identidad';
import { PrimerIngresoEnCurso } from '../primer-ingreso-en-curso';

/** Fetches and stores the seed of the coupon that came by SMS, and activates it with its first code. */
@Component({
  selector: 'activacion-clave-movil',
  imports: [CodeBoxesComponent, FormsModule, InformacionComponent, ResultComponent, ScreenComponent],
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
  /** The seed is stored, and the key is asked for. */
  haySemilla = false;
  clave = '';
  errorActivacion = false;

  get coincide(): boolean {
    return this.clave === this.params.passcode;
  }

  readonly obtenerSemilla = oneAtATime(async () => {
    this.codigoIncorrecto = false;
    try {
      const seed = await this.whileShown(this.service.getEncryptedSeed(this.codigoIdentificador)).catch((failure: Error) => {
        this.codigoIncorrectoMensaje = failure.message;
        throw failure;
      });
      const { delta } = await this.whileShown(this.service.getTimeDelta());
      await this.database.saveSeed(true, seed, delta);
      this.haySemilla = true;
    } catch {
      this.codigoIncorrecto = true;
    }
  });

  readonly activar = oneAtATime(async () => {
    this.errorActivacion = false;
    try {
      const tokenPin = await this.whileShown(this.service.generarToken(this.clave));
      if (!tokenPin) throw new Error('The key does not open the seed');
      await this.whileShown(this.resource.activar({ tokenPin, tokenJWT: this.tokens.deLaClave(this.params) }));
      this.seguir();
    } catch {
      this.errorActivacion = true;
    }
  });

  readonly goBack = () => this.navigation.go(this.primerIngreso.activo ? 'banca.clave-movil.activacion-celular' : 'banca.clave-movil.info');

  cancelar(): void {
    this.database.deleteSeed().catch((failure) => logFailure('Removal of the seed', failure));
    this.navigation.go(this.primerIngreso.activo ? 'banca.clave-movil.activacion-celular' : 'banca.cuentas');
  }

  private seguir(): void {
    if (this.primerIngreso.firmaDeLaEmpresa) this.navigation.go('banca.primer-ingreso.tyc-spinner');
    else if (this.primerIngreso.activo)
      this.navigation.go('banca.primer-ingreso.tyc-activo', { previousState: 'banca.clave-movil.activacion' });
    else this.navigation.go('banca.clave-movil.activada');
  }
}
