/*
 * Declares the four POST requests of the password reset and the shapes of their data. The answer
 * to the first carries a number, which the other three send back as `idBlanqueoClave`.
 */
import { Injectable, inject } from '@angular/core';
import { Api } from '../core/http/api';
import { NEW_PASSWORD } from '../core/http/lost-answer';
import type { Fingerprint } from '../shared/fingerprint/fingerprint.service';

export interface Documento {
  tipoDocumento: string;
  nroDocumento: string;
  /** DD/MM/YYYY. */
  fechaNacimiento: string;
  /** The last four digits. */
  nroTarjetaDebito: string;
  codigoSeguridadCvv: string;
  /** MM/YY. */
  fechaVencimientoTarjeta: string;
}

/**
 * Each part may be missing, so a reader needs a fallback for each.
 */
interface RespuestaBlanqueo {
  celulares?: { id: number; codigoPais: string; codigoArea: string; numero: string }[] | null;
  correo?: string;
  /** The bank spells it so. */
  identificardorBlanqueoClave?: number;
  tieneCelular?: boolean;
  tieneCorreo?: boolean;
}

interface EnCurso {
  idBlanqueoClave: number | null;
}

@Injectable({ providedIn: 'root' })
export class BlanqueoDeClaveResource {
  private readonly api = inject(Api);

  readonly postBlanqueo = this.api.post<Documento & { fingerprint: Fingerprint }, RespuestaBlanqueo>(
    '/publico/altaBlanqueoKXT/solicitarBlanqueoClave',
  );
  /**
   * A null `idCelularSeleccionado` goes out when the code is to be sent by e-mail.
   */
  readonly postGenerarOtp = this.api.post<EnCurso & { idCelularSeleccionado: number | null }, unknown>(
    '/publico/altaBlanqueoKXT/generar-otp',
  );
  readonly postValidarOtp = this.api.post<EnCurso & { otpRecibido: string }, unknown>('/publico/altaBlanqueoKXT/validar-otp');
  /**
   * When the answer is lost, for instance with a 504, the password may or may not have changed.
   * `NEW_PASSWORD` marks the request for that case.
   */
  readonly postBlanqueoClave = this.api.act(
    this.api.post<EnCurso & { nuevaClave: string }, unknown>('/publico/altaBlanqueoKXT/blanqueo-clave'),
    NEW_PASSWORD,
  );
}
