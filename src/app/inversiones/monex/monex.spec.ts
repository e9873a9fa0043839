/*
 * Follows an exchange of dollars through its screens, from the menu over the form to the
 * confirmation, and checks the functions that read and display the validation directly. `pantalla`
 * opens a screen with its parameters, `responder` answers a request picked by part of its address,
 * and the navigation and the popups record their calls. The answers have to be given in the order
 * in which a screen asks, because many requests only start after the previous answer.
 */
import { describe, expect, it } from 'vitest';
import { isHeldBack, settled, typeInto } from '../../../testing/app';
import { cuenta, pantalla } from '../../../testing/inversiones';
import type { CuentaPropia } from '../../shared/cuenta/cuentas-propias.service';
import { CompraVentaCtrl } from './compra-venta.ctrl';
import { filasDe, leerValidacion, totalCompra } from './datos-compra-venta';
import { DetalleCompraVentaCtrl } from './detalle-compra-venta.ctrl';
import { MenuMonexCtrl } from './menu-monex.ctrl';

/**
 * Account '1' holds pesos and account '2' dollars, so a request with swapped accounts shows in its
 * ids.
 */
const [pesos, dolares] = [cuenta('1', '$'), cuenta('2', 'U$S')];
/**
 * The amounts come in two notations: a decimal comma with dots for thousands, and for
 * `impuestoPais` a decimal point between blanks. The large third amount proves that more than one
 * thousands separator is read.
 */
const validada = {
  cotizacion: '146.55',
  importePesos: '1.000,00',
  impuestoPais: '  0.10 ',
  impuestoPercepcionRg: '1.000.000,20',
  percepcionRg5430: '0,00',
};

describe('the menu', () => {
  it('takes the first quote for the buy quote, and hands each to its form after both checks', async () => {
    const { ctrl, responder, navigation } = await pantalla(MenuMonexCtrl);
    await responder('/ingreso');
    // Neither price has its flag, so only the position decides which is which.
    await responder('/tasas', { cotizacionDolar: [{ precio: '$ 2,00' }, { precio: '$ 1,00' }] });
    await responder('DolarMEP', { especies: [{ cotizacion: '1.234.567,8' }] });
    expect([ctrl.cotizacionCompra, ctrl.especieCotizacion]).toEqual(['$ 2,00', '1.234.567,80']);
    // Not awaited, because it only finishes after the two answers below.
    void ctrl.goConfeccion(false);
    await responder('/validarHorario');
    await responder('/validar/cuit');
    expect(navigation.go).toHaveBeenCalledWith('banca.monex.compra-venta', { compro: false, cotizacion: '$ 1,00' });
  });

  // The title depends on the refusal: with a reason from the bank it is 'Acceso denegado', without
  // one the popup falls back to 'Aviso'.
  it.each([
    [{ codigoError: -1, mensaje: 'Inhibido' }, 'Acceso denegado'],
    [{ codigoError: -1 }, 'Aviso'],
  ])('stays when the CUIT is refused with %o', async (rechazo, titulo) => {
    const { ctrl, responder, navigation, popups } = await pantalla(MenuMonexCtrl);
    void ctrl.goConfeccion(true);
    await responder('/validarHorario');
    await responder('/validar/cuit', rechazo);
    expect(popups.failure).toHaveBeenCalledWith(expect.anything(), undefined, titulo);
    expect(navigation.go).not.toHaveBeenCalled();
  });

  it('is left on a day without a market', async () => {
    const { responder, navigation, popups } = await pantalla(MenuMonexCtrl);
    await responder('/ingreso', { codigoError: 111, mensaje: 'Feriado' }, 400);
    expect(popups.inform).toHaveBeenCalledWith('Feriado', 'Informe');
    expect(navigation.go).toHaveBeenCalledWith('banca.inversiones');
  });

  // With the survey 'N', a signer goes to the survey, an operator who can't sign goes back to the
  // investments, and a customer without that field goes on. With 'S' even the operator who can't
  // sign goes on.
  it.each([
    ['N', 1, ['banca.cuentaComitente.encuesta', { route: 'banca.inversiones' }]],
    ['N', false, ['banca.inversiones']],
    ['N', undefined, ['banca.monex.dolar-mep', { compro: true }]],
    ['S', false, ['banca.monex.dolar-mep', { compro: true }]],
  ])('with the survey %s and a signer %s, MEP dollars lead to %j', async (encuestaVigente, firmante, destino) => {
    const { ctrl, responder, navigation } = await pantalla(MenuMonexCtrl, {}, { operadorFirmante: firmante as boolean });
    void ctrl.validarCuentaComitenteDolarMEP(true);
    await responder('/v2', { encuestaVigente });
    // Comparing the whole list of calls also rules out a second navigation.
    expect(navigation.go.mock.calls).toEqual([destino]);
  });
});

