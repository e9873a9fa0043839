/*
 * Checks the investment screens through their controllers, with the bank's answers supplied by the
 * test. `pantalla` opens a screen with its parameters, `responder` answers the request for a path
 * and gives back what was sent, and `navigation.go` is a mock whose calls can be compared. The
 * cases concentrate on failures, on matching accounts and on the exact form of what is sent.
 */
import { expect, it } from 'vitest';
import { enviar, settled } from '../../testing/app';
import { pantalla } from '../../testing/inversiones';
import { EncuestaInversionesCtrl } from './encuesta/encuesta-inversiones.ctrl';
import { FirmaInversionCtrl } from './firma/firma-inversion.ctrl';
import { InversionCtrl } from './inversion.ctrl';
import { LiquidacionesCtrl } from './liquidaciones/liquidaciones.ctrl';
import { DetalleComitentesCtrl } from './tenencias/detalle-comitentes.ctrl';
import { GestionComitenteCtrl } from './vinculacion/gestion-comitente.ctrl';
import { cambiar, vinculos } from './vinculacion/vinculacion';

// The rows hold the answer, its status and the expected navigation. The 504 without a body has no
// reason to show, so it must not lead to the census screen.
it.each([
  [{ resultado: false }, 200, [['banca.solicitudes.solicitudCuentaComitente', { tipoSolicitud: 'comitente' }]]],
  [{ resultado: true }, 200, []],
  [{ codigoError: -1, mensaje: 'Censo' }, 400, [['banca.solicitudes.censoeconomico', { mensaje: 'Censo' }]]],
  [null, 504, []],
])('the census answered with %o and status %i', async (body, status, destinos) => {
  const { ctrl, responder, navigation } = await pantalla(InversionCtrl);
  // Not awaited, because it can't finish until `responder` has answered its request.
  void ctrl.solicitud();
  await responder('/debeRealizarCensoEconomico', body, status);
  expect(navigation.go.mock.calls).toEqual(destinos);
});

// The period is 30 days for securities and 365 for funds. The dates are sent as milliseconds, so
// 30 days make a difference of 30 × 86,400,000 = 2,592,000,000.
it.each([
  [false, '/getMovimientos', 30],
  [true, '/getMovimientosFCI', 365],
])('movements (of funds: %s) are asked for again only after a failure', async (fci, path, dias) => {
  const { ctrl, responder, backend } = await pantalla(DetalleComitentesCtrl, { cuenta: { nroCuenta: '10', fci }, pestana: 'Tenencias' });
  // The first request is already there although the screen opened on another tab. It fails, so
  // showing the movements must ask again.
  const { params } = await responder(path, { codigoError: -1 }, 400);
  expect(Number(params.get('fechaHasta')) - Number(params.get('fechaDesde'))).toBe(dias * 86_400_000);
  ctrl.mostrar('Últimos Movimientos');
  await responder(path, { movimientos: [null, { especie: 'Bono' }] });
  // The null in the answer is dropped, which leaves one of two items. Showing the tab once more
  // must then cause no request, or `verify` would find it open.
  expect(ctrl.movimientos.items).toHaveLength(1);
  ctrl.mostrar('Últimos Movimientos');
  backend.verify();
});

// Two accounts share the number 12345 and differ in type, so the number alone can't identify an
// account.
it('a link request names every account once, the linked ones first', () => {
  const cuentas = [
    { tipoCuenta: '1', nroCuenta: '12345', sucursalCuenta: '7', vinculada: false },
    { tipoCuenta: '9', nroCuenta: '2', sucursalCuenta: '7', vinculada: true },
    { tipoCuenta: ' 2 ', nroCuenta: '12345', sucursalCuenta: '7', vinculada: false },
  ];
  // The change names type '2' while the list holds ' 2 ', so the match has to ignore the blanks.
  // Linked accounts keep their order, 9 before 2, and the unlinked one comes last. Branch 7 and
  // number 12345 are sent as 007-001234/5: both padded with zeros, with the last digit after the
  // slash.
  const enviados = vinculos({ cuentaSeleccionada: '10', cuentasVinculadas: cambiar(cuentas, { ...cuentas[2], tipoCuenta: '2' }, true) });
  const vinculo = (tipoAccion: string, targetAccountTypeBusinesPK: string, targetAccountNumberWithFormat: string) => ({
    cuentaComitente: '10', tipoAccion, targetAccountTypeBusinesPK, targetAccountNumberWithFormat,
  }); // prettier-ignore
  expect(enviados).toEqual([
    vinculo('Vincular', '9', '007-000000/2'),
    { ...vinculo('Vincular', '2', '007-001234/5'), targetAccountShortDescription: 'CAU$S' },
    vinculo('Desvincular', '1', '007-001234/5'),
  ]);
});

