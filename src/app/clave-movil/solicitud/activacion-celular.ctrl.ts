/*
 * Collects a phone and a new key, asks the bank for a token and passes the key on to the
 * activation screen. Opening it starts two independent loads, the phones and the terms, and
 * neither waits for the other. `solicitar` sends the request, then deletes the stored seed, then
 * navigates; a refused request therefore leaves the old seed in place. The key travels as the
 * parameter `passcode`, because `ActivacionClaveMovilCtrl` compares the digits typed there with
 * it.
 */
import { Component, OnInit, inject } from '@angular/core';
import { CONST_CORE } from '../../core/config/const-core';
import { SqliteWrapService } from '../../core/database/sqlite-wrap.service';
import { reasonOf } from '../../core/http/outcome';
import { logFailure } from '../../core/log';
import { ModalComponent } from '../../core/modal/modal.component';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { PopupService } from '../../core/popup/popup.service';
import { HtmlDirective } from '../../core/screen/html.directive';
import { ScreenComponent } from '../../core/screen/screen.component';
import { whileShown } from '../../core/while-shown';
import { CodeBoxesComponent } from '../../shared/code-boxes/code-boxes.component';
import { FormsModule } from '../../shared/form/forms.module';
import { HelpComponent } from '../../shared/help/help.component';
import { InformacionComponent } from '../../shared/informacion/informacion.component';
import { Listado } from '../../shared/list/listado';
import { Opcion, SelectorComponent } from '../../shared/selector/selector.component';
import { CelularHabilitado, ClaveMovilResource } from '../clave-movil.resource';
import { ClaveMovilService } from '../clave-movil.service';
import { desvios } from '../identidad/desvios';
import { TokensIdentidad } from '../identidad/tokens-identidad';
import { PrimerIngresoEnCurso } from '../primer-ingreso-en-curso';

const { sinComunicacion } = CONST_CORE.mensajeError;

/**
 * The customer chooses a phone and a 4-digit key. The bank sends an SMS with the code to download a seed; the 4-digit key
 * encrypts this seed.
 */
@Component({
  imports: [
    CodeBoxesComponent,
    FormsModule,
    HelpComponent,
    HtmlDirective,
    InformacionComponent,
    ModalComponent,
    ScreenComponent,
    SelectorComponent,
  ],
  templateUrl: './views/activacion-celular.html',
})
export class ActivacionCodigoIdentificadorCtrl implements OnInit {
  private readonly service = inject(ClaveMovilService);
  private readonly resource = inject(ClaveMovilResource);
  private readonly database = inject(SqliteWrapService);
  private readonly tokens = inject(TokensIdentidad);
  private readonly popups = inject(PopupService);
  private readonly params = screenParams<'banca.clave-movil.activacion-celular'>();
  private readonly desviar = desvios();
  private readonly whileShown = whileShown();
  readonly navigation = inject(NavigationService);
  readonly primerIngreso = inject(PrimerIngresoEnCurso);

  readonly advertencia = 'La activación de clave móvil inhabilita el uso de cualquier otro dispositivo u aplicación instalada.';
  readonly celulares = new Listado<Opcion<CelularHabilitado>>();
  /**
   * Null until a phone is chosen. `solicitar` reads its `id` without a check, so it must be called
   * with a phone set.
   */
  celularHabilitado: CelularHabilitado | null = null;
  /** The terms, or why they can't be shown. */
  bases = '';
  verBases = false;
  aceptoBases = false;
  /** The phone is chosen, and the key is asked for. */
  hayCelular = false;
  clave = '';
  claveRepetida = '';

  ngOnInit(): void {
    // The title joins the three parts with spaces after a plus sign: 54, 11 and 5550100 give "+54
    // 11 5550100".
    void this.celulares.cargar(async () =>
      (await this.service.celularesHabilitados()).map((value) => ({
        value,
        title: `+${[value.codigoPais, value.codigoArea, value.numero].join(' ')}`,
      })),
    );
    // An answer without terms and a failure without a reason both end as the communication
    // message, so `bases` is not left empty once the request settles.
    this.whileShown(this.resource.getBases()).then(
      (respuesta) => (this.bases = respuesta?.bases || sinComunicacion),
      (fallo) => (this.bases = reasonOf(fallo) ?? sinComunicacion),
    );
  }

  get claveIncorrecta(): boolean {
    // Compares complete keys only, so no error shows during typing: "1234" with "12" is no
    // mismatch yet, "1234" with "1243" is one.
    return this.clave.length === 4 && this.claveRepetida.length === 4 && this.clave !== this.claveRepetida;
  }

  readonly solicitar = oneAtATime(async () => {
    // Read once before the first wait: the key sent to the bank and the one passed to the next
    // screen stay equal even if the field changes meanwhile.
    const { clave: passcode } = this;
    const { tieneByPassActivo, tokenBiometria } = this.params;
    const tokenJWT = this.tokens.deLaClave(this.params);
    try {
      await this.whileShown(this.resource.solicitarToken({ idOperador: this.celularHabilitado!.id, tokenPin: passcode, tokenJWT }));
      // The bank has sent the code of a new seed, which replaces the old one.
      await this.whileShown(this.database.deleteSeed().catch((fallo) => logFailure('Removal of the seed', fallo)));
      // Reached even if the seed could not be removed, since that failure is just logged. The same
      // `tokenJWT` goes along for the activation request.
      this.navigation.go('banca.clave-movil.activacion', { passcode, tokenJWT, tieneByPassActivo, tokenBiometria });
    } catch (fallo) {
      // A failure that `desviar` takes over shows no popup here, and the by-pass token is dropped.
      // Any other failure opens the popup and keeps that token.
      if (this.desviar(fallo, { titulo: 'Desafío Clave Movil' })) this.tokens.tokenJwtByPass = null;
      else void this.popups.failure(fallo);
    }
  });

  /**
   * In a first login this opens the unsigned terms, not the accounts.
   */
  readonly cancelar = () => this.primerIngreso.salir('banca.cuentas');

  readonly volverAtras = (): void => {
    // A first login without approved biometrics goes back to the terms. Otherwise the flag returns
    // to the info screen, where `ClaveMovilCtrl` needs it, together with a token, to skip a second
    // capture.
    const { biometriaOk = false } = this.params;
    if (this.primerIngreso.activo && !biometriaOk) this.primerIngreso.volver();
    else this.navigation.go('banca.clave-movil.info', { biometriaOk });
  };
}
