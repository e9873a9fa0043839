/*
 * Tests the filter functions on their own, then the whole log screen against a fake backend. The
 * screen tests start from `registro`, which renders the screen and answers its first request, so
 * each begins with a loaded or a refused list.
 */
import { describe, expect, it } from 'vitest';
import { settled, show, testApp } from '../../testing/app';
import { FiltroRegistro, consultaDe, errorDeMontos, estaCompleto } from './filtro-registro';
import { RegistroOperacionCtrl } from './registro-operaciones.ctrl';

describe('the filter', () => {
  const dias = { fechaDesde: '2026-04-01', fechaHasta: '2026-04-02' };

  it.each<[FiltroRegistro, boolean]>([
    [{ idOperacion: 7 }, true],
    [{ ...dias, idOperacion: null, montoDesde: 5 }, false],
    [{ fechaDesde: '2026-04-01', idEstadoOperacion: 10 }, false],
    [{ ...dias, idTipoOperacion: '' }, true],
    [{ ...dias, montoDesde: 5, montoHasta: 6 }, true],
  ])('%j is enough: %s', (filtro, completo) => expect(estaCompleto(filtro)).toBe(completo));

  // Both null and 0 count as a missing amount, and equal amounts are a valid range.
  it.each([
    [6, 5, 'El monto desde no debe superar al monto hasta'],
    [5, null, 'Debe ingresar el monto hasta'],
    [0, 500, 'Debe ingresar el monto desde'],
    [5, 5, undefined],
  ])('from %s to %s: %s', (montoDesde, montoHasta, error) => expect(errorDeMontos({ montoDesde, montoHasta })).toBe(error));

  // Buenos Aires is three hours behind UTC, hence 03:00. `toEqual` ignores undefined properties,
  // so the dropped codes and the zero amount need no mention.
  it('sends each day as its start in Buenos Aires, and nothing for "Todos"', () => {
    expect(consultaDe({ ...dias, idTipoOperacion: '', idEstadoOperacion: '', montoDesde: 0 })).toEqual({
      fechaDesde: '2026-04-01T03:00:00.000Z',
      fechaHasta: '2026-04-02T03:00:00.000Z',
    });
  });
});

/**
 * The user is a company operator with the right 'verDetalle' but not 'verDetalleHaberes'.
 * `responder` fails unless exactly one open request matches the path, then waits and renders
 * again, so that a test can read the result at once.
 */
async function registro(body: object, status = 200) {
  const permisos = [{ componente: 'modelosOrdenesFrecuentes', funcion: 'verDetalle' }];
  const app = testApp({ user: { tipo: 'empresa', token: 'abc', cuentas: [], permisos } });
  const screen = await show(RegistroOperacionCtrl);
  const responder = async (path: string, body: object, status: number) => {
    app.backend.expectOne(({ url }) => url.includes(path)).flush(body, { status, statusText: 'x' });
    await settled();
    screen.detectChanges();
  };
  await responder('/registro', body, status);
  return { ...app, ctrl: screen.componentInstance, element: screen.nativeElement as HTMLElement, responder };
}

// The ids are the positions in the array. Ascending gives 2 (999,99), then 0 and 3 (equal), then 1
// (null). Descending moves 2 behind the equal pair, while 1 stays last.
it('sorts by amount both ways; equal ones keep their order, and an unreadable one goes last', async () => {
  const operaciones = ['1.000,50', null, '999,99', '1.000,50'].map((importeTotal, idOperacion) => ({ idOperacion, importeTotal }));
  const { ctrl } = await registro({ operaciones });
  const ordenar = () => (ctrl.ordenar(), ctrl.listado.items.map(({ idOperacion }) => idOperacion).join(''));
  expect([ordenar(), ordenar()]).toEqual(['2031', '0321']);
});

// A rejected operation offers a notice instead of documents, even with terms. An accepted one
// without terms offers nothing here, and one in process shows its terms button under the given
// name.
it.each<[object, string[]]>([
  [{ estadoDescripcion: 'Rechazada', admiteTyC: true }, ['Comprobante no disponible.Ingrese en su Banca Internet.']],
  [{ estadoDescripcion: 'Aceptada' }, []],
  [{ estadoDescripcion: 'En procesamiento', admiteTyC: true, nombreLinkTyC: 'Condiciones' }, ['Condiciones']],
])('a record with %j offers %j', async (operacion, ofrecido) => {
  const { element } = await registro({ operaciones: [operacion] });
  expect([...element.querySelectorAll('.fila-acciones > *')].map(({ textContent }) => textContent.trim())).toEqual(ofrecido);
});

// Kinds 10 and '16' are payroll, one as a number and one as text. All three rows are clicked, but
// only the third may send a request, '/detalle/2/5'. Its refusal gives one popup and leaves the
// three rows in place.
it('keeps a payroll from an operator without its right, and the list when a detail is refused', async () => {
  const operaciones = [10, '16', 5].map((idTipoOperacion, idOperacion) => ({ idOperacion, idTipoOperacion }));
  const { element, responder, popups } = await registro({ operaciones });
  element.querySelectorAll<HTMLElement>('.fila').forEach((fila) => fila.click());
  await responder('/detalle/2/5', { codigoError: -4, mensaje: 'Sin detalle' }, 400);
  expect([popups.failure.mock.calls.length, element.querySelectorAll('.fila').length]).toEqual([1, 3]);
});

// The reason in `mensajeError` goes before `mensaje`. With the code -4, the text for an empty
// result goes before both.
it.each([
  [{ mensajeError: 'En mantenimiento', mensaje: 'Otro' }, 'En mantenimiento'],
  [{ codigoError: -4, mensajeError: 'Otro' }, 'No se encontraron operaciones para el filtro seleccionado.'],
])('a load refused with %j reads "%s"', async (body, dicho) => {
  expect((await registro(body, 400)).element.querySelector('.vacio span')!.textContent).toBe(dicho);
});
