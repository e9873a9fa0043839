/*
 * Checks the query built from the filter, the reset on a change of type, and the texts that the
 * list shows for failed or empty answers. The last two render the real screens, and the list gets
 * its filter as a screen parameter.
 */
import { expect, it } from 'vitest';
import { enviar, settled, show, testApp } from '../../testing/app';
import { ConsultaCtrl } from './consulta.ctrl';
import { FiltroResumen, consultaDe, tarjetas } from './filtro-resumen';
import { ResumenCtrl } from './resumen.ctrl';

const user = { tipo: '1', token: 'abc' };
const deVisa = { tarjeta: tarjetas[1], desde: '2023-09', hasta: '2024-02' } as FiltroResumen;

// February 2024 ends on the 29th. In the second case the months are in reverse, from September to
// February 2023, and the query still runs from 1 February to 30 September.
it.each([
  [deVisa, { codTipo: '2', fechaDesde: '20230901', fechaHasta: '20240229' }],
  [
    { ...deVisa, tarjeta: undefined, cuenta: { id: '7' } as never, hasta: '2023-02' },
    { numeroCuenta: '7', codTipo: '0', fechaDesde: '20230201', fechaHasta: '20230930' },
  ],
])('statements are asked for by whole months', (filtro, consulta) => {
  expect(consultaDe(filtro)).toEqual(consulta);
});

it('another kind of statement starts the filter over; the first choice and the same one do not', async () => {
  testApp({ user });
  const screen = await show(ResumenCtrl);
  const ctrl = screen.componentInstance;
  ctrl.elegirTipo('Tarjetas');
  ctrl.data.tarjeta = tarjetas[0];
  ctrl.elegirTipo('Tarjetas');
  expect(ctrl.data.tarjeta).toBe(tarjetas[0]);
  ctrl.elegirTipo('Cuentas');
  expect(ctrl.data).toMatchObject({ tarjeta: undefined, desde: undefined, hasta: undefined });
  // The test changed `data` directly and not through an event of the template, so the view has to
  // be marked for checking.
  screen.changeDetectorRef.markForCheck();
  expect(await enviar(screen)).toBe('Completar “Cuenta” para continuar.');
});

// A message from the bank is shown as it is, and a refusal without a body gets a general text. The
// code -4 and a successful answer without documents read the same.
it.each([
  [400, { mensaje: 'Fuera de servicio' }, 'Fuera de servicio'],
  [400, null, 'Momentáneamente'],
  [400, { codigoError: -4 }, 'No existen resumenes disponibles.'],
  [200, {}, 'No existen resumenes disponibles.'],
])('an answer %i with %j reads "%s"', async (status, body, text) => {
  const { backend } = testApp({ user, params: { data: deVisa } });
  const screen = await show(ConsultaCtrl);
  backend.expectOne(({ url }) => url.endsWith('/getResumenes')).flush(body, { status, statusText: '-' });
  await settled();
  screen.detectChanges();
  expect((screen.nativeElement as HTMLElement).textContent).toContain(text);
});
