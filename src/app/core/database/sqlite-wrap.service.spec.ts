/*
 * Tests the database service through its public methods, on the platform that the test app
 * provides. Some tests also open the same database directly, to plant rows of an older form or to
 * look at what is really stored. They cover the move and encryption of the seed, opening that
 * fails or hangs, added columns, and the rules for notices, notifications and preferences.
 */
import { TestBed } from '@angular/core/testing';
import { describe, expect, it, vi } from 'vitest';
import { testApp } from '../../../testing/app';
import { SqliteWrapService } from './sqlite-wrap.service';

function open() {
  const { platform } = testApp();
  const database = TestBed.inject(SqliteWrapService);
  // Reads the seed in the two steps that callers use: fetch the result, then take its first row.
  // Without a readable seed this gives undefined.
  return { platform, database, semilla: async () => database.seed(await database.getSeed()) };
}

describe('the seed of an older version', () => {
  it('is moved into the database', async () => {
    const { platform, database, semilla } = open();
    platform.storage.set('seed', 'cifrada');
    platform.storage.set('counter', 1500);
    expect(await database.migrateSeed()).toBe(true);
    // The counter is "0" and not "1500", because the old clock offset is dropped on purpose.
    expect(await semilla()).toEqual({ id: 1, is_migrated: 'true', seed: 'cifrada', counter: '0', totp: null });
    expect(platform.storage.entries.size).toBe(0);
  });

  it('stays where it is when the database has one already', async () => {
    const { platform, database } = open();
    // With nothing in key-value storage there is nothing to move, which also returns false.
    expect(await database.migrateSeed()).toBe(false);
    await database.saveSeed(true, 'nueva', 20);
    platform.storage.set('seed', 'cifrada');
    expect(await database.migrateSeed()).toBe(false);
    expect(platform.storage.get('seed')).toBe('cifrada');
  });
});

it('a device holds one seed, always under the same id', async () => {
  const { database, semilla } = open();
  await database.saveSeed(true, 'una', 0);
  await database.updateTotp(1, 'totp');
  await database.saveSeed(true, 'otra', -350);
  // The id is 1 again because the table was emptied before the insert. deleteSeed relies on this,
  // as it deletes by that fixed id. The totp of the previous seed is gone with its row.
  expect(await semilla()).toEqual({ id: 1, is_migrated: 'true', seed: 'otra', counter: '-350', totp: null });
  await database.deleteSeed();
  expect(database.existsSeed(await database.getSeed())).toBe(false);
});

it('a seed is sealed on this device, also one that was stored without a seal, and is none where the seal can not be taken off', async () => {
  const { platform, database, semilla } = open();
  await database.saveSeed(true, 'cifrada', 20);
  // all() does not decrypt, so this is the text as it is stored.
  const [{ seed: sealed }] = await database.all();
  const rows = await platform.openDatabase('DB');
  // Writing past the service skips the encryption, which leaves a plain seed as an older version
  // would have stored it.
  await rows.query("UPDATE documents SET seed = 'antigua'");
  expect(await semilla()).toMatchObject({ seed: 'antigua', counter: '20' });
  await database.migrateSeed();
  // The seed reads the same as before, and the counter survives because the migration passes the
  // stored one along.
  expect(await semilla()).toMatchObject({ seed: 'antigua', counter: '20' });
  expect([sealed, (await database.all())[0].seed]).toEqual([expect.stringMatching(/^aes-gcm:/), expect.stringMatching(/^aes-gcm:/)]);
  // The prefix marks this value as encrypted, but the device's key can't open it. getSeed leaves
  // such a row out, so the lookup finds no seed.
  await rows.query('UPDATE documents SET seed = ?', [`aes-gcm:${btoa('under the key of another phone')}`]);
  expect([await database.haySemilla(), await semilla()]).toEqual([false, undefined]);
});

