import { TestBed } from '@angular/core/testing';
import { expect, it } from 'vitest';
import { settled, testApp } from '../../testing/app';
import { arrayToString, compartido, paginaDe } from './beneficios';
import { RedCtrl } from './red.ctrl';

const dias = (nombres: string[]) => nombres.map((nombre) => ({ [nombre]: true }));

it.each([
  [[], ''],
  [['LUNES'], 'Lunes'],
  [['LUNES', 'MARTES', 'JUEVES'], 'Lunes, Martes y Jueves'],
  [[...'ABCDEFG'], 'Todos los dias'],
])('writes the days %j', (nombres, texto) => expect(arrayToString(dias(nombres))).toBe(texto));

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

it('shows the search asked for last, measured from the customer', async () => {
  const { backend } = testApp({ providers: [RedCtrl] });
  const red = TestBed.inject(RedCtrl);
  red.loadMarkers();
  red.filtros = { query: 'A&B' };
  red.loadMarkers();
  await settled();
  const comercio = (nombre: string, latitude: number) => ({ nombre, latitude, longitude: -58.4 });
  backend
    .expectOne(({ urlWithParams }) => urlWithParams.endsWith('/buscar?nombre=A%26B&idLocalidad=%25'))
    .flush([comercio('Lejos', -34.7), comercio('B', -34.6), comercio('A', -34.6)]);
  backend.expectOne(({ url }) => url.includes('/cercanos/')).flush([comercio('Viejo', -34.6)]);
  await settled();
  expect(red.points.items.map(({ nombre }) => nombre)).toEqual(['A', 'B', 'Lejos']);
});
