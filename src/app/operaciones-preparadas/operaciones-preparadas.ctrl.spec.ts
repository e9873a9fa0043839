/*
 * Drives the list screen against a fake backend, from the entry parameters to the request, the
 * text shown and the navigation that follows. `lista` opens the screen, which sends its first
 * request at once, and `responder` answers whichever request is open. A test therefore starts an
 * action without awaiting it, answers, and then looks at the outcome. The clock stands still,
 * because the requested ranges are counted from the current moment.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { settled, show, testApp } from '../../testing/app';
import { NO_LONGER_PREPARED, takeDone } from '../core/http/lost-answer';
import { OperacionesPreparadasCtrl } from './operaciones-preparadas.ctrl';

const AHORA = Date.parse('2026-04-28T15:00:00Z');
const enDias = (dias: number) => AHORA + dias * 86_400_000;
const filtro = { fechaDesde: '2026-04-01', fechaHasta: '2026-04-02', estado: 6 };
const firmable = { idOperacion: 1, aptaFirma: true, operadorPerteneceAEsquema: true, operadorTienePermisoDeFirma: true };
const activable = { idOperacion: 2, aptaActivacion: true, descripcion: '<i>Pago</i>', monedaSimbolo: 'U$S', importeTotal: '1.000,00' };

// Only `Date` is faked, so real timers still run while a test waits for the screen to settle.
beforeEach(() => void vi.useFakeTimers({ now: AHORA, toFake: ['Date'] }));
afterEach(() => void vi.useRealTimers());

async function lista(params: object = {}, operadorFirmante = true) {
  const app = testApp({ user: { tipo: 'empresa', token: 'abc', cuentas: [], operadorFirmante }, params });
  const screen = await show(OperacionesPreparadasCtrl);
  /** Answers the only open request, and returns its path. */
  const responder = async (body: object | null, status = 200) => {
    await settled();
    // `expectOne` throws unless exactly one request is open, so each answer also proves that
    // nothing was sent twice.
    const sent = app.backend.expectOne(() => true);
    sent.flush(body, { status, statusText: 'x' });
    await settled();
    screen.detectChanges();
    return sent.request.urlWithParams.split('/privado/operaciones/')[1];
  };
  return { ...app, ctrl: screen.componentInstance, responder, texto: () => (screen.nativeElement as HTMLElement).textContent };
}

// The text 'false' and an operator who does not sign both lead to the usual range. A filter wins
// over `verificarFiltro`, and `filtroEstado` wins over a filter. The days of a filter start at
// 03:00 UTC, while the other ranges keep the time of the fixed clock.
it.each<[object, boolean, string]>([
  [{ verificarFiltro: 'false' }, true, `${enDias(-1)}/${enDias(5)}`],
  [{ verificarFiltro: true }, false, `${enDias(-1)}/${enDias(5)}`],
  [{ verificarFiltro: true }, true, `${enDias(-10)}/${enDias(95)}?estado=2&estado=3&estado=5`],
  [{ verificarFiltro: true, filtro }, true, `${Date.parse('2026-04-01T03:00Z')}/${Date.parse('2026-04-02T03:00Z')}?estado=6`],
  [{ filtro: { ...filtro, estado: '' } }, true, `${Date.parse('2026-04-01T03:00Z')}/${Date.parse('2026-04-02T03:00Z')}`],
  [{ filtroEstado: 'activacion', filtro }, true, `${enDias(-85)}/${enDias(95)}`],
])('entered with %j, by a signer (%s), it makes one request', async (params, firmante, consulta) => {
  const { responder } = await lista(params, firmante);
  expect(await responder([])).toBe(`operacionesPendientes/${consulta}`);
});

// An empty list and a refusal with code -4 are read as "no operations", the latter in the bank's
// words. In the third case the answer holds an operation, but none to activate. An empty body with
// status 200 counts as a failure, not as an empty list.
it.each<[object, object | null, number, string]>([
  [{}, [], 200, 'Usted no posee operaciones preparadas'],
  [{}, { codigoError: -4, mensaje: 'Sin datos' }, 400, 'Sin datos'],
  [{ filtroEstado: 'activacion' }, [firmable], 200, 'No hay operaciones para activación'],
  [{ filtroEstado: 'activacion' }, {}, 400, 'Momentáneamente'],
  [{}, null, 200, 'Momentáneamente'],
])('entered with %j and answered %j (%i), it reads "%s"', async (params, body, status, dicho) => {
  const { responder, texto } = await lista(params);
  await responder(body, status);
  expect(texto()).toContain(dicho);
  expect(texto()).not.toContain('Operaciones a la vista');
});

it('shows what a second try brings, with its filter in force', async () => {
  const { ctrl, responder } = await lista();
  await responder({}, 500);
  // Retries through the list itself and not through `quitar`, the method that sent the failed
  // request.
  ctrl.listado.pedirSiFalta();
  await responder([firmable]);
  expect([ctrl.bandeja.visibles, ctrl.filtro.aplicado]).toEqual([[firmable], false]);
});

