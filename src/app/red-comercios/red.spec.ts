/*
 * Checks the texts made from a shop's benefits and the address of its page, then the searches of
 * `RedCtrl` against a fake backend. The search tests create the controller as a plain provider,
 * without rendering, and answer its requests by hand to control their order.
 */
import { TestBed } from '@angular/core/testing';
import { expect, it } from 'vitest';
import { settled, testApp } from '../../testing/app';
import { arrayToString, compartido, paginaDe } from './beneficios';
import { RedCtrl } from './red.ctrl';

const dias = (nombres: string[]) => nombres.map((nombre) => ({ [nombre]: true }));

// 'ABCDEFG' spreads into seven one-letter days: seven entries read as the whole week.
it.each([
  [[], ''],
  [['LUNES'], 'Lunes'],
  [['LUNES', 'MARTES', 'JUEVES'], 'Lunes, Martes y Jueves'],
  [[...'ABCDEFG'], 'Todos los dias'],
])('writes the days %j', (nombres, texto) => expect(arrayToString(dias(nombres))).toBe(texto));

// Three card codes go in and two names come out, because 't9' adds nothing to the text.
it('shares the first benefit, without what is absent', () => {
  const texto = (beneficio: object) =>
    compartido({ idComercio: 1, idSucursal: 1, nombre: 'X', direccion: 'Calle 1', beneficios: [{ idBeneficio: 1, ...beneficio }] })?.texto;
  expect(texto({ porcentaje: 20, tarjetas: ['t2', 't9', 't3'], dias: dias(['LUNES']) })).toBe(
    'X 20% de ahorro con tarjeta Visa y tarjeta Mastercard\n Los días: LUNES \nDirección: Calle 1',
  );
  expect(texto({})).toBe('X\nDirección: Calle 1');
});

it.each([
  ['www.x.example', 'https://www.x.example'],
  ['/banca', 'https://banca'],
  ['http://x.example', 'http://x.example'],
])('opens the page %s outside', (web, pagina) => expect(paginaDe(web)).toBe(pagina));

// The answers arrive in reverse: first the later search, then the earlier one, whose 'Viejo' must
// not replace the list. 'A' and 'B' are equally far and go by name; 'Lejos' is a tenth of a degree
// further south.
it('shows the search asked for last, measured from the customer', async () => {
  const { backend } = testApp({ providers: [RedCtrl] });
  const red = TestBed.inject(RedCtrl);
  red.loadMarkers();
  red.loadMarkers({ query: 'A&B' });
  await settled();
  const comercio = (nombre: string, latitude: number) => ({ nombre, latitude, longitude: -58.4 });
  backend
    .expectOne(({ urlWithParams }) => urlWithParams.endsWith('/buscar?nombre=A%26B&idLocalidad=%25'))
    .flush([comercio('Lejos', -34.7), comercio('B', -34.6), comercio('A', -34.6)]);
  backend.expectOne(({ url }) => url.includes('/cercanos/')).flush([comercio('Viejo', -34.6)]);
  await settled();
  expect(red.points.items.map(({ nombre }) => nombre)).toEqual(['A', 'B', 'Lejos']);
});

// 'A' is accepted, 'B' is refused, and 'C' stays a draft in a closed sheet, so the last load has
// to ask for 'A'.
it('searches again by the filter in force, not by what a refused or closed sheet had chosen', async () => {
  const { backend } = testApp({ providers: [RedCtrl] });
  const red = TestBed.inject(RedCtrl);
  const responder = async (nombre: string, status = 200) => {
    await settled();
    backend.expectOne(({ urlWithParams }) => urlWithParams.includes(`nombre=${nombre}&`)).flush([], { status, statusText: '-' });
    await settled();
  };
  red.loadMarkers({ query: 'A' });
  await responder('A');
  red.loadMarkers({ query: 'B' });
  await responder('B', 400);
  red.filter.abrir();
  red.filter.copia.query = 'C';
  red.filter.abierto = false;
  red.loadMarkers();
  await responder('A');
});
