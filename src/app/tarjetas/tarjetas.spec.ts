/*
 * Checks the card screens by opening a controller with `openScreen`, replying to its requests and
 * looking at the page, the controller's state or the mocked navigation and popups. `answer` finds
 * a pending request by a part of its path, replies with the given body and status, and resolves to
 * the body that was sent, so one call can both feed the screen and check the request. Actions that
 * wait for the server are started with `void`, since awaiting them before `answer` would block the
 * test. Navigation is a mock, so a screen stays usable after it has "left".
 */
import type { Type } from '@angular/core';
import { describe, expect, it } from 'vitest';
import { openScreen } from '../../testing/screen';
import type { Cuenta } from '../core/user/user.model';
import { CuentaPrincipalDetalleCtrl } from './cuenta-principal/cuenta-principal-detalle.ctrl';
import { ModificarCuentaPrincipalCtrl } from './cuenta-principal/modificar-cuenta-principal.ctrl';
import { DenunciaDebitoCtrl } from './denuncia/denuncia-debito.ctrl';
import { DetalleTarjetasCtrl } from './detalle/detalle-tarjetas.ctrl';
import { HabilitarPlasticoCtrl } from './habilitar/habilitar-plastico.ctrl';
import { CambioLimiteDebito, montoOfrecido, solicitudDe } from './limites/cambio-limite';
import { DetalleLimiteCtrl } from './limites/detalle-limite.ctrl';
import { TarjetasCtrl } from './listado/tarjetas.ctrl';
import { MovimientosDebitoCtrl } from './movimientos-debito/movimientos-debito.ctrl';
import { ReposicionDetalleCtrl } from './reposicion/reposicion-detalle.ctrl';
import { ReposicionListaCtrl } from './reposicion/reposicion-lista.ctrl';
import { MOTIVO_VALIDO, ultimosNrosDe } from './reposicion/reposicion';
import { SolicitarStopDebitCtrl } from './stop-debit/solicitar-stop-debit.ctrl';
import { StopDebitDetalleCtrl } from './stop-debit/stop-debit-detalle.ctrl';

/**
 * The order matters: 'b' has the lowest kind if '2' and '10' are compared as numbers, while as
 * text '10' would come first. 'c' has the same kind as 'b' but stands later and has no currency,
 * and the tests expect 'b'.
 */
const cuentas = [{ id: 'a', tipo: '10', moneda: '2' }, { id: 'b', tipo: '2', moneda: '1' }, { id: 'c', tipo: '2' }] as Cuenta[]; // prettier-ignore
const firma = { tipoSegundoFactor: 'SIN_SEGUNDO_FACTOR' };
/**
 * A creation that went well. The id and the challenge come in separate parts, which the screens
 * join as `{ idOperacion: 7, tipoSegundoFactor: 'SIN_SEGUNDO_FACTOR' }` for the signing screen.
 */
const creada = { crearResponse: { idOperacion: 7 }, solicitarFirmaResponse: { errorCode: '0', firma } };

