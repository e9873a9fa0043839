/*
 * Checks the search filters, the building of the requests and three of the screens, with a backend
 * whose replies each test gives by hand. start opens the app with an empty direct discount as the
 * screen's request, and answer finds a pending call by a piece of its URL, replies and waits for
 * the app to settle. The order of the answer calls is the order in which replies arrive, which is
 * how the tests on the rate make an old reply come last.
 */
import { describe, expect, it } from 'vitest';
import { settled, show, testApp, typeInto } from '../../../testing/app';
import type { CuentaPropia } from '../../shared/cuenta/cuentas-propias.service';
import { EcheqDescuentoNegociadoCtrl } from './busqueda.ctrl';
import { EcheqCuentaDescNegCtrl } from './cuenta.ctrl';
import { Filtros, consultaDe, reparoDe } from './filtros';
import { EcheqInformacionLegal } from './informacion-legal.ctrl';
import { descuentoDe } from './solicitud';

/**
 * The amount is text with a point for thousands and a comma for decimals, as totalDe receives it.
 */
const cheque = (chequeId: string) => ({ chequeId, chequeNumero: chequeId, monto: '1.234,56' });
/**
 * Only the id is filled in, so code under test that reads another field of the account gets
 * undefined.
 */
const cuenta = (id: string) => ({ id }) as CuentaPropia;

function start() {
  const app = testApp({ user: { tipo: '2', token: 'abc', cuentas: [] }, params: { solicitud: { tipo: 'directo', cheques: [] } } });
  const answer = async (asked: string, body: object, status = 200) => {
    // expectOne fails unless exactly one open request matches, so the piece of URL must tell it
    // apart from the others.
    app.backend.expectOne(({ urlWithParams }) => urlWithParams.includes(asked)).flush(body, { status, statusText: '-' });
    await settled();
  };
  return { ...app, answer };
}

// An amount of 0 counts as not filled in. The last case shows that equal days pass and that the
// order of the two amounts isn't checked.
it.each<[Partial<Filtros>, string | undefined]>([
  [{ emision: { desde: '2026-05-02', hasta: '2026-05-01' } }, 'debe ser menor'],
  [{ pago: { desde: '2026-05-02', hasta: '2026-05-01' } }, 'debe ser menor'],
  [{ pago: { desde: '2026-05-02' } }, '"Fecha hasta"'],
  [{ pago: { hasta: '2026-05-02' } }, '"Fecha desde"'],
  [{ importeDesde: 0, importeHasta: 100 }, '"Importe desde"'],
  [{ importeDesde: 100 }, '"Importe hasta"'],
  [{ pago: { desde: '2026-05-01', hasta: '2026-05-01' }, importeDesde: 500, importeHasta: 100 }, undefined],
])('a search by %j is kept back by %s', (filtros, reparo) => {
  // The ranges are required in Filtros, so empty ones stand in where a case gives none. Without an
  // expected text the result must be undefined.
  expect(reparoDe({ emision: {}, pago: {}, ...filtros })).toEqual(reparo && expect.stringContaining(reparo));
});

it('a search sends what it does not ask for as empty texts', () => {
  // The amounts are undefined in the result, and toEqual ignores keys with that value, so they
  // needn't be listed.
  expect(consultaDe({ emision: { desde: '2026-04-01', hasta: '2026-05-01' }, pago: {}, numEmisor: '30-70000000-7' }, 'custodia')).toEqual({
    fechaEmisionDesde: '20260401', fechaEmisionHasta: '20260501', fechaPagoDesde: '', fechaPagoHasta: '', nroCheque: '',
    cuitEmisor: '30700000007', cuitEndosante: '', tipoDescOrNeg: 'TIPO_DESCUENTO', tipoDescuento: 'TIPO_DESC_CUSTODIA',
  }); // prettier-ignore
});

it('a discount answers every statement, and sends what is missing as empty texts', () => {
  // The second cheque has no payment date, to show that it goes out as an empty text. The two
  // amounts of 1.234,56 add up to 2.469,12.
  const cheques = [{ ...cheque('1'), fechaPago: { string: '2024-05-10T00:00:00' } }, cheque('2')];
  const enviado = descuentoDe({
    tipo: 'directo',
    cheques,
    cuenta: cuenta('9'),
    referencia: { idSubOperacion: 7 },
    ddjjs: [{ id: 1 }],
    aceptaDDJJ: false,
  });
  // The refusal of the statement still sends it, marked 'N'. toMatchObject compares only the
  // fields listed here.
  expect(enviado).toMatchObject({
    montoTotal: '2.469,12', idCuentaOrigen: '9', idSubOperacion: 7, cnNroOperacion: '', tipoDescuento: 0,
    cheques: [{ fechaPago: '10/05/2024', monto: '1.234,56', beneficiarioFinalNombre: '' }, { fechaPago: '' }],
    echeqDescuentoDJOperacionlist: [{ cumpleCondicion: 'N', ddjj: { id: 1, texto: '', fechaDesde: '', fechaHasta: '', orden: 0, titulo: '' } }],
  }); // prettier-ignore
});

