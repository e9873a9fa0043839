/*
 * Runs the balance switch through an empty table, a first insert and an update.
 */
import { TestBed } from '@angular/core/testing';
import { expect, it } from 'vitest';
import { testApp } from '../../../testing/app';
import { ViewSaldoService } from './view-saldo.service';

it('the switch is on for 1 only', async () => {
  testApp();
  const saldo = TestBed.inject(ViewSaldoService);
  expect(await saldo.getViewSaldo()).toBeNull();
  await saldo.guardar(1);
  expect(await saldo.getViewSaldo()).toMatchObject({ status: 1 });
  // The 1 returned is the number of rows changed, not the new status; the 2 is stored as 0.
  expect(await saldo.actualizar(2)).toBe(1);
  expect(await saldo.getViewSaldo()).toMatchObject({ status: 0 });
});
