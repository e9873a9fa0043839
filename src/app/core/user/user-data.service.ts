import { Injectable, inject } from '@angular/core';
import { Platform } from '../../../platform/platform';
import type { TipoUsuario, User } from './user.model';

/** The only part of the user record that stays after the session: the kind of banking. */
type StoredUser = { tipo?: TipoUsuario };

/** Keeps the user record in memory only, and its token in `Platform.session`. */
@Injectable({ providedIn: 'root' })
export class UserDataService {
  private readonly platform = inject(Platform);
  user?: User;

  setUserData(user: User): User {
    this.user = user;
    if (user.token) this.platform.session.set('token', user.token);
    this.updateUserType(user.tipo);
    return user;
  }

  /** Empties the record, because a screen may still show it. The next caller gets a new one. */
  clearUserData(): void {
    if (this.user) {
      Object.assign(this.user, {
        nombreOperador: null, apellidoOperador: null, dni: null, numero: null, cuitEmpresa: null, operacionesPendFirma: null,
        razonSocial: null, idDidiviEmpresa: null, token: null, cuitFormateado: null, datosContacto: null, chancesUsalo: null,
        bupAdherenteTipoDocumento: null, cuentas: [], permisos: [], actualizaVersion: false, solicitarDatosContacto: false,
        esPersonaJuridica: false,
      } satisfies Partial<User>); // prettier-ignore
      this.user = undefined;
    }
    this.platform.session.remove('token');
    // Keep only the kind of banking: older versions stored most of the record here.
    const tipo = this.stored()?.tipo;
    this.platform.storage.remove('user');
    this.updateUserType(tipo);
  }

  getUserToken(): string | null {
    return this.platform.session.get<string>('token');
  }

  getUserType(): TipoUsuario {
    return this.stored()?.tipo ?? 'persona';
  }

  updateUserType(tipo?: TipoUsuario): void {
    if (tipo) this.platform.storage.set('user', { tipo } satisfies StoredUser);
  }

  private stored(): StoredUser | null {
    return this.platform.storage.get<StoredUser>('user');
  }
}
