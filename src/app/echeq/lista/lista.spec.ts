/*
 * Tests the cheque lists: the operations offered for a cheque, ticking, the filter, the parameters
 * brought back from an operation, and answers that fail or come late. `pantalla` opens the screen
 * with a state and its parameters, and `responder` answers a pending request, picked by a piece of
 * its URL. Most tests then call the controller or click a button, and look at what `navigation`
 * and `popups` received. A few cases call the plain functions without a screen.
 */
import { describe, expect, it } from 'vitest';
import { isHeldBack, settled } from '../../../testing/app';
import { pantalla, unCheque } from '../../../testing/echeq';
import type { Cheque } from '../cheque';
import { GENERADOS, RECIBIDOS } from '../operacion';
import { accionesDelEmisor, accionesDelTenedor, accionesPara } from './acciones';
import { EcheqListaCtrl } from './echeq-lista.ctrl';
import { FiltroCheques, faltaEn, filtroInicial, ultimoMes } from './filtro-cheques';

const textos = (botones: HTMLElement[]) => botones.map(({ textContent }) => textContent.trim());

/**
 * Opens the received cheques in ACTIVO and answers the first request. `mas` adds other fields to
 * that answer, such as `msgNoAptoEndoso`.
 */
async function recibidos(cheques: Cheque[], mas = {}) {
  const lista = await pantalla(EcheqListaCtrl, RECIBIDOS, { filterState: 'ACTIVO' });
  await lista.responder('/chequesRecibidosV2', { cheques, ...mas });
  return lista;
}

// The last two arrays of a row are the buttons for the holder and for the issuer. In RECHAZADO the
// flags decide: `chequeAcordado` outweighs `solicitandoAcuerdo`, and with it, or with
// `certificadoEmitido`, neither side is offered anything. In PAGADO, `aptoDeposito` alone doesn't
// bring a button back.
it.each<[string, Partial<Cheque>, string[], string[]]>([
  ['ACTIVO', {}, ['Endosar'], ['Solicitar Devolución']],
  ['ACTIVO-PENDIENTE', {}, ['Repudiar', 'Recibir'], []],
  ['RECHAZADO', { onp: true }, [], ['Solicitar Acuerdo']],
  ['RECHAZADO', { solicitandoAcuerdo: true }, ['Rechazar Acuerdo', 'Aceptar Acuerdo'], ['Anular Acuerdo']],
  ['RECHAZADO', { solicitandoAcuerdo: true, chequeAcordado: true }, [], []],
  ['RECHAZADO', { certificadoEmitido: true }, [], []],
  ['PAGADO', { aptoDeposito: true }, [], []],
])('%s with %j offers its holder %j and its issuer %j', (descripcion, marcas, ...ofrecidas) => {
  const cheque = unCheque({ estado: { descripcion }, ...marcas });
  // `ofrecidas` gathers both expected arrays, the holder's first, so the two tables have to run in
  // that order.
  const acciones = [accionesDelTenedor, accionesDelEmisor].map((tabla) => accionesPara(tabla, [cheque]).map(({ texto }) => texto));
  expect(acciones).toEqual(ofrecidas);
});

describe('ticking received cheques', () => {
  it('gathers those to deposit, in the currency of the first', async () => {
    // `mas` is spread last, so it overrides the defaults: `a` and `b` are alike, `dolar` has
    // another currency, and `otro` can't be deposited.
    const [a, b, dolar, otro] = [{}, {}, { moneda: '840' }, { aptoDeposito: false }].map((mas, i) =>
      unCheque({ chequeId: `${i}`, moneda: '032', aptoDeposito: true, aptoEndoso: true, ...mas }),
    );
    const { ctrl, botones, navigation } = await recibidos([a, b, dolar, otro]);
    // The order matters. `otro` comes first and must not end up in the selection, `b` then sets
    // the currency, `dolar` is turned down and `a` joins. That leaves 2 selected, handed on as [b,
    // a] in the order of ticking, while `dolar` stays visible.
    [otro, b, dolar, a].forEach((cheque) => ctrl.setCheckbox(cheque));
    expect([ctrl.titulo, ctrl.visibles, textos(botones('[pie]'))]).toEqual(['2  cheques seleccionados', [a, b, dolar], ['Depositar']]);
    botones('[pie]')[0].click();
    expect(navigation.go).toHaveBeenCalledWith('banca.echeq.depositar-multiples', expect.objectContaining({ cheque: [b, a] }));
    // With cheques selected, going back only clears the selection: all four show again, `dolar`
    // can be ticked, and the single navigation is still the one to the deposit.
    ctrl.goToBackOrResetSelection();
    expect([ctrl.visibles.length, ctrl.puedeTildar(dolar), navigation.go.mock.calls.length]).toEqual([4, true, 1]);
  });

  it('offers custody of a dollar cheque in the bar, not in its row', async () => {
    const cheque = unCheque({ aptoCustodia: true });
    const { ctrl, botones, screen } = await recibidos([cheque]);
    ctrl.alternarFila(cheque);
    // The row was opened by calling the controller, not by an event in the page, so the view is
    // refreshed before its buttons are read.
    screen.detectChanges();
    await screen.whenStable();
    expect(isHeldBack(botones('.fila-acciones')[1])).toBe(true);
    // Ticking takes the row's own buttons away, hence the 0, and the same operation is then looked
    // up in the bar.
    ctrl.setCheckbox(cheque);
    expect([botones('.fila-acciones').length, isHeldBack(botones('[pie]')[1])]).toEqual([0, false]);
  });
});

