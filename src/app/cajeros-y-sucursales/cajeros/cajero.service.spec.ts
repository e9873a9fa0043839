/*
 * Checks that ATMs received online are stored and can be found again without a connection.
 */
import { TestBed } from '@angular/core/testing';
import { expect, it, vi } from 'vitest';
import { testApp } from '../../../testing/app';
import { CajeroService } from './cajero.service';

it('keeps both networks on the phone, each ATM once, and lists them offline however far', async () => {
  const { platform, backend } = testApp();
  platform.isNative = true;
  const buscar = async (showCajerosLink: boolean) =>
    (await TestBed.inject(CajeroService).getCajeros({ distanceInKm: '1', showCajerosLink }, { latitude: 0, longitude: 0 })).map(
      ({ id }) => id,
    );
  // More than 100 km from the searched position, so the distance of 1 km would exclude it if it
  // counted offline.
  const lejos = { latitude: 1, longitude: 1 };

  // The second round sends the same ids again, which must not produce duplicates.
  for (const direccion of ['vieja', 'nueva']) {
    const pedido = buscar(false);
    backend
      .expectOne(({ url }) => url.endsWith('/cajero/cercanos/0/0/1'))
      .flush([
        { id: 1, codigo: '9317', direccion, ...lejos },
        { id: 2, codigo: 9317, ...lejos },
        { id: 3, codigo: '9317', latitude: null },
        null,
      ]);
    expect(await pedido).toEqual([1]);
  }

  platform.online = false;
  // Retries, because the search returns its list without waiting for the storage to finish.
  await vi.waitFor(async () => expect(await buscar(true)).toEqual([1, 2]), 10_000);
  expect(await buscar(false)).toEqual([1]);
});
