/*
 * Runs the country field inside a host form, from the loaded list through the default country and
 * a search to a choice. The host binds both the dialling code and the country's id, so the test
 * sees what each step passes out.
 */
import { Component, ViewChild } from '@angular/core';
import { expect, it, vi } from 'vitest';
import { show, testApp } from '../../../testing/app';
import { FormsModule } from '../form/forms.module';
import { CodPaisComponent } from './cod-pais.component';

@Component({ imports: [FormsModule, CodPaisComponent], template: '<cod-pais [(codigoPaisDefecto)]="pais" [(ngModel)]="codigo" />' })
class Host {
  codigo = '';
  pais = '';
  @ViewChild(CodPaisComponent) chooser!: CodPaisComponent;
}

const pais = (paisId: string, paisDescripcion: string, paisCodigoMarcacion: string | number, paisBandera = '🏳') => ({
  paisId,
  paisDescripcion,
  paisCodigoMarcacion,
  paisBandera,
});

it('starts with Argentina, finds by name or code, and takes the chosen one', async () => {
  const { backend } = testApp();
  const host = (await show(Host)).componentInstance;
  // Argentina's code comes as a number and must end up as text. The last country shares that code
  // but has no flag, so it is dropped and the search for "54" finds one entry.
  const paises = [pais('AR', 'ARGENTINA', 54), pais('BR', 'BRASIL', '55'), pais('XX', 'SIN BANDERA', '54', '')];
  backend.expectOne((request) => request.url.endsWith('/privado/pais/obtenerPais')).flush(paises);
  await vi.waitFor(() => expect(host.codigo).toBe('54'));
  const { chooser: campo } = host;
  // The default is filled in without counting as an edit by the customer.
  expect(campo.control!.dirty).toBe(false);
  campo.buscado = '54';
  expect(campo.encontrados.map(({ label }) => label)).toEqual(['🏳 Argentina (+54)']);
  campo.buscado = 'bras';
  campo.choose(campo.encontrados[0]);
  expect([host.codigo, host.pais]).toEqual(['55', 'BR']);
});
