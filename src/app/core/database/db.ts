import { Injectable } from '@angular/core';
import { Schema, SqliteCore } from './sqlite-core';

const DB_CONFIG: Schema = {
  name: 'DB',
  tables: [
    {
      name: 'documents',
      columns: [
        { name: 'id', type: 'integer primary key' },
        { name: 'is_migrated', type: 'boolean' },
        { name: 'seed', type: 'text' },
        { name: 'counter', type: 'text' },
        { name: 'totp', type: 'text' },
      ],
    },
    {
      name: 'migracionpopup',
      columns: [
        { name: 'id', type: 'integer primary key' },
        { name: 'idPopup', type: 'integer' },
        { name: 'businesspk', type: 'text' },
        { name: 'cantidadVistas', type: 'integer' },
        { name: 'ultimaVista', type: 'date' },
      ],
    },
    {
      name: 'generalpreferencies',
      columns: [
        { name: 'id', type: 'integer primary key' },
        { name: 'section', type: 'text' },
        { name: 'active', type: 'boolean' },
        { name: 'name', type: 'text' },
        { name: 'description', type: 'text' },
      ],
    },
    {
      name: 'popupLog',
      columns: [
        { name: 'id', type: 'integer primary key' },
        { name: 'idNotificacion', type: 'integer NOT NULL' },
        { name: 'descripcion', type: 'text' },
        { name: 'fechaUltimaVista', type: 'date' },
        { name: 'seMostroPopup', type: 'boolean' },
        { name: 'codigoComponente', type: 'text' },
        { name: 'periodicidad', type: 'integer' },
        { name: 'idSesionAnterior', type: 'integer' },
      ],
    },
  ],
};

/** The application's own database. A boolean is kept as the text "true" or "false". */
@Injectable({ providedIn: 'root' })
export class DB extends SqliteCore {
  protected readonly schema = DB_CONFIG;
}
