/*
 * Checks the demonstration bank's rules in memory, some through its HTTP server and some directly
 * on its objects. Every test creates a fresh `Bank`, so balances, sessions and declared paths
 * don't carry over. Tests of paths declare them on an `Api` first and then ask as a logged-in
 * customer; the others call the bank's objects or the digit functions.
 */
import { expect, it } from 'vitest';
import { Bank, Usuario, cbu, cuit, valorDeCelda } from '.';
import { transferencias } from '../features/transferencias';
import { createServer } from '../server';
import { Api } from './api';

/** Makes requests as a logged-in customer. */
function asking(api: Api, bank: Bank, usuario: Usuario) {
  // The server takes over the paths declared up to this moment, so declare them before calling
  // this.
  const [server, authorization] = [api.server(), bank.abrirSesion(usuario)];
  return async (path: string) => (await server.request(`/vexobmbackend/api${path}`, { headers: { authorization } })).json();
}

it('opens with all features, of which no two take the same document, adherent number or path', () => {
  const bank = new Bank();
  createServer(bank);
  expect(() => bank.persona('21000001', 'Otra Persona', '')).toThrow('Hugo Bravo (login)');
  expect(() => bank.empresa('100', 'Otra S.A.')).toThrow('Molinos');

  const api = new Api(bank);
  api.get('/cosas/:id', () => 1);
  // The parameter's name and the final slash drop out of the key: both paths become "/cosas/:".
  expect(() => api.get('/cosas/:numero/', () => 2)).toThrow('twice');
});

it('finds an account for a transfer by the alias that it has now, in any case', async () => {
  const bank = new Bank();
  const api = new Api(bank);
  transferencias(api, bank);
  const { bruno, elena } = bank.habituales;
  const buscar = (alias?: string) => asking(api, bank, bruno)(`/privado/cuentas/terceros/externas/null/${alias}/$`);
  // Kept before the change, because the search below reads the account's current alias.
  const anterior = elena.cuentas[0].alias;
  elena.cuentas[0].alias = 'mi.Sueldo';
  expect(await buscar('MI.sueldo')).toMatchObject({ detalleCBU: { titulares: [{ descripcion: elena.cuentas[0].titular }] } });
  expect(await buscar(anterior)).not.toHaveProperty('detalleCBU');
});

it('lets no parameter swallow a fixed path, and notes a path that nobody answers', async () => {
  const bank = new Bank();
  const api = new Api(bank);
  // Declared from the most open to the most fixed, so an answer in order of declaration would
  // fail. The last two segments sort as 22, 20, 02 and 00.
  const paths = ['/:a/:b', '/:a/estado', '/cuentas/:b', '/cuentas/estado'];
  for (const path of paths) api.get(path, () => path);
  const ask = asking(api, bank, bank.habituales.elena);
  expect(await Promise.all(['/x/y', '/x/estado', '/cuentas/y', '/cuentas/estado/', '/x'].map(ask))).toEqual([...paths, expect.anything()]);
  expect(bank.fallas).toEqual(['Sin respuesta para GET /vexobmbackend/api/x']);
});

it('sends codes as numbers to some and as texts to others', async () => {
  const bank = new Bank();
  const api = new Api(bank);
  // One code is a number and one a text, so either form has to convert something, also in a nested
  // object. The path has 28 characters: with Elena's document plus 1 for a person the sum is odd
  // (texts), with Bruno's it is even (numbers).
  api.get('/privado/x', () => ({ errorCode: 0, mensaje: { icono: '0' } }));
  const answers = await Promise.all(
    [bank.habituales.elena, bank.habituales.bruno].map((usuario) => asking(api, bank, usuario)('/privado/x')),
  );
  expect(answers).toContainEqual({ errorCode: 0, mensaje: { icono: 0 } });
  expect(answers).toContainEqual({ errorCode: '0', mensaje: { icono: '0' } });
});

it('works out check digits', () => {
  // The last one would get the check digit 10 (12 % 11 = 1), so the prefix becomes 23 and the
  // digit 9.
  expect([cuit('20', '12345678'), cuit('30', '71234567'), cuit('20', '1')]).toEqual(['20123456786', '30712345671', '23000000019']);
  expect(cbu('2850590', '4009041813520')).toBe('2850590940090418135201');
});

it('takes the factor under each of its names, and no other factor in its place', () => {
  const { factor, habituales } = new Bank();
  // The request must come first: `verificar` compares with the cells remembered here.
  const [a, b] = factor.solicitar(habituales.carla).firma!.coordenadas!.map(valorDeCelda);
  expect(factor.verificar(habituales.carla, { coord1: a, coord2: b })).toBe(true);
  expect(factor.verificar(habituales.carla, { coordenada1: a, coordenada2: 'no', clave: 'clave123' })).toBe(false);
  expect(factor.verificar(habituales.bruno, { clave: 'clave123' })).toBe(true);
  expect(factor.verificar(habituales.diego, { clave: 'clave123' })).toBe(false);
});

it("moves all amounts of a customer's own operation or none, once, and only with all its signatures", () => {
  const { operaciones, habituales } = new Bank();
  const { bruno, carla, lucia } = habituales;
  const [pesos, , dolares] = bruno.cuentas;
  const partidas = [{ cuenta: dolares, importe: 100 }, { cuenta: pesos, importe: -150_000 }]; // prettier-ignore
  const compra = operaciones.anotar(bruno, { tipo: 1, descripcion: 'COMPRA', partidas, firmasNecesarias: 2 });
  // One cent short of the debit. The dollars are credited first in the list, so a partial booking
  // would show.
  [pesos.saldo, dolares.saldo] = [149_999, 0];
  expect(() => operaciones.buscar(lucia, compra.id)).toThrow();

  // Bruno's second signature doesn't count as the second one needed.
  for (const firmante of [bruno, bruno]) operaciones.firmar(firmante, compra);
  expect(() => operaciones.activar(compra)).toThrow();
  operaciones.firmar(carla, compra);
  expect([operaciones.activar(compra).icono, dolares.saldo]).toEqual(['1', 0]);

  pesos.saldo++;
  operaciones.activar(compra);
  expect(() => operaciones.activar(compra)).toThrow();
  expect([pesos.saldo, dolares.saldo, dolares.movimientos[0].idOperacion]).toEqual([0, 100, compra.id]);
});