// With `aptoEndoso` false the notice is the text that came in the answer as `msgNoAptoEndoso`.
// With true, the cheque's `chequeCaracter` is enough to stop the endorsement, with a text of its
// own.
it.each([
  [false, 'Sin endosos'],
  [true, 'No es posible endosar este echeq "No a la Orden"'],
])('a cheque not to order, with aptoEndoso %s, is not endorsed: %s', async (aptoEndoso, aviso) => {
  const cheque = unCheque({ aptoEndoso, chequeCaracter: 'NO A LA ORDEN' });
  const { ctrl, botones, popups, navigation } = await recibidos([cheque], { msgNoAptoEndoso: 'Sin endosos' });
  ctrl.setCheckbox(cheque);
  botones('[pie]')[0].click();
  expect(popups.inform).toHaveBeenCalledWith(expect.stringContaining(aviso));
  expect(navigation.go).not.toHaveBeenCalled();
});

// The dot in "1.500" separates thousands, so the amount is fifteen hundred. An amount that can't
// be read, or null, shows nothing and stops the operation with a notice.
it.each([
  ['1.500', '$ 1.500,00', true],
  ['n/d', '', false],
  [null, '', false],
])('a cheque over %j shows "%s", and can be acted on: %s', async (monto, importe, sigue) => {
  // `mostrarAcciones` opens the row from the start, so its buttons are there without a click.
  const { element, botones, popups, navigation } = await recibidos([
    unCheque({ monto: monto!, moneda: '032', aptoEndoso: true, mostrarAcciones: true } as object),
  ]);
  expect(element.querySelector('echeq-fila strong')?.textContent ?? '').toBe(importe);
  botones('.fila-acciones')[0].click();
  // Exactly one of the two mocks is called once: `Number` turns the expected flag into that count
  // of calls.
  expect([navigation.go.mock.calls.length, popups.inform.mock.calls.length]).toEqual([Number(sigue), Number(!sigue)]);
});

// Received cheques in ACTIVO show at once but are requested again all the same; the next two rows
// use what was brought back and ask for nothing. The parameter `nada` isn't one that the list
// reads, so the last row behaves like a return without cheques.
it.each([
  [RECIBIDOS, 'ACTIVO', 'chequesRecibidos', ['codigoEstado=ACTIVO'], 1],
  [RECIBIDOS, 'CUSTODIA', 'chequesRecibidos', [], 1],
  [GENERADOS, 'ACTIVO', 'chequesGenerados', [], 1],
  [GENERADOS, 'RECHAZADO', 'nada', ['codigoEstado=RECHAZADO'], 0],
])('back on %s in %s with %s, it asks for %j, and shows %i at once', async (state, filterState, param, consultas, visibles) => {
  const { backend, ctrl } = await pantalla(EcheqListaCtrl, state, { filterState, [param]: [unCheque()] });
  expect(backend.match(({ url }) => url.endsWith('V2')).map(({ request }) => request.params.toString())).toEqual(consultas);
  expect(ctrl.visibles.length).toBe(visibles);
});

it('an overtaken answer changes nothing', async () => {
  const { ctrl, responder } = await pantalla(EcheqListaCtrl, RECIBIDOS);
  // Neither call is awaited, because both requests have to be pending before the first answer
  // comes.
  void ctrl.setEstado('ACTIVO');
  void ctrl.setEstado('CUSTODIA');
  await responder('CUSTODIA', {});
  // ACTIVO was asked for first but is answered last, so neither its cheque nor its
  // `excedeLimiteBM` may reach the list, which already belongs to CUSTODIA.
  await responder('ACTIVO', { cheques: [unCheque()], excedeLimiteBM: true });
  expect([ctrl.visibles, ctrl.respuesta]).toEqual([[], {}]);
});

