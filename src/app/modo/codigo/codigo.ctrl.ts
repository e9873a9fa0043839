/*
 * Checks a typed verification code and moves on when the bank accepts it. `escrito` receives the
 * input and `comprobar` starts the check by itself at the sixth digit, so no button is needed. The
 * expiry timer, the failed attempts and `otpValido` together decide whether a check may start.
 * `reenviarOTP` resets all three and stores the new code's id. The registration and the change of
 * data share the screen; `esCambio` tells them apart.
 */
import { Component, DestroyRef, ElementRef, inject } from '@angular/core';
import { asked } from '../../../platform/asked';
import { takeReason } from '../../core/http/outcome';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import type { StateName } from '../../core/navigation/states';
import { oneAtATime } from '../../core/one-at-a-time';
import { HtmlDirective } from '../../core/screen/html.directive';
import { ScreenComponent } from '../../core/screen/screen.component';
import { wait } from '../../core/wait';
import { whileShown } from '../../core/while-shown';
import { CodeBoxesComponent } from '../../shared/code-boxes/code-boxes.component';
import { telefonoFormat } from '../../shared/formats/modo';
import { FormsModule } from '../../shared/form/forms.module';
import { ModoAdhesionResource, ModoAdhesionService, Verificacion } from '../adhesion.service';

/**
 * `stateTo` is the screen that opens after the code is accepted, so the caller decides where the
 * flow goes on.
 */
export interface CodigoParams {
  modo: 'celular' | 'email';
  otpParams: { verificacion: Verificacion; stateTo: StateName };
}

const DIGITOS = 6;
const INTENTOS = 3;
/** Milliseconds for which "Código verificado" shows before the next screen opens. */
const PAUSA_MS = 400;

const textos = {
  celular: { titulo: 'Validación de celular', ingresa: 'Ingresa el código de verificación que recibiste al', reenviar: 'Reenviar SMS' },
  email: {
    titulo: 'Validación de correo electrónico',
    ingresa: 'Ingresa el código de verificación que recibiste al correo electrónico',
    reenviar: 'Reenviar correo electrónico',
  },
};

/** Asks for the code that the bank sent to a phone or an e-mail address, at the registration and when one of them changes. */
@Component({
  imports: [CodeBoxesComponent, FormsModule, HtmlDirective, ScreenComponent],
  templateUrl: './views/codigo.html',
  styles: 'strong { display: inline-block; max-width: 100%; overflow-wrap: anywhere }',
})
export class CodigoCtrl {
  private readonly adhesion = inject(ModoAdhesionService);
  private readonly resource = inject(ModoAdhesionResource);
  private readonly navigation = inject(NavigationService);
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly whileShown = whileShown();
  private readonly params: CodigoParams = screenParams<'banca.modo.adm-cuenta-otp'>();
  /**
   * A copy, because a resend replaces its `verificationId` and the screen's parameters should keep
   * their original.
   */
  private readonly verificacion = { ...this.params.otpParams.verificacion };
  /**
   * Fixed at creation. It selects the way back, the order of the two phone fields and the kind of
   * confirmation.
   */
  private readonly esCambio = this.navigation.current === 'banca.modo.adm-cuenta-otp';
  private reintentosFallidos = 0;
  /**
   * Set by the timer and cleared by a resend. While true, no code is sent for checking.
   */
  private vencido = false;
  private vencimiento?: ReturnType<typeof setTimeout>;

  readonly textos = textos[this.params.modo];
  /**
   * The misspelled field comes first, since the answer to a change of phone carries the number
   * there.
   */
  readonly destino =
    this.params.modo === 'email' ? this.verificacion.email : telefonoFormat(this.verificacion.phoneNumer ?? this.verificacion.phoneNumber);
  readonly volver = this.esCambio ? 'banca.modo.administrar-cuenta' : 'banca.modo.ob.registro';
  codigo = '';
  otpValido = false;
  mensajeError = '';

  constructor() {
    // The time counts from the opening of this screen.
    this.vencerEn(this.verificacion.verificationExpiresIn);
    // Without this, the timer would still fire after the screen has closed.
    inject(DestroyRef).onDestroy(() => clearTimeout(this.vencimiento));
  }

