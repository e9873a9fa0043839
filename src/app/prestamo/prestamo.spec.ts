/*
 * Runs the first and last screens of a loan request against faked bank answers. The first group
 * follows the start screen to the proposal, or through an alert to the home screen. The last table
 * covers a request made without choosing instalments, where the receiving account depends on a
 * second answer.
 */
import { describe, expect, it } from 'vitest';
import { settled } from '../../testing/app';
import { openScreen } from '../../testing/screen';
import { CONST_CORE } from '../core/config/const-core';
import type { Cuenta } from '../core/user/user.model';
import { PrestamoDetalleCtrl } from './detalle.ctrl';
import { PrestamoSolicitudCtrl } from './solicitud.ctrl';

const opcion = { cantidadCuotas: 12, importeCuota: '12.345,67', tasaNominalAnual: '45,50', tipoTasa: 'F' };
/**
 * The index becomes the id, giving 0, 1 and 2. Proposals 1 and 2 tie at 150000, one as text and
 * one as a number, so the tests see both the numeric comparison and the rule for equal amounts.
 */
const propuestas = [90_000, '150000', 150_000].map((montoMaximo, idPropuesta) => ({ idPropuesta, montoMaximo }));

describe('a run', () => {
  it('begins with the first of the largest proposals', async () => {
    const { answer, navigation } = await openScreen(PrestamoSolicitudCtrl);
    await answer('getPropuesta', { propuesta: { propuestas } });
    const consulta = await answer('getPosibilidadDePago', { posibilidadDePagoDTO: { opciones: [opcion] } });
    // Id 1 wins the tie because it comes first. The amount goes out as text with two decimals.
    expect(consulta).toEqual({ idPropuesta: 1, montoMaximo: '150000.00' });
    expect(navigation.go).toHaveBeenCalledExactlyOnceWith('banca.prestamo.solicitud-prestamo', expect.anything());
  });

  // The columns are the first answer, the second answer (undefined when the run must stop before
  // asking for it), and the arguments of the alert. The alert's title tells which of the two
  // queries ended the run. A message that comes with `errorCode` 0 is not taken as a reason, so
  // the generic text appears.
  it.each([
    [{ errorMessage: 'Sin propuestas' }, undefined, ['Sin propuestas', 'Resultado de la consulta']],
    [{ errorCode: '-1', errorMessage: 'No califica' }, undefined, ['No califica', 'Resultado de la consulta']],
    [{ propuesta: { propuestas } }, { posibilidadDePagoDTO: { opciones: null, descripcion: 'Sin cupo' } }, ['Sin cupo', 'Informe']],
    [{ propuesta: { propuestas } }, { errorMessage: 'Sin cupo' }, ['Sin cupo', 'Informe']],
    [{ propuesta: { propuestas } }, { errorCode: 0, errorMessage: 'OK' }, [CONST_CORE.mensajeError.generico, 'Informe']],
    [{ propuesta: { propuestas } }, { posibilidadDePagoDTO: { opciones: [null, {}], descripcion: 'Sin cupo' } }, ['Sin cupo', 'Informe']],
  ])('after %j and %j ends at home with %j', async (primera, segunda, aviso) => {
    const { answer, navigation, popups } = await openScreen(PrestamoSolicitudCtrl);
    let leido: (leido: undefined) => void = () => undefined;
    // Keeps the alert open until the test calls `leido`, which makes it possible to check that
    // navigation waits for the customer to close it.
    popups.inform.mockReturnValue(new Promise((done) => (leido = done)));
    await answer('getPropuesta', primera);
    if (segunda) await answer('getPosibilidadDePago', segunda);
    expect(popups.inform).toHaveBeenCalledExactlyOnceWith(...aviso);
    expect(navigation.go).not.toHaveBeenCalled();
    leido(undefined);
    await settled();
    expect(navigation.go.mock.calls).toEqual([['banca.cuentas']]);
  });
});

it.each([
  ['fails', {}, 400, '7'],
  ["names an account that is not the customer's", { posibilidadDePagoDTO: { idcuenta: 9 } }, 200, '7'],
  ['names another', { posibilidadDePagoDTO: { idcuenta: 8 } }, 200, '8'],
])('the direct request has an account when its own answer %s', async (_, respuesta, status, cuenta) => {
  const user = { cuentas: [{ id: '7' }, { id: '8' }] as Cuenta[] };
  // The options differ in their number of instalments, 6 and 12. The 12 expected in the request
  // shows that the last one is taken.
  const maxima = { idPropuesta: 1, monto: 150_000, opciones: [{ ...opcion, cantidadCuotas: 6 }, opcion], idcuenta: 7 };
  // The parameters have no `opcion`, so the constructor sends the query that the next line
  // answers.
  const { ctrl, answer } = await openScreen(PrestamoDetalleCtrl, { params: { data: { propuestas, maxima }, oferta: maxima }, user });
  await answer('getPosibilidadDePago', respuesta, status);
  // Not awaited: the promise stays pending until the request below is answered.
  void ctrl.continuar();
  expect(await answer('solicitarProducto/s', {})).toMatchObject({
    idPropuesta: 1, monto: '150000.00', cantidadCuotas: 12, impCuota: '12345.67', tna: '45.50', tipoTasa: 'F', cuenta, conFirma: 's',
  }); // prettier-ignore
});
