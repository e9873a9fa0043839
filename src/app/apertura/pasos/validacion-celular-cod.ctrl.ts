/*
 * Requests an SMS code and checks the one that is typed. Each edit goes through `escribir`, which
 * starts or cancels the timer `envio`; the timer runs `validar`, and after acceptance `seguir`
 * completes the step. A failed request for a code and a failed check both end in `contar`, which
 * separates errors the applicant can correct from the others.
 */
import { AfterViewInit, Component, ViewChild } from '@angular/core';
import { HtmlDirective } from '../../core/screen/html.directive';
import { ScreenComponent } from '../../core/screen/screen.component';
import { CodeBoxesComponent } from '../../shared/code-boxes/code-boxes.component';
import { hashNumber } from '../../shared/formats/cuentas';
import { FormsModule } from '../../shared/form/forms.module';
import { InformacionComponent } from '../../shared/informacion/informacion.component';
import { pausa } from '../../shared/pausa';
import { ProgressbarComponent } from '../../shared/progressbar/progressbar.component';
import { ResendComponent } from '../../shared/resend/resend.component';
import { Paso, corregible, paramsDelPaso } from '../paso';
import { MesaDeAyudaComponent } from '../piezas/mesa-de-ayuda.component';
import { numeroCompleto } from '../reglas';

/** Sends the typed SMS code to the bank automatically, half a second after its last digit. */
@Component({
  imports: [
    CodeBoxesComponent,
    FormsModule,
    HtmlDirective,
    InformacionComponent,
    MesaDeAyudaComponent,
    ProgressbarComponent,
    ResendComponent,
    ScreenComponent,
  ],
  templateUrl: './views/validacion-celular-cod.html',
})
export class ValidacionCelularCodCtrl extends Paso implements AfterViewInit {
  /**
   * Undefined until the view exists, hence the `?.` at each use: the constructor may already have
   * requested an SMS by then.
   */
  @ViewChild(CodeBoxesComponent) private readonly casillas?: CodeBoxesComponent;
  /**
   * The arrow function delays the access to `validar`, which is initialised further down.
   */
  private readonly envio = pausa(500, () => this.validar());
  readonly celular = this.flujo.celular;
  readonly segundos = paramsDelPaso<'validacion-celular-cod' | 'validacion-celular-codigo'>().timerSettings?.segundosProximoOTP;
  readonly numero = hashNumber(numeroCompleto(this.flujo.userContact));
  readonly goBack = this.flujo.hacia(`${this.flujo.raiz}.validacion-celular`);
  codigo = '';
  showError?: string;

  /** The bank has accepted the code. If a later request fails, it can be repeated without a new code. */
  aceptado = false;

  /**
   * Can run on its own once the code is accepted, as it doesn't check the code again. `tarjetas`
   * is optional; without it `validado` receives undefined.
   */
  readonly seguir = this.accion(
    async () => this.celular.validado(await this.celular.tarjetas?.()),
    (fallo) => this.fallar(fallo, true),
  );

  private readonly validar = this.accion(
    async () => {
      await this.esperar(this.resource.validateOTP({ otp: this.codigo }));
      this.aceptado = true;
      await this.seguir();
    },
    (fallo) => {
      // Clears the failed code and returns the focus to the boxes, so that the next one can be
      // typed without a tap.
      this.codigo = '';
      this.casillas?.focus();
      this.contar(fallo);
    },
  );

  constructor() {
    super();
    // The fields above are already set here, since they are initialised right after `super()`.
    if (this.flujo.userContact.areaCode || this.celular.envioSinArea) this.pedirSms();
  }

  ngAfterViewInit(): void {
    this.casillas?.focus();
  }

  pedirSms(): void {
    this.showError = undefined;
    // On success the focus moves only if nothing has been typed in the meantime.
    this.cargar(
      this.resource.generateOTP(),
      () => this.codigo || this.casillas?.focus(),
      (fallo) => this.contar(fallo),
    );
  }

  escribir(codigo: string): void {
    this.codigo = codigo;
    this.aceptado = false;
    this.showError = undefined;
    // Four characters make a complete code. "123" cancels a waiting check, "1234" starts the
    // pause, unless a check is still running.
    if (codigo.length === 4 && !this.validar.busy) this.envio.empezar();
    else this.envio.cancelar();
  }

  modificar(): void {
    // Has to happen before `goBack`, because ValidacionCelularCtrl copies this flag when it is
    // created.
    if (this.celular.abreFormulario) this.flujo.userContact.sameNumber = false;
    this.goBack();
  }

  private contar(fallo: unknown): void {
    // Without a text from `corregible` there is nothing to show on this screen, so `fallar` takes
    // over.
    this.showError = corregible(fallo);
    if (!this.showError) this.fallar(fallo);
  }
}
