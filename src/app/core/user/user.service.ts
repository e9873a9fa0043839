/*
 * Builds the user record from a login answer and hands it to `UserDataService`, which holds the
 * one current object, its token and the stored kind of banking. Reading `user` always gives a
 * record: before the login a default one is created and kept on demand. `getUserInformation` is
 * the stricter way in, because it first checks that the session's token still has its record.
 * Closing the session empties the record before the other parts of the application are told.
 */
import { Injectable, inject } from '@angular/core';
import { EventService } from '../events/event.service';
import { Api } from '../http/api';
import { NavigationService } from '../navigation/navigation.service';
import { SessionTimer } from '../session/session-timer';
import { UserDataService } from './user-data.service';
import type { TipoUsuario, User, UserSource } from './user.model';

/**
 * The answer carries `active` either at the top or inside `data`.
 */
interface Flag {
  active?: boolean;
}

/**
 * The position that a record has until `saveLastRememberedLocation` sets another. Each record gets
 * its own copy.
 */
const ultimaUbicacion = { latitude: -34.602358, longitude: -58.372902 };

@Injectable({ providedIn: 'root' })
export class UserService {
  private readonly data = inject(UserDataService);
  private readonly navigation = inject(NavigationService);
  private readonly sessionTimer = inject(SessionTimer);
  private readonly events = inject(EventService);
  private readonly flagLogin = inject(Api).post<{ flagCode: string }, Flag & { data?: Flag }>('/login/getFlagLogin');

  /** The record held in memory; before login a default one, of the kind of banking chosen last. */
  get user(): User {
    const { user } = this.data;
    // With a token the record stays, whatever kind is stored. Without one it must match the stored
    // kind: a default `persona` record is replaced once `empresa` has been chosen.
    if (user && (user.token || user.tipo === this.data.getUserType())) return user;
    // The default is kept, so that the next read returns the same object and changes to it are not
    // lost.
    return (this.data.user = defaultRecord(this.data));
  }

  /** Rejects if there is a token but no record in memory: the application was restarted, and goes back to the login. */
  async getUserInformation(): Promise<User> {
    // Reads `data.user` and not the getter, which would create a default record here.
    if (this.data.getUserToken() && !this.data.user?.token) {
      // Also removes the token; otherwise the next call would reject again instead of returning
      // the default record.
      this.removeUserInformation();
      this.navigation.go('login');
      throw new Error('The session did not survive the restart');
    }
    return this.user;
  }

  /** Builds a new record. Fields that `record` does not list are left out. */
  saveUserInformation(source: UserSource): void {
    // Replaces the object: whoever still holds the earlier record doesn't see the new values.
    this.data.setUserData(record(source));
  }

  removeUserInformation(): void {
    this.sessionTimer.unwatch();
    this.data.clearUserData();
    // Comes last, so that listeners already find the record and the token gone.
    this.events.broadcast('session:closed');
  }

  getUserToken(): string | null {
    return this.data.getUserToken();
  }

  /** Stores the kind of banking that the customer chooses before the login. */
  updateUserType(tipo: TipoUsuario): void {
    this.data.updateUserType(tipo);
  }

  saveLastRememberedLocation({ latitude, longitude }: { latitude: number; longitude: number }): void {
    this.user.lastRememberedLocation = { latitude, longitude };
  }

  /** Whether the bank has switched on the function `flagCode`; `undefined` if the answer doesn't say. */
  async getFlagLogin(flagCode: string): Promise<boolean | undefined> {
    const answer = await this.flagLogin({ flagCode });
    // A `false` at the top counts as an answer; only null or undefined leads on to `data`.
    return answer?.active ?? answer?.data?.active;
  }
}

/**
 * The two fields after the spread win over those of `record`, which would leave `cuentas` null and
 * `tipoDocumento` undefined.
 */
const defaultRecord = (data: UserDataService): User => ({
  ...record({ tipo: data.getUserType() }),
  cuentas: [],
  tipoDocumento: '01',
});

function record(source: UserSource): User {
  // 'persona', 1 and '1' give `persona`; everything else, also a missing kind, gives `empresa`.
  const tipo = source.tipo === 'persona' || String(source.tipo) === '1' ? 'persona' : 'empresa';
  // Made a text because it is cut into pieces below: '30712345671' becomes '30-71234567-1'.
  const cuit = source.cuitEmpresa ? String(source.cuitEmpresa) : null;
  // `??` puts the default only in place of null and undefined, so a `false` or 0 from the source
  // stays: `mostrarAlertaSF: false` is not turned into true.
  return {
    tipo,
    token: source.token ?? null,
    idSesion: source.idSesion,
    cuentas: source.cuentas ?? null,
    permisos: tipo === 'empresa' ? (source.funciones ?? source.permisos ?? []) : [],
    componentesDeshabilitados: source.componentesDeshabilitados ?? [],
    nombreOperador: source.nombreOperador ?? null,
    apellidoOperador: source.apellidoOperador ?? null,
    razonSocial: source.razonSocial ?? null,
    cuitEmpresa: cuit,
    cuitFormateado: cuit ? `${cuit.slice(0, 2)}-${cuit.slice(2, -1)}-${cuit.slice(-1)}` : null,
    idDidiviEmpresa: source.idDidiviEmpresa ?? null,
    esPersonaJuridica: source.esPersonaJuridica ?? null,
    tipoDocumento: source.tipoDocumento,
    bupAdherenteTipoDocumento: source.bupAdherenteTipoDocumento ?? null,
    ultimoIngreso: source.ultimoIngreso ?? null,
    operacionesPendFirma: source.operacionesPendFirma ?? null,
    operadorFirmante: source.operadorFirmante,
    solicitarDatosContacto: source.solicitarDatosContacto ?? false,
    datosContacto: source.datosContacto ?? null,
    mostrarAlertaSF: source.mostrarAlertaSF ?? true,
    actualizaVersion: source.actualizaVersion ?? false,
    hasUsuario: !!source.usuario || source.hasUsuario === true,
    notificaciones: source.notificaciones,
    avisos: source.avisos,
    mandatos: source.mandatos,
    firmaPrimerIngreso: source.firmaPrimerIngreso ?? null,
    precalificadoPPA: source.precalificadoPPA,
    contratarProducto: source.contratarProducto,
    chancesUsalo: source.chancesUsalo ?? null,
    puedeOperarPagoQR: source.puedeOperarPagoQR,
    puedeOperarModo: source.puedeOperarModo,
    tieneBilleteraMODO: source.tieneBilleteraMODO,
    fechaPagoANSES: source.fechaPagoANSES,
    tienePopup: source.tienePopup,
    mostrarPopupSeguros: source.mostrarPopupSeguros ?? null,
    existeCampaniaVigente: source.existeCampaniaVigente ?? null,
    ...(source.mensajeCuentas ? { mensajeCuentas: source.mensajeCuentas } : {}),
    numero: null,
    dni: null,
    usuario: null,
    lastRememberedLocation: { ...ultimaUbicacion },
  };
}
