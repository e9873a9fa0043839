import { Injectable, inject } from '@angular/core';
import { Platform } from '../../platform/platform';
import type { Tramite } from '../shared/biometria/biometria.resource';
import { FingerprintService } from '../shared/fingerprint/fingerprint.service';
import type { Inicio } from './apertura.model';
import { ConsultaCuit, OnBoardingResource, Renaper, Seguimiento, conRespuesta } from './onboarding.resource';

/**
 * Requests whose answer may contain a new token for the account application. The token can set a password, so it is stored
 * only in `Platform.session`.
 */
@Injectable({ providedIn: 'root' })
export class TramiteService {
  private readonly resource = inject(OnBoardingResource);
  private readonly fingerprints = inject(FingerprintService);
  private readonly session = inject(Platform).session;

  /** Clears the token, so that the next applicant's requests don't send it. */
  terminar(): void {
    this.setToken(null);
  }

  async iniciar(action: 'validateCuitOBCA' | 'validateCUITCc', consulta: ConsultaCuit): Promise<Inicio> {
    this.setToken(null);
    const inicio = await conRespuesta(this.resource[action]({ ...consulta, fingerprint: await this.fingerprint() }));
    this.setToken(inicio.jwt);
    return inicio;
  }

  async estadoTramiteCUIT(cuit: string): Promise<Seguimiento> {
    this.setToken(null);
    const seguimiento = await conRespuesta(this.resource.estadoTramiteCUIT({ cuit, fingerprint: await this.fingerprint() }));
    this.setToken(seguimiento.jwt);
    return seguimiento;
  }

  async getRenaperData(datos: Renaper): Promise<Tramite> {
    const tramite = await conRespuesta(this.resource.getRenaperData({ ...datos, fingerprint: await this.fingerprint() }));
    if (tramite.jwt != null) this.setToken(tramite.jwt);
    return tramite;
  }

  /** Adds an event to the bank's log of the application. */
  anotar(codigo: number, descripcion: string): void {
    this.resource.eventoTramite({ codigo, descripcion });
  }

  private setToken(token?: string | null): void {
    if (token == null) this.session.remove('onb_token');
    else this.session.set('onb_token', token);
  }

  private fingerprint() {
    return this.fingerprints.getFingerprint({ ip: '', timestamp: null });
  }
}
