import { Injectable, inject } from '@angular/core';
import { Platform } from '../../platform/platform';
import { errorBody } from '../core/http/error-body';
import { reasonOf } from '../core/http/outcome';
import { NavigationService } from '../core/navigation/navigation.service';
import { Fingerprint, FingerprintService } from '../shared/fingerprint/fingerprint.service';

/** The device's fingerprint and the error screen, for all steps of the enrolment. */
@Injectable({ providedIn: 'root' })
export class AltaDeAdherenteService {
  private readonly platform = inject(Platform);
  private readonly fingerprints = inject(FingerprintService);
  private readonly navigation = inject(NavigationService);

  async fingerprint(): Promise<Fingerprint> {
    const { uuid } = await this.platform.device();
    return this.fingerprints.getFingerprint({ ip: uuid, timestamp: Date.now() });
  }

  /** Opens the error screen. It has its own text for a refusal without a reason. */
  fallar(fallo: unknown): void {
    const answered = Object.keys(errorBody(fallo)).length > 0;
    this.navigation.go('alta-de-adherente.error', { mensajeError: answered ? reasonOf(fallo) : 'Vuelva a intentarlo mas tarde' });
  }
}
