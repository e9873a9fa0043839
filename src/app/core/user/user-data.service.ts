import { Injectable, inject } from '@angular/core';
import { Platform } from '../../../platform/platform';
import type { Cuenta, TipoUsuario, User } from './user.model';

/** Who the customer is stays in memory, and the token in the per-run store. */
const notStored = [
  'token',
  'dni',
  'nombreOperador',
  'apellidoOperador',
  'razonSocial',
  'cuitEmpresa',
  'idDidiviEmpresa',
  'cuitFormateado',
  'datosContacto',
];

type StoredUser = { tipo?: TipoUsuario; cuentas?: Pick<Cuenta, 'id' | 'consulta'>[] | null } & Record<string, unknown>;

/** Holds the user record in memory and its reduced copy in storage. */
@Injectable({ providedIn: 'root' })
export class UserDataService {
  private readonly platform = inject(Platform);
  user?: User;

  setUserData(user: User): User {
    this.user = user;
    if (user.token) {
      const kept = Object.entries(user).filter(([field]) => !notStored.includes(field));
      const cuentas = user.cuentas?.map(({ id, consulta }) => ({ id, consulta })) ?? null;
      this.platform.storage.set('user', { ...Object.fromEntries(kept), cuentas });
      this.platform.session.set('token', user.token);
    }
    this.updateUserType(user.tipo);
    return user;
  }

  /** Screens that still show the record see it emptied; whoever asks next gets a new one. */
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
    const tipo = this.stored()?.tipo;
    this.platform.session.remove('token');
    if (tipo) this.platform.storage.set('user', { tipo });
    else this.platform.storage.remove('user');
  }

  getUserToken(): string | null {
    return this.platform.session.get<string>('token');
  }

  getUserType(): TipoUsuario {
    return this.stored()?.tipo ?? 'persona';
  }

  updateUserType(tipo?: TipoUsuario): void {
    if (tipo) this.platform.storage.set('user', { ...this.stored(), tipo });
  }

  private stored(): StoredUser | null {
    return this.platform.storage.get<StoredUser>('user');
  }
}
