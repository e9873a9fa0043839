/*
 * Offers the operations of the separate table classes as one flat set of functions, and passes
 * calls on without logic of its own. Time limits, error handling and encryption lie in the classes
 * below it, so whether a call can reject depends on the class that it reaches. The members are
 * arrow functions, so they keep their `this` when handed over as plain callbacks.
 */
import { Injectable, inject } from '@angular/core';
import type { ResultSet } from '../../../platform/platform';
import { DB } from './db';
import { Document, Semilla } from './seed-table';
import { Generalpreferencies, Preferencia } from './generalpreferencies';
import { MigracionPopup, Turno } from './migracion-popup';
import { MensajeVisto, PopUpLog } from './pop-up-log';

/** The only access to the application's database. The class of each table explains its operations. */
@Injectable({ providedIn: 'root' })
export class SqliteWrapService {
  private readonly database = inject(DB);
  private readonly document = inject(Document);
  private readonly migracionPopup = inject(MigracionPopup);
  private readonly preferencies = inject(Generalpreferencies);
  private readonly popUpLog = inject(PopUpLog);

  /**
   * Resolves without opening anything if this device has not stored the database yet; the first
   * write then opens it.
   */
  readonly init = () => this.database.initialize();

  readonly migrateSeed = () => this.document.migrateSeed();
  readonly getSeed = () => this.document.getSeed();
  readonly haySemilla = () => this.document.haySemilla();
  /**
   * Takes the result of getSeed, which has already left out seeds that can't be decrypted. A row
   * in the table is therefore not enough for true.
   */
  readonly existsSeed = (found: ResultSet) => found.rows.length > 0;
  /**
   * Undefined for an empty result, although the type does not say so: check with existsSeed first.
   */
  readonly seed = (found: ResultSet) => found.rows[0] as unknown as Semilla;
  readonly all = () => this.document.all();
  readonly saveSeed = (isMigrated: boolean, seed: string, counter: number | string) => this.document.saveSeed(isMigrated, seed, counter);
  readonly updateSeed = (seed: string, counter: number | string, id: number) => this.document.updateSeed(seed, counter, id);
  readonly updateDelta = (id: number, counter: number | string) => this.document.updateDelta(id, counter);
  readonly updateTotp = (id: number, totp: string) => this.document.updateTotp(id, totp);
  readonly deleteSeed = () => this.document.deleteSeed();

  readonly mp_hasToViewToday = (businessPk: string) => this.migracionPopup.hasToViewToday(businessPk);
  /**
   * Expects the turn that mp_hasToViewToday returned for the same key, because that decides
   * between an insert, an update and no write.
   */
  readonly mp_markAsViewedToday = (idPopup: number, businessPk: string, turno: Turno) =>
    this.migracionPopup.markAsViewedToday(idPopup, businessPk, turno);

  readonly getAllPreferencies = () => this.preferencies.getAll();
  readonly getPreferencyByName = (name: string) => this.preferencies.getByName(name);
  readonly existsPreferency = (name: string) => this.preferencies.exists(name);
  readonly insertPreferency = (preferencia: Omit<Preferencia, 'id' | 'active'> & { active: boolean }) =>
    this.preferencies.insert(preferencia);
  readonly updatePreferency = (preferencia: { active: boolean; name: string }) => this.preferencies.update(preferencia);

  readonly insertarMensajeEnPopupLog = (mensaje: MensajeVisto) => this.popUpLog.insertar(mensaje);
  readonly obtenerFechaUltimaVista = (idNotificacion: number) => this.popUpLog.obtenerFechaUltimaVista(idNotificacion);
  /**
   * Resolves without a change if the notification was stored under another component.
   */
  readonly actualizarFechaUltimaVista = (idNotificacion: number, codigoComponente: string, fecha: string, seMostroPopup?: boolean) =>
    this.popUpLog.actualizarFechaUltimaVista(idNotificacion, codigoComponente, fecha, seMostroPopup);
}
