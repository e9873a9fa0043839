/*
 * Produces a run of codes from the stored seed, which is decrypted with the key received as a
 * parameter. `ngOnInit` reads the seed and starts a tick per second; if the clocks were never
 * compared, it gets the server's time before decrypting. From then on `tick` replaces the code in
 * each new time step, and after the last one `pedirClave` forgets the seed and goes back to ask
 * for the key. The ticks share `seed`, `delta` and `token` with the synchronisation, which can
 * change `delta` while codes are running.
 */
import { Component, OnDestroy, OnInit, inject } from '@angular/core';
import { Platform } from '../../../platform/platform';
import { SqliteWrapService } from '../../core/database/sqlite-wrap.service';
import { listen } from '../../core/events/event.service';
import { logFailure } from '../../core/log';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { PopupService } from '../../core/popup/popup.service';
import { IconComponent } from '../../core/screen/icon.component';
import { ScreenComponent } from '../../core/screen/screen.component';
import { whileShown } from '../../core/while-shown';
import { CuantosPipe } from '../../shared/formats/textos';
import { InformacionComponent } from '../../shared/informacion/informacion.component';
import { ClaveMovilTotp } from '../clave-movil-totp';
import { ClaveMovilService } from '../clave-movil.service';
import { totpStep } from '../totp';
import { NO_SINCRONIZADA, SINCRONIZADA, salidaDelGenerador } from './generador';

const CODIGOS_POR_CLAVE = 7;

/** Shows the current code, and those that follow it until the key has to be typed again. */
@Component({
  imports: [CuantosPipe, IconComponent, InformacionComponent, ScreenComponent],
  templateUrl: './views/generar-token-progress-bar.html',
  styleUrl: './views/generar-token-progress-bar.css',
})
export class GenerarTokenProgressBarCtrl implements OnInit, OnDestroy {
  private readonly service = inject(ClaveMovilService);
  private readonly totp = inject(ClaveMovilTotp);
  private readonly database = inject(SqliteWrapService);
  private readonly platform = inject(Platform);
  private readonly navigation = inject(NavigationService);
  private readonly popups = inject(PopupService);
  private readonly params = screenParams<'clave-movil.generar-token-progress-bar'>();
  private readonly whileShown = whileShown();

  readonly NO_SINCRONIZADA = NO_SINCRONIZADA;
  /** The decrypted seed. It is set once the clocks have been compared, and cleared when the screen is left. */
  private seed: string | null = null;
  /**
   * Device time minus server time in milliseconds: -90000 when the server is 90 seconds ahead. It
   * may be a string, as the database keeps it.
   */
  private delta: number | string = 0;
  private generados = 0;
  private reloj?: ReturnType<typeof setInterval>;
  private aviso?: ReturnType<typeof setTimeout>;

  /** Unknown until the seed has been read. */
  needConection?: boolean;
  /** The server's time could not be loaded, and the first code needs it. */
  sinReloj = false;
  token?: { numero: string; t: number };
  segundos = 0;
  mensaje = '';

  constructor() {
    // Field initialisers run before this body, so the arrow function exists already and keeps its
    // `this`.
    listen('application:paused', this.pedirClave);
  }

  async ngOnInit(): Promise<void> {
    // A failed read is treated like a missing seed and leads back to the key.
    const semilla = await this.whileShown(this.service.semilla()).catch(() => undefined);
    if (!semilla) return this.pedirClave();
    this.needConection = !semilla.totp && !this.platform.network.isOnline();
    if (this.needConection) return;
    this.delta = semilla.counter;
    this.reloj = setInterval(() => this.tick(), 1000);
    // Starts the countdown while the clocks are still being compared; no code appears, because
    // `seed` is null.
    this.tick();
    if (!semilla.totp) {
      this.sinReloj = !(await this.compararRelojes());
      if (this.sinReloj) return;
      this.database.updateTotp(semilla.id, 'totp').catch(() => undefined);
    }
    // Set only now, since any tick that finds a seed makes a code with the current `delta`. The
    // call below shows it without waiting for the next second.
    this.seed = this.service.decryptedSeed(semilla.seed, this.params.passcode);
    this.tick();
  }

  ngOnDestroy(): void {
    this.olvidar();
    clearTimeout(this.aviso);
  }

  get fase(): number {
    // Seconds left decide the phase: 30 gives 1, 25 gives 2 and 15 gives 3.
    return this.segundos > 25 ? 1 : this.segundos > 15 ? 2 : 3;
  }

  async copiar(numero: string): Promise<void> {
    try {
      await this.whileShown(this.platform.copy(numero));
      this.mensaje = 'Token copiado en el portapapeles';
      // Otherwise a second copy after 4 seconds would lose its message 1 second later.
      clearTimeout(this.aviso);
      this.aviso = setTimeout(() => (this.mensaje = ''), 5000);
    } catch (fallo) {
      logFailure('Clipboard', fallo);
    }
  }

  readonly sincronizar = oneAtATime(async () => {
    if (await this.compararRelojes()) {
      this.popups.ask(SINCRONIZADA, 'Aviso', [{ text: 'Aceptar', onTap: () => this.navigation.go('login') }]);
    } else {
      void this.popups.getAlert(NO_SINCRONIZADA, 'Aviso');
    }
  });

  readonly pedirClave = (): void => {
    // Comes before the navigation, so that no tick can make another code meanwhile.
    this.olvidar();
    this.navigation.go(this.navigation.twin('clave-movil.generar-token'));
  };

  salir(): void {
    this.navigation.go(salidaDelGenerador(this.navigation));
  }

  /**
   * Shows a new code in each time step, until the key has to be typed again. It compares the steps, because a late tick could
   * miss the second in which one begins.
   */
  private tick(): void {
    const t = totpStep(this.delta);
    this.segundos = this.service.getOTPTimeoutInSeconds(this.delta);
    if (!this.seed || this.token?.t === t) return;
    // Compares before counting: values 0 to 6 make the seven codes, and 7 asks for the key.
    if (this.generados++ === CODIGOS_POR_CLAVE) this.pedirClave();
    else this.token = { numero: this.service.genToken(this.seed, this.delta), t };
  }

  private async compararRelojes(): Promise<boolean> {
    const delta = await this.whileShown(this.totp.getAndsaveDelta()).catch(() => undefined);
    // A failed comparison keeps the previous difference. Zero is a valid result, so only undefined
    // counts as failure.
    this.delta = delta ?? this.delta;
    return delta !== undefined;
  }

  private olvidar(): void {
    clearInterval(this.reloj);
    this.seed = null;
    this.token = undefined;
  }
}
