/*
 * Checks the formats through a table of name, input and expected text, which calls each one with a
 * single argument. The modules are merged into one record, so a row finds its function by its
 * exported name. The later tests cover what the table can't express: the list helpers, a pipe used
 * from a template, and how the formats take missing or unusable values.
 */
import { Component } from '@angular/core';
import { expect, it } from 'vitest';
import { show } from '../../../testing/app';
import * as cuentas from './cuentas';
import * as distancias from './distancias';
import * as fechas from './fechas';
import * as importes from './importes';
import * as listas from './listas';
import * as textos from './textos';

/**
 * The cast drops the signatures, so a row may pass a number where a format declares a string. The
 * spread also brings in the pipe classes. A name exported by two modules would keep just the later
 * one.
 */
const formats = { ...cuentas, ...distancias, ...fechas, ...importes, ...listas, ...textos } as unknown as Record<
  string,
  (...given: unknown[]) => unknown
>;

// The same text can mean two amounts: `formatCurrencyCabal` reads "15.000" as fifteen thousand,
// `formatDecimal` as 15 with three decimals. `formatEntero` rounds the absolute value and puts the
// sign back, so -2.5 gives "-3" where `Math.round` alone would give -2. The date at 23:00 on 31
// December would move to the next year if it were read in UTC in a time zone behind it.
it.each([
  ['formatMoney', '1,234.56', '1.234,56'],
  ['formatCurrency', 1234567.5, '1.234.567,50'],
  ['formatCurrency', 0, '0,00'],
  ['formatCurrency', null, ''],
  ['formatCorrency', '1234.5', '$\u00a01.234,50'],
  ['formatCorrency', -10, '$\u00a0-10,00'],
  ['formatCorrency', 0, ''],
  ['formatCurrencyCabal', 0, ''],
  ['formatCurrencyCabal', '15.000', '15.000,00'],
  ['formatDecimal', '15.000', '15,00'],
  ['formatDecimal', '0.00', '0,00'],
  ['formatDecimal', '101.1250', '101,13'],
  ['formatCorrency', 101.125, '$\u00a0101,13'],
  ['conSigno', '1.234,50', '$\u00a01.234,50'],
  ['conSigno', 1234.5, '$\u00a01.234,50'],
  ['conSigno', '', '-'],
  ['conCentavos', 'U$S 1.500', 'U$S 1.500,00'],
  ['conCentavos', '$ 1.500,50', '$ 1.500,50'],
  ['conCentavos', '$ ,50', '$ 0,50'],
  ['deleteDolarChar', '$12', '12'],
  ['deleteDolarChar', 500, '500'],
  ['currencySymbol', 20, 'USD $'],
  ['currencySymbol', 1, ''],
  ['currencySymbolEcheq', ' 840 ', 'U$S'],
  ['currencySymbolEcheq', 32, ''],
  ['currencySymbolToWord', '$ 5,10', '5,10 Pesos'],
  ['currencySymbolToWord', 'U$S 5,10', '5,10 Dólares'],
  ['currencySymbolToWord', 'U$S5,10', '5,10 Dólares'],
  ['pesosAndCentsToText', '1.234,56', '1.234 pesos y 56 centavos'],
  ['pesosAndCentsToText', '12.05', '12 pesos y 05 centavos'],
  ['pesosAndCentsToText', '15.000', '15.000 pesos y 00 centavos'],
  ['formatDecimalNumbers', '1.234,56', '1.234 coma 56'],
  ['formatEntero', '2,5', '3'],
  ['formatEntero', -2.5, '-3'],
  ['formatEntero', '1.900', '2'],
  ['formatEntero', 0, '0'],
  ['formatEntero', 'x', ''],
  ['cotizacionFilter', '1445,5', '1445,50'],
  ['cotizacionFilter', '1445', '1445'],
  ['formatOfuscado', '$ 1.234,5 A', '$ ******* *'],
  ['formatAccount', '1234567', '123456/7'],
  ['formatAccountWithDash', '9470011234560', '947-001-123456/0'],
  ['formatSucursal', 7, '007'],
  ['formatCuenta', '1234567', '234567'],
  ['formatCuit', 30712345671, '30-71234567-1'],
  ['formatDebitCard', 'XXXXXXXXXXXX1234', 'xxxx-xxxx-xxxx-1234'],
  ['hashNumber', '1144445566', '11******66'],
  ['hashNumber', '123456', '12**56'],
  ['hashNumber', '12345', '12**45'],
  ['hashNumber', '123', '12**'],
  ['hashNumber', '12', '12*'],
  ['hashNumber', '1', '*'],
  ['cardTypeToImage', ' VI ', 'img/cards/visa.svg'],
  ['cardType', 'XX', 'undefined'],
  ['monthName', '01', 'Enero'],
  ['monthName', 13, ''],
  ['capitalizeDate', '2026-03-05', '05 de Marzo de 2026'],
  ['capitalizeDate', new Date(2026, 11, 31, 23), '31 de Diciembre de 2026'],
  ['capitalizeDate', 'Fecha no disponible', 'Fecha no disponible'],
  ['formatRangoPuntos', '100-500', 'Rango de puntos entre 100 y 500'],
  ['titleCaseFilter', 'ÁLVAREZ  de la PEÑA', 'Álvarez  De La Peña'],
  ['convertDistanceFilter', 999, '999m'],
  ['convertDistanceFilter', 1500, '1.50km'],
])('%s of %j is %j', (format, value, text) => expect(formats[format](value)).toBe(text));

it('lists keep their order and drop what does not fit', () => {
  const near = { distance: 4999 };
  // The limit is exclusive: for "5", a distance of 4999 stays and 5000 goes. A record without a
  // distance goes too.
  expect(distancias.calculateDistanceFilter([{ distance: 5000 }, near, {}], '5')).toEqual([near]);
  expect(listas.ciiuuSectorFilter([{ ciiuCodigo: 'A01' }, { ciiuCodigo: 'B02' }], 'B')).toEqual([{ ciiuCodigo: 'B02' }]);
  expect(listas.arrayOfIds([{ id: 2 }, { id: 1 }])).toEqual([2, 1]);
});

/**
 * The class is imported, but the template finds the pipe by the name in its decorator, so this
 * also checks that name.
 */
@Component({ imports: [cuentas.FormatCuitPipe], template: '{{ cuit | formatCuit }}' })
class Host {
  cuit = '30712345671';
}

it('templates apply them by name', async () => {
  expect((await show(Host)).nativeElement.textContent).toBe('30-71234567-1');
});

// Each row is spread into arguments, so the last one passes the array `[null]`. It is truthy and
// thus gets past `given`, yet its text is empty.
it.each([[null], [undefined], [7], ['sin dato'], [[null]]])('no format throws on %j', (value) => {
  // Calling a class without `new` throws, so the pipes are left out.
  const functions = Object.entries(formats).filter(([name]) => !name.endsWith('Pipe'));
  // The "1" serves formats that take a second argument, such as a sector. The name is the message
  // that tells which format failed.
  for (const [name, format] of functions) expect(() => format(value, '1'), name).not.toThrow();
});

it('an amount that is none is never shown as zero', () => {
  // `map` also passes the index, which `formatCurrency` ignores because it takes one parameter.
  // The blank is truthy, and becomes empty through the `trim` in `formatCurrencyCabal`.
  expect(['sin dato', ' ', null].map(importes.formatCurrency)).toEqual(['sin dato', '', '']);
});