describe('the card list', () => {
  // An empty list of destinations means that the tap must lead nowhere. The same 'MA' does nothing
  // for a person and opens the movements for a company, whose unknown 'ZZ' is treated as cabal.
  it.each([
    ['persona', 'VI', ['banca.tarjetas-detalle.ultimos visa']],
    ['persona', 'MY', ['banca.tarjeta-cabal-menu cabal']],
    ['persona', 'MA', []],
    ['persona', 'cb', []],
    ['empresa', 'MA', ['banca.tarjetas-detalle.ultimos masterCard']],
    ['empresa', 'CB', ['banca.tarjetas-detalle.ultimos cabal']],
    ['empresa', 'ZZ', ['banca.tarjetas-detalle.ultimos cabal']],
  ])("a %s's tap on %s leads to %j", async (tipo, codigoProducto, destinos) => {
    const { element, answer, navigation } = await openScreen(TarjetasCtrl, { user: { tipo } });
    await answer('/resumenBuzon', { tarjetas: [{ codigoProducto, cuentaProducto: '123456789' }] });
    // With `?.` in place of `!`, the rows that expect no navigation would pass even if no card was
    // drawn. This way a missing card throws.
    element.querySelector<HTMLElement>('.plastico')!.click();
    expect(navigation.go.mock.calls.map(([state, params]) => `${state} ${params.tipo}`)).toEqual(destinos);
  });

  // Refusals arrive with status 200 as well as 400, and under two sets of field names. Code -4
  // gets the screen's own words instead of 'Nada', another code shows the bank's message followed
  // by the retry label, and without a message the general text appears.
  it.each([
    [{ codigoError: '-4', mensaje: 'Nada' }, 400, /no dispone de la información/],
    [{ errorCode: 3, errorMessage: 'Cerrado' }, 200, /^CerradoReintentar$/],
    [{ codigoError: 3 }, 400, /^Momentáneamente/],
    [null, 503, /^Momentáneamente/],
  ])('tells of %j', async (body, status, texto) => {
    const { element, answer } = await openScreen(TarjetasCtrl);
    await answer('/resumenBuzon', body, status);
    // A page without `.vacio` gives blank text, which matches none of the patterns, so the test
    // fails with a readable difference.
    expect(element.querySelector('.vacio')?.textContent ?? '').toMatch(texto);
  });

  // Of these types just '80' cuts the actions down to one line; a company with no document type
  // gets the same ten as '01'.
  it.each([
    ['80', 1],
    [null, 10],
    ['01', 10],
  ])('a company of document type %s has %i lines of actions', async (bupAdherenteTipoDocumento, lineas) => {
    const { ctrl } = await openScreen(TarjetasCtrl, { user: { tipo: 'empresa', bupAdherenteTipoDocumento } });
    expect(ctrl.acciones).toHaveLength(lineas);
  });
});

describe("an account's detail", () => {
  const abrir = (tipo: string) => openScreen(DetalleTarjetasCtrl, { params: { nroCuenta: '9', tipo, tab: 'ultimos' } });
  // One card with movements, beside a null and a card with an empty list. The screen has to get
  // past both and open that card without a tap.
  const tarjetas = [{ numTarjeta: '9', movimientos: [{ nombreLocal: 'SU PAGO' }] }, null, { numTarjeta: '41111', movimientos: [] }];

  // Mastercard is requested through cabal's path but shown like Visa: the payment is left out and
  // a total appears. Cabal does the opposite, so the path and the look can't hang on one
  // condition.
  it.each([
    ['visa', '/visa/movimientosCuenta', false, true],
    ['masterCard', '/cabal/movimientosCuenta', false, true],
    ['cabal', '/cabal/movimientosCuenta', true, false],
  ])('of %s opens its only card', async (tipo, path, pago, total) => {
    const { answer, text } = await abrir(tipo);
    // `tipo` goes into the path and not into the body, which holds the account number alone.
    expect(await answer(path, { idCuenta: 9, tarjetas })).toEqual({ nroCuenta: '9' });
    expect([text().includes('SU PAGO'), text().includes('Total tarjeta')]).toEqual([pago, total]);
  });

  // The first pattern is for the first tab and the second for the next one. A message from the
  // bank reads the same in both, while code -4 and a card without `movimientos` are worded for the
  // tab that is open.
  it.each<[object, number, ...RegExp[]]>([
    [{ codigoError: 2, mensajeError: 'Sin consumos' }, 200, /Sin consumos/, /Sin consumos/],
    [{ codigoError: -4, mensaje: 'Nada' }, 400, /No se encontraron movimientos/, /No se encontraron autorizaciones/],
    [{}, 400, /Momentáneamente/, /Momentáneamente/],
    [{ idCuenta: 9, tarjetas: [{ numTarjeta: '9' }] }, 200, /No se encontraron movimientos/, /No se encontraron autorizaciones/],
  ])('tells of %j in either tab', async (body, status, ...textos) => {
    const { answer, ctrl, element, screen } = await abrir('visa');
    await answer('/movimientosCuenta', body, status);
    for (const [i, texto] of textos.entries()) {
      ctrl.tab = ctrl.tabs[i];
      // Setting `tab` from the test doesn't mark the view as changed, and an OnPush screen would
      // go on showing the previous tab's text.
      screen.changeDetectorRef.markForCheck();
      screen.detectChanges();
      expect(element.querySelector('.vacio')?.textContent).toMatch(texto);
    }
  });
});

