import { Injectable } from '@angular/core';
import { Schema, SqliteCore } from '../database/sqlite-core';

const MODO_DB_CONFIG: Schema = {
  name: 'ModoDB',
  tables: [
    {
      name: 'tarjetas',
      columns: [
        { name: 'cardId', type: 'text primary key' },
        { name: 'cvv', type: 'text' },
        { name: 'fechaIngreso', type: 'integer' },
      ],
    },
    {
      name: 'tokens_billetera',
      columns: [
        { name: 'token', type: 'text' },
        { name: 'fecha', type: 'integer' },
      ],
    },
    {
      name: 'avisos',
      columns: [
        { name: 'nombre', type: 'text primary key' },
        { name: 'cantidadVistas', type: 'integer' },
      ],
    },
    {
      name: 'params',
      columns: [
        { name: 'key', type: 'text primary key' },
        { name: 'value', type: 'text' },
      ],
    },
    {
      name: 'avisosModo',
      columns: [
        { name: 'id', type: 'integer primary key' },
        { name: 'nombreAviso', type: 'varchar' },
        { name: 'cantidadVistas', type: 'integer' },
        { name: 'ultimaVista', type: 'date' },
      ],
    },
    {
      name: 'avisoFeVida',
      columns: [
        { name: 'id', type: 'integer primary key' },
        { name: 'mesAviso', type: 'integer' },
      ],
    },
    {
      name: 'showSaldo',
      columns: [
        { name: 'id', type: 'integer primary key' },
        { name: 'status', type: 'integer' },
      ],
    },
  ],
};

/** The wallet's own database; it outlives logins, like the other one. */
@Injectable({ providedIn: 'root' })
export class ModoSQLiteCore extends SqliteCore {
  protected readonly schema = MODO_DB_CONFIG;
}
