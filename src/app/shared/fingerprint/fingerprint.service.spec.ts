/*
 * Compares what `FingerprintService` would send from a browser and from a phone, with the same
 * service and a test platform switched between the two.
 */
import { TestBed } from '@angular/core/testing';
import { expect, it } from 'vitest';
import { testApp } from '../../../testing/app';
import { FingerprintService } from './fingerprint.service';

it('tells of a phone what it is, of a browser nothing', async () => {
  const { platform } = testApp();
  // The JSON round trip drops undefined fields, as sending does, while a null `ip` or `timestamp`
  // stays.
  const sent = async () =>
    JSON.parse(JSON.stringify(await TestBed.inject(FingerprintService).getFingerprint({ ip: null, timestamp: null })));
  expect(await sent()).toEqual({ ip: null, language: 'Spanish', timestamp: null, version: '10.7' });

  // The service reads this at each call, so the next fingerprint already asks for the device.
  platform.isNative = true;
  // `serial` is sent as `hardwareId` and `isVirtual` as `emulator`; `uuid` is not sent at all.
  platform.answers['device'] = { model: 'Pixel', isVirtual: true, serial: 'S1', platform: 'Android', version: '15', uuid: 'u1' };
  expect(await sent()).toEqual({
    deviceModel: 'Pixel',
    emulator: true,
    hardwareId: 'S1',
    ip: null,
    language: 'Spanish',
    osName: 'Android',
    osVersion: '15',
    timestamp: null,
    version: '10.7',
  });
});
