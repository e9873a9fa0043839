/*
 * Checks when choosing "Desde" also moves "Hasta". The component is created directly, without a
 * template, and its emitted days are collected.
 */
import { expect, it } from 'vitest';
import { RangoDiasComponent } from './rango-dias.component';

it.each([
  ['arrastrar', '2026-03-10', ['2026-03-15']],
  ['arrastrar', '2026-03-20', []],
  ['arrastrar', undefined, []],
  ['permitir', '2026-03-10', []],
] as const)('with "%s" a "Desde" of 15 March moves a "Hasta" of %s to %j', (cruce, hasta, movidos) => {
  const rango = Object.assign(new RangoDiasComponent(), { cruce, hasta });
  const dias: string[] = [];
  // Subscribed before the choice, since an `EventEmitter` doesn't repeat past values.
  rango.hastaChange.subscribe((dia) => dias.push(dia));
  rango.elegirDesde('2026-03-15');
  expect(dias).toEqual(movidos);
});