describe('the form', () => {
  // Opens the form, answers its first requests, chooses the accounts and types the amount. The
  // special quote is 9.5 for up to 12.05 dollars, against a reference of 10,00 unless a test
  // passes another.
  async function formulario(compro: boolean, entero: string, decimales = '', cotizacion = '$ 10,00') {
    const app = await pantalla(CompraVentaCtrl, { compro, cotizacion });
    await app.responder('/ingreso');
    await app.responder(compro ? '/tasa/compra' : '/tasa/venta', { cotizacion: { cotEspecialPorUnidad: 9.5, importeCalificado: 12.05 } });
    app.ctrl.setCuentaOrigen(compro ? pesos : dolares);
    app.ctrl.datos.cuentaDestino = compro ? dolares : pesos;
    // The amount has two inputs: the first takes the whole dollars, the second the cents.
    app.element.querySelectorAll<HTMLInputElement>('app-monto input').forEach((input, parte) => {
      typeInto(input, [entero, decimales][parte]);
    });
    app.screen.detectChanges();
    return app;
  }

  // The cap is inclusive: 12,05 still gets the special quote. One cent more falls back to the
  // reference, which a purchase has to confirm and a sale doesn't.
  it.each([
    [true, '05', 'E', 0],
    [true, '06', 'V', 1],
    [false, '06', 'V', 0],
  ])('buying %s 12,%s against a cap of 12,05 validates with %s after %i questions', async (compro, centavos, tipoCotizacion, preguntas) => {
    const { ctrl, pedido, popups } = await formulario(compro, '12', centavos);
    // `continuar` can't finish before the validation is answered, so the test only waits until the
    // request has been sent.
    void ctrl.continuar();
    await settled();
    // Only a purchase carries `accesoACompra`.
    const cuentas = compro
      ? { idCuentaOrigen: '1', idCuentaDestino: '2', accesoACompra: true }
      : { idCuentaOrigen: '2', idCuentaDestino: '1' };
    const { body } = pedido(compro ? '/validar/compra' : '/validar/venta').request;
    expect(body).toEqual({ monto: Number(`12.${centavos}`), actividad: '', tipoCotizacion, ...cuentas });
    expect(popups.confirm).toHaveBeenCalledTimes(preguntas);
  });

  // An amount needs a whole part, two digits of cents and a value above zero. '0,50' is enough,
  // but ',50' and '5,5' are not.
  it.each([
    ['0', '00', true],
    ['0', '50', false],
    ['', '50', true],
    ['5', '5', true],
  ])('with "%s,%s" it waits: %s', async (entero, decimales, falta) => {
    const { element, screen } = await formulario(true, entero, decimales);
    await screen.whenStable();
    expect(isHeldBack(element.querySelector('[type=submit]')!)).toBe(falta);
  });

  it('tells why it stays empty when the bank lets nobody in', async () => {
    const { ctrl, responder, backend } = await pantalla(CompraVentaCtrl, { compro: true, cotizacion: '' });
    await responder('/ingreso', { codigoError: -1, mensaje: 'Cerrado' });
    expect(ctrl.cuentasOrigen.aviso(ctrl.sinCuentas)).toBe('Cerrado');
    // After the refusal no further request may be open, not even the one for the special quote.
    backend.verify();
  });

  it('estimates nothing without a quote', async () => {
    // 100 dollars are above the cap of the special quote, which leaves only the reference, and
    // that is empty here.
    const { element } = await formulario(true, '100', '', '');
    expect(element.querySelector('app-estimado b')!.textContent).toBe('– *');
  });

  // The limit is the account's balance of 1.000,00: the exact amount passes and one cent more
  // stops with a message. The taxes in `validada` come to more than a million pesos and still
  // don't count.
  it.each([
    ['1.000,00', 1],
    ['1.000,01', 0],
  ])('a purchase for %s pesos from 1.000,00 goes on %i times, whatever its taxes', async (importePesos, veces) => {
    const { ctrl, responder, navigation, popups } = await formulario(true, '1');
    void ctrl.continuar();
    await responder('/validar/compra', { compraVenta: { ...validada, importePesos } });
    expect(navigation.go).toHaveBeenCalledTimes(veces);
    expect(popups.inform).toHaveBeenCalledTimes(1 - veces);
  });
});

