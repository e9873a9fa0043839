/*
 * Checks the holiday requests against a fake backend: the days in the path, the conversion of the
 * answer, and the empty list after a failure. Each call is awaited only after its answer has been
 * flushed, because it can't settle before.
 */
import { TestBed } from '@angular/core/testing';
import { expect, it } from 'vitest';
import { testApp } from '../../../testing/app';
import { ENV } from '../../core/config/env';
import { FeriadosService } from './feriados.service';

const path = `${ENV.endpoint.url}/privado/feriados/20260430/20261231`;

it('lists the holidays between two days', async () => {
  const { backend } = testApp();
  // 22:00 in Buenos Aires is 01:00 UTC on 1 January 2027, yet the path must end in 20261231.
  const feriados = TestBed.inject(FeriadosService).getAll('2026-04-30', new Date('2026-12-31T22:00:00-03:00'));
  backend.expectOne(path).flush([{ fecha: String(Date.parse('2026-05-01T00:00:00-03:00')) }]);
  expect(await feriados).toEqual(['2026-05-01']);
});

it('a calendar without them disables no day', async () => {
  const { backend } = testApp();
  const dias = TestBed.inject(FeriadosService).getDiasDeshabilitados('2026-04-30', '2026-12-31');
  // `getAll` turns this failure into a message text, which `getDiasDeshabilitados` replaces with
  // an empty list.
  backend.expectOne(path).flush({ mensaje: 'Sin servicio' }, { status: 400, statusText: 'refused' });
  expect(await dias).toEqual([]);
});
