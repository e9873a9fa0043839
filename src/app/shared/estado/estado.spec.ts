/*
 * Checks that `tonoDe` finds one tone for spellings that differ in capitals, accents, spaces,
 * underscores or gender, and none for a status outside its table.
 */
import { expect, it } from 'vitest';
import { tonoDe } from './estado.component';

// "RECHAZADO" and the table's "Rechazada" meet in the key "rechozodo", since `a` becomes `o`. Keys
// must match whole, so "Aceptada con reparos" gets no tone from "Aceptada".
it.each([
  ['Aceptada', 'bien'],
  ['ACREDITADO', 'bien'],
  ['ACTIVA', 'bien'],
  ['ACTIVO-PENDIENTE', 'espera'],
  ['Firmada', 'espera'],
  ['Aceptada Parcialmente', 'espera'],
  ['Pendiente de Autorizacion', 'espera'],
  ['Enviada a Banco Destino ', 'espera'],
  ['RECHAZADO', 'mal'],
  ['INACTIVA_DEFINITIVA', 'mal'],
  ['Aceptada con reparos', undefined],
  ['Autorizado', undefined],
  [undefined, undefined],
  [3, undefined],
])('reads %s as %s', (estado, tono) => expect(tonoDe(estado)).toBe(tono));