it('a validation is read as the bank wants it back, and not at all without its taxes', () => {
  // 1.000,00 + 0,10 + 1.000.000,20 + 0,00 = 1.001.000,30, in cents.
  expect(totalCompra(validada)).toBe(100_100_030);
  expect(leerValidacion(true, validada)).toEqual({ ...validada, impuestoPais: '0.10', cotizacionFormat: '1465,5000' });
  // With a comma present, the dot separates thousands. In the next case there is no comma, so the
  // dot is the decimal point and the zeros at the end are kept.
  expect(leerValidacion(false, { cotizacion: '1.415,50' })).toEqual({ cotizacion: '1415.50', cotizacionFormat: '14155,0000' });
  expect(leerValidacion(false, { cotizacion: '101.0500' })).toEqual({ cotizacion: '101.0500', cotizacionFormat: '1010,5000' });
  // A purchase fails without one of its taxes, a sale without its quote.
  expect(leerValidacion(true, { ...validada, impuestoPais: undefined })).toBeUndefined();
  expect(leerValidacion(false, {})).toBeUndefined();
});

// After the direction, each case lists the credited row and then the debited row. The same two
// amounts change places with the direction.
it.each([
  [true, ['Monto a acreditar en Dólares', 'U$S 10,00'], ['Importe por compra de dólares', '$ 14.655,00']],
  [false, ['Monto a acreditar en Pesos', '$ 14.655,00'], ['Monto a Vender', 'U$S 10,00']],
])('what is credited and what is debited stand under their own names (buying: %s)', (compro, ...filas) => {
  const [cuentaOrigen, cuentaDestino] = (compro ? [pesos, dolares] : [dolares, pesos]) as unknown as CuentaPropia[];
  // The taxes and the quote are left out, because `arrayContaining` ignores the rows that would
  // show them.
  const compraVenta = { importePesos: '14.655,00', importeOperacionMonex: '10,00' };
  const datos = { compro, cotizacion: '', actividad: '', montoCompleto: 10, cuentaOrigen, cuentaDestino, compraVenta };
  for (const pantalla of ['confirmacion', 'resultado'] as const) {
    // Drops the third element of each row, which holds the spoken text.
    expect(filasDe(datos, pantalla).map(([dato, valor]) => [dato, valor])).toEqual(expect.arrayContaining(filas));
  }
});

describe('the confirmation', () => {
  // `otro` is a field that the application doesn't know and must still send back. The tags in the
  // activity have to appear as plain text.
  const data = { compro: false, actividad: '<i>chef</i>', cuentaOrigen: dolares, cuentaDestino: pesos, compraVenta: { otro: 7 } };

  it.each([
    [true, 'Vivo de <i>chef</i>.'],
    [false, ''],
  ])('ends on the activity only where the last paragraph shows: %s', async (mostrar, fin) => {
    const { responder, element } = await pantalla(DetalleCompraVentaCtrl, { data }, { bupAdherenteTipoDocumento: '19' });
    // The first paragraph belongs to the form and must not appear here. The activity and its full
    // stop follow 'Vivo de', so they disappear together with it.
    const parrafos = [
      { texto: 'Del formulario', mostrar: true, pantalla_confeccion: true },
      { texto: 'Juro;', mostrar: true },
      { texto: 'Vivo de', mostrar },
    ];
    await responder('/obtener/venta/empresa', [{ habilitar: true }, ...parrafos]);
    expect(element.querySelector('app-declaracion')!.textContent).toBe(`Juro;${fin}`);
  });

  it('sends the validation back once, and stays when that is refused', async () => {
    const { ctrl, responder, navigation, popups } = await pantalla(DetalleCompraVentaCtrl, { data });
    // Two taps before any answer must produce one request. 'n' leads to the address that creates
    // without requesting a signature.
    void ctrl.guardarOperacion('n');
    void ctrl.guardarOperacion('n');
    const { body } = await responder('/crear/false', { codigoError: -1, mensaje: 'No' }, 400);
    // The debited dollar account appears by its id, the credited peso account by its formatted
    // number.
    expect(body).toEqual({
      tef: { otro: 7, idCuentaDebito: '2', descCuentaCredito: '947-1', actividad: '<i>chef</i>', descTipoOper: 'venta' },
    });
    expect(popups.failure).toHaveBeenCalledWith(expect.anything(), undefined, 'Error');
    expect(navigation.go).not.toHaveBeenCalled();
  });
});
