/*
 * Joins the first and the later state tables into one, and checks names that the compiler can't:
 * the targets of redirects, and the keys that lead to a later table.
 */
import { beforeAll, expect, it } from 'vitest';
import { states } from './app.states';
import type { StateTable } from './core/navigation/states';

let all: StateTable;
beforeAll(async () => {
  all = Object.assign({}, states.first, ...(await Promise.all(Object.values(states.later).map((table) => table()))));
}, 60_000);

// The type `StateName` is made from these tables, so the compiler can't check the names inside them.
it('a screen that is entered without what it needs gives way to one that exists', () => {
  // Each redirect is asked with no parameters; those that return nothing drop out.
  const instead = Object.values(all).flatMap(({ redirect }) => redirect({}, '') ?? []);
  // An empty list would pass the next check without testing anything.
  expect(instead.length).toBeGreaterThan(0);
  expect(instead.filter((name) => all[name]?.kind !== 'screen')).toEqual([]);
});

it('every state can be found by the first word of its name', () => {
  // For example, 'banca.autenticacion.tipos' is found through the key 'banca'.
  const lost = Object.keys(all).filter((name) => !(name in states.first || name.split('.')[0] in states.later));
  expect(lost).toEqual([]);
});
