import { Component, OnInit, inject } from '@angular/core';
import { reasonOf, refusal } from '../../core/http/outcome';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { PopupService } from '../../core/popup/popup.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { whileShown } from '../../core/while-shown';
import { Consejo, ConsejosComponent } from '../../shared/biometria/consejos.component';
import { VerificacionExterna } from '../../shared/biometria/verificacion-externa';
import type { CelularHabilitado } from '../clave-movil.resource';
import { Capturas, capturasPara } from './capturas';
import { CertificacionCelularResource, Existencia, esSi } from './identidad.resource';

export interface CertificarParams {
  /** The title. */
  componente: string;
  debeFirmarTyC?: boolean;
  celularHabilitado?: CelularHabilitado | null;
  /** The outside page opens without a tap. */
  byPassAutomatico?: boolean;
}

const NUMERO = 'Tu número de celular.';
const SOLO_ROSTRO = [NUMERO, 'Vamos a efectuar un reconocimiento facial para validar tu identidad.'];
const PASOS: Record<Capturas, string[]> = {
  rostro: SOLO_ROSTRO,
  sinRegistro: SOLO_ROSTRO,
  documento: [
    NUMERO,
    'Vamos a escanear el frente y dorso de tu DNI',
    'Vamos a efectuar un reconocimiento facial (selfie) para validar tu identidad.',
  ],
};
const DNI: Consejo = ['id-card', 'Tener a mano tu DNI'];
const LUZ: Consejo = ['bulb', 'Estar en un ambiente con buena iluminación.'];

/** Lists the steps to certify a phone, and starts the identity check that the bank requires for this customer. */
@Component({
  imports: [ConsejosComponent, ScreenComponent],
  templateUrl: './views/certificar-biometria.html',
})
export class CertificarBiometriaCtrl implements OnInit {
  private readonly resource = inject(CertificacionCelularResource);
  private readonly navigation = inject(NavigationService);
  private readonly externa = new VerificacionExterna('certificacion');
  private readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();
  private existencia?: Existencia;
  private capturas?: Capturas;

  readonly params = screenParams<'banca.clave-movil.certificar-biometria'>();
  readonly volver = () => this.navigation.back();
  optInfo: string[] = [];
  requisitos = [LUZ];

  async ngOnInit(): Promise<void> {
    try {
      this.existencia = (await this.whileShown(this.resource.verificarExistenciaXDocumento())) ?? {};
    } catch (fallo) {
      return this.navigation.go('banca.clave-movil.certificacion-cel-dni-error', { tramite: { mensaje: reasonOf(fallo) } });
    }
    const { isVeritranActivo, existe, certCelularConLecturaDNI } = this.existencia;
    if (esSi(isVeritranActivo)) return this.params.byPassAutomatico ? this.continuar() : undefined;
    this.capturas = capturasPara(existe, certCelularConLecturaDNI);
    if (this.capturas) this.optInfo = PASOS[this.capturas];
    if (esSi(certCelularConLecturaDNI)) this.requisitos = [DNI, LUZ];
  }

  readonly continuar = oneAtATime(async () => {
    if (!this.existencia) return;
    const { isVeritranActivo, token } = this.existencia;
    const { celularHabilitado } = this.params;
    const rostro = 'banca.clave-movil.certificacion-cel-prueba-vida';
    if (esSi(isVeritranActivo)) await this.openVeritran();
    else if (this.capturas === 'documento') this.navigation.go('banca.clave-movil.certificacion-cel-dni');
    else if (this.capturas === 'rostro') this.navigation.go(rostro, { token, existeDni: true, celularHabilitado });
    else if (this.capturas === 'sinRegistro') this.navigation.go(rostro, { token, existeDni: true, noExistePeroSalteaDNI: true });
    else void this.popups.failure(refusal(this.existencia));
  });

  private openVeritran(): Promise<void> {
    return this.externa.abrir({
      pedir: async () => ((await this.externa.permitirCamara()) ? this.existencia : undefined),
      validar: this.resource.validarTokenVeritran,
      seguir: ({ token }) => this.navigation.go('banca.clave-movil.certificacion-cel-ingreso-cel', { token, vieneDeVeritran: true }),
    });
  }
}
