import { Injectable, inject } from '@angular/core';
import { Api } from '../core/http/api';

/** How a customer may prove who they are before a new beneficiary is used. */
export interface Parametria {
  celularesSeguros?: { id: number; areaNumeroOfuscado: string }[] | null;
  correoSeguro?: string | null;
  tarjetasDebitoActivas?: unknown[] | null;
  /** Seconds before a new code may be asked for. */
  cuentaRegresivaBM?: number | null;
  validacionConCodigoSeguridad?: boolean;
  tieneByPassActivo?: boolean;
}

/** Only `errorCode` 0 means that the request was accepted or the check was passed. */
export interface Respuesta {
  errorCode?: number | string;
  errorMessage?: string;
}

type RespuestaSolicitud = Respuesta & { idSolicitud?: number };

interface Beneficiario {
  idCuentasTercerosAlta?: number;
}

interface Codigo {
  idSolicitud: number | null;
  token: string;
}

/** The requests of the identity challenges. */
@Injectable({ providedIn: 'root' })
export class AutenticacionResource {
  private readonly api = inject(Api);

  readonly parametria = this.api.get<void, Parametria>('/privado/beneficiario/parametria');
  readonly solicitudSms = this.api.post<Beneficiario & { idCelularSeguro?: number }, RespuestaSolicitud>(
    '/privado/beneficiario/V2/generarSolicitud/sms',
  );
  readonly solicitudEmail = this.api.post<Beneficiario & { correo: string }, RespuestaSolicitud>(
    '/privado/beneficiario/V2/generarSolicitud/correo',
  );
  readonly verificarSms = this.api.post<Codigo, Respuesta>('/privado/beneficiario/verificar/sms');
  readonly verificarCorreo = this.api.post<Codigo, Respuesta>('/privado/beneficiario/verificar/correo');
  readonly verificarTarjeta = this.api.post<Beneficiario & { nroTarjeta: string; __CVV__: string; fechaExp: string }, Respuesta>(
    '/privado/beneficiario/verificar/tarjeta',
  );

  readonly solicitarOTPCorreo = this.api.get<void, unknown>('/privado/claveMovil/solicitarOTPByCorreo');
  readonly validarSolicitudOTP = this.api.post<{ otp: string }, Respuesta>('/privado/claveMovil/validarSolicitudOTP');
  readonly validarSolicitudTarjetaCabal = this.api.post<{ nroTarjeta: string; cvv: string; fechaExp: string }, Respuesta>(
    '/privado/claveMovil/validarSolicitudTarjetaCabal',
  );
}
