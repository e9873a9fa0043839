import { TestBed } from '@angular/core/testing';
import { expect, it } from 'vitest';
import { testApp } from '../../../testing/app';
import { SaldoService } from './saldo.service';
import { UtilTransferenciaService } from './util-transferencia.service';

it.each([
  ['30-71234567-1', true],
  ['20-00000006-0', true],
  ['20-00000001-0', false],
  ['30712345671', false],
  ['00-00000000-0', false],
  ['30-71234567-2', false],
  [undefined, false],
])('the tax number %s is valid: %s', (cuit, valid) => expect(new UtilTransferenciaService().validarCuit(cuit)).toBe(valid));

it.each([
  ['0000003100012345678901', true],
  ['1910947555094700012345', false],
  ['', false],
])('%s is the key of a virtual account: %s', (cbu, virtual) => expect(new UtilTransferenciaService().esCvu(cbu)).toBe(virtual));

it.each([
  ['1.234,56', 1234.57, true],
  ['15.000', 15_000, false],
  ['1.234,56', 1234.56, false],
  ['0,00', 0.01, true],
  [0, 0.01, true],
  [undefined, 0.01, false],
])('a balance of %s is too low for %s: %s', (saldo, monto, low) => {
  testApp();
  expect(TestBed.inject(SaldoService).saldoInsuficiente(saldo, monto)).toBe(low);
});
