/*
 * Checks the conversions of a contact's number, notice flag and codes as plain functions, then
 * drives the personal data form and the signing screen against a fake backend. The form cases
 * compare the alert shown with the requests made, so a form that is refused must not reach
 * validarFormulario. The signing case checks both the body that is sent and the result built from
 * the answer.
 */
import { expect, it } from 'vitest';
import { enviar } from '../../testing/app';
import { openScreen } from '../../testing/screen';
import { aceptaNotificaciones, celularAMostrar, modificacionDe } from './contacto';
import { SegundoFactorWspCtrl } from './firma.ctrl';
import { PersonaWhatsappCtrl } from './persona.ctrl';

// The first four digits are masked: 45678901 keeps 8901, a number of just four digits leaves only
// the asterisks, and a missing number adds none.
it.each([
  ['45678901', '5411****8901'],
  [4567, '5411****'],
  [undefined, '5411'],
])('the number %s shows as %s', (nroTel, mostrado) => expect(celularAMostrar({ ddi: 54, codArea: '11', nroTel })).toBe(mostrado));

it.each([
  ['SI', true],
  ['s', false],
  ['NO', false],
  [true, true],
])('notices %j are accepted: %s', (aceptaNotificacion, acepta) => {
  expect(aceptaNotificaciones({ aceptaNotificacion })).toBe(acepta);
});

// The list operatorias wins over the single operatoria, so 3 is chosen and becomes the text '3'.
it('a change starts from the contact’s own country and first operatoria', () => {
  const { telefono } = modificacionDe({ ddi: ' 598 ', operatoria: '1', operatorias: [3], relacion: { codigo: 'SO' } });
  expect(telefono).toMatchObject({ ddi: '598', operatoria: { codigo: '3' }, relacion: { codigo: 'SO' } });
});

const datos = {
  nombre: 'Ema',
  apellido: 'Gil',
  tipoDoc: '01',
  dni: '30123456',
  cuitcuil: '27301234560',
  correo: 'e@correo.com',
  genero: 'F',
};

it.each([
  [{}, undefined],
  [{ nombre: '  ' }, 'Completar “Nombre” para continuar.'],
  [{ correo: 'correo.com' }, 'Ingrese una dirección de mail válida'],
  [{ tipoDoc: '05' }, 'Completar “Nacionalidad” para continuar.'],
  [{ dni: '28123456' }, 'No es posible agregar al operador como contacto porque ya tiene un celular cargado.'],
])('a contact with %j is told: %s', async (mal, aviso) => {
  // 028123456 and the typed 28123456 count as the same document, so the last case is refused.
  const params = { otrosContactos: [{ celularesContactosDTO: { nroDocumento: '028123456' } }] };
  const { ctrl, screen, backend } = await openScreen(PersonaWhatsappCtrl, { params });
  Object.assign(ctrl.persona, datos, mal);
  // The fields are set from outside the template, so the view is marked for a new check before the
  // form is submitted.
  screen.changeDetectorRef.markForCheck();
  expect(await enviar(screen)).toBe(aviso);
  expect(backend.match(({ url }) => url.endsWith('validarFormulario'))).toHaveLength(aviso ? 0 : 1);
});

it('an operator without a surname can not be added', async () => {
  const operador = { nombre: 'Ema', cuit: '27301234560', email: 'ema@correo.com', generoPersonaTipo: 'F' };
  const { screen, backend } = await openScreen(PersonaWhatsappCtrl, { params: { operador } });
  expect(await enviar(screen)).toBe('Debe completar el campo Apellido para continuar.');
  backend.expectNone(({ url }) => url.endsWith('validarFormulario'));
});

it.each([
  [{}, { error: false, mensaje: expect.stringContaining('de &#60;b&#62;Ema') }],
  [
    { icono: 1, mensaje: 'No existe' },
    { error: true, mensaje: 'No existe' },
  ],
  [
    { errorCode: '-1', errorMessage: 'No existe' },
    { error: true, mensaje: 'No existe' },
  ],
])('a removal answered with %j ends as %j', async (respuesta, resultado) => {
  const params = { response: { firma: { tipoSegundoFactor: 'SIN_SEGUNDO_FACTOR' } }, cambio: { baja: { nombre: '<b>Ema' } } };
  const { ctrl, answer } = await openScreen(SegundoFactorWspCtrl, { params });
  // Not awaited yet: the promise can settle only after the next line has answered its request.
  const firmada = ctrl.ajustes.firmar!({ contrasena: 'clave123' }, 'SIN_SEGUNDO_FACTOR');
  expect(await answer('firmarBajaContacto', respuesta)).toEqual({ clave: 'clave123', tipoSegundoFactor: 'SIN_SEGUNDO_FACTOR' });
  expect(await firmada).toMatchObject(resultado);
});
