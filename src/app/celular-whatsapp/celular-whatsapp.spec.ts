import { expect, it } from 'vitest';
import { openScreen } from '../../testing/screen';
import { aceptaNotificaciones, celularAMostrar, modificacionDe } from './contacto';
import { SegundoFactorWspCtrl } from './firma.ctrl';
import { PersonaWhatsappCtrl } from './persona.ctrl';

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
  [{ nombre: '  ' }, 'campo nombre'],
  [{ cuitcuil: '2730123456' }, 'campo CUIT'],
  [{ correo: 'correo.com' }, 'campo correo electrónico'],
  [{ tipoDoc: '05' }, 'la nacionalidad'],
])('a contact with %j is asked for the %s', async (mal, aviso) => {
  const { ctrl, popups, backend } = await openScreen(PersonaWhatsappCtrl);
  Object.assign(ctrl.persona, datos, mal);
  await ctrl.continuar();
  expect(popups.ask).toHaveBeenCalledExactlyOnceWith(expect.stringContaining(aviso), 'Campo requerido', expect.anything());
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
  const firmada = ctrl.host.firmar!({ contrasena: 'clave123' }, 'SIN_SEGUNDO_FACTOR');
  expect(await answer('firmarBajaContacto', respuesta)).toEqual({ clave: 'clave123', tipoSegundoFactor: 'SIN_SEGUNDO_FACTOR' });
  expect(await firmada).toMatchObject(resultado);
});

it('a document that is registered already is refused also when its field was never left', async () => {
  const params = { otrosContactos: [{ celularesContactosDTO: { nroDocumento: '030123456' } }] };
  const { ctrl, popups, backend } = await openScreen(PersonaWhatsappCtrl, { params });
  Object.assign(ctrl.persona, datos);
  void ctrl.continuar();
  expect(popups.ask).toHaveBeenCalledExactlyOnceWith(expect.stringContaining('ya tiene un celular'), 'Campo requerido', expect.anything());
  backend.expectNone(({ url }) => url.endsWith('validarFormulario'));
});
