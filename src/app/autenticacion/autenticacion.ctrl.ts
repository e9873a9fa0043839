/*
 * Runs the screen that checks a customer's identity, as a small state machine whose current step
 * is `paso`. The screen's parameters select one of two challenges, which supply the methods, send
 * the requests and decide where to go next. Choosing a method leads to a code or to the card's
 * data; a passed check continues the flow, and a rejected one can be tried again. A refusal is an
 * answer with its own step or message, while a failure is thrown and ends in `fallar`.
 */
import { Component, inject } from '@angular/core';
import { evenIfRefused, outcome, takeReason } from '../core/http/outcome';
import { onBackButton } from '../core/navigation/back-button';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import { oneAtATime } from '../core/one-at-a-time';
import { PopupService } from '../core/popup/popup.service';
import { IconComponent } from '../core/screen/icon.component';
import { ScreenComponent } from '../core/screen/screen.component';
import { UserService } from '../core/user/user.service';
import { whileShown } from '../core/while-shown';
import { CardData, CardDataComponent } from '../shared/card-data/card-data.component';
import { CodeBoxesComponent } from '../shared/code-boxes/code-boxes.component';
import { FormsModule } from '../shared/form/forms.module';
import { MesaAyudaService } from '../shared/mesa-de-ayuda/mesa-de-ayuda.service';
import { ResendComponent } from '../shared/resend/resend.component';
import { ResultComponent } from '../shared/result/result.component';
import type { Respuesta } from './autenticacion.resource';
import type { Desafio, Medio, Metodo } from './desafio';
import { DesafioClaveMovil } from './desafio-clave-movil';
import { DesafioTransferencia } from './desafio-transferencia';
import { textos } from './textos';

/** The step that the screen shows. The first one is the list of methods. */
type Paso = 'metodos' | 'celulares' | 'codigo' | 'tarjeta' | 'sin-medio' | 'rechazo';

/** Verifies the customer's identity with a code that the bank sends, or with the data of the debit card. */
@Component({
  imports: [CardDataComponent, CodeBoxesComponent, FormsModule, IconComponent, ResendComponent, ResultComponent, ScreenComponent],
  providers: [DesafioClaveMovil, DesafioTransferencia],
  templateUrl: './views/autenticacion.html',
})
export class AutenticacionCtrl {
  private readonly popups = inject(PopupService);
  private readonly users = inject(UserService);
  private readonly mesaAyuda = inject(MesaAyudaService);
  private readonly whileShown = whileShown();
  readonly navigation = inject(NavigationService);
  readonly params = screenParams<'banca.autenticacion.tipos'>();
  readonly esClaveMovil = this.params.tipo === 'claveMovil';
  /**
   * Field initializers run from top to bottom, so `params` and `esClaveMovil` must stay above this
   * line.
   */
  readonly desafio: Desafio = inject<Desafio>(this.esClaveMovil ? DesafioClaveMovil : DesafioTransferencia);
  readonly textos = textos;

  paso: Paso = 'metodos';
  metodo: Metodo = 'sms';
  medio: Medio = { nombre: '' };
  token = '';
  infoTarjeta = tarjetaVacia();
  /** The customer may request a new code immediately, because the last one was rejected. */
  reenvioInmediato = false;
  /**
   * Set when a request or a check throws, whatever the method, and kept until the screen is gone.
   * `volver` reads it.
   */
  private errorSMS = false;

  constructor() {
    onBackButton(() => this.volver());
  }

  /** For a transfer, the help desk's button is shown while the customer has to enter something. */
  get ayudaVisible(): boolean {
    return !this.esClaveMovil && (this.paso === 'codigo' || this.paso === 'tarjeta');
  }

