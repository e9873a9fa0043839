import { TestBed } from '@angular/core/testing';
import { expect, it, vi } from 'vitest';
import { testApp } from '../../../testing/app';
import { DatepickeryearmonthComponent } from './datepickeryearmonth.component';
import { RangoMeses, meses, rangoInicial } from './rango-meses';

function picker(tipo: 'desde' | 'hasta', data: RangoMeses, libre = false) {
  const { popups } = testApp();
  const { componentInstance } = TestBed.createComponent(DatepickeryearmonthComponent);
  Object.assign(componentInstance, { tipo, data, libre });
  componentInstance.openCalendar();
  const choose = (...taps: (number | string)[]) => {
    for (const tap of taps) {
      if (typeof tap === 'number') componentInstance.setYear(tap);
      else componentInstance.setMonth(meses.indexOf(tap));
    }
  };
  return { componentInstance, popups, choose };
}

const from = (mes: number, year: number): RangoMeses => ({ month: meses[mes - 1], mes, year, monthYear: `${meses[mes - 1]}/${year}` });
const tooLong = 'La diferencia entre fechas debe ser menor a 2 (dos) años.';
const backwards = 'La fecha desde no puede ser mayor que la fecha hasta.';

it.each([
  [from(3, 2022), [2024, 'febrero'], 'febrero/2024', undefined, false],
  [from(3, 2022), [2024, 'marzo'], undefined, tooLong, true],
  [from(3, 2022), [2024, 'marzo', 2023], 'marzo/2023', tooLong, false],
  [from(11, 2023), [2024, 'febrero'], 'febrero/2024', undefined, false],
  [from(10, 2024), [2024, 'mayo'], undefined, backwards, false],
  [from(1, 2023), [2022], undefined, backwards, true],
  [from(1, 2023), ['mayo'], undefined, 'Por favor primero seleccione el año', true],
])('from %o until %j', (data, taps, text, refusal, open) => {
  const { componentInstance, popups, choose } = picker('hasta', data);
  choose(...taps);
  expect([data.monthYearHasta, componentInstance.open]).toEqual([text, open]);
  expect(popups.inform.mock.calls).toEqual(refusal ? [[refusal, 'Informe']] : []);
  expect(data.monthYear).toBe(`${data.month}/${data.year}`);
});

const later = 'Fecha Desde no Puede ser Mayor a Fecha hasta';
it.each([
  [from(1, 2024), ['diciembre', 2025], ['enero/2024', 'diciembre/2025'], [], false],
  [from(1, 2024), [2026, 'enero'], ['enero/2024', undefined], [tooLong], true],
  [from(3, 2025), [2025, 'enero'], [undefined, 'enero/2025'], [later], false],
  [from(3, 2025), [2022, 'enero'], [undefined, undefined], [later, tooLong], true],
])('chosen freely, from %o until %j', (data, taps, texts, refusals, open) => {
  const { componentInstance, popups, choose } = picker('hasta', data, true);
  choose(...taps);
  expect([data.monthYear, data.monthYearHasta, componentInstance.open]).toEqual([...texts, open]);
  expect(popups.inform.mock.calls).toEqual(refusals.map((refusal) => [refusal, 'Informe']));
});

it('a new first month, chosen before or after its year, asks for the last one again', () => {
  const data = { ...from(1, 2023), monthYearHasta: 'mayo/2023' };
  picker('desde', data).choose('marzo', 2024);
  expect([data.monthYear, data.monthYearHasta]).toEqual(['marzo/2024', undefined]);
});

it('starts with the last month and this one, in January too', () => {
  vi.useFakeTimers({ now: new Date('2027-01-15T12:00:00-03:00') });
  expect(rangoInicial()).toMatchObject({ mes: 12, year: 2026, monthYear: 'diciembre/2026', monthYearHasta: 'enero/2027' });
});