  escrito(codigo: string): void {
    this.codigo = codigo;
    // During a resend the digits are kept but not checked, because `verificationId` still belongs
    // to the old code. The resend makes the check itself at its end.
    if (!this.reenviarOTP.busy) this.comprobar();
  }

  /** Requests a new code. If the bank refuses, the customer can still type the last one. */
  readonly reenviarOTP = oneAtATime(async () => {
    // Empties the boxes before the request, so that anything found in `codigo` afterwards was
    // typed in the meantime.
    this.codigo = '';
    const { dni, phoneNumber, phoneNumer, verificationId } = this.verificacion;
    // If this rejects, the lines below do not run: the old id, the attempts and the timer stay as
    // they were.
    const nueva = await this.whileShown(this.resource.refrescarOtp({ dni, phoneNumber: phoneNumber ?? phoneNumer, verificationId }));
    // An answer without an id means that the previous one still applies.
    this.verificacion.verificationId = nueva.verificationId ?? verificationId;
    // A new code brings three new attempts, also after the limit was reached.
    this.reintentosFallidos = 0;
    this.vencido = this.otpValido = false;
    this.mensajeError = '';
    this.vencerEn(nueva.verificationExpiresIn);
    // The keyboard may have filled in the new code before this answer arrived.
    this.comprobar();
  });

  private readonly validarOtp = oneAtATime(async () => {
    // Stops the expiry while the bank decides, or its message could appear over a code that is
    // being accepted.
    clearTimeout(this.vencimiento);
    // Both spellings are taken, because the order of preference differs: a change prefers the
    // misspelled field, a registration the correct one, each with the other as fallback.
    const { dni, phoneNumber, phoneNumer, verificationId, email } = this.verificacion;
    const confirmacion = this.adhesion.confirmarBilleteraMODO({
      dni,
      phoneNumber: this.esCambio ? (phoneNumer ?? phoneNumber) : (phoneNumber ?? phoneNumer),
      verificationId,
      verificationCode: this.codigo,
      correo: email,
      billeteraConfirmada: this.esCambio,
    });
    // Both outcomes are handlers of one `then`, so an error inside `verificado` is not mistaken
    // for a rejected code.
    await this.whileShown(confirmacion).then(
      () => this.verificado(),
      (fallo) => this.rechazado(fallo),
    );
  });

  private comprobar(): void {
    // Runs after each keystroke and each resend. The conditions refuse an incomplete code, one
    // already accepted, an expired one and a fourth attempt.
    if (this.codigo.length === DIGITOS && !this.otpValido && !this.vencido && this.reintentosFallidos < INTENTOS) void this.validarOtp();
  }

  private async verificado(): Promise<void> {
    // Set before the pause, so that further input can not start another check while the success
    // message shows.
    this.otpValido = true;
    this.mensajeError = '';
    await this.whileShown(asked(wait(PAUSA_MS)));
    // Comes before the navigation, so that the way to this screen is dropped and a used code is
    // not returned to.
    this.navigation.forgetWay();
    this.navigation.go(this.params.otpParams.stateTo);
  }

  private rechazado(fallo: unknown): void {
    // Clears the boxes, so the next attempt starts at zero digits and not with the rejected code.
    this.codigo = '';
    this.mensajeError =
      ++this.reintentosFallidos < INTENTOS
        ? takeReason(fallo)
        : 'Superaste la cantidad de reintentos – Volvé a reenviar un SMS o intentá en unos minutos';
    // Puts the cursor back in the first box for the next attempt.
    this.element.querySelector('input')?.focus();
  }

  private vencerEn(segundos?: number): void {
    // At most one timer runs; without this, the old code's timer could expire the new code.
    clearTimeout(this.vencimiento);
    // A missing, zero or non-numeric duration means that the screen sets no expiry.
    if (!Number(segundos)) return;
    // The bank gives seconds and the timer takes milliseconds: 120 becomes 120000.
    this.vencimiento = setTimeout(
      () => {
        this.vencido = true;
        this.mensajeError = `El código vigente expiró. Volvé a solicitar uno tocando en "${this.textos.reenviar}"`;
      },
      Number(segundos) * 1000,
    );
  }
}