// The bank's list still marks both accounts as linked, so what is on offer must follow the
// customer's unsaved changes. The types come back as '1 ' with a blank, which must still match
// '1'.
it('an account unlinked by mistake can be linked again, though the bank still has it linked', async () => {
  const operativas = ['12345', '22222'].map((nroCuenta) => ({ tipoCuenta: '1', nroCuenta, sucursalCuenta: '7', vinculada: true }));
  const { ctrl, responder } = await pantalla(GestionComitenteCtrl, { cuentaSeleccionada: '10', cuentasVinculadas: operativas });
  ctrl.eliminarCuenta(ctrl.vinculadas[0]);
  void ctrl.goToVincular();
  await responder('/buscarCuentasVinculadasOperativas', { cuentas: operativas.map((cuenta) => ({ ...cuenta, tipoCuenta: '1 ' })) });
  expect(ctrl.disponibles.map(({ title }) => title)).toEqual(['CA$ 007-001234/5']);
  ctrl.vincular(ctrl.disponibles[0].value);
  // Linking it again restores both accounts and leaves nothing on offer, so no account appears on
  // both sides.
  expect([ctrl.vinculadas.length, ctrl.disponibles]).toEqual([2, []]);
});

// Both answers carry the same message, so it can't decide the outcome: the operation's id makes
// the difference between success and error. The message is shown either way.
it.each([
  [{ crearResponse: { idOperacion: 5, errorMessage: 'Dicho' } }, 'Operación exitosa', '0'],
  [{ crearResponse: { errorMessage: 'Dicho' } }, 'Error', '1'],
])('a change of links answered with %j is "%s"', async (operacion, titulo, icono) => {
  const { element, screen } = await pantalla(FirmaInversionCtrl, { tipo: 'vinculacion', operacion });
  await settled();
  screen.detectChanges();
  expect(element.querySelector('h1')!.textContent).toBe(titulo);
  expect(element.querySelector(`app-result [data-icono="${icono}"] + p`)!.textContent).toBe('Dicho');
});

// Operation 2 was chosen, yet the request must carry 7. The end month 2024-11 goes as 2024-11-01,
// not as its last day.
it('a summary is of every kind of operation, whichever was chosen before, and both months go as their first day', async () => {
  const { ctrl, screen, responder } = await pantalla(LiquidacionesCtrl);
  Object.assign(ctrl, { cuentaComitente: '10', comprobante: { id: '3', codigoComprobanteBuzon: 'R' } });
  ctrl.operacion = { codigoOperacionBuzon: 2 };
  Object.assign(ctrl.meses, { desde: '2024-05', hasta: '2024-11' });
  // The fields were set from outside the template, so the view has to be marked for checking
  // before the form is sent.
  screen.changeDetectorRef.markForCheck();
  expect(await enviar(screen)).toBeUndefined();
  const { params } = await responder('/getComprobantes');
  expect(params.toString()).toBe('tipoOperacion=7&tipoComprobante=R&cuentaComitente=10&fechaDesde=2024-05-01&fechaHasta=2024-11-01');
});

// The code '0' comes as text and leads to the route given on opening; 1 leads to the list of
// funds.
it.each([
  [{ errorCode: '0' }, ['vuelta']],
  [{ errorCode: 1 }, ['banca.cuentaComitente.listado', { consultaFci: true }]],
  // The survey may not have reached the bank: the customer stays and can send it again.
  [null, ['banca.inversiones']],
])('a survey answered with %o leads to %j', async (respuesta, destino) => {
  const { ctrl, responder, navigation } = await pantalla(EncuestaInversionesCtrl, { route: 'vuelta' });
  await responder('/encuesta', { encuesta: { preguntas: [{ id: 9 }, { id: 2 }] } });
  // Set in the order 2, 9, but the answers must follow the questions, 9 before 2. The option 0
  // must be sent as well, not taken for a missing answer.
  ctrl.opts.set(2, 20).set(9, 0);
  void ctrl.enviarEncuesta();
  expect((await responder('/actualizarEncuesta', respuesta)).body).toEqual({
    respuestas: [
      { id: 9, opts: 0 },
      { id: 2, opts: 20 },
    ],
  });
  // Going back comes after the answer in all three cases, and exactly one navigation is expected
  // in total.
  ctrl.volverAtras();
  expect(navigation.go.mock.calls).toEqual([destino]);
});
