import { Injectable } from '@angular/core';
import { Schema, SqliteCore } from '../database/sqlite-core';

const MODO_DB_CONFIG: Schema = {
  name: 'ModoDB',
  tables: {
    tarjetas: {
      cardId: 'text primary key',
      cvv: 'text',
      fechaIngreso: 'integer',
    },
    tokens_billetera: {
      token: 'text',
      fecha: 'integer',
    },
    avisos: {
      nombre: 'text primary key',
      cantidadVistas: 'integer',
    },
    params: {
      key: 'text primary key',
      value: 'text',
    },
    avisosModo: {
      id: 'integer primary key',
      nombreAviso: 'varchar',
      cantidadVistas: 'integer',
      ultimaVista: 'date',
    },
    avisoFeVida: {
      id: 'integer primary key',
      mesAviso: 'integer',
    },
    showSaldo: {
      id: 'integer primary key',
      status: 'integer',
    },
  },
};

/** The wallet's own database. Like `DB`, it keeps its data after a logout. */
@Injectable({ providedIn: 'root' })
export class ModoSQLiteCore extends SqliteCore {
  protected readonly schema = MODO_DB_CONFIG;
}