  elegir(metodo: Metodo): void {
    // Asked before anything changes, so a method that can't be used leaves the step and the typed
    // data as they were.
    const impedimento = this.desafio.impedimento(metodo);
    if (impedimento) {
      void this.popups.inform(impedimento, 'Error');
      return;
    }
    this.metodo = metodo;
    this.reenvioInmediato = false;
    this.vaciar();
    // The order of these cases matters. The card is tested before the count, so several cards
    // still lead to one form. Two phones open the list, and a single phone or e-mail gets its code
    // without a further question.
    const medios = this.desafio.medios(metodo);
    if (!medios.length) this.paso = 'sin-medio';
    else if (metodo === 'tarjeta') this.paso = 'tarjeta';
    else if (medios.length > 1) this.paso = 'celulares';
    else void this.solicitar(medios[0]);
  }

  /** Requests a code. The fields for an e-mail's code open immediately, those for an SMS only if the bank has sent it. */
  readonly solicitar = oneAtATime(async (medio: Medio) => {
    const porSms = this.metodo === 'sms';
    this.medio = medio;
    // Emptied before the request, so that digits of an earlier code don't remain while the new one
    // is on its way.
    this.token = '';
    if (!porSms) this.paso = 'codigo';
    try {
      const respuesta = await this.whileShown(evenIfRefused(this.desafio.solicitarCodigo(this.metodo, medio)));
      const accepted = outcome(respuesta) === 'done';
      // A refused SMS returns to the methods even from the list of phones. A refused e-mail stays
      // on 'codigo', which was opened above.
      if (porSms) this.paso = accepted ? 'codigo' : 'metodos';
      if (accepted) return;
      // Here the destination is forgotten at once, without waiting for `volver`, because a refusal
      // doesn't set `errorSMS`.
      if (porSms) this.desafio.olvidarDestino();
      void this.popups.inform(takeReason(respuesta), 'Error');
    } catch (fallo) {
      this.fallar(fallo);
    }
  });

  /** The sixth digit sends the code. */
  escribir(token: string): void {
    this.token = token;
    // The promise can be dropped, because `verificar` handles its own failures.
    if (token.length === 6) void this.verificar();
  }

  readonly verificar = oneAtATime(async () => {
    try {
      const respuesta = await this.whileShown(evenIfRefused(this.comprobar()));
      // Only 'done' lets the customer continue; any other outcome counts as a rejection.
      if (outcome(respuesta) === 'done') this.desafio.continuar();
      else this.paso = 'rechazo';
    } catch (fallo) {
      // The step stays the same after a failure, so the boxes are emptied for the code to be typed
      // again.
      this.token = '';
      this.fallar(fallo);
    }
  });

  /**
   * Returns to the same form without requesting a new code. The challenge is not told, so a code
   * typed now is checked against the same request.
   */
  reintentar(): void {
    this.reenvioInmediato = true;
    this.vaciar();
    this.paso = this.metodo === 'tarjeta' ? 'tarjeta' : 'codigo';
  }

  readonly volver = () => {
    // Must come before `salir`, so that the data handed over on leaving no longer has the
    // destination.
    if (this.errorSMS) this.desafio.olvidarDestino();
    // The mobile key's check is left from any step. A transfer's check first returns to the list
    // of methods, and is left from there.
    if (this.esClaveMovil || this.paso === 'metodos') this.desafio.salir();
    else this.paso = 'metodos';
  };

  abrirChat(): void {
    void this.mesaAyuda.abrirChat(this.users.user.tipo);
  }

  private comprobar(): Promise<Respuesta> {
    if (this.metodo !== 'tarjeta') return this.desafio.verificarCodigo(this.metodo, this.token);
    const { numerotarjeta, cvv, fechaDeVencimiento } = this.infoTarjeta;
    // The bank expects the date without its slash: '05/28' is sent as '0528'.
    return this.desafio.verificarTarjeta({ nroTarjeta: numerotarjeta, cvv, fechaExp: fechaDeVencimiento.replace('/', '') });
  }

  private fallar(fallo: unknown): void {
    this.errorSMS = true;
    void this.popups.failure(fallo);
  }

  private vaciar(): void {
    this.token = '';
    this.infoTarjeta = tarjetaVacia();
  }
}

/**
 * A function, so that each reset gets a new object and old card data can't come back through a
 * shared one.
 */
const tarjetaVacia = (): CardData => ({ numerotarjeta: '', cvv: '', fechaDeVencimiento: '' });