it("a debit card's purchases show the latest first, one card at a time", async () => {
  const { answer, element, screen, text } = await openScreen(MovimientosDebitoCtrl, {
    params: { cuenta: { id: '7', simboloMoneda: '$' } },
  });
  // One date is text and the other a timestamp in milliseconds, so the sort has to bring both to
  // one form. The timestamp falls in late May 2026, after '01/02/2026' whether that is read day
  // first or month first.
  const compras = [{ comercio: 'Antes', fecha: '01/02/2026' }, { comercio: 'Después', fecha: 1_780_000_000_000 }]; // prettier-ignore
  await answer('/debito/movimientos/7', { movimientosTarjeta: { x1: [{ comercio: 'Otra' }], x2: compras } });
  // Clicks the cards in turn. Opening x2 has to close x1, which is why 'Otra' is missing from the
  // text below.
  for (const bloque of element.querySelectorAll<HTMLElement>('tarjeta-desplegable button')) bloque.click();
  screen.detectChanges();
  expect(text().match(/Otra|Antes|Después/g)).toEqual(['Después', 'Antes']);
});

describe('a change of limits', () => {
  const base = { tarjeta: { numeroTarjetaDebito: '6042', claseTarjeta: '01' } };
  const habitual = { ...base, nuevoLimite: { claseTarjeta: '03', limiteRetiro: '150.000' } };
  // Shared by both temporary rows. The amount goes out as plain digits and in two fields, whereas
  // a habitual change sends '150.000' as it stands in the chosen class.
  const temporal = { claseAnterior: '', claseNueva: '', importeTotal: '150000', montoTemporal: '150000' };

  // `montoOfrecido('150.000,50')` ends up as '150000': the thousands dot goes and the cents are
  // cut, not rounded up. 'hoy' is sent as 'T24' and 'maniana' as 'T48', and `moneda` is expected
  // just for the change in dollars.
  it.each<[CambioLimiteDebito, object]>([
    [habitual, { importeTotal: '150.000', claseAnterior: '01', claseNueva: '03' }],
    [
      { ...base, tipo: 'LTR', temporal: 'hoy', montoTemporal: montoOfrecido('150.000,50') },
      { ...temporal, tipoLimite: 'LTR', tipoVigencia: 'T24' },
    ],
    [
      { ...base, tipo: 'LTC', temporal: 'maniana', montoTemporal: 150_000, inDolares: true },
      { ...temporal, tipoLimite: 'LTC', tipoVigencia: 'T48', moneda: 2 },
    ],
  ])('is sent for the account of the lowest kind: %#', (data, body) => {
    // `data` names no account, so `idCuenta` has to be picked from `cuentas`.
    expect(solicitudDe(data, cuentas)).toEqual({ idCuenta: 'b', numeroTarjetaDebito: '6042', ...body });
  });

  it('can be tried again after a failure, and is not signed on a challenge without its code', async () => {
    const { ctrl, answer, popups } = await openScreen(DetalleLimiteCtrl, { params: { data: habitual }, user: { cuentas } });
    void ctrl.guardarOperacion();
    await answer('/debito/solicitud', { mensaje: 'No' }, 400);
    // A refused request leaves no `entrega` behind, so the second attempt below starts afresh from
    // the same screen.
    expect([ctrl.entrega, popups.failure.mock.calls.length]).toEqual([undefined, 1]);
    void ctrl.guardarOperacion();
    // The operation exists here and a `firma` came too, but the replaced part has no `errorCode`.
    // That is enough to hand over an error instead of something to sign.
    await answer('/debito/solicitud', { ...creada, solicitarFirmaResponse: { firma, errorMessage: 'Sin firma' } });
    expect(ctrl.entrega).toMatchObject({ error: true, mensaje: 'Sin firma' });
  });
});

