/*
 * Tests the option list mostly through the component instance: the host is shown once, then the
 * tests set inputs, call `show` or `choose`, and read the getters. No list is tapped, so what they
 * prove is the logic and not the template. The value goes through `ngModel`, whose binding decides
 * whether a choice reaches the host.
 */
import { Component, ViewChild } from '@angular/core';
import { HttpErrorResponse } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { expect, it, vi } from 'vitest';
import { settled, show, testApp } from '../../../testing/app';
import { FormsModule } from '../form/forms.module';
import { Listado } from '../list/listado';
import { SelectorComponent } from './selector.component';

@Component({
  imports: [FormsModule, SelectorComponent],
  template: '<app-selector etiqueta="Filial" [opciones]="opciones" [(ngModel)]="filial" />',
})
class Formulario {
  @ViewChild(SelectorComponent) selector!: SelectorComponent<number>;
  filial = 1;
  opciones = [
    { value: 1, title: 'Centro' },
    { value: 2, title: 'Norte', detalle: 'Córdoba 100' },
  ];
}

/**
 * Inherits the fields and the view query, but binds `ngModel` one way: a proposed value never gets
 * back to `filial`, which stays 1.
 */
@Component({
  imports: [FormsModule, SelectorComponent],
  template: '<app-selector etiqueta="Filial" [opciones]="opciones" [ngModel]="filial" />',
})
class Firme extends Formulario {}

async function formulario() {
  testApp();
  const host = (await show(Formulario)).componentInstance;
  return { host, selector: host.selector };
}

// Only an exact `false` keeps the list closed. `undefined`, as from a loader that returns nothing,
// opens it.
it.each([
  [undefined, true],
  [false, false],
])('waits for its list, which is asked for once; answered %s it opens: %s', async (answer, open) => {
  const { selector } = await formulario();
  // Answers only after a while, so that the second `show` is called while the first still waits.
  selector.alAbrir = vi.fn(() => settled().then(() => answer));
  const taps = [selector.show(), selector.show()];
  expect(selector.open).toBe(false);
  await Promise.all(taps);
  expect(selector.alAbrir).toHaveBeenCalledOnce();
  expect(selector.open).toBe(open);
});

// The second option, with value 2, is chosen over the initial 1. Accepted, it reaches the host and
// closes the list; refused, the host keeps 1 and the list stays open for another try.
it.each([
  [true, 2, false],
  [false, 1, true],
])('a row that is accepted (%s) leaves the choice %i, and the list open: %s', async (accepted, filial, open) => {
  const { host, selector } = await formulario();
  selector.acepta = async () => accepted;
  await selector.show();
  await selector.choose(host.opciones[1]);
  expect([host.filial, selector.open]).toEqual([filial, open]);
});

it('a row that the screen does not take leaves the earlier choice', async () => {
  testApp();
  const screen = await show(Firme);
  const { selector, opciones } = screen.componentInstance;
  await selector.choose(opciones[1]);
  await screen.whenStable();
  expect(selector.value).toBe(1);
});

it('says why its list could not be had, and asks again when it opens', async () => {
  const { host, selector } = await formulario();
  const pedir = vi.fn(() => Promise.reject(new HttpErrorResponse({ status: 400, error: { mensaje: 'Fuera de horario' } })));
  host.opciones = [];
  // `opciones` is an array here, so the selector takes its notice and its retry from `de`. The
  // `Listado` is created outside any class that Angular builds, hence the injection context.
  selector.de = TestBed.runInInjectionContext(() => new Listado(pedir));
  await selector.show();
  await settled();
  expect(selector.aviso).toBe('Fuera de horario');
  await selector.show();
  // The failed request left nothing loaded, so opening asks a second time.
  expect(pedir).toHaveBeenCalledTimes(2);
});

it('knows its choice again in a list that was fetched anew', async () => {
  const { host, selector } = await formulario();
  // The values become new objects. `{ id: 2 }` is not the same object as the one in the list, so
  // only the comparison by `clave` can find it.
  const opciones = host.opciones.map((opcion) => ({ ...opcion, value: { id: opcion.value } }));
  Object.assign(selector, { clave: 'id', opciones, value: { id: 2 } });
  expect(selector.elegida).toBe(opciones[1]);
});

it('searches the second line too', async () => {
  const { host, selector } = await formulario();
  // Lower case and without the accent, it must still find "Córdoba 100", which stands in `detalle`
  // and not in the title "Norte".
  selector.buscado = 'cordoba';
  expect(selector.encontradas).toEqual([host.opciones[1]]);
});