it('a database that does not open keeps nobody waiting, and is tried again', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  const { platform, database } = open();
  await database.saveSeed(true, 'cifrada', 0);
  // A new injector gives a service that has not opened its database yet. The first platform still
  // holds the saved row.
  TestBed.resetTestingModule();
  const again = open();
  const { openDatabase } = platform;
  again.platform.openDatabase = () => Promise.reject(new Error('locked'));
  expect(await again.database.haySemilla()).toBe(false);
  vi.useFakeTimers();
  // An opening that never settles. The read gives up after 5 seconds, but the opening itself is
  // dropped after 30. The clock must pass the longer limit, or the next call would wait for the
  // same hanging attempt.
  again.platform.openDatabase = () => new Promise(() => undefined);
  const hangs = again.database.haySemilla();
  await vi.advanceTimersByTimeAsync(30_000);
  expect(await hangs).toBe(false);
  // The original function is called on its own platform, which is the one that has the row.
  again.platform.openDatabase = (name) => openDatabase.call(platform, name);
  vi.useRealTimers();
  expect((await again.database.all()).length).toBe(1);
});

it('a database of an older version gets the columns that it lacks, and keeps its rows', async () => {
  const { platform, database } = open();
  // The old table must exist before the service's first query, since that query opens the database
  // and adds the columns.
  const older = await platform.openDatabase('DB');
  await older.query('CREATE TABLE popupLog (id integer primary key, idNotificacion integer NOT NULL, otra text)');
  await older.query("INSERT INTO popupLog (idNotificacion, otra) VALUES (5, 'queda')");
  expect(await database.obtenerFechaUltimaVista(5)).toEqual({ fechaUltimaVista: null, seMostroPopup: null, idSesionAnterior: null });
  expect((await older.query('SELECT otra FROM popupLog')).rows).toEqual([{ otra: 'queda' }]);
});

it('a notice shows on the day it was seen, rests for three days, and shows again', async () => {
  const { database } = open();
  const on = async (day: string) => {
    // Faking just the date leaves real timers running, so the database's own waiting is not
    // stopped.
    vi.useFakeTimers({ toFake: ['Date'], now: new Date(`${day}T15:00:00Z`) });
    const turno = await database.mp_hasToViewToday('CLAVES');
    await database.mp_markAsViewedToday(3, 'CLAVES', turno);
    return [turno.canShow, turno.isFirstTime];
  };
  expect(await on('2026-12-24')).toEqual([true, true]);
  expect(await on('2026-12-24')).toEqual([true, false]);
  expect(await on('2026-12-25')).toEqual([false, false]);
  expect(await on('2026-12-27')).toEqual([false, false]);
  // From midnight on the 24th to 15:00 on the 28th are 111 hours, which round up to 5 days. This
  // view is stored, so the 29th is 39 hours later, counts as 2 and is hidden.
  expect(await on('2026-12-28')).toEqual([true, false]);
  expect(await on('2026-12-29')).toEqual([false, false]);
});

it('a notification is noted once, and its views only at the place where it was noted', async () => {
  const { database } = open();
  const notice = { idNotificacion: 9, descripcion: 'Novedad', codigoComponente: 'home', idSesionAnterior: 77 };
  await database.insertarMensajeEnPopupLog(notice);
  await database.insertarMensajeEnPopupLog({ ...notice, codigoComponente: 'otro', idSesionAnterior: 78 });
  // The row was stored under "home", so this update matches nothing: the date stays null and the
  // flag "false".
  await database.actualizarFechaUltimaVista(9, 'otro', '2026-01-01T00:00:00.000Z', true);
  expect(await database.obtenerFechaUltimaVista(9)).toEqual({ fechaUltimaVista: null, seMostroPopup: 'false', idSesionAnterior: 77 });
  await database.actualizarFechaUltimaVista(9, 'home', '2026-01-02T00:00:00.000Z', true);
  // Without the last argument the flag keeps its "true" while the date moves on.
  await database.actualizarFechaUltimaVista(9, 'home', '2026-01-03T00:00:00.000Z');
  expect(await database.obtenerFechaUltimaVista(9)).toEqual({
    fechaUltimaVista: '2026-01-03T00:00:00.000Z',
    seMostroPopup: 'true',
    idSesionAnterior: 77,
  });
});

it('a preference that was never set is none', async () => {
  const { database } = open();
  expect(await database.existsPreferency('showAmountsHome')).toBe(false);
  await database.insertPreferency({ section: 'cuentas', active: true, name: 'showAmountsHome', description: '' });
  await database.updatePreferency({ active: false, name: 'showAmountsHome' });
  // The flag comes back as text, not as a boolean.
  expect((await database.getPreferencyByName('showAmountsHome'))?.active).toBe('false');
});
