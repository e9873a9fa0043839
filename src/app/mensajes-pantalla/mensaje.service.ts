import { Injectable, inject } from '@angular/core';
import { SqliteWrapService } from '../core/database/sqlite-wrap.service';
import { Api } from '../core/http/api';
import { logFailure } from '../core/log';
import type { Notificacion } from '../core/user/user.model';
import { UserService } from '../core/user/user.service';
import { ahoraEnBuenosAires, reglaAviso, reglaPopup } from './reglas';

export const esPopup = ({ tipoNotificacion }: Notificacion): boolean => tipoNotificacion.businessId === 'popup';

/** Decides which of the bank's notifications are shown. It uses this device's log of earlier views. */
@Injectable({ providedIn: 'root' })
export class MensajeService {
  private readonly log = inject(SqliteWrapService);
  private readonly users = inject(UserService);
  private readonly getImagenPopup = inject(Api).get<{ id: number }, { imagen: { imagenB64: string } }>(
    '/privado/notificaciones/getImagenPopup/:id',
  );

  /** A PNG as Base64 text. */
  async obtenerImagenPopup(id: number): Promise<string> {
    return (await this.getImagenPopup({ id })).imagen.imagenB64;
  }

  /** Adds notifications that are new to this device to the log, with the current session. */
  async anotar(notificaciones: readonly Notificacion[]): Promise<void> {
    for (const { id, periodicidad, ...notificacion } of notificaciones) {
      const { descripcion, codigoComponente, seMostroPopup } = notificacion;
      const mensaje = { idNotificacion: id, descripcion, codigoComponente, seMostroPopup, periodicidad: Number(periodicidad) || 0 };
      await this.log.insertarMensajeEnPopupLog({ ...mensaje, idSesionAnterior: this.idSesion });
    }
  }

  /** Whether to show the notification now. Unless the rule says `ocultar`, also sets its last view in the log to now. */
  async tocaMostrar(notificacion: Notificacion): Promise<boolean> {
    const { id, codigoComponente } = notificacion;
    const periodicidad = Number(notificacion.periodicidad);
    const vista = await this.log.obtenerFechaUltimaVista(id);
    if (vista?.fechaUltimaVista && ![1, 2, 4].includes(periodicidad)) {
      logFailure(`Periodicidad desconocida: ${notificacion.periodicidad}`);
      return false;
    }
    const decision = esPopup(notificacion) ? reglaPopup(periodicidad, vista) : reglaAviso(periodicidad, vista, this.idSesion);
    if (decision !== 'ocultar') {
      const mostrado = esPopup(notificacion) ? decision === 'mostrar' : undefined;
      await this.log
        .actualizarFechaUltimaVista(id, codigoComponente, ahoraEnBuenosAires().toISOString(), mostrado)
        .catch((fallo) => logFailure('Notification log', fallo));
    }
    return decision === 'mostrar';
  }

  private get idSesion(): number {
    return parseInt(String(this.users.user.idSesion));
  }
}
