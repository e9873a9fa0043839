/*
 * Asks the bank which identity check applies and opens the matching screen. `continuar` starts
 * from the view or, with `byPassAutomatico`, on opening. It hands three steps to
 * `VerificacionExterna`: `elegirCamino` as the request, the bank's validation, and the move to the
 * key's screen. `elegirCamino` returns a page only for the outside check; on the other paths it
 * navigates or reports by itself and returns undefined. The approved token is shared through
 * `TokensIdentidad`.
 */
import { Component, OnInit, inject } from '@angular/core';
import { reasonOf, refusal } from '../../core/http/outcome';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { PopupService } from '../../core/popup/popup.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { whileShown } from '../../core/while-shown';
import { VerificacionExterna } from '../../shared/biometria/verificacion-externa';
import { InformacionComponent } from '../../shared/informacion/informacion.component';
import { capturasPara } from '../identidad/capturas';
import { desvios } from '../identidad/desvios';
import { ByPass, ProcesoBiometriaClaveMovilResource, esNo, esSi } from '../identidad/identidad.resource';
import { TokensIdentidad } from '../identidad/tokens-identidad';
import { PrimerIngresoEnCurso } from '../primer-ingreso-en-curso';
import { PreguntasComponent } from '../preguntas.component';

const PEDIR_CLAVE = 'banca.clave-movil.activacion-celular';

/** The first screen of a key's request. The bank decides how to check the customer's identity. */
@Component({
  imports: [InformacionComponent, PreguntasComponent, ScreenComponent],
  templateUrl: './views/clave-movil.html',
})
export class ClaveMovilCtrl implements OnInit {
  private readonly proceso = inject(ProcesoBiometriaClaveMovilResource);
  private readonly tokens = inject(TokensIdentidad);
  private readonly navigation = inject(NavigationService);
  private readonly popups = inject(PopupService);
  private readonly params = screenParams<'banca.clave-movil.info'>();
  private readonly externa = new VerificacionExterna('clavemovil');
  private readonly desviar = desvios();
  private readonly whileShown = whileShown();
  readonly primerIngreso = inject(PrimerIngresoEnCurso);

  ngOnInit(): void {
    if (this.params.byPassAutomatico) void this.continuar();
  }

  readonly continuar = oneAtATime(() =>
    this.externa.abrir({
      pedir: () => this.elegirCamino(),
      validar: this.proceso.validarTokenVeritran,
      // The token is recorded before the navigation, so the next screen finds it both in
      // `TokensIdentidad` and in its parameters.
      seguir: ({ token }) => {
        this.tokens.aprobada(token);
        this.navigation.go(PEDIR_CLAVE, { tokenBiometria: token, biometriaOk: true });
      },
    }),
  );

  /** Returns the outside page, if the bank checks this customer's identity there. Otherwise it opens the next screen. */
  private async elegirCamino(): Promise<{ url?: string; token?: string } | undefined> {
    // Cleared before the question, so a by-pass token from an earlier attempt does not survive if
    // the bank now picks another path or the request fails.
    this.tokens.tokenJwtByPass = null;
    const camino = await this.preguntarCamino();
    if (!camino) return undefined;
    const { byPassBiometriaActivo: tieneByPassActivo, tokenJwt: tokenJWT = null } = camino;
    const externa = esSi(camino.isVeritranActivo);
    // An earlier approval counts only with both the flag and a token; the screen's own token comes
    // before the shared one.
    const aprobada = this.params.biometriaOk && (this.params.tokenBiometria || this.tokens.globalBioToken);

    // The two cases differ for an unclear answer. With the outside check, the by-pass needs an
    // explicit yes; without it, anything but an explicit no is enough. A value that is neither yes
    // nor no thus leads to the outside page in the first case and straight to the key in the
    // second.
    if (externa ? esSi(tieneByPassActivo) : !esNo(tieneByPassActivo)) {
      this.tokens.tokenJwtByPass = tokenJWT;
      // `biometriaOk` also steers the way back: during a first login, false returns from the phone
      // screen to the terms and true returns here.
      this.navigation.go(PEDIR_CLAVE, { tokenJWT, tieneByPassActivo, biometriaOk: externa });
    } else if (externa) {
      // Without permission for the camera, the method falls through to undefined and no page is
      // returned.
      if (await this.externa.permitirCamara()) return { url: camino.url, token: camino.tokenJwt };
    } else if (aprobada) {
      this.navigation.go(PEDIR_CLAVE, { tokenBiometria: aprobada, biometriaOk: true });
    } else {
      await this.capturar(camino);
    }
    return undefined;
  }

  private async preguntarCamino(): Promise<ByPass | undefined> {
    try {
      const camino = await this.whileShown(this.proceso.validarByPassBiometriaClaveMovil());
      // An empty answer is reported like a failure, but without a cause, and the undefined result
      // stops `elegirCamino`.
      if (!camino) this.avisar();
      return camino;
    } catch (fallo) {
      if (!this.desviar(fallo, { titulo: 'Desafio Clave Movil' })) this.avisar(fallo);
      return undefined;
    }
  }

  private avisar(fallo?: unknown): void {
    void this.popups.failure(fallo);
  }

  /**
   * Picks the capture from whether the bank already has the customer's biometric record and from
   * the by-pass answer's `claveMovilConLecturaDNI`. An empty answer leaves `existe` undefined, and
   * `capturasPara` still decides.
   */
  private async capturar({ claveMovilConLecturaDNI }: ByPass): Promise<void> {
    try {
      const existencia = await this.whileShown(this.proceso.verificarExistenciaDeBioDni());
      const { existe, token } = existencia ?? {};
      const capturas = capturasPara(existe, claveMovilConLecturaDNI);
      if (capturas === 'documento') {
        this.navigation.go('banca.clave-movil.certificacion-cel-dni', { modo: 'clavemovil', token });
      } else if (capturas) {
        // Both remaining kinds of capture open the proof of life with `existeDni` true; this flag
        // alone tells "sinRegistro" apart.
        const noExistePeroSalteaDNI = capturas === 'sinRegistro';
        this.navigation.go('banca.clave-movil.certificacion-cel-prueba-vida', {
          modo: 'clavemovil',
          token,
          existeDni: true,
          noExistePeroSalteaDNI,
        });
      } else {
        this.avisar(refusal(existencia));
      }
    } catch (fallo) {
      // Failures here open an error screen instead of a popup; `mensaje` may be missing if the
      // failure has no reason.
      this.navigation.go('banca.clave-movil.certificacion-cel-dni-error', { tramite: { mensaje: reasonOf(fallo) } });
    }
  }
}