describe('enabling', () => {
  const abrir = (tipo: string) => openScreen(HabilitarPlasticoCtrl, { params: { tipo } });

  // Debit wants two digits for the month, so '1/27' fails, and takes year 22 but not 21. Credit
  // accepts '7/27' and year 10, but neither 05 nor a year of one digit. Months 0 and 13 fail in
  // both.
  it.each([
    ['debito', '01/22 12/99', '1/27 00/27 13/27 12/21'],
    ['credito', '7/27 12/10', '0/27 13/27 07/05 07/2'],
  ])('%s takes %s, and not %s', async (tipo, validas, invalidas) => {
    const { ctrl } = await abrir(tipo);
    const completa = (fecha: string) => {
      const [month, year] = fecha.split('/');
      return !ctrl.falta('month', { month, year }) && !ctrl.falta('year', { month, year });
    };
    // Valid and invalid dates are filtered together, so a date wrongly refused and one wrongly
    // accepted both show up by name in the difference.
    expect(`${validas} ${invalidas}`.split(' ').filter(completa).join(' ')).toBe(validas);
  });

  // Every row leaves no card to offer, but the error differs. Code -4 means "no cards" for debit,
  // while for credit it passes on the bank's message. Credit cards of which the customer isn't the
  // holder count as none, and an answer without a list gives an empty error, since nothing is
  // known.
  it.each([
    ['debito', '/debito/tarjetas', { codigoError: -4, mensaje: 'Nada' }, { emptyCards: true }],
    ['credito', 'PorHabilitar', { codigoError: -4, mensaje: 'Nada' }, { mensaje: 'Nada' }],
    ['credito', 'PorHabilitar', { tarjetas: [{ listItemTarjetaDTO: [{ esTitular: false }] }] }, { emptyCards: true }],
    ['credito', 'PorHabilitar', {}, {}],
  ])('%s with nothing to offer (%#) ends on the error screen', async (tipo, path, body, error) => {
    const { answer, navigation } = await abrir(tipo);
    await answer(path, body);
    expect(navigation.go.mock.calls).toEqual([['banca.habilitar-error', { error }]]);
  });

  it('names a credit card by its last digits, and its expiry year first', async () => {
    const { ctrl, answer, navigation } = await abrir('credito');
    const listItemTarjetaDTO = [{ tarjetaNro: 'XXXX 2003', esTitular: true, apellidoNombre: 'VIDAL' }];
    await answer('PorHabilitar', { tarjetas: [{ nroCuenta: '9', esEmpresa: false, listItemTarjetaDTO }] });
    // The card sits inside its account's entry, so `nroCuenta` and `esEmpresa` have to be carried
    // down to it for the requests below.
    const [{ card }] = ctrl.pendientes;
    void ctrl.validateDueDate(card, { month: '7', year: '27' });
    // Month '7' of year '27' becomes '2707', with the month padded to two digits, and the masked
    // 'XXXX 2003' is reduced to '2003'.
    expect(await answer('/validarFechaVtoTC', { fechaValida: true })).toEqual({ nroTarjeta: '2003', fechaVto: '2707', cuenta: '9' });
    void ctrl.validateDueDate(card, { month: '7', year: '27' });
    await answer('/validarFechaVtoTC', null);
    expect(navigation.go.mock.lastCall, 'an empty answer says nothing of the date').toEqual(['banca.habilitar-error', { error: {} }]);
    // Takes the date already in the form in which it is sent, then the source account. The
    // holder's name and the two flags come from the card itself.
    void card.habilitar('2707', 'a');
    expect(await answer('/habilitarTC', creada)).toEqual({
      sourceAccountId: 'a', numeroTarjeta: '2003', fechaVencimiento: '2707', apellidoNombre: 'VIDAL', titular: true, empresa: false, cuenta: '9', conFirma: true,
    }); // prettier-ignore
  });
});