it('a tick lasts through searches of the same state only, and asks again for a limit that did not come', async () => {
  const { answer } = start();
  const screen = await show(EcheqDescuentoNegociadoCtrl);
  const ctrl = screen.componentInstance;
  const buscar = async () => {
    // Not awaited, because the reply that the search waits for is only given on the next line.
    void ctrl.buscar();
    await answer('cargaCheques', { cheques: [cheque('1')] });
    screen.detectChanges();
  };
  // The first request for the limits fails, so ticking the cheque further down has to send a
  // second one.
  await answer('find-limites', {}, 400);
  await buscar();
  screen.nativeElement.querySelector('[aria-label="Cheque 1"]').click();
  await answer('find-limites', { limites: { cantMaximaActivos: '5' } });
  await buscar();
  expect([ctrl.seleccion.items.length, ctrl.motivo]).toEqual([1, undefined]);
  // From here the search is for another state, and the tick that survived the repeated search must
  // be gone.
  ctrl.estado = ctrl.ESTADOS[1];
  await buscar();
  expect(ctrl.seleccion.items).toEqual([]);
});

it("the other filters are in force again once the cheque's number is left empty, or cleared", async () => {
  const { backend } = start();
  const screen = await show(EcheqDescuentoNegociadoCtrl);
  const ctrl = screen.componentInstance;
  const numero: HTMLInputElement = screen.nativeElement.querySelector('[numberValidation]');
  numero.dispatchEvent(new Event('focus'));
  // The search starts while the number's field still has the focus and is empty. The emission date
  // in the request shows that the default range is back.
  void ctrl.buscar();
  const { request } = backend.expectOne(({ url }) => url.endsWith('cargaCheques'));
  expect(request.params.get('fechaEmisionDesde')).toMatch(/^\d{8}$/);

  numero.dispatchEvent(new Event('focus'));
  // Nine digits are marked as invalid here, so the clearing below has both a value and an error
  // mark to remove.
  typeInto(numero, '123456789');
  screen.detectChanges();
  expect(numero.getAttribute('aria-invalid')).toBe('true');
  ctrl.limpiarFiltros();
  screen.detectChanges();
  await settled();
  expect([numero.value, numero.getAttribute('aria-invalid'), screen.nativeElement.querySelector('[inert]')]).toEqual(['', 'false', null]);
});

describe('the rate', () => {
  // Sets the account before a test chooses an option, since the request for the reference rate
  // reads its id.
  async function conCuenta() {
    const app = start();
    const ctrl = (await show(EcheqCuentaDescNegCtrl)).componentInstance;
    ctrl.setCuenta(cuenta('1'));
    return { ...app, ctrl };
  }

  it('of one account does not go to another', async () => {
    const { ctrl, answer } = await conCuenta();
    ctrl.alternar('tasaReferencia');
    ctrl.setCuenta(cuenta('2'));
    // The newer account is answered first. The late reply for account 1 must not replace its rate
    // of 41.
    await answer('accountId=2', { tasa: 41 });
    await answer('accountId=1', { tasa: 40 });
    expect(ctrl.referencia).toEqual({ tasa: 41 });
  });

  it('and the conditions are those of the number in the field', async () => {
    const { ctrl, answer } = await conCuenta();
    ctrl.alternar('nroOperacion');
    void ctrl.verificarNumero('11111111');
    void ctrl.verificarNumero('111111112');
    // The "&" ends the number in the URL: 11111111 is also the beginning of 111111112. An
    // errorCode of '0' as text counts as success, just like the number 0 below.
    await answer('nroOperacion=111111112&', { errorCode: '0', tasa: 45.75 });
    await answer('nroOperacion=11111111&', { errorCode: -1 });
    void ctrl.obtenerCondiciones();
    await answer('tasaPactada=45', { errorCode: 0, condiciones: [{ tasa: 45.75 }] });
    expect(ctrl.filas[0]).toEqual(['Tasa (T.N.A)', '45,75%']);
    // Seven digits are below the minimum, so no request goes out. The clearing happens before the
    // method first waits, so the result can be checked at once.
    void ctrl.verificarNumero('1111111');
    expect([ctrl.verificada, ctrl.condiciones]).toEqual([undefined, undefined]);
  });

  // A rejection by code blames the number, while a failed call without a code gives a general
  // message. Neither leaves a verified operation.
  it.each([
    [200, { errorCode: -1 }, 'no corresponde'],
    [503, {}, 'Momentáneamente'],
  ])('of a number answered %i %j: %s', async (status, body, texto) => {
    const { ctrl, answer } = await conCuenta();
    ctrl.alternar('nroOperacion');
    void ctrl.verificarNumero('11111111');
    await answer('OperacionDDIF', body, status);
    expect([ctrl.verificada, ctrl.noVerificada]).toEqual([undefined, expect.stringContaining(texto)]);
  });
});

it('nobody swears to a statement without a text', async () => {
  const { answer } = start();
  const screen = await show(EcheqInformacionLegal);
  // The statement has an id but no text, so the screen treats it as absent: no answer can be
  // chosen and a notice takes its place.
  await answer('DDJJDescuento', { ddjjs: [{ id: 1 }] });
  screen.detectChanges();
  expect(screen.nativeElement.querySelector('[type=radio]')).toBeNull();
  expect(screen.nativeElement.textContent).toContain('no se encuentra disponible');
});
