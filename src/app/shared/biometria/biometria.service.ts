import { Injectable, inject } from '@angular/core';
import { DocumentCapture, FaceCapture, Platform } from '../../../platform/platform';
import { onSessionEnd } from '../../core/session/session-end';
import { FingerprintService } from '../fingerprint/fingerprint.service';
import { BiometriaResource, IdsTramite, LecturaDni, Tramite } from './biometria.resource';

type RostroDelTramite = FaceCapture & { tramite: IdsTramite; reintento: boolean };

/** Error message for a capture that could not start. */
export const SIN_CAMARA = 'No pudimos usar la cámara. Verificá que tu dispositivo la tenga disponible y con permiso, y reintentá.';

/** Captures documents and faces inside the application, for identity checks, and validates them for account openings. */
@Injectable({ providedIn: 'root' })
export class BiometriaService {
  private readonly platform = inject(Platform);
  private readonly resource = inject(BiometriaResource);
  private readonly fingerprints = inject(FingerprintService);
  private capturas = new AbortController();

  constructor() {
    onSessionEnd(() => {
      this.capturas.abort();
      this.capturas = new AbortController();
    });
  }

  /** Rejects with a `CaptureFailure`, like the capture of the face. */
  capturarDNIArg(): Promise<DocumentCapture> {
    return this.platform.identity.captureDocument(this.capturas.signal);
  }

  capturarPruebaBiometricaFacial(): Promise<FaceCapture> {
    return this.platform.identity.captureFace(this.capturas.signal);
  }

  /** Stores the new token of the answer, which the following requests need. */
  async validarDNIArg({ uiTemplate, tramiteId, tokenBiometria, solicitudId, tipoCuenta, reintento }: LecturaDni): Promise<Tramite> {
    const fingerprint = await this.fingerprint();
    const tramite = await this.resource.validarDNIArg({
      uiTemplate,
      tramiteId,
      tokenBiometria,
      solicitudId,
      tipoCuenta,
      reintento,
      fingerprint,
    });
    if (tramite?.jwt != null) this.platform.session.set('onb_token', tramite.jwt);
    return tramite;
  }

  async validarPruebaDeVida(rostro: RostroDelTramite): Promise<Tramite> {
    return this.resource.validarPruebaDeVida(await this.pruebaDeVida(rostro));
  }

  async validarPruebaDeVidaEstado(rostro: RostroDelTramite): Promise<Tramite> {
    return this.resource.validarPruebaDeVidaEstado(await this.pruebaDeVida(rostro));
  }

  private async pruebaDeVida({ bufferBase64: uiTemplate, framePreview, tramite, reintento }: RostroDelTramite) {
    const { tramiteId, tokenBiometria, solicitudId } = tramite;
    const fingerprint = await this.fingerprint();
    return { fotoRostro: framePreview.bufferBase64, uiTemplate, tramiteId, tokenBiometria, solicitudId, reintento, fingerprint };
  }

  private fingerprint() {
    return this.fingerprints.getFingerprint({ ip: '', timestamp: null });
  }
}
