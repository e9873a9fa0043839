/*
 * Tests the top-up flow from the request body to the screens around it. Most cases build a top-up
 * with carga, start the app with conTarjeta, create a controller and answer its requests by hand.
 * The calls to settled between these steps matter: a request exists only after the promises before
 * it, such as the card number, have resolved.
 */
import { expect, it } from 'vitest';
import { TestApp, isHeldBack, settled, show, testApp } from '../../testing/app';
import { TarjetaDebito } from '../shared/adhesiones/tarjeta-debito';
import { Carga, cuerpoDe, sinIdentificador } from './carga';
import { CargarCtrl } from './cargar.ctrl';
import { DetalleCargaCtrl } from './detalle-carga.ctrl';
import { ListadoCargasCtrl } from './listado-cargas.ctrl';

/**
 * The card number is replaced by a resolved '55', which is why the expected addresses below
 * contain 55.
 */
const conTarjeta = (params: object, tipo = 'persona') =>
  testApp({
    user: { tipo, token: 'abc', cuentas: [] },
    params,
    providers: [{ provide: TarjetaDebito, useValue: { numero: Promise.resolve('55') } }],
  });
/**
 * Matches by the end of the address. expectOne fails the test if no request matches or if several
 * do.
 */
const pedido = ({ backend }: TestApp, final: string) => backend.expectOne(({ url }) => url.endsWith(final));
const rechazo = { status: 400, statusText: '-' };
/**
 * The amount is in cents and written as a string, so 150000 must come out as the number 1500.
 */
const fijo = { codigo: '02', importe: '150000' };

/**
 * The overrides come last, so they replace the nulls of sinIdentificador. montoFinal stays at 10.5
 * even if a fixed amount is given, which lets the tests show that the fixed amount wins.
 */
const carga = (codigoRubro: string, mas: Partial<Carga> = {}): Carga => ({
  rubro: { codigoRubro, descripcionRubro: '' },
  empresa: { codigoEmpresa: '601', nombreEmpresa: 'Onda', importesFijos: !!mas.monto },
  cuenta: { id: '1', tipoYcuentaFormateada: 'CA$ 1', simboloMoneda: '$', moneda: '1', saldo: '1.000,00' },
  montoFinal: 10.5,
  ...sinIdentificador,
  ...mas,
});

// The first row joins '11' and '456789' into '11456789' and turns 150000 cents into 1500. In the
// second, the saved identifier '3414' wins although an area code is present. The third has no
// identifier and sends null. The last two leave codigoImporteCVAL undefined, which toEqual treats
// like an absent key.
it.each([
  [
    carga('TP', { codigoLocal: '11', nroTelefono: '456789', monto: fijo }),
    { monto: 1500, numeroIdentificador: '11456789', codigoImporteCVAL: '02' },
  ],
  [carga('TP', { codigoLocal: '11', codIdentificador: '3414' }), { monto: 10.5, numeroIdentificador: '3414' }],
  [carga('BI'), { monto: 10.5, numeroIdentificador: null }],
])('the body of a top-up: %#', (datos, propio) => {
  const comun = { idCuentaOrigen: '1', numeroTarjetaDebito: '55', codigoEmpresa: '601', nombreEmpresa: 'Onda', anotacionPersonal: null };
  expect(cuerpoDe(datos, '55')).toEqual({ ...comun, rubro: datos.rubro.codigoRubro, ...propio });
});

// The rows fix when the form may be sent: "BI" does without an identifier but "TE" does not, 19
// digits pass and 20 do not, and a new phone needs more than its area code. An amount of 0.5 is
// accepted for a new adhesion and held back for an existing one.
it.each([
  ['BI', true, {}, true],
  ['TE', true, {}, false],
  ['TE', true, { codIdentificador: '1'.repeat(19) }, true],
  ['BI', true, { codIdentificador: '1'.repeat(20) }, false],
  ['TP', true, { codigoLocal: '11' }, false],
  ['TV', true, { montoFinal: 0.5 }, true],
  ['TV', false, { montoFinal: 0.5 }, false],
])('category %s, new adhesion %s, with %j: complete %s', async (rubro, nueva, mas, completo) => {
  conTarjeta({ carga: carga(rubro, mas), nueva });
  const screen = await show(CargarCtrl);
  await settled();
  screen.detectChanges();
  expect(isHeldBack(screen.nativeElement.querySelector('[type=submit]'))).toBe(!completo);
});

it('a fixed amount is held against the balance', async () => {
  const app = conTarjeta({ carga: carga('TV', { monto: fijo }), nueva: false });
  app.popups.answer = false;
  await (await show(CargarCtrl)).componentInstance.continuar();
  expect(app.popups.confirm).toHaveBeenCalledOnce();
  expect(app.navigation.go).not.toHaveBeenCalled();
});

