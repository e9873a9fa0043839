import { Injectable, inject } from '@angular/core';
import { Action, Api } from '../../core/http/api';
import type { Lookup } from '../../core/http/lost-answer';
import { partOf } from '../../core/http/outcome';
import type { Retorno } from '../../shared/biometria/verificacion-externa';

/** The bank's yes and no: 1 and 0, or true and false. */
export type Marca = number | string | boolean | null;

export const esSi = (marca?: unknown) => ['1', 'true'].includes(String(marca));
export const esNo = (marca?: unknown) => ['0', 'false'].includes(String(marca));

export interface ConToken {
  token: string;
}

export interface Lectura {
  uiTemplate: string;
  fingerprint: object;
}

export interface Rostro extends Lectura, ConToken {
  fotoRostro: string;
}

interface Externa {
  isVeritranActivo?: Marca;
  url?: string;
}

export interface Existencia extends Externa {
  /** The bank holds identity data of the customer. */
  existe?: Marca;
  token?: string;
  certCelularConLecturaDNI?: Marca;
}

export interface ByPass extends Externa {
  byPassBiometriaActivo?: Marca;
  /** If the bank skips the identity check, this token proves it. If an outside page does the check, its result is sent with this token. */
  tokenJwt?: string;
  claveMovilConLecturaDNI?: Marca;
}

export interface Celular {
  codigoPaisCelular: string | number | null;
  codigoAreaCelular: string;
  numeroCelular: string;
  token: string | null;
}

interface Solicitud extends Celular {
  resultadoBiometria: null;
  descripcionResultadoBiometria: null;
  smsIngresado: string;
}

type Validacion = Retorno & Partial<ConToken>;
type DeLaClave = ConToken & { componente: 'CERT_CEL' };

/** Declares the request of a check. It rejects an answer without `token`, which proves that the check was passed. */
function comprobacion<In extends object>(path: string): Action<In, ConToken> {
  const action = inject(Api).post<In, Partial<ConToken> | undefined>(path);
  return async (...input) => ({ token: await partOf(action(...input), 'token') });
}

/** The identity check before a mobile key is requested. */
@Injectable({ providedIn: 'root' })
export class ProcesoBiometriaClaveMovilResource {
  private readonly api = inject(Api);

  readonly validarByPassBiometriaClaveMovil = this.api.get<void, ByPass | undefined>(
    '/privado/procesoBiometria/v3/validarByPassBiometriaClaveMovil',
  );
  readonly verificarExistenciaDeBioDni = this.api.get<void, Existencia>('/privado/procesoBiometria/verificarExistencia');
  readonly validarDniUi = comprobacion<Lectura & DeLaClave>('/privado/procesoBiometria/validarDniUi');
  readonly validarPruebaDeVidaUi = comprobacion<Rostro & DeLaClave>('/privado/procesoBiometria/validarPruebaDeVidaUi');
  readonly registrarSinLecturaDni = comprobacion<Rostro>('/privado/procesoBiometria/registrarSinLecturaDni');
  readonly validarTokenVeritran = comprobacion<Validacion>('/privado/procesoBiometria/validarTokenVeritran');
}

export const CERTIFICADO: Lookup = {
  texto: 'Seguridad Móvil',
  state: 'banca.seguridad-movil.menu',
  aviso: 'Su celular ya está certificado.',
};

/** The identity check before a phone is certified, and the SMS check of the phone itself. */
@Injectable({ providedIn: 'root' })
export class CertificacionCelularResource {
  private readonly api = inject(Api);

  readonly verificarExistenciaXDocumento = this.api.get<void, Existencia>('/privado/certificarCelular/v2/verificarExistencia');
  readonly validarDniTemplate = comprobacion<Lectura>('/privado/certificarCelular/validarDniTemplate');
  readonly confirmarPruebaDeVida = comprobacion<Rostro>('/privado/certificarCelular/confirmarIdentidadTemplate');
  readonly validarPruebaDeVida = comprobacion<Rostro>('/privado/certificarCelular/validarIdentidadTemplate');
  readonly registrarSinLecturaDni = comprobacion<Rostro>('/privado/certificarCelular/registrarSinLecturaDni');
  readonly validarTokenVeritran = comprobacion<Validacion>('/privado/certificarCelular/validarTokenVeritran');
  readonly sendNumeroCel = this.api.post<Celular, unknown>('/privado/certificarCelular/generar-otp');
  readonly procesarSolicitud = this.api.act(
    this.api.post<Solicitud, unknown>('/privado/certificarCelular/procesarSolicitud'),
    CERTIFICADO,
    { hears: true },
  );
}
