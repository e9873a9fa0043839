/*
 * Checks how `procesarDDJJ` splits the bank's list of JSON texts, against a backend that the test
 * answers by hand.
 */
import { TestBed } from '@angular/core/testing';
import { expect, it } from 'vitest';
import { testApp } from '../../../testing/app';
import { DdjjService } from './ddjj.service';

it('a sworn statement comes as texts: its head, then its paragraphs', async () => {
  const { backend } = testApp();
  // Not awaited yet: the request stays pending until `flush` answers it, so waiting here would
  // never end.
  const asked = TestBed.inject(DdjjService).procesarDDJJ('fci', 'empresa');
  backend
    .expectOne(({ url }) => url.endsWith('/privado/decjurada/obtener/fci/empresa'))
    .flush(['{"habilitar":true}', '{"texto":"Uno"}', '{"texto":"Dos"}']);
  expect(await asked).toEqual({ ddjj: { habilitar: true }, parrafos: [{ texto: 'Uno' }, { texto: 'Dos' }] });
});
