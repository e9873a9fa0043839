/*
 * Tests the life of a user name: which typed pairs are sent, what disabling leaves behind, and how
 * a signed creation is read. Requests go to a fake backend, where each test supplies the answer.
 * The flag `hasUsuario` is the outcome that the disabling and signing tests check.
 */
import { TestBed } from '@angular/core/testing';
import { expect, it } from 'vitest';
import { enviar, settled, show, testApp, typeInto } from '../../testing/app';
import { ENV } from '../core/config/env';
import { UserService } from '../core/user/user.service';
import { AdministracionUsuarioCtrl } from './administracion-usuario.ctrl';
import { AdministracionUsuarioService } from './administracion-usuario.service';
import { AltaUsuarioCtrl } from './alta-usuario.ctrl';

const path = `${ENV.endpoint.url}/privado/administracionusuario`;

/**
 * Gives the controller itself, for tests that call its methods or the service without typing into
 * the form.
 */
function open(hasUsuario: boolean) {
  const app = testApp({ user: { tipo: '1', token: 'abc', hasUsuario } });
  return { ...app, ctrl: TestBed.createComponent(AdministracionUsuarioCtrl).componentInstance };
}

// A row with a fourth value must be stopped with that message; undefined means that the names are
// sent. The repetition is compared with case, so 'Anabel' and 'anabel' differ.
it.each([
  [false, '', '', 'Completar “Usuario” para continuar.'],
  [false, 'ana', 'ana', 'Ingrese de 4 a 8'],
  [false, 'ana%', 'ana%', 'Ingrese de 4 a 8'],
  [false, 'Anabel', 'anabel', 'deben ser iguales'],
  [false, 'a_1@', 'a_1@', undefined],
  [true, '', '', undefined],
  [true, 'ana2', 'Ana2', 'deben ser iguales'],
])('with a user name: %s, "%s" and "%s" are sent, or told: %s', async (hasUsuario, nuevoUsuario, repitUsuario, motivo) => {
  const { backend } = testApp({ user: { tipo: '1', token: 'abc', hasUsuario } });
  const screen = await show(AdministracionUsuarioCtrl);
  // Counting from the end finds the same two fields whether or not a field for the current name
  // comes before them.
  const [repetido, nuevo] = [...(screen.nativeElement as HTMLElement).querySelectorAll('input')].reverse();
  typeInto(nuevo, nuevoUsuario);
  typeInto(repetido, repitUsuario);
  expect(await enviar(screen)).toEqual(motivo && expect.stringContaining(motivo));
  // A message alone is not enough: a stopped form must also have sent no request.
  expect(backend.match(() => true).length).toBe(motivo ? 0 : 1);
});

// Success may come as the text '0' or as an empty answer, which brings the default message. Code 3
// must leave the user name in place.
it.each([
  [{ errorCode: '0', errorMessage: 'Listo' }, false, [['Listo', 'Usuario deshabilitado']]],
  [null, false, [['Ya no necesita un usuario para ingresar.', 'Usuario deshabilitado']]],
  [{ errorCode: 3, errorMessage: 'No se pudo' }, true, []],
])('disabling, answered with %j, leaves a user name: %s', async (answer, hasUsuario, told) => {
  const { ctrl, popups, backend, platform } = open(true);
  void ctrl.baja();
  await settled();
  backend.expectOne(`${path}/baja`).flush(answer);
  await settled();
  // A refusal writes nothing to storage, so a missing entry counts as true, the state at the
  // start.
  expect([ctrl.hasUsuario, platform.storage.get('hasUsuario') ?? true]).toEqual([hasUsuario, hasUsuario]);
  expect(popups.inform.mock.calls).toEqual(told);
  expect(popups.failure).toHaveBeenCalledTimes(hasUsuario ? 1 : 0);
});

it.each([
  ['CLAVE_MOVIL', { errorMessage: 'Creado' }, { claveMovil: '012345' }, true],
  ['SIN_SEGUNDO_FACTOR', { mensaje: 'Rechazado', icono: '1' }, { claveIngreso: 'clave123' }, false],
  ['TARJETA_COORDENADAS', { errorCode: 2, errorMessage: 'Repetido' }, { coordenadaA: '11', coordenadaB: '22' }, false],
] as const)('signed with %s and answered with %j', async (tipo, answer, claves, hasUsuario) => {
  const { backend } = open(false);
  // Holds the values of several factor types at once, to prove that the body carries only those of
  // the signed type.
  const factor = { contrasena: 'clave123', claveMovil: '012345', coordenadaA: '11', coordenadaB: '22' };
  const signed = TestBed.inject(AdministracionUsuarioService).firmar(tipo, factor, { nuevoUsuario: 'ana1', repitUsuario: 'ana1' });
  const request = backend.expectOne(`${path}/firmar`);
  request.flush(answer);
  // A result with `error` and a rejected promise both count as false, so a row need not say which
  // one it expects.
  expect(await signed.then(({ error }) => !error).catch(() => false)).toBe(hasUsuario);
  expect(request.request.body).toEqual({ tipoSegundoFactor: tipo, ...claves, usuario: 'ana1', repitUsuario: 'ana1' });
  expect(TestBed.inject(UserService).user.hasUsuario).toBe(hasUsuario);
});

// With all three parameters null, `recibir` returns undefined and the screen has neither a
// challenge nor an answer to show.
it('goes back to the names when there is nothing to sign', async () => {
  const { navigation } = testApp({ params: { usuario: null, response: null, modificado: null } });
  await show(AltaUsuarioCtrl);
  expect(navigation.go).toHaveBeenCalledWith('banca.administracion-usuario.inicio');
});
