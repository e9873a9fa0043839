/*
 * Tests the deposit form, its confirmation and the early cancellation. Some tests call the pure
 * functions directly, and others open a screen against a fake backend. In the screen tests,
 * `answer` replies to a pending request and gives back the body that was sent, so one line both
 * checks the request and lets the screen go on. Calls marked `void` aren't awaited, because they
 * can't finish until that reply arrives.
 */
import { describe, expect, it } from 'vitest';
import { enviar, settled } from '../../testing/app';
import { openScreen } from '../../testing/screen';
import type { TipoSegundoFactor } from '../segundo-factor';
import { addDays, today } from '../shared/calendar/dates';
import { ConstitucionPlazoFijoCtrl } from './constitucion/constitucion.ctrl';
import { DetallePlazoFijoCtrl } from './constitucion/detalle.ctrl';
import { Nuevo, cuerpoValidacion, subperiodos } from './constitucion/nuevo';
import { cuerpoPrecancelacion, puedePrecancelar } from './listado/plazo-fijo';
import { SegundoFactorPlazoFijoCtrl } from './listado/precancelacion.ctrl';

const cuenta = { id: '7', moneda: '1', simboloMoneda: '$', tipoYcuentaFormateada: 'CA$ 1' };
const tipo = { idCircular: 1, montoMinimo: 1000, plazoMinimo: 30, plazoMaximo: 90, isRenovable: true };
/**
 * A form that passes validation as it stands, so each case changes only what it tests. The
 * disabled day is counted from today, which keeps the tests independent of the date.
 */
const nuevo = (mas: Partial<Nuevo> = {}): Nuevo => ({
  diasDeshabilitados: [addDays(today(), 40)],
  cuenta,
  tipo,
  monto: 1000,
  diasPlazo: 30,
  renueva: false,
  ...mas,
});

describe('the form', () => {
  // A case without a message must be accepted. The term of 40 days lies within the 30 to 90
  // allowed and is refused only because it ends on the disabled day.
  it.each<[Partial<Nuevo>, string?]>([
    [{}],
    [{ monto: 999.99 }, 'Ingresar un monto de $ 1.000,00 o más'],
    [{ diasPlazo: 29 }, 'Ingrese una cantidad válida de días'],
    [{ diasPlazo: 91 }, 'Ingrese una cantidad válida de días'],
    [{ diasPlazo: 40 }, 'Ingrese una cantidad válida de días'],
    [{ renueva: true, plazoRenovacion: 30, cantRenovacion: 1 }, 'Indique si capitaliza intereses.'],
    [{ renueva: true, plazoRenovacion: 29, cantRenovacion: 1, capitaliza: true }, 'Ingrese una cantidad válida de días'],
    [{ renueva: true, plazoRenovacion: 30, cantRenovacion: 1, capitaliza: false }],
  ])('with %j is told %s', async (mas, falta) => {
    const { screen, backend } = await openScreen(ConstitucionPlazoFijoCtrl, { params: { nuevo: nuevo(mas) } });
    const dicho = await enviar(screen);
    await settled();
    if (falta) expect(dicho).toContain(falta);
    else expect(dicho).toBeUndefined();
    // A refused form must send nothing, and an accepted one exactly one request.
    expect(backend.match(({ url }) => url.endsWith('/validar'))).toHaveLength(falta ? 0 : 1);
  });

  it('sends the amount in its shortest form', () => {
    expect([250, 250.05, 250.5].map((monto) => cuerpoValidacion(nuevo({ monto })).monto)).toEqual(['250', '250,05', '250,5']);
  });

  it('offers the sub-periods of the longest term reached', () => {
    const plazosSubperiodicos = [[180, 90], [90, 45], [180, 30]].map(([diasPlazo, subperiodo]) => ({ diasPlazo, subperiodo })); // prettier-ignore
    const de = (diasPlazo: number) => subperiodos(nuevo({ diasPlazo, tipo: { ...tipo, plazosSubperiodicos } }));
    // 89 days reach no term. 179 reach only the 90-day term, which offers 45. 180 reach the
    // 180-day term, whose two sub-periods come sorted, and the 45 of the shorter term is dropped.
    expect([89, 179, 180].map(de)).toEqual([[], [45], [30, 90]]);
  });

  it('sends no sub-period that an earlier term had', async () => {
    const plazosSubperiodicos = [{ diasPlazo: 30, subperiodo: 30 }, { diasPlazo: 60, subperiodo: 60 }]; // prettier-ignore
    const { ctrl, answer } = await openScreen(ConstitucionPlazoFijoCtrl, {
      params: { nuevo: nuevo({ tipo: { ...tipo, idCircular: 31, plazosSubperiodicos }, periodo: 30 }) },
    });
    // At 30 days the chosen sub-period of 30 is on offer and is sent. At 61 the 60-day term
    // applies, which offers only 60, so the 30 left in the form goes out as an empty text.
    for (const [dias, enviado] of [[30, 30], [61, '']] as const) {
      ctrl.nuevo.diasPlazo = dias;
      void ctrl.continuar();
      expect(await answer('/validar', {})).toMatchObject({ cantidadSubPeriodos: enviado });
    } // prettier-ignore
  });

  it('keeps neither the types of an earlier account nor the renewal of an earlier type', async () => {
    const { ctrl, answer } = await openScreen(ConstitucionPlazoFijoCtrl, {
      params: { nuevo: nuevo({ renueva: true }) },
    });
    // The form starts with renewal on. Choosing another type must turn it off and empty the term.
    ctrl.elegirTipo({ idCircular: 98 });
    expect(cuerpoValidacion(ctrl.nuevo)).toMatchObject({ renovacion: false, plazo: undefined });
    // The account changes twice before any answer comes. The newer request is answered first, with
    // a refusal, and the older one last, with types that must be ignored.
    void ctrl.setCuenta(cuenta);
    void ctrl.setCuenta({ ...cuenta, id: '8', moneda: '2' });
    await answer('/2/8', { mensaje: 'Sin tipos' }, 400);
    await answer('/1/7', { circulares: [tipo] });
    expect([ctrl.tipos, ctrl.circulares.motivo]).toEqual([[], 'Sin tipos']);
  });
});

