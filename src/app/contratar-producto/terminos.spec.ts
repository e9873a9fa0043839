/*
 * Checks that a product's name can't change the structure of a term's JSON, and that captions and
 * files are paired by position.
 */
import { expect, it } from 'vitest';
import { documentosDe, leerTerminos } from './terminos';

// Unescaped, the last name would add a second `checkbox` key and turn a required term into an
// accepted one.
it.each(['Pleno', 'El "mejor" \\ $& módulo', '","checkbox":false,"x":"'])('the name %s is only text in the terms', (modulo) => {
  const terminos = leerTerminos(['{"checkbox":true,"texto":"{0} y {0}"}', '{"checkbox":false}'], { operacionId: 1, modulo });
  expect(terminos).toEqual([
    { checkbox: true, texto: `${modulo} y {0}`, aceptada: false },
    { checkbox: false, aceptada: true },
  ]);
});

it('who was shown no terms accepts none', () => {
  expect(() => leerTerminos([], { operacionId: 1 })).toThrow();
});

it.each([
  [' a.pdf ;b.pdf', ' Uno ', [{ nombre: 'Uno', archivo: 'a.pdf' }]],
  ['a.pdf', 'Uno;Dos', [{ nombre: 'Uno', archivo: 'a.pdf' }]],
  [undefined, 'Uno', []],
])('the files %s with the captions %s', (archivoPDF, leyendaPDF, documentos) => {
  expect(documentosDe({ operacionId: 1, archivoPDF, leyendaPDF })).toEqual(documentos);
});
