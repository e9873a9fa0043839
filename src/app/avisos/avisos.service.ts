import { HttpBackend, HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import { asDataUrl } from '../../platform/data-url';
import { ENV } from '../core/config/env';
import { logFailure } from '../core/log';
import { ModoSQLiteCore } from '../core/modo/modo-sqlite-core';
import { PopupService } from '../core/popup/popup.service';
import { whileInSession } from '../core/session/session-end';
import type { Aviso } from '../core/user/user.model';
import { UserService } from '../core/user/user.service';
import { AvisosCtrl } from './avisos.ctrl';

const MAX_VISTAS = 3;

interface AvisoModo {
  id: number;
  nombreAviso: string;
  cantidadVistas: number;
  /** In epoch milliseconds. */
  ultimaVista: number;
}

interface AvisoFeVida {
  id: number;
  /** 0 for January. */
  mesAviso: number;
}

/** The pictures that the bank shows after a login, and how often this device has shown them. */
@Injectable({ providedIn: 'root' })
export class AvisosService {
  private readonly database = inject(ModoSQLiteCore);
  private readonly users = inject(UserService);
  private readonly popups = inject(PopupService);
  private readonly whileInSession = whileInSession();
  /** `HttpBackend` skips the interceptors, so the pictures are requested without the session's token. */
  private readonly http = new HttpClient(inject(HttpBackend));

  /** Resolves when the pictures have been closed. They don't open if the customer has left the calling screen. */
  async mostrarAvisos(whileShown = this.whileInSession): Promise<void> {
    const aviso = this.getAvisos();
    const isForCompanies = /modo/i.test(aviso?.nombre ?? '');
    if (!aviso?.activo || (isForCompanies && this.users.user.tipo === 'persona')) return;
    const counted = this.contarVista(aviso.nombre).catch((fallo) => logFailure('Notice count', fallo));
    if (!(await whileShown(counted))) return;
    const { imagenes } = aviso;
    const last = imagenes.map((imagen) => this.cargar(imagen)).at(-1);
    if (!last || !(await whileShown(last))) return;
    const popup = this.popups.show(AvisosCtrl, 'Avisos', { imagenes, cerrar: () => popup.close() });
    await popup.closed;
  }

  getAvisos(): Aviso | undefined {
    const { avisos } = this.users.user;
    if (!Array.isArray(avisos?.imagenes)) return undefined;
    return { ...avisos, imagenes: avisos.imagenes.sort((a, b) => a.orden - b.orden) };
  }

  async getAvisoModo(): Promise<AvisoModo | null> {
    return this.first<AvisoModo>('SELECT * FROM avisosModo');
  }

  async guardarAvisoModo({ nombre }: { nombre: string }): Promise<number> {
    const sql = 'INSERT INTO avisosModo (nombreAviso, cantidadVistas, ultimaVista) VALUES (?, 0, ?)';
    return (await this.database.query(sql, [nombre, Date.now()])).rowsAffected;
  }

  async actualizarAvisoModo(): Promise<number> {
    const sql = 'UPDATE avisosModo SET cantidadVistas = cantidadVistas + 1, ultimaVista = ?';
    return (await this.database.query(sql, [Date.now()])).rowsAffected;
  }

  async getAvisoFeVida(): Promise<AvisoFeVida | null> {
    return this.first<AvisoFeVida>('SELECT * FROM avisoFeVida');
  }

  async guardarAvisoFeVida(mes: number): Promise<void> {
    const sql = (await this.getAvisoFeVida()) ? 'UPDATE avisoFeVida SET mesAviso = ?' : 'INSERT INTO avisoFeVida (mesAviso) VALUES (?)';
    await this.database.query(sql, [mes]);
  }

  /** Counts a view. False if the notice was already shown `MAX_VISTAS` times; a notice with another name starts at 1. */
  private async contarVista(nombre: string): Promise<boolean> {
    const visto = await this.first<{ cantidadVistas: number }>('SELECT * FROM avisos WHERE nombre = ?', [nombre]);
    if (!visto) {
      const first = { sql: 'INSERT INTO avisos (nombre, cantidadVistas) VALUES (?, 1)', params: [nombre] };
      await this.database.transaction([{ sql: 'DELETE FROM avisos' }, first]);
      return true;
    }
    if (visto.cantidadVistas >= MAX_VISTAS) return false;
    await this.database.query('UPDATE avisos SET cantidadVistas = cantidadVistas + 1 WHERE nombre = ?', [nombre]);
    return true;
  }

  private async first<T>(sql: string, params: string[] = []): Promise<T | null> {
    return ((await this.database.query(sql, params)).rows[0] as T | undefined) ?? null;
  }

  /** False if the picture can't be loaded: its slide stays empty. If this happens to the last picture, the popup doesn't open. */
  private async cargar(imagen: Aviso['imagenes'][number]): Promise<boolean> {
    try {
      const picture = await firstValueFrom(this.http.get(ENV.urlBMAvisos.url + imagen.url, { responseType: 'blob' }));
      imagen.base64 = await asDataUrl(picture);
      return true;
    } catch {
      return false;
    }
  }
}