describe('the filter', () => {
  // For 31 May, one month before the 1st is 2026-04-01, and 30 days more give 2026-05-01. For 15
  // January, 2025-12-01 and 14 days more give 2025-12-15, across the end of the year.
  it.each([
    ['2026-05-31', '2026-05-01'],
    ['2026-01-15', '2025-12-15'],
  ])('a state picked on %s looks back to %s', (hoy, desde) => expect(ultimoMes('ACTIVO', hoy).fechaEmisionDesde).toBe(desde));

  // The first row lacks two things, and the payment range is reported because `faltaEn` looks at
  // the ranges before the beneficiary. The issue range is complete in each row, as `filtroInicial`
  // fills it in.
  it.each<[Partial<FiltroCheques>, string | undefined]>([
    [{ pago: { desde: '2026-01-01' }, tipoIdentificador: '1' }, 'Completar la "Fecha de pago"'],
    [{ tipoIdentificador: '2' }, 'Completar el "Beneficiario"'],
    [{ numIdentificador: '27200000019' }, 'Completar el "Beneficiario"'],
    [{ numIdentificador: '' }, undefined],
  ])('%j: %s', (filtro, falta) => expect(faltaEn({ ...filtroInicial('ACTIVO'), ...filtro })).toBe(falta));

  // Loads one cheque in CUSTODIA, then runs a filter for ACTIVO that is refused with a 400.
  // `consulta` is the query string of the refused request, so a test can check both what was sent
  // and what was left on the screen.
  async function filtrar(state: string, filtro: Partial<FiltroCheques> = {}) {
    const lista = await pantalla(EcheqListaCtrl, state, { filterState: 'CUSTODIA' });
    await lista.responder('V2', { cheques: [unCheque()] });
    // The open filter edits `copia`, so writing to it stands for filling in the form. `filtro` is
    // spread last and can replace the fixed dates.
    lista.ctrl.filtro.copia = { ...filtroInicial('ACTIVO'), emision: { desde: '2026-01-01', hasta: '2026-01-02' }, ...filtro };
    lista.ctrl.filtro.abierto = true;
    lista.ctrl.ejecutarFiltroDeListado();
    const { params } = await lista.responder('V2', { codigoError: '-1', mensaje: 'X' }, 400);
    // The refusal has to be handled to the end before the mocks and the controller are read.
    await settled();
    return { ...lista, consulta: params.toString() };
  }

  it('of the issued cheques sends beneficiary and accounts, and tells code -1 with "OK"', async () => {
    const cuentasSeleccionadas = [{ id: '5' }, { id: '6' }] as FiltroCheques['cuentasSeleccionadas'];
    const { consulta, popups } = await filtrar(GENERADOS, {
      tipoIdentificador: '2',
      numIdentificador: '27200000019',
      cuentasSeleccionadas,
    });
    // The payment range is empty and leaves no trace in the query, while each account adds an
    // `idCuenta` of its own.
    expect(consulta).toBe(
      'codigoEstado=ACTIVO&fechaEmisionDesde=2026-01-01&fechaEmisionHasta=2026-01-02&documentoTipo=2&documento=27200000019&idCuenta=5&idCuenta=6',
    );
    expect(popups.getAlert).toHaveBeenCalledWith('X', 'Aviso', [{ text: 'OK' }]);
  });

  it('brought back with its cheques opens with its values', async () => {
    const filtro = { ...filtroInicial('CUSTODIA'), pago: { desde: '2026-01-01', hasta: '2026-01-02' } };
    const { ctrl } = await pantalla(EcheqListaCtrl, RECIBIDOS, { filterState: 'CUSTODIA', filtro, chequesRecibidos: [unCheque()] });
    // `abrir` fills `copia` from the filter in force, so the values that came as parameters have
    // to appear there.
    ctrl.filtro.abrir();
    expect(ctrl.filtro.copia).toEqual(filtro);
  });

  it('is taken away without a question where no state was chosen, and a first failure can be asked for again in its place', async () => {
    const { ctrl, element, backend, botones, responder, popups } = await pantalla(EcheqListaCtrl, RECIBIDOS);
    ctrl.filtro.abrir();
    ctrl.quitarFiltro();
    expect([ctrl.filtro.abierto, backend.match(({ url }) => url.endsWith('V2'))]).toEqual([false, []]);
    void ctrl.setEstado('ACTIVO');
    await responder('V2', { mensaje: 'Hoy no' }, 400);
    // The list has nothing to show yet, so the message takes its place on the screen and no popup
    // repeats it. The button inside `app-vacio` then sends the request again.
    expect([element.textContent, popups.failure.mock.calls]).toEqual([expect.stringContaining('Hoy no'), []]);
    botones('app-vacio')[0].click();
    await settled();
    await responder('V2', { cheques: [unCheque()], excedeLimiteBM: true });
    expect([ctrl.visibles.length, ctrl.respuesta?.excedeLimiteBM]).toEqual([1, true]);
  });

  it('that is refused stays open over the cheques that were there', async () => {
    const { ctrl, popups } = await filtrar(RECIBIDOS);
    expect([ctrl.filtro.abierto, popups.failure.mock.calls.length, ctrl.visibles.length]).toEqual([true, 1, 1]);
    // `vigente` has to keep describing the cheques on show, so a refused filter doesn't replace
    // it.
    expect(ctrl.filtro.vigente).toEqual(filtroInicial('CUSTODIA'));
  });
});
