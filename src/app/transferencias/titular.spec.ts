/*
 * Runs a table of cases through titularidad, with a customer logged in by testApp and an account
 * whose first holder has the given tax number. Comparing the rows shows that the document type,
 * and not tipo alone, decides whether a customer counts as a company.
 */
import { TestBed } from '@angular/core/testing';
import { expect, it } from 'vitest';
import { testApp } from '../../testing/app';
import { UserService } from '../core/user/user.service';
import { titularidad } from './titular';

const persona = { tipo: 'persona', bupAdherenteTipoDocumento: '01' };
const comercio = { tipo: 'empresa', bupAdherenteTipoDocumento: '18', cuitEmpresa: '20222333445' };
/**
 * With these numbers a company gets "S" for 30712345671 and "N" for 20222333445; a natural person
 * gets undefined and "N" the other way round.
 */
const sociedad = { tipo: 'empresa', bupAdherenteTipoDocumento: '80', cuitEmpresa: '30712345671' };

it.each([
  ['a person', persona, 20222333445, undefined],
  ['a person', persona, 30712345671, 'N'],
  ['a natural person with a company', comercio, 20222333445, undefined],
  ['a natural person with a company', comercio, '30712345671', 'N'],
  ['a legal person', sociedad, 30712345671, 'S'],
  ['a legal person', sociedad, 20222333445, 'N'],
  ['a legal person', { ...sociedad, cuitEmpresa: '30-71234567-1' }, 30712345671, 'S'],
  ['a legal person', { ...sociedad, cuitEmpresa: undefined }, 30712345671, undefined],
  ['a legal person', sociedad, undefined, undefined],
])('of %s (%o) the account under the tax number %s is own: %s', (_, user, idTributario, expected) => {
  testApp({ user: { ...user, token: 'abc' } });
  // No tax number means an empty holder list, so titularidad has to cope without a first holder.
  const titulares = idTributario ? [{ idTributario }] : [];
  expect(titularidad({ titulares }, TestBed.inject(UserService).user, (user as { cuitEmpresa?: string }).cuitEmpresa)).toBe(expected);
});
