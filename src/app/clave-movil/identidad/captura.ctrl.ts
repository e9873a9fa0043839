import { Component, inject } from '@angular/core';
import type { CaptureFailure } from '../../../platform/platform';
import { reasonOf } from '../../core/http/outcome';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { PopupService } from '../../core/popup/popup.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { whileShown } from '../../core/while-shown';
import { BiometriaService, SIN_CAMARA } from '../../shared/biometria/biometria.service';
import { AntesDeCapturarComponent } from '../../shared/biometria/consejos.component';
import { FingerprintService } from '../../shared/fingerprint/fingerprint.service';
import type { CelularHabilitado } from '../clave-movil.resource';
import { CertificacionCelularResource, ConToken, Lectura, ProcesoBiometriaClaveMovilResource, Rostro } from './identidad.resource';
import { TokensIdentidad } from './tokens-identidad';

export interface CapturaParams {
  captura: 'dni' | 'rostro';
  /** What the identity is checked for. */
  modo: 'certificacion' | 'clavemovil';
  /** The token of the bank's identity process, or of the previous step. */
  token?: string;
  /** True if only the face is captured, without the document. */
  existeDni?: boolean;
  /** True if the bank has no record to compare the face with, and doesn't ask for the document either. */
  noExistePeroSalteaDNI?: boolean;
  /** A phone that is already certified: after the check, the customer continues with the mobile key. */
  celularHabilitado?: CelularHabilitado | null;
}

interface Modo {
  titulo: string;
  validarDni(lectura: Lectura): Promise<ConToken>;
  validarRostro(rostro: Omit<Rostro, 'token'>): Promise<ConToken>;
  seguir(tokenBiometria: string): void;
}

/** Captures the document or the face, and sends it to the bank for validation. */
@Component({
  imports: [AntesDeCapturarComponent, ScreenComponent],
  template: `
    <app-screen [titulo]="modo.titulo" [volver]="volver">
      <app-antes-de-capturar [captura]="params.captura" />
      <button type="button" class="boton" (click)="siguiente()">Siguiente</button>
    </app-screen>
  `,
})
export class CapturaCtrl {
  private readonly biometria = inject(BiometriaService);
  private readonly certificacion = inject(CertificacionCelularResource);
  private readonly proceso = inject(ProcesoBiometriaClaveMovilResource);
  private readonly tokens = inject(TokensIdentidad);
  private readonly fingerprints = inject(FingerprintService);
  private readonly navigation = inject(NavigationService);
  private readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();

  readonly params = screenParams<'banca.clave-movil.certificacion-cel-dni'>();
  readonly modo = this.modos()[this.params.modo];
  readonly volver = () => this.navigation.back();

  readonly siguiente = oneAtATime(async () => {
    try {
      await (this.params.captura === 'dni' ? this.capturaDni() : this.capturaPruebaDeVida());
    } catch (fallo) {
      this.fallar(reasonOf(fallo) ?? 'Ha ocurrido un error');
    }
  });

  private modos(): Record<CapturaParams['modo'], Modo> {
    const { certificacion, proceso, navigation, tokens } = this;
    const token = this.params.token ?? '';
    const { existeDni, noExistePeroSalteaDNI: sinRegistro, celularHabilitado } = this.params;
    const sinDocumento = sinRegistro ? certificacion.registrarSinLecturaDni : certificacion.validarPruebaDeVida;
    const certificar = existeDni ? sinDocumento : certificacion.confirmarPruebaDeVida;
    return {
      certificacion: {
        titulo: 'Certificá tu celular',
        validarDni: certificacion.validarDniTemplate,
        validarRostro: (rostro) => certificar({ ...rostro, token: (tokens.segundoIngresoTokenStorage ||= token) }),
        seguir: () =>
          celularHabilitado
            ? navigation.go('banca.clave-movil.info', { biometriaOk: true })
            : navigation.go('banca.clave-movil.certificacion-cel-ingreso-cel', { token }),
      },
      clavemovil: {
        titulo: 'Solicitud Clave Móvil',
        validarDni: (lectura) => proceso.validarDniUi({ ...lectura, token, componente: 'CERT_CEL' }),
        validarRostro: (rostro) =>
          sinRegistro
            ? proceso.registrarSinLecturaDni({ ...rostro, token })
            : proceso.validarPruebaDeVidaUi({ ...rostro, token, componente: 'CERT_CEL' }),
        seguir: (tokenBiometria) => navigation.go('banca.clave-movil.activacion-celular', { tokenBiometria, biometriaOk: true }),
      },
    };
  }

  private async capturaDni(): Promise<void> {
    const documento = await this.whileShown(this.biometria.capturarDNIArg()).catch(({ status }: CaptureFailure) => {
      if (!status) void this.popups.inform(SIN_CAMARA);
    });
    if (!documento) return;
    const { token } = await this.whileShown(this.modo.validarDni(await this.lectura(documento.bufferBase64)));
    this.navigation.go('banca.clave-movil.certificacion-cel-prueba-vida', { modo: this.params.modo, token, existeDni: false });
  }

  private async capturaPruebaDeVida(): Promise<void> {
    const rostro = await this.whileShown(this.biometria.capturarPruebaBiometricaFacial()).catch(() => undefined);
    if (!rostro) return this.fallar('No se pudo completar la prueba de vida. Por favor, intentá nuevamente siguiendo las instrucciones.');
    const lectura = await this.lectura(rostro.bufferBase64);
    const { token } = await this.whileShown(this.modo.validarRostro({ fotoRostro: rostro.framePreview.bufferBase64, ...lectura }));
    this.tokens.aprobada(token);
    this.modo.seguir(token);
  }

  private async lectura(uiTemplate: string): Promise<Lectura> {
    const dispositivo = await this.whileShown(this.fingerprints.getFingerprint({ ip: null, timestamp: null }));
    return { uiTemplate, fingerprint: { ...dispositivo, hardwareId: null, language: null, version: null } };
  }

  private fallar(mensaje: string): void {
    this.navigation.go('banca.clave-movil.certificacion-clavemovil-veritran-error', { tramite: { mensaje, reintentar: this.params.modo } });
  }
}