// Both rows carry a complete `creada`, so the outer `errorCode` decides: 0 goes on to signing, 4
// turns into an error with the bank's message. The second customer has no accounts, which makes
// `idCuentaOrigen` 0.
it.each([
  [cuentas, 'b', { ...creada, errorCode: 0 }, { operacion: { idOperacion: 7, ...firma } }],
  [[], 0, { ...creada, errorCode: 4, errorMessage: 'Fuera de plazo' }, { error: true, mensaje: 'Fuera de plazo' }],
])('a stop debit is signed only where the bank has taken it: %#', async (cuentas, idCuentaOrigen, respuesta, entrega) => {
  const listaStopDebit = [{ id: 1, cuentaTarjeta: '55' }];
  // `pagoMinimo` is added here alone, so the exact body expected below proves that it isn't sent.
  const params = { reqDetalle: [{ ...listaStopDebit[0], pagoMinimo: '1,00' }] };
  const { ctrl, answer, navigation } = await openScreen(StopDebitDetalleCtrl, { params, user: { cuentas } });
  void ctrl.continuar();
  expect(await answer('/solicitudStopDebit/s', respuesta)).toEqual({ listaStopDebit, idCuentaOrigen });
  // Success and refusal go to the same state; `entrega` tells that screen which of the two it has
  // to show.
  expect(navigation.go.mock.calls).toMatchObject([['banca.tarjetas-stop-debit-segundo-factor', { entrega }]]);
});

// The bank's message is the same in each row. Code 3 shows it, while -4 is replaced with the
// screen's own words for an empty list.
it.each<[number, Type<unknown>, string, string]>([
  [3, DenunciaDebitoCtrl, '/debito/tarjetas', 'Servicio caído'],
  [-4, DenunciaDebitoCtrl, '/debito/tarjetas', 'No tenés ninguna tarjeta de débito'],
  [3, SolicitarStopDebitCtrl, '/findStopDebit', 'Servicio caído'],
  [-4, SolicitarStopDebitCtrl, '/findStopDebit', 'No existen débitos automáticos'],
  [3, ReposicionListaCtrl, '/debito/tarjetas', 'Servicio caído'],
])('refused with %i, the list of %o reads what it knows', async (codigoError, controller, path, texto) => {
  const { answer, element } = await openScreen(controller, { params: { tipo: 'debito' } });
  await answer(path, { codigoError, mensaje: 'Servicio caído' }, 400);
  expect(element.querySelector('.vacio')?.textContent).toContain(texto);
});

describe('a replacement', () => {
  // Accented letters, digits, commas and full stops pass. A slash or an angle bracket is refused,
  // and so are 51 letters.
  it.each([
    ['Ñandú dañó el CHIP, 2 veces.', true],
    ['a'.repeat(51), false],
    ['', false],
    ['roto/gastado', false],
    ['<b>', false],
  ])('takes the reason "%s": %s', (texto, valido) => expect(MOTIVO_VALIDO.test(texto)).toBe(valido));

  // What counts is `idOperacion`, not `firma`: the second answer brings a challenge and still has
  // nothing to sign.
  it.each([
    [{ idOperacion: 7, firma }, { operacion: { idOperacion: 7, ...firma } }],
    [
      { firma, errorMessage: 'Ya fue pedida' },
      { error: true, mensaje: 'Ya fue pedida' },
    ],
  ])('is signed only where an operation was created: %#', async (respuesta, entrega) => {
    const params = { data: { tipo: 'credito', tarjeta: {}, acepta: true, otrosMotivos: '' } };
    const { ctrl, answer, navigation } = await openScreen(ReposicionDetalleCtrl, { params });
    void ctrl.solicitarReposicion();
    await answer('/solicitud/reposicion', respuesta);
    expect(navigation.go.mock.calls).toMatchObject([['banca.reposicion-tarjetas.sf', { entrega }]]);
  });

  it('keeps what was accepted and typed for its own card only', async () => {
    const [una, otra] = [{ plastico: '1' }, { plastico: '2' }];
    const data = { tipo: 'credito', tarjetas: [una, otra], tarjeta: una, acepta: true, otrosMotivos: 'Roto' };
    const { ctrl, navigation } = await openScreen(ReposicionListaCtrl, { params: { tipo: 'credito', data } });
    // `una` is the card that `data` was filled in for, so its consent and reason survive. Choosing
    // `otra` has to reset both, or consent given for one card would count for another.
    for (const tarjeta of [una, otra]) await ctrl.solicitar(tarjeta);
    expect(navigation.go.mock.calls.map(([, params]) => params.data)).toMatchObject([
      { tarjeta: una, acepta: true, otrosMotivos: 'Roto' },
      { tarjeta: otra, acepta: false, otrosMotivos: '' },
    ]);
  });

  it('names a credit card with a short number by its prefix', () => {
    // The number has 15 digits, and the result is the end of '589657', not the number's own
    // '2345'.
    expect(ultimosNrosDe({ plastico: '123456789012345', prefijoTarjeta: '589657' })).toBe('9657');
  });
});

