/*
 * Makes the requests that register, confirm, change, sign and unlink a wallet, and keeps the
 * stored token in step with the bank's answers. The resource class declares the endpoints; the
 * service puts their calls in order. A request for a code yields a `Verificacion`, whose
 * `verificationId` goes back together with the code that the customer typed. Confirming and
 * signing can yield a token, which is stored before their promise resolves. Requests for an
 * existing wallet then take the token from `core.token()`.
 */
import { Injectable, inject } from '@angular/core';
import { Api } from '../core/http/api';
import { ModoTokenDBService } from '../core/modo/modo-token-db.service';
import { whileInSession } from '../core/session/session-end';
import { UserService } from '../core/user/user.service';
import { leerLista } from '../shared/list/listas';
import { BILLETERA, DATOS } from './consultas';
import type { ModoFirmaDTO, SolicitudFirma } from './firma/desafio';
import { ConToken, ModoCoreService } from './modo-core.service';

/** A mobile number. Both parts may contain spaces. */
export interface Celular {
  codigoArea: string;
  numero: string;
}

/** A verification code that was sent to the customer. */
export interface Verificacion {
  dni?: string;
  phoneNumber?: string;
  /** `phoneNumber`, as the answers to a change of phone or e-mail misspell it. */
  phoneNumer?: string;
  email?: string;
  verificationId?: string;
  /** In seconds. */
  verificationExpiresIn?: number;
}

/**
 * Carries the id of the sent code next to the typed one, so that the bank can match them. After a
 * resend it must hold the new id.
 */
interface Confirmacion extends Pick<Verificacion, 'dni' | 'phoneNumber' | 'verificationId'> {
  verificationCode: string;
  correo?: string;
  /** True where a wallet's phone or e-mail changes, false at its registration. */
  billeteraConfirmada: boolean;
}

/**
 * Each level is optional because the answer may have no body or no token. The confirmation still
 * counts then, and `setToken` receives undefined.
 */
type Confirmada = { tokenResponse?: { token?: string } } | undefined;

@Injectable({ providedIn: 'root' })
export class ModoAdhesionResource {
  private readonly api = inject(Api);

  readonly celulares = this.api.get<void, { celularesHabilitados?: Celular[] }>('/privado/modo/billetera/celularesHabilitados');
  readonly datos = this.api.get<void, { numeroDocumento: string }>('/privado/modo/usuarios/datos');
  readonly registrar = this.api.act(
    this.api.post<{ dni: string; phoneNumber: string; email: string; idDidivi: string | null }, Verificacion>(
      '/privado/modo/usuarios/registrar',
    ),
    BILLETERA,
    { speaks: true },
  );
  readonly telefono = this.api.post<{ phoneNumber: string } & ConToken, Verificacion | undefined>('/privado/modo/usuarios/telefono');
  readonly email = this.api.post<{ email: string } & ConToken, Verificacion | undefined>('/privado/modo/usuarios/email');
  readonly refrescarOtp = this.api.post<Pick<Verificacion, 'dni' | 'phoneNumber' | 'verificationId'>, Verificacion>(
    '/privado/modo/verificacion/refresh',
  );
  /**
   * Private, because callers must pick one of the two wrappers below. Both post to this same
   * endpoint and differ in the constant they pass: `BILLETERA` at a registration, `DATOS` at a
   * change.
   */
  private readonly confirmar = this.api.post<Confirmacion, Confirmada>('/privado/modo/verificacion/confirmar');
  readonly confirmarRegistro = this.api.act(this.confirmar, BILLETERA);
  readonly confirmarCambio = this.api.act(this.confirmar, DATOS);
  readonly solicitarFirma = this.api.get<void, SolicitudFirma>('/privado/modo/billetera/firmar/solicitar', { quiet: true });
  readonly firmar = this.api.act(this.api.post<ModoFirmaDTO, { token?: string }>('/privado/modo/billetera/firmar/'), BILLETERA, {
    speaks: true,
  });
  readonly desvincular = this.api.act(this.api.post<ModoFirmaDTO & ConToken, unknown>('/privado/modo/billetera/desvincular'), BILLETERA);
}

/** Registers, changes and unlinks a wallet. Each token from the bank is stored before the next request needs it. */
@Injectable({ providedIn: 'root' })
export class ModoAdhesionService {
  private readonly resource = inject(ModoAdhesionResource);
  private readonly core = inject(ModoCoreService);
  private readonly tokens = inject(ModoTokenDBService);
  private readonly users = inject(UserService);
  private readonly whileInSession = whileInSession();

  getCelularesHabilitados(): Promise<Celular[]> {
    // An answer without a body or without the field reaches `leerLista` as undefined instead of
    // throwing here.
    return leerLista(this.resource.celulares().then((respuesta) => respuesta?.celularesHabilitados));
  }

  async crearUsuarioMODO(phoneNumber: string, email: string): Promise<Verificacion> {
    // The document number comes from the bank, not from the caller. If this request fails, no
    // registration is sent.
    const { numeroDocumento: dni } = await this.resource.datos();
    return this.resource.registrar({ dni, phoneNumber, email, idDidivi: this.users.user.idDidiviEmpresa });
  }

  async actualizarCelular(phoneNumber: string): Promise<Verificacion> {
    // The token is read before the request goes out, and an empty answer becomes an error in
    // `enviada`.
    return enviada(await this.resource.telefono({ phoneNumber, ...(await this.core.token()) }));
  }

  async actualizarCorreo(email: string): Promise<Verificacion> {
    return enviada(await this.resource.email({ email, ...(await this.core.token()) }));
  }

  async confirmarBilleteraMODO(confirmacion: Confirmacion): Promise<void> {
    // The flag is also part of the body, so the chosen wrapper and what the bank is told can not
    // disagree.
    const confirmar = confirmacion.billeteraConfirmada ? this.resource.confirmarCambio : this.resource.confirmarRegistro;
    // Without a token in the answer, the one stored earlier stays in force, since storing
    // undefined does not replace it.
    await this.tokens.setToken((await confirmar(confirmacion))?.tokenResponse?.token);
  }

  async validarFirma(firma: ModoFirmaDTO): Promise<void> {
    await this.whileInSession(this.tokens.setToken((await this.resource.firmar(firma)).token));
  }

  async desvincularBilletera(firma: ModoFirmaDTO): Promise<void> {
    // The bank comes first: if it refuses, the rejection skips the next line and the token remains
    // for another attempt. Clearing it earlier would leave this request without its token.
    await this.resource.desvincular({ ...firma, ...(await this.core.token()) });
    await this.tokens.clearToken();
  }
}

/** Throws if the bank sent no code, because the next screen asks for it. */
function enviada(verificacion?: Verificacion): Verificacion {
  // An empty answer would otherwise surface on the next screen, which reads the phone, the e-mail
  // and the expiry from this object.
  if (!verificacion) throw new Error('No code was sent');
  return verificacion;
}
