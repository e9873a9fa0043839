/*
 * Drives the month picker through its methods, without rendering its template, and checks what
 * ends up in the shared range, whether the calendar stays open and which messages appear. The
 * cases cover the strict order of year before month, the free order, and the change of the first
 * month. The last test checks the default range.
 */
import { TestBed } from '@angular/core/testing';
import { expect, it, vi } from 'vitest';
import { testApp } from '../../../testing/app';
import { DatepickeryearmonthComponent } from './datepickeryearmonth.component';
import { RangoMeses, meses, rangoInicial, textoDelMes } from './rango-meses';

/**
 * Opening the calendar clears the end named by `tipo`, so a test starts without it even if `data`
 * had one.
 */
function picker(tipo: 'desde' | 'hasta', data: RangoMeses, libre = false) {
  const { popups } = testApp();
  const { componentInstance } = TestBed.createComponent(DatepickeryearmonthComponent);
  Object.assign(componentInstance, { tipo, data, libre });
  componentInstance.openCalendar();
  const choose = (...taps: (number | string)[]) => {
    for (const tap of taps) {
      // A number is a tap on a year, a text a tap on a month. `indexOf` counts from 0 and
      // `setMonth` from 1.
      if (typeof tap === 'number') componentInstance.setYear(tap);
      else componentInstance.setMonth(meses.indexOf(tap) + 1);
    }
  };
  return { componentInstance, popups, choose };
}

const tooLong = 'La diferencia entre fechas debe ser menor a 2 (dos) años.';
const backwards = 'La fecha desde no puede ser mayor que la fecha hasta.';

// From 2022-03, February 2024 is 23 months away and passes; March is 24 and is refused. The month
// survives that refusal, so tapping 2023 alone completes 2023-03. An earlier year is refused at
// once with the calendar open, while an earlier month in the same year closes it with nothing
// stored.
it.each<[string, (number | string)[], string | undefined, string | undefined, boolean]>([
  ['2022-03', [2024, 'febrero'], '2024-02', undefined, false],
  ['2022-03', [2024, 'marzo'], undefined, tooLong, true],
  ['2022-03', [2024, 'marzo', 2023], '2023-03', tooLong, false],
  ['2023-11', [2024, 'febrero'], '2024-02', undefined, false],
  ['2024-10', [2024, 'mayo'], undefined, backwards, false],
  ['2023-01', [2022], undefined, backwards, true],
  ['2023-01', ['mayo'], undefined, 'Por favor primero seleccione el año', true],
])('from %s until %j', (desde, taps, hasta, refusal, open) => {
  const data: RangoMeses = { desde };
  const { componentInstance, popups, choose } = picker('hasta', data);
  choose(...taps);
  // The picker writes into the `data` object it was given, so the test reads the result there.
  expect([data, componentInstance.open]).toEqual([{ desde, hasta }, open]);
  expect(popups.inform.mock.calls).toEqual(refusal ? [[refusal, 'Informe']] : []);
});

const later = 'Fecha Desde no Puede ser Mayor a Fecha hasta';
// January 2025 is two months before 2025-03: the last month is kept and the first is cleared.
// January 2022 is 38 months before, so both messages appear, neither end remains and the calendar
// stays open.
it.each([
  ['2024-01', ['diciembre', 2025], ['2024-01', '2025-12'], [], false],
  ['2024-01', [2026, 'enero'], ['2024-01', undefined], [tooLong], true],
  ['2025-03', [2025, 'enero'], [undefined, '2025-01'], [later], false],
  ['2025-03', [2022, 'enero'], [undefined, undefined], [later, tooLong], true],
])('chosen freely, from %s until %j', (desde, taps, ends, refusals, open) => {
  const data: RangoMeses = { desde };
  const { componentInstance, popups, choose } = picker('hasta', data, true);
  choose(...taps);
  expect([data.desde, data.hasta, componentInstance.open]).toEqual([...ends, open]);
  expect(popups.inform.mock.calls).toEqual(refusals.map((refusal) => [refusal, 'Informe']));
});

// Choosing the month is what clears `hasta`. The first month may precede its year even without
// `libre`, because the fixed order applies only to `hasta`.
it('a new first month, chosen before or after its year, asks for the last one again', () => {
  const data = { desde: '2023-01', hasta: '2023-05' };
  picker('desde', data).choose('marzo', 2024);
  expect(data).toEqual({ desde: '2024-03', hasta: undefined });
});

it('starts with the last month and this one, in January too', () => {
  // In January the month before belongs to the previous year, so the clock is fixed there to cover
  // the step from 2027-01 to 2026-12.
  vi.useFakeTimers({ now: new Date('2027-01-15T12:00:00-03:00') });
  expect(rangoInicial()).toEqual({ desde: '2026-12', hasta: '2027-01' });
  expect(textoDelMes('2026-12')).toBe('diciembre/2026');
});
