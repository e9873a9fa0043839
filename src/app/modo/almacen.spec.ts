/*
 * Tests the wallet's two local stores, for tokens and for card codes, against the app's test
 * database. Each test writes through the service, then looks at the raw row with SQL to see that
 * the value is encrypted. It then overwrites the row with an unreadable value and checks that the
 * service reports nothing stored instead of failing.
 */
import { TestBed } from '@angular/core/testing';
import { expect, it } from 'vitest';
import { testApp } from '../../testing/app';
import { ModoSQLiteCore } from '../core/modo/modo-sqlite-core';
import { ModoTokenDBService } from '../core/modo/modo-token-db.service';
import { ModoTarjetasDBService } from './modo-tarjetas-db.service';

/**
 * Has the prefix of an encrypted value, but its content was never encrypted, so decrypting it has
 * to fail.
 */
const ilegible = `aes-gcm:${btoa('encrypted under the key of another phone')}`;

it('the newest token counts, is not stored in the clear, and is none once it can not be read', async () => {
  testApp();
  const [tokens, database] = [TestBed.inject(ModoTokenDBService), TestBed.inject(ModoSQLiteCore)];
  await tokens.setToken('primer-token');
  await tokens.setToken('segundo-token');
  // A missing token must not displace the one before it.
  await tokens.setToken(undefined);
  expect(await tokens.getToken()).toBe('segundo-token');
  // Both tokens end in `-token`, so one search covers the two of them in every stored row.
  expect(JSON.stringify((await database.query('SELECT * FROM tokens_billetera')).rows)).not.toContain('-token');
  await database.query('UPDATE tokens_billetera SET token = ?', [ilegible]);
  expect(await tokens.getToken()).toBe('');
});

it('a card keeps its first code, encrypted; one that can not be read makes room for another', async () => {
  testApp();
  const [tarjetas, database] = [TestBed.inject(ModoTarjetasDBService), TestBed.inject(ModoSQLiteCore)];
  await tarjetas.guardarTarjeta('c1', '042');
  // While the first code is readable, a second one for the same card is refused.
  await expect(tarjetas.guardarTarjeta('c1', '999')).rejects.toThrow();
  expect(await tarjetas.getTarjeta('c1')).toMatchObject({ cvv: '042' });
  expect((await database.query('SELECT cvv FROM tarjetas')).rows[0]['cvv']).toMatch(/^aes-gcm:.{40,}/);
  await database.query('UPDATE tarjetas SET cvv = ?', [ilegible]);
  expect(await tarjetas.getTarjeta('c1')).toBeNull();
  // The unreadable row must not block the card: the same call that was rejected above now
  // succeeds.
  expect(await tarjetas.guardarTarjeta('c1', '999')).toBe(1);
});
