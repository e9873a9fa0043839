/*
 * Names the database and its tables and hands them to `SqliteCore`, which `DB` extends.
 */
import { Injectable } from '@angular/core';
import { Schema, SqliteCore } from './sqlite-core';

/**
 * An `integer primary key` is assigned by SQLite when an insert leaves it out. `Document.saveSeed`
 * relies on this: it empties `documents` first, so the new row gets id 1, the one that
 * `deleteSeed` removes.
 */
const DB_CONFIG: Schema = {
  name: 'DB',
  tables: {
    documents: {
      id: 'integer primary key',
      is_migrated: 'boolean',
      seed: 'text',
      counter: 'text',
      totp: 'text',
    },
    migracionpopup: {
      id: 'integer primary key',
      idPopup: 'integer',
      businesspk: 'text',
      cantidadVistas: 'integer',
      ultimaVista: 'date',
    },
    generalpreferencies: {
      id: 'integer primary key',
      section: 'text',
      active: 'boolean',
      name: 'text',
      description: 'text',
    },
    popupLog: {
      id: 'integer primary key',
      idNotificacion: 'integer NOT NULL',
      descripcion: 'text',
      fechaUltimaVista: 'date',
      seMostroPopup: 'boolean',
      codigoComponente: 'text',
      periodicidad: 'integer',
      idSesionAnterior: 'integer',
    },
  },
};

/** The application's own database. A boolean is kept as the text "true" or "false". */
@Injectable({ providedIn: 'root' })
export class DB extends SqliteCore {
  /**
   * Assigned after the base class's constructor has run, so that constructor can't read it.
   */
  protected readonly schema = DB_CONFIG;
}
