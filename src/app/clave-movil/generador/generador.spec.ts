/*
 * Checks the screen of the codes against a simulated clock. The helper stores an encrypted seed,
 * starts the controller by hand and returns it with the fakes; the tests then move the time,
 * answer the request for the server's time or pause the application. Expected codes are computed
 * with `genTotp` at the same simulated moment, so an assertion has to run before the clock moves
 * on.
 */
import { TestBed } from '@angular/core/testing';
import { expect, it, vi } from 'vitest';
import { testApp } from '../../../testing/app';
import { DeviceCipher } from '../../core/database/device-cipher';
import { SqliteWrapService } from '../../core/database/sqlite-wrap.service';
import { EventService } from '../../core/events/event.service';
import { encryptSeed } from '../seed-format';
import { genTotp } from '../totp';
import { GenerarTokenProgressBarCtrl } from './generar-token-progress-bar.ctrl';

const cifrada = encryptSeed('SEMILLA', '0123');

/** Opens the screen of the codes, ten seconds after the current code began. */
async function codigos({ sincronizada = true, online = true } = {}) {
  const app = testApp({ params: { passcode: '0123' } });
  const database = TestBed.inject(SqliteWrapService);
  await database.saveSeed(true, cifrada, 0);
  // Marks the clocks as compared already; without the mark the controller needs the server's time
  // first.
  if (sincronizada) await database.updateTotp(1, 'totp');
  app.platform.online = online;
  // The browser's own cipher runs in real time, which fake timers can't advance.
  vi.spyOn(TestBed.inject(DeviceCipher), 'read').mockResolvedValue(cifrada);
  // Steps last 40 seconds and 4,000,000 ms is a multiple of that, so this moment is 10 seconds
  // into a step and leaves 30.
  vi.useFakeTimers({ now: 4_010_000 });
  const ctrl = TestBed.createComponent(GenerarTokenProgressBarCtrl).componentInstance;
  void ctrl.ngOnInit();
  // The controller was started above; the stub keeps a later change detection from starting it
  // again.
  vi.spyOn(ctrl, 'ngOnInit').mockResolvedValue();
  await vi.advanceTimersByTimeAsync(0);
  return { ...app, ctrl, database };
}

it('shows seven codes, offline too, and then asks for the key again', async () => {
  const { ctrl, navigation } = await codigos({ online: false });
  for (let codigo = 0; codigo < 7; codigo++) {
    expect([ctrl.token?.numero, ctrl.segundos]).toEqual([genTotp('SEMILLA', 0), 30]);
    expect(navigation.go).not.toHaveBeenCalled();
    // Lands 10 seconds into the next step. The seventh pass enters an eighth step, which must ask
    // for the key.
    await vi.advanceTimersByTimeAsync(40_000);
  }
  expect(ctrl.token).toBeUndefined();
  expect(navigation.go.mock.calls).toEqual([['clave-movil.generar-token']]);
});

it('replaces an expired code although no tick saw its last second', async () => {
  const { ctrl } = await codigos();
  const vencido = ctrl.token?.numero;
  // Jumps 5 seconds past the start of the next step at 4,040,000 without running timers, as a
  // suspended device would.
  vi.setSystemTime(4_045_000);
  await vi.advanceTimersByTimeAsync(1000);
  expect(ctrl.token?.numero).not.toBe(vencido);
  expect(ctrl.token?.numero).toBe(genTotp('SEMILLA', 0));
});

it('drops the code when the application is paused', async () => {
  const { ctrl, navigation } = await codigos();
  navigation.current = 'banca.clave-movil.generar-token-progress-bar';
  TestBed.inject(EventService).broadcast('application:paused');
  // Leaves time for two ticks, which must not bring the code back.
  await vi.advanceTimersByTimeAsync(2000);
  expect(ctrl.token).toBeUndefined();
  expect(navigation.go.mock.calls).toEqual([['banca.clave-movil.generar-token']]);
});

it("makes a first code only by the token server's clock", async () => {
  const { ctrl, backend, database } = await codigos({ sincronizada: false });
  await vi.advanceTimersByTimeAsync(2000);
  expect(ctrl.token).toBeUndefined();
  // The server is 90 seconds ahead, so the stored difference, device minus server, is -90000.
  backend.expectOne(({ url }) => url.endsWith('/a.php')).flush(`respuesta([${Date.now() + 90_000}])`);
  await vi.advanceTimersByTimeAsync(0);
  expect(ctrl.token?.numero).toBe(genTotp('SEMILLA', -90_000));
  expect(database.seed(await database.getSeed())).toMatchObject({ counter: '-90000', totp: 'totp' });
});

it('tells that the first code has no clock to go by', async () => {
  const { ctrl, backend } = await codigos({ sincronizada: false });
  await vi.advanceTimersByTimeAsync(0);
  backend.expectOne(({ url }) => url.endsWith('/a.php')).flush('respuesta([])');
  await vi.advanceTimersByTimeAsync(0);
  expect([ctrl.sinReloj, ctrl.token]).toEqual([true, undefined]);
});

it('makes none offline before the clocks were ever compared', async () => {
  const { ctrl } = await codigos({ sincronizada: false, online: false });
  expect([ctrl.needConection, ctrl.token]).toEqual([true, undefined]);
});
