import { TestBed } from '@angular/core/testing';
import { expect, it } from 'vitest';
import { settled, testApp } from '../../../testing/app';
import { BiometriaService } from './biometria.service';

const ids = { tramiteId: 1, tokenBiometria: 'B', solicitudId: 2 };
const fingerprint = expect.objectContaining({ ip: '', language: 'Spanish', timestamp: null });
const lectura = { uiTemplate: 'U', ...ids, tipoCuenta: 'CAJA_AHORRO', reintento: false };
const rostro = { bufferBase64: 'U', framePreview: { bufferBase64: 'F' }, tramite: { ...ids, mensaje: 'de más' }, reintento: true };
const prueba = { fotoRostro: 'F', uiTemplate: 'U', ...ids, reintento: true };

it.each([
  ['validarDNIArg', { ...lectura, otro: 1 }, 'nuevo', '/validarDni/uitemplate', lectura, 'nuevo'],
  ['validarDNIArg', lectura, null, '/validarDni/uitemplate', lectura, 'viejo'],
  ['validarPruebaDeVida', rostro, 'nuevo', '/pruebaVida', prueba, 'viejo'],
  ['validarPruebaDeVidaEstado', rostro, 'nuevo', '/pruebaVida/estado', prueba, 'viejo'],
] as const)('%s sends its own fields only, and the document alone renews the token', async (accion, dado, jwt, path, body, token) => {
  const { backend, platform } = testApp();
  platform.session.set('onb_token', 'viejo');
  const respuesta = TestBed.inject(BiometriaService)[accion](dado as never);
  await settled();
  const request = backend.expectOne(({ url }) => url.endsWith(path));
  expect(request.request.body).toEqual({ ...body, fingerprint });
  request.flush({ jwt, errorIdentidad: true });
  expect(await respuesta).toEqual({ jwt, errorIdentidad: true });
  expect(platform.session.get('onb_token')).toBe(token);
});
