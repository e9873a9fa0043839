/*
 * Checks the rules of the reward programmes where a mistake would mislead the member or spend
 * points wrongly: card numbers, refusals, balances, joining and exchanging. Most cases open a real
 * screen through `openScreen`, start an action, supply the bank's answer by hand and look at where
 * the screen navigates or what it shows.
 */
import { expect, it } from 'vitest';
import { openScreen } from '../../testing/screen';
import { AdhesionCtrl } from './adhesion/adhesion.ctrl';
import { Canje } from './canje/canje';
import { ConfirmarCanjeCtrl } from './canje/confirmar.ctrl';
import { esNumeroSube } from './canje/validacion-sube';
import { ProgramaCtrl } from './programa.ctrl';
import { DetallePuntosOrvalentaCtrl } from './saldo/puntos.ctrl';

// With the prefix, 1234567890 gives a Luhn sum of 60 and passes; ending in 1 it gives 61 and
// fails. Nine digits make a valid number of 15, but eight or eleven give 14 or 17 digits, outside
// the accepted length.
it.each([
  ['1234567890', true],
  ['123456783', true],
  ['1234567891', false],
  ['12345670', false],
  ['12345678a0', false],
  ['12345678904', false],
])('takes the SUBE digits %s: %s', (digitos, valida) => expect(esNumeroSube(digitos)).toBe(valida));

it('tells every refusal of the points, and lets a member in', async () => {
  const { ctrl, answer, popups, navigation } = await openScreen(ProgramaCtrl);
  for (const codigoError of [221, 221, '222']) {
    // Not awaited, because the call cannot finish until the next line supplies the answer.
    void ctrl.entrarPuntos();
    await answer('/aptaPuntos', { codigoError, mensaje: 'No' }, 400);
  }
  // The two refusals with 221 must each raise an alert, even though they are identical. The third
  // code, sent as text, is the member's and opens a screen instead.
  expect(popups.failure).toHaveBeenCalledTimes(2);
  expect(navigation.go.mock.calls).toEqual([['banca.puntosorvalenta.info-puntos']]);
});

// A balance of 0 must appear as a figure, not as missing, and a failed reading shows the bank's
// message in its place.
it.each([
  [{ saldo: { balance: 0 } }, 'Puntos Acumulados0'],
  [{ mensaje: 'Sin saldo' }, 'Puntos AcumuladosSin saldo'],
])('a balance answered with %j shows "%s"', async (respuesta, texto) => {
  const { answer, text } = await openScreen(DetallePuntosOrvalentaCtrl);
  await answer('/puntos', { puntos: {} });
  await answer('/saldo', respuesta);
  expect(text()).toContain(texto);
});

// None of these may count as a success: a negative code, a new membership without an account
// number, and a code sent as text, whose message must come out with its markup escaped.
it.each([
  ['puntosorvalenta', { errorCode: -1, errorMessage: 'No' }, { exito: false, mensaje: 'No' }],
  ['puntosorvalenta', { alta: {} }, { exito: false, mensaje: expect.stringContaining('no confirmó') }],
  ['millas', { errorCode: '3', errorMessage: '<b>' }, { exito: false, mensaje: '&#60;b&#62;' }],
])('joining %s answered with %j has failed', async (programa, respuesta, resultado) => {
  const { ctrl, answer, navigation } = await openScreen(AdhesionCtrl, { params: { programa } });
  void ctrl.adherir();
  await answer('/adherir', respuesta);
  expect(navigation.go).toHaveBeenCalledWith(`banca.${programa}.adhesion-detalle`, resultado);
});

/**
 * Prepares a reward that costs 100 points with 3 in stock, both as text. Leaving out `puntos`
 * stands for a balance that could not be read.
 */
function confirmar(idRubro: number, datos: Partial<Canje>, puntos?: number) {
  const catalogo = { puntos, rubro: { idRubro, nombre: 'R' }, rango: { idRango: 1, nombre: '1-9' }, recompensas: [] };
  const recompensa = { idRecompensa: 5, nombre: 'P', valorPuntos: '100', stock: '3', datosAdicionales: [{ codigo: 'S' }] };
  return openScreen(ConfirmarCanjeCtrl, { params: { canje: Object.assign(new Canje(catalogo, recompensa), datos) } });
}

// 3 × 100 = 300 is over 250; 0 is refused whatever the balance; 4 × 100 = 400 fits in 900, but 4
// is over the stock of 3.
it.each([
  [3, 250, 'Puntos insuficientes'],
  [0, 250, 'Puntos insuficientes'],
  [4, 900, 'Stock insuficiente'],
])('sends nothing for %i with %s points', async (cantidad, puntos, titulo) => {
  const { ctrl, popups, backend } = await confirmar(3, { cantidad }, puntos);
  await ctrl.continuar();
  expect(popups.inform).toHaveBeenCalledWith(expect.any(String), titulo);
  backend.verify();
});

it('leaves it to the bank whether a balance that could not be read is enough', async () => {
  const { ctrl, answer, navigation } = await confirmar(3, { cantidad: 1 });
  void ctrl.continuar();
  await answer('/canjear', { errorCode: 0 });
  expect(navigation.go).toHaveBeenCalledWith('banca.puntosorvalenta.resultado', expect.objectContaining({ exito: true }));
});

it('sends a card’s reward once, and shows a refusal of status 200 as one', async () => {
  // Category 16 makes it a transport reward, and 100 points pay for exactly one.
  const { ctrl, answer, navigation, backend } = await confirmar(16, { tarjeta: '1234567890' }, 100);
  void ctrl.continuar();
  // A second press while the first order is unanswered must not send another.
  void ctrl.continuar();
  const body = await answer('/canjear', { errorCode: 4, errorMessage: 'Tarjeta dada de baja' });
  // The address fields are present but empty, and the card number includes the prefix.
  expect(body).toMatchObject({ calle: '', provincia: '', codigoSube: 'S', codigoTarjeta: '6061261234567890', cantidad: 1 });
  expect(navigation.go.mock.calls).toEqual([['banca.puntosorvalenta.resultado', { exito: false, mensaje: 'Tarjeta dada de baja' }]]);
  backend.verify();
});
