/*
 * Exercises the ticking rules of `Bandeja` with plain objects, without a screen or a request.
 * Operations, taps and expected results are written as short strings: a letter picks the flags,
 * and a digit is both the position and the number of an operation. The state compared is the view,
 * the visible numbers in list order and the ticked numbers in tick order.
 */
import { TestBed } from '@angular/core/testing';
import { expect, it } from 'vitest';
import { testApp } from '../../testing/app';
import { Bandeja, Vista } from './bandeja';
import type { OperacionPreparada } from './operaciones-preparadas.resource';

const firmable = { aptaFirma: true, operadorPerteneceAEsquema: true, operadorTienePermisoDeFirma: true };
/**
 * '2' can be both signed and activated. '-' lacks two of the three flags that signing needs, so it
 * belongs to neither view.
 */
const marcas = { F: firmable, A: { aptaActivacion: true }, '2': { ...firmable, aptaActivacion: true }, '-': { aptaFirma: true } };

/** Each letter is an operation, with the flags of `marcas`. Its number is its position. */
function bandejaCon(letras: string, vista: Vista = 'todas') {
  const operaciones = [...letras].map((letra, idOperacion) => ({ idOperacion, ...marcas[letra as 'F'] }) as OperacionPreparada);
  testApp();
  const bandeja = TestBed.runInInjectionContext(() => new Bandeja({ items: operaciones }));
  bandeja.mostrar(vista);
  const numeros = (lista: readonly OperacionPreparada[]) => lista.map(({ idOperacion }) => idOperacion).join('');
  return {
    bandeja,
    // One digit is one tap, so a case can reach at most the first ten operations. The result holds
    // what each tap returned.
    tocar: (toques: string) => [...toques].map((numero) => bandeja.alternar(operaciones[+numero])),
    estado: () => [bandeja.vista, numeros(bandeja.visibles), numeros(bandeja.seleccion.items)],
  };
}

// In 'FA2' with taps '021', 0 and 2 are ticked for signing. Tapping 1 switches to activation,
// which drops 0 and keeps 2, so the ticks read '21' while the view lists '12'.
it.each([
  ['a tick leads to its view, and the order of the ticks is kept', 'FAF-', '20', ['firma', '02', '20']],
  ['a tick of the other kind drops what no longer shows', 'FA2', '021', ['activacion', '12', '21']],
  ['a second tap unticks', 'AA', '010', ['activacion', '01', '1']],
  ['signing has no limit', 'FFFFFFF', '0123456', ['firma', '0123456', '0123456']],
])('%s', (_, letras, toques, esperado) => {
  const { tocar, estado } = bandejaCon(letras);
  expect(tocar(toques)).not.toContain(false);
  expect(estado()).toEqual(esperado);
});

it.each(['AAAAAA', '222222'])('refuses the sixth tick of %s', (letras) => {
  const { tocar, estado } = bandejaCon(letras);
  expect(tocar('012345').at(-1)).toBe(false);
  expect(estado()[2]).toBe('01234');
});

// Activation stops at five, so 6 and 7 of the first case stay unticked. Signing takes all six,
// although those operations could also be activated.
it.each<[Vista, string, string]>([
  ['activacion', 'FAAAAAAA', '12345'],
  ['firma', 'A222222', '123456'],
])('"Todas" in the view "%s" of %s ticks %s, and then none', (vista, letras, tildadas) => {
  const { bandeja, estado } = bandejaCon(letras, vista);
  bandeja.alternarTodas();
  expect([bandeja.todasTildadas, estado()[2]]).toEqual([true, tildadas]);
  bandeja.alternarTodas();
  expect([bandeja.todasTildadas, estado()[2]]).toEqual([false, '']);
});

// The first tap empties the selection, and the second ticks the operation again. Without the reset
// inside `alternar`, "Todas" would come back ticked with it.
it('leaves "Todas" unticked once the selection has been empty', () => {
  const { bandeja, tocar } = bandejaCon('A', 'activacion');
  bandeja.alternarTodas();
  tocar('00');
  expect(bandeja.todasTildadas).toBe(false);
});