describe('with operations on the list', () => {
  // `verificarFiltro` matters beyond the first request: it must come back in the parameters of a
  // later step. The view is still that of all operations, so `operaciones` holds both, the
  // signable one first.
  async function cargada() {
    const app = await lista({ verificarFiltro: true });
    await app.responder([firmable, activable]);
    return { ...app, operaciones: app.ctrl.bandeja.visibles };
  }

  it('keeps the list and its ticks after a refused filter, and the view after an answered one', async () => {
    const { ctrl, responder, popups, operaciones } = await cargada();
    // The tick switches to the activation view, which is why just one of the two operations is
    // visible below.
    ctrl.alternar(operaciones[1]);
    void ctrl.filtrar();
    await responder({ mensaje: 'No' }, 400);
    expect([popups.failure.mock.calls.length, ctrl.bandeja.visibles, ctrl.seleccion.items]).toEqual([1, [activable], [activable]]);

    // This filter has no status, so the answer keeps the activation view: of the two operations
    // received, number 3 alone shows.
    void ctrl.filtrar();
    await responder([firmable, { ...activable, idOperacion: 3 }]);
    expect(ctrl.bandeja.visibles.map(({ idOperacion }) => idOperacion)).toEqual([3]);
  });

  // The refusal may come as the text 'false' with status 200, and an empty answer lets the signing
  // go on. `veces` is 0 or 1, so each case expects either a navigation or a failure popup, never
  // both.
  it.each<[object | null, number, number]>([
    [{ esAptoFirma: 'false', mensaje: 'Excede su límite' }, 200, 0],
    [{ mensaje: 'No' }, 400, 0],
    [null, 200, 1],
  ])('after the aptitude check answers %j (%i) it goes on to sign %i times', async (body, status, veces) => {
    const { ctrl, responder, popups, navigation, operaciones } = await cargada();
    ctrl.alternar(operaciones[0]);
    // The second call imitates a double tap. If it also sent a check, `expectOne` would fail.
    void ctrl.pasos.firmarVarias(ctrl.seleccion.items);
    void ctrl.pasos.firmarVarias(ctrl.seleccion.items);
    await responder(body, status);
    expect([navigation.go.mock.calls.length, popups.failure.mock.calls.length, ctrl.seleccion.items]).toEqual([
      veces,
      1 - veces,
      [firmable],
    ]);
    // These parameters reopen the list as it was.
    for (const [, paso] of navigation.go.mock.calls) expect(paso).toMatchObject({ verificarFiltro: true });
  });

  it('asks before activating, in plain text and each amount in its currency, and sends nothing on "Cancelar"', async () => {
    const { ctrl, popups, backend, operaciones } = await cargada();
    popups.answer = false;
    ctrl.alternar(operaciones[1]);
    await ctrl.activarSeleccionadas();
    // The question is parsed as markup, as a popup would. Were the description not escaped, `<i>`
    // would turn into an element and vanish from `textContent`.
    const pregunta = Object.assign(document.createElement('p'), { innerHTML: popups.confirm.mock.calls.flat()[0] });
    expect(pregunta.textContent).toContain('<i>Pago</i>Nro: 2 - U$S 1.000,00');
    // Fails if a request is still open, so it shows that declining sent nothing.
    backend.verify();
  });

  const item = (icono: string | number) => ({ mensaje: { mensaje: 'Texto', icono } });
  // The null entry is dropped and the one without a message becomes `sinRespuesta`, so five
  // entries give four results. A single object is treated as a list of one. An empty list and a
  // 504 leave the outcome open and point to "Últimos Movimientos", whereas a 400 with a reason
  // shows that reason.
  it.each<[object | null, number, object]>([
    [[item(0), {}, null, item('1'), item('2')], 200, { varios: [{ icono: '0' }, { sinRespuesta: true }, { icono: '1' }, { icono: '2' }] }],
    [[], 200, { icono: '1', mensaje: expect.stringContaining('Últimos Movimientos') }],
    [item('0'), 200, { varios: [{ icono: '0' }] }],
    [{ mensaje: 'Fuera de horario' }, 400, { icono: '1', mensaje: 'Fuera de horario' }],
    [null, 504, { icono: '1', mensaje: expect.stringContaining('Últimos Movimientos') }],
  ])('hands over what an activation answered with %j (%i) came to', async (body, status, resultado) => {
    const { ctrl, responder, navigation, operaciones } = await cargada();
    ctrl.alternar(operaciones[1]);
    void ctrl.activarSeleccionadas();
    await responder(body, status);
    // `toMatchObject` compares the lengths of arrays, so this also requires exactly one
    // navigation.
    expect(navigation.go.mock.calls).toMatchObject([['banca.operacionespreparadas.detalle', { resultado }]]);
    expect(takeDone(), 'where to look should the result not show').toBe(NO_LONGER_PREPARED);
  });
});