describe('a change of principal account', () => {
  // Both cards have the same `cuenta`, so a comparison by account would take one card's answer for
  // the other's. The card number alone tells them apart.
  const [una, otra] = ['1', '2'].map((numeroTarjetaDebito) => ({ numeroTarjetaDebito, cuenta: 'la misma' }));
  const principal = { number: '10', type: '$', ctaPrincipalDomestica: true, ctaPrincipalExterior: true };

  it("never keeps another card's accounts or error, however late they come", async () => {
    const { ctrl, answer } = await openScreen(ModificarCuentaPrincipalCtrl, { user: { cuentas } });
    await answer('/debito/tarjetas', { tarjetas: [una, otra] });
    // Goes back and forth before any answer arrives and ends on `otra`. The replies then come out
    // of order, with card 1 last, and neither its accounts nor the earlier failure may remain.
    for (const tarjeta of [una, otra, una, otra]) void ctrl.elegir(tarjeta);
    await answer('/cuentasVinculadas/2', { mensaje: 'Tarde' }, 400);
    await answer('/cuentasVinculadas/2', { cuentas: [{ number: '20', type: '$' }] });
    await answer('/cuentasVinculadas/1', { cuentas: [principal] });
    expect([ctrl.ctaPpal, ctrl.errorCuentas]).toEqual([{ tarjeta: otra, cuentas: [{ number: '20', type: '$' }] }, '']);
  });

  it("asks again for the same card's accounts after a failure", async () => {
    const { ctrl, answer } = await openScreen(ModificarCuentaPrincipalCtrl, { user: { cuentas } });
    await answer('/debito/tarjetas', { tarjetas: [una] });
    void ctrl.elegir(una);
    await answer('/cuentasVinculadas/1', { mensaje: 'Caído' }, 400);
    // If the failed choice counted as done, no second request would go out and the next `answer`
    // would have nothing to reply to.
    void ctrl.elegir(una);
    await answer('/cuentasVinculadas/1', { cuentas: [principal] });
    // Nobody picked an account: `principal` is preselected because it comes flagged with
    // `ctaPrincipalDomestica`.
    expect([ctrl.ctaPpal?.cuentaDomestica, ctrl.errorCuentas]).toEqual([principal, '']);
  });

  it('needs an account in Argentina, and sends a blank for none abroad', async () => {
    const data = { sourceAccountId: 'a', ctaPpal: { tarjeta: una } };
    const { ctrl, answer, popups } = await openScreen(CuentaPrincipalDetalleCtrl, { params: { data } });
    // Can be awaited, unlike the call below: without an account in Argentina it ends in a message
    // and sends no request.
    await ctrl.continuar();
    expect(popups.inform).toHaveBeenCalledWith('Debe indicar al menos una “Cuenta Principal en Argentina”');
    ctrl.data.ctaPpal.cuentaDomestica = principal;
    void ctrl.continuar();
    // `principal` is flagged for use abroad too, yet a blank is sent, because what counts is the
    // account chosen in `ctaPpal` and not the flag. The card's number fills two fields.
    expect(await answer('/cambioCuentaTarjetaDebito/true', creada)).toEqual({
      sourceAccountId: 'a', numeroTarjetaDebito: '1', tarjeta: '1', ctaPrincipalDomestica: '10', ctaPrincipalExterior: ' ',
      cuentaNueva: ' ', descCuentaNueva: ' ', descTipoCuentaNueva: ' ', amount: 0, cuenta: 0,
    }); // prettier-ignore
  });
});