it('the confirmation sends the pricing back, and stays when the request fails', async () => {
  const nuevoValidado = { altaPlazoFijo: { monto: '1.000,00' }, interes: '9,00', renueva: false };
  const { ctrl, answer, popups } = await openScreen(DetallePlazoFijoCtrl, { params: { nuevo: nuevo(), nuevoValidado } });
  void ctrl.crear('n');
  // The body keeps the validated pricing, leaves out `renueva` and turns the 'n' into `conFirma:
  // false`.
  expect(await answer('/crear', { errorCode: 201 }, 400)).toEqual({
    altaPlazoFijo: { monto: '1.000,00' },
    interes: '9,00',
    conFirma: false,
  });
  // After the failure there is one alert and no result, so the same screen can send the request
  // again.
  expect([ctrl.entrega, popups.failure.mock.calls.length]).toEqual([undefined, 1]);
  void ctrl.crear('n');
  await answer('/crear', { idOperacion: 5, errorMessage: 'Enviada' });
  expect(ctrl.entrega).toMatchObject({ error: false, mensaje: 'Enviada' });
});

describe('an early cancellation', () => {
  it('needs more than thirty days', () => {
    // The second number is thirty days in milliseconds, 30 × 86,400,000. The comparison is strict:
    // exactly thirty days isn't enough, and one millisecond more is.
    const limite = 1_700_000_000_000 + 2_592_000_000;
    expect([limite, limite + 1].map((ahora) => puedePrecancelar({ fechaValor: '1700000000000' }, ahora))).toEqual([false, true]);
    // Without a date of constitution a deposit can't be cancelled.
    expect(puedePrecancelar({}, limite)).toBe(false);
  });

  // The last two types both send the password, under `claveIngreso`.
  it.each([
    ['TARJETA_COORDENADAS', { coordenada1: '11', coordenada2: '22' }],
    ['CLAVE_MOVIL', { claveMovil: '123456' }],
    ['SIN_SEGUNDO_FACTOR', { claveIngreso: 'x' }],
    ['CLAVE_INGRESO', { claveIngreso: 'x' }],
  ])('by %s sends that factor alone', (tipoSegundoFactor, enviado) => {
    // Every factor is filled in, so a value sent by mistake would show up in the body.
    const factor = { coordenadaA: '11', coordenadaB: '22', claveMovil: '123456', contrasena: 'x' };
    const nulos = { coordenada1: null, coordenada2: null, claveMovil: null, claveIngreso: null };
    expect(cuerpoPrecancelacion({ nroOperacion: 3 }, factor, tipoSegundoFactor as TipoSegundoFactor)).toEqual({
      tipoSegundoFactor,
      nroOperacion: 3,
      ...nulos,
      ...enviado,
    });
  });

  it('is no success when the bank refuses with status 200', async () => {
    const response = { errorCode: 0, firma: { tipoSegundoFactor: 'SIN_SEGUNDO_FACTOR' } };
    const { ctrl, answer } = await openScreen(SegundoFactorPlazoFijoCtrl, { params: { data: {}, response } });
    // The expectation is attached before the bank's reply, so the rejection already has a handler
    // when it happens. It is awaited only afterwards, because the reply is what settles it.
    const firma = expect(ctrl.ajustes.firmar!({ contrasena: 'x' }, 'SIN_SEGUNDO_FACTOR')).rejects.toMatchObject({
      error: { errorMessage: 'No' },
    });
    await answer('/precancelar', { errorCode: 12, errorMessage: 'No' });
    await firma;
  });
});
