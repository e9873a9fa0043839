/*
 * Keeps one row per notification, with the date of its last view and whether its pop-up was shown.
 * A row is first inserted without a view date, and later updates fill that in. Reading and
 * inserting look at the notification's number, while an update must also match the component
 * stored with the first insert.
 */
import { Injectable, inject } from '@angular/core';
import { logFailure } from '../log';
import { DB } from './db';

export interface MensajeVisto {
  idNotificacion: number;
  descripcion: string;
  seMostroPopup?: boolean;
  codigoComponente: string;
  periodicidad?: number;
  idSesionAnterior?: number | null;
}

export interface UltimaVista {
  fechaUltimaVista: string | null;
  /** "true" or "false". */
  seMostroPopup: string;
  idSesionAnterior: number | null;
}

/** Which of the bank's notifications have been shown, and when. */
@Injectable({ providedIn: 'root' })
export class PopUpLog {
  private readonly database = inject(DB);

  /** Stores a notification only once, even if it shows again in another place. Never rejects. */
  async insertar(mensaje: MensajeVisto): Promise<void> {
    const { idNotificacion, descripcion, seMostroPopup = false, codigoComponente, periodicidad = 0, idSesionAnterior = null } = mensaje;
    try {
      // The check and the insert are one statement, so no other write can come between them. It
      // compares the number alone: a second insert with another component leaves the first row as
      // it was.
      await this.database.query(
        `INSERT INTO popupLog (idNotificacion, descripcion, seMostroPopup, codigoComponente, periodicidad, idSesionAnterior)
         SELECT ?, ?, ?, ?, ?, ? WHERE NOT EXISTS (SELECT 1 FROM popupLog WHERE idNotificacion = ?)`,
        [idNotificacion, descripcion, String(seMostroPopup), codigoComponente, periodicidad, idSesionAnterior, idNotificacion],
      );
    } catch (failure) {
      logFailure('Notification log', failure);
    }
  }

  async obtenerFechaUltimaVista(idNotificacion: number): Promise<UltimaVista | null> {
    const sql = 'SELECT fechaUltimaVista, seMostroPopup, idSesionAnterior FROM popupLog WHERE idNotificacion = ?';
    const { rows } = await this.database.query(sql, [idNotificacion]);
    // Null means that the notification was never stored; a stored one that was not viewed yet
    // gives a row whose date is null.
    return (rows[0] as unknown as UltimaVista | undefined) ?? null;
  }

  async actualizarFechaUltimaVista(
    idNotificacion: number,
    codigoComponente: string,
    fecha: string,
    seMostroPopup?: boolean,
  ): Promise<void> {
    // Null makes coalesce keep the stored flag, so a caller that leaves the flag out changes just
    // the date.
    const shown = seMostroPopup === undefined ? null : String(seMostroPopup);
    const sql = `UPDATE popupLog SET fechaUltimaVista = ?, seMostroPopup = coalesce(?, seMostroPopup)
                 WHERE idNotificacion = ? AND codigoComponente = ?`;
    await this.database.query(sql, [fecha, shown, idNotificacion, codigoComponente]);
  }
}
