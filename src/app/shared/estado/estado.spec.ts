import { expect, it } from 'vitest';
import { tonoDe } from './estado.component';

it.each([
  ['ACREDITADO', 'bien'],
  ['Aceptada', 'bien'],
  ['ACTIVA', 'bien'],
  ['Procesado', 'bien'],
  ['Sin deuda', 'bien'],
  ['RECHAZADA', 'mal'],
  ['INACTIVA DEFINITIVA', 'mal'],
  ['Vencido', 'mal'],
  ['No autorizado', 'mal'],
  ['Pago rechazado', 'mal'],
  ['Falló', 'mal'],
  ['Orden No Pagar', 'mal'],
  ['ACTIVO-PENDIENTE', 'espera'],
  ['Aceptada Parcialmente', 'espera'],
  ['Pendiente de Autorizacion', 'espera'],
  ['En trámite', 'espera'],
  ['Próxima a vencer', 'espera'],
  ['Desconocido', undefined],
  [undefined, undefined],
  [3, undefined],
])('reads %s as %s', (estado, tono) => expect(tonoDe(estado)).toBe(tono));