// Covers both a null entry and an entry with a null amount. Only the usable one is left, titled '$
// 1.500,00' from 150000 cents.
it('a fixed amount without its figure is not offered', async () => {
  const importesPosibles = [null, { ...fijo, importe: null }, fijo];
  conTarjeta({ carga: { ...carga('TV'), empresa: { importesFijos: true, importesPosibles } }, nueva: false });
  expect((await show(CargarCtrl)).componentInstance.montos).toEqual([{ value: fijo, title: '$ 1.500,00' }]);
});

it('the confirmation is not entered while the bank refuses the categories', async () => {
  const app = conTarjeta({ carga: carga('TV'), nueva: false });
  // Not awaited, because continuar cannot finish until the request for the categories is answered
  // below.
  void (await show(CargarCtrl)).componentInstance.continuar();
  await settled();
  pedido(app, '/rubro/55').flush({ codigoError: -1 }, rechazo);
  await settled();
  expect(app.popups.failure).toHaveBeenCalledOnce();
  expect(app.navigation.go).not.toHaveBeenCalled();
});

// No request is answered here, so leaving must not depend on the accounts having loaded.
it('the form is left without a word from the bank', async () => {
  const app = conTarjeta({ carga: carga('TV'), nueva: false });
  (await show(CargarCtrl)).componentInstance.cancelar();
  expect(app.navigation.go).toHaveBeenCalledWith('banca.cargavirtual.listado', expect.anything());
});

it('a blocked coordinates card ends the top-up before any factor is asked for', async () => {
  const app = conTarjeta({ carga: carga('TV'), nueva: false });
  const ctrl = (await show(DetalleCargaCtrl)).componentInstance;
  void ctrl.crear('s');
  await settled();
  const firma = { tipoSegundoFactor: 'TARJETA_COORDENADAS', estadoSegunfoFactor: 'ACTIVO' };
  const bloqueada = { errorCode: 0, errorKeyMessage: 'errors.segundo.factor.tarjeta.coordenada.bloqueo', errorMessage: 'Bloqueada', firma };
  // The operation has an id and errorCode is 0, yet the signature part reports a blocked card. The
  // outcome must still be an error.
  pedido(app, '/cargar/s').flush({ crearResponse: { idOperacion: 1 }, solicitarFirmaResponse: bloqueada });
  await settled();
  expect(ctrl.entrega).toMatchObject({ error: true, mensaje: 'Bloqueada' });
});

it('a company without adhesions is sent to the web banking', async () => {
  const app = conTarjeta({ carga: carga('TP') }, 'empresa');
  // The text is chosen by the user type, which is why this test starts the app as 'empresa'.
  const ctrl = (await show(ListadoCargasCtrl)).componentInstance;
  await settled();
  pedido(app, '/adhesiones/55/601/TP').flush({ codigoError: -4, mensaje: 'Sin datos' }, rechazo);
  await settled();
  expect(ctrl.sinAdhesiones).toContain('deberá dirigirse a Banca Internet');
});

// Follows one adhesion through two actions. The entry with a null number is dropped on loading, so
// items[0] is the one numbered '11'. Its annotation is then emptied, and the final comparison
// shows both that the change was kept and that the refused removal left the entry in the list.
it('an annotation may be emptied, a refused removal keeps the adhesion, and one without its number is left out', async () => {
  const app = conTarjeta({ carga: carga('TP') });
  const ctrl = (await show(ListadoCargasCtrl)).componentInstance;
  await settled();
  pedido(app, '/adhesiones/55/601/TP').flush({ adhesiones: [{ codigoUsuario: null }, { codigoUsuario: '11', descripcionUsuario: 'Mío' }] });
  await settled();
  app.popups.prompt.mockResolvedValue('');
  void ctrl.editarAnotacion(ctrl.adhesiones.items[0]);
  await settled();
  const cambio = pedido(app, '/anotacionPersonal');
  expect(cambio.request.body).toEqual({ numeroTarjeta: '55', codigoEmpresa: '601', codigoUsuario: '11', descripcionUsuario: '' });
  cambio.flush({});
  await settled();

  void ctrl.darDeBaja(ctrl.adhesiones.items[0]);
  await settled();
  // The refusal comes in a successful HTTP answer with errorCode 1, so the status alone does not
  // decide.
  pedido(app, '/eliminar').flush({ errorCode: 1, errorMessage: 'No' });
  await settled();
  expect(ctrl.adhesiones.items).toEqual([{ codigoUsuario: '11', descripcionUsuario: '' }]);
  expect(app.popups.failure).toHaveBeenCalledOnce();
});
