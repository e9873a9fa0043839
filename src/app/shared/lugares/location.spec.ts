/*
 * Checks the path from the device's position to the measured branches: the distance calculation,
 * the branch request, the fallback to a remembered position, and when `Posicion` asks again.
 * `testApp` supplies the fake backend and platform, whose answers the tests set beforehand or
 * flush by hand.
 */
import { TestBed } from '@angular/core/testing';
import { describe, expect, it, vi } from 'vitest';
import { testApp } from '../../../testing/app';
import { ENV } from '../../core/config/env';
import { LoadingService } from '../../core/popup/loading.service';
import { CysUtils, Punto } from './cys-utils';
import { FilialesService } from './filiales.service';
import { LocationService } from './location.service';
import { Posicion } from './posicion';

const obelisco = { latitude: -34.6037, longitude: -58.3816 };
const cordoba = { latitude: -31.4167, longitude: -64.1833 };

it('measures along the great circle, and drops what has no place', () => {
  // Number('') and Number(null) are 0, a valid coordinate, so 9 and 10 must be dropped explicitly.
  // The decimal comma in 11 gives NaN, while the numeric texts in 12 count as a place.
  const points: Punto[] = [
    { _id: 7, ...obelisco },
    { _id: 8, ...cordoba },
    { _id: 9, latitude: null, longitude: -58 },
    { _id: 10, latitude: '', longitude: '' } as never,
    { _id: 11, latitude: '-34,6', longitude: '-58,4' } as never,
    { _id: 12, latitude: String(obelisco.latitude), longitude: String(obelisco.longitude) } as never,
  ];
  const found = new CysUtils().addDistance(points, obelisco);
  expect(found.map(({ id, distance }) => [id, distance])).toEqual([
    [7, 0],
    [8, 646528],
    [12, 0],
  ]);
});

describe('the branches', () => {
  const branches = async (posicion?: object) => {
    const { backend } = testApp();
    // Not awaited yet: the promise settles only after the flush below, so waiting here would hang.
    const answer = TestBed.inject(FilialesService).getAllSucursales(posicion);
    backend.expectOne(`${ENV.endpoint.url}/publico/sucursales`).flush([
      { id: 1, ...cordoba },
      { id: 2, latitude: null, longitude: null },
    ]);
    return answer;
  };

  it('come whole without a position, and measured with one', async () => {
    // An empty object counts as no position, so the branch without coordinates stays.
    expect(await branches({})).toHaveLength(2);
    // Gives the second call of `branches` a fresh injector and backend.
    TestBed.resetTestingModule();
    expect(await branches(cordoba)).toEqual([{ id: 1, ...cordoba, coords: cordoba, distance: 0 }]);
  });
});

it('where the device tells no position, the last remembered one stands in', async () => {
  const { platform } = testApp();
  platform.isNative = true;
  platform.answers['position'] = cordoba;
  const location = TestBed.inject(LocationService);
  // This success also stores the position that the failing call below returns.
  expect(await location.getLocation()).toEqual(cordoba);
  platform.answers['position'] = new Error('Switched off');
  expect(await location.getLocation()).toEqual({ ...cordoba, locationNotFound: true });
  expect(TestBed.inject(LoadingService).visible).toBe(false);
});

it('waits for the device once, and asks again only after it gave no position', async () => {
  testApp();
  // The spy must exist before `Posicion` is created, because its field initializer sends the first
  // request.
  const getLocation = vi.spyOn(TestBed.inject(LocationService), 'getLocation').mockResolvedValue({ ...cordoba, locationNotFound: true });
  const posicion = TestBed.runInInjectionContext(() => new Posicion());
  await posicion.reintentar();
  expect(getLocation).toHaveBeenCalledOnce();
  getLocation.mockResolvedValue(cordoba);
  // The first call renews the position, since the device gave none; the second reuses that answer.
  // With the initial request this makes two.
  expect([await posicion.reintentar(), await posicion.reintentar()]).toEqual([cordoba, cordoba]);
  expect(getLocation).toHaveBeenCalledTimes(2);
});
