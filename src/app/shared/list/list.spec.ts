/*
 * Checks what a user sees of a list while its requests are answered, refused, repeated or
 * abandoned, and then the helpers around it: filter, selection, sorting and search. `pantalla`
 * shows a real `Listado` in its component, `rechazo` makes a refusal by the bank, and `pendiente`
 * a request that the test answers when it wants, which fixes the order of the answers. Texts are
 * read through `texto`, after pending work has settled and the screen was drawn again.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { describe, expect, it, vi } from 'vitest';
import { settled, show, testApp } from '../../../testing/app';
import { Filtro } from '../filter/filtro';
import { alfabetico } from './alfabetico';
import { buscar } from './buscar';
import { Listado } from './listado';
import { ListadoComponent } from './listado.component';
import { listaDe } from './listas';
import { Seleccion } from './seleccion';

@Component({ imports: [ListadoComponent], template: '<app-listado [de]="listado" vacio="Nada">{{ listado.items }}</app-listado>' })
class Pantalla {
  /**
   * Belongs to the component, so destroying the screen also ends the list's interest in its
   * answers.
   */
  readonly listado = new Listado<string>();
}

async function pantalla() {
  const { popups } = testApp();
  const screen = await show(Pantalla);
  // A function, because a test reads the screen several times as its state changes.
  const texto = async () => {
    await settled();
    screen.detectChanges();
    return (screen.nativeElement as HTMLElement).textContent;
  };
  return { screen, popups, listado: screen.componentInstance.listado, texto };
}

/**
 * The promise is rejected as soon as it exists, so the tables wrap this call in a function.
 * Otherwise it would fail before its test could handle it.
 */
const rechazo = (error: object) => Promise.reject(new HttpErrorResponse({ status: 400, error }));

function pendiente() {
  // The promise runs its callback at once, so `responder` is set before the return. Answering with
  // a rejected promise makes `pedido` fail.
  let responder!: (items: string[] | Promise<never>) => void;
  return { pedido: new Promise<string[]>((resolve) => (responder = resolve)), responder };
}

describe('a list that comes from the bank', () => {
  // Each row gives a request, the text it must show, and whether an icon marks it as a failure.
  // Code -4 means an empty list here, not an error, while an answer that is no list does count as
  // a failure.
  it.each<[string, () => Promise<unknown>, string, boolean]>([
    ['no answer yet', () => pendiente().pedido, 'Aguarde mientras', false],
    ['an answer without its list', async () => undefined, 'Nada', false],
    ['code -4', () => rechazo({ codigoError: '-4', mensaje: 'Sin datos' }), 'Nada', false],
    ['a refusal', () => rechazo({ codigoError: -1, mensaje: 'Fuera de horario' }), 'Fuera de horario', true],
    ['something that is no list', async () => ({}), 'Momentáneamente', true],
    ['a record in the place of its list', async () => listaDe({ id: 1 } as never), 'Momentáneamente', true],
  ])('tells of %s, and marks a failure', async (_, pedido, dicho, marcado) => {
    const { screen, listado, texto } = await pantalla();
    // An earlier list is loaded first, so the text has to come from the second request. That one
    // is not awaited, since the first row is never answered.
    await listado.cargar(Promise.resolve(['anterior']));
    void listado.cargar(pedido() as Promise<string[]>);
    expect(await texto()).toContain(dicho);
    expect((screen.nativeElement as HTMLElement).querySelector('app-icon') !== null).toBe(marcado);
  });

  it('that failed can be asked for again', async () => {
    const { screen, listado, texto } = await pantalla();
    // `cargar` gets the function and not its promise, because a retry has to call it again. The
    // first call fails and the later ones give "a".
    const pedir = vi.fn().mockRejectedValueOnce({}).mockResolvedValue(['a']);
    void listado.cargar(pedir);
    expect(await texto()).toContain('Reintentar');
    (screen.nativeElement as HTMLElement).querySelector('button')!.click();
    expect(await texto()).toBe('a');
  });

  it('hears only the last request, and none once the screen was left', async () => {
    const { screen, listado, texto } = await pantalla();
    const [lento, fallido, tardio] = [pendiente(), pendiente(), pendiente()];
    const sigue = vi.fn();
    // `sigue` listens to success and failure alike, so a replaced request must not settle at all
    // for its caller.
    for (const { pedido } of [lento, fallido]) listado.actualizar(pedido).then(sigue, sigue);
    await listado.cargar(Promise.resolve(['último']));
    // Both old requests are answered after the newest one, in the order that would overwrite it if
    // they were still heard.
    lento.responder(['viejo']);
    fallido.responder(rechazo({}));
    expect(await texto()).toBe('último');

    listado.actualizar(tardio.pedido).then(sigue, sigue);
    screen.destroy();
    tardio.responder(['tarde']);
    await settled();
    expect(sigue).not.toHaveBeenCalled();
  });

  it('keeps what it shows when a replacement fails, but does not go on waiting', async () => {
    const { listado, texto } = await pantalla();
    // This first load stays unanswered. The failed replacement must end the waiting and show its
    // message, as there are no items to keep.
    void listado.cargar(pendiente().pedido);
    await expect(listado.actualizar(rechazo({ mensaje: 'No' }))).rejects.toBeDefined();
    expect(await texto()).toBe('No');

    await listado.actualizar(Promise.resolve(['a']));
    // Now "a" is on the screen and stays there, so the rejected promise is how the caller learns
    // of the failure.
    await expect(listado.actualizar(rechazo({ mensaje: 'No' }))).rejects.toBeDefined();
    expect(await texto()).toBe('a');
  });
});

describe('a filter', () => {
  // An empty result still applies the filter and closes the sheet. A refusal keeps the old items
  // and filter, leaves the sheet open and gives one warning.
  it.each<[string, () => Promise<string[]>, object]>([
    ['answered', async () => ['b'], { items: ['b'], vigente: { estado: 2 }, aplicado: true, abierto: false, avisos: 0 }],
    [
      'without matches',
      () => rechazo({ codigoError: -4 }),
      { items: [], vigente: { estado: 2 }, aplicado: true, abierto: false, avisos: 0 },
    ],
    ['refused', () => rechazo({ mensaje: 'No' }), { items: ['a'], vigente: { estado: 1 }, aplicado: false, abierto: true, avisos: 1 }],
  ])('%s', async (_, respuesta, esperado) => {
    const { listado, popups } = await pantalla();
    const filtro = new Filtro({ estado: 1 });
    await listado.cargar(Promise.resolve(['a']));
    filtro.abrir();
    // Edits the copy. `vigente` still holds 1 until an answer is accepted, as the refused row
    // shows.
    filtro.copia.estado = 2;
    await filtro.filtrar(listado, respuesta);
    const { vigente, aplicado, abierto } = filtro;
    expect({ items: listado.items, vigente, aplicado, abierto, avisos: popups.failure.mock.calls.length }).toEqual(esperado);
  });
});

// `antes` decides whether the sheet is already open when the request starts. In the first row it
// opens while the request is on its way. In both, the answer renews the list without closing the
// sheet.
it.each<[string, (filtro: Filtro<{ estado: number }>) => void]>([
  ['that was on its way', () => undefined],
  ['that is renewed behind it', (filtro) => filtro.abrir()],
])('an open sheet stays for a list %s', async (_, antes) => {
  const { listado } = await pantalla();
  const filtro = new Filtro({ estado: 1 });
  antes(filtro);
  const { pedido, responder } = pendiente();
  const vino = filtro.filtrar(listado, () => pedido, filtro.vigente);
  if (!filtro.abierto) filtro.abrir();
  responder(['a']);
  expect([await vino, listado.items, filtro.abierto]).toEqual([true, ['a'], true]);
});

it('a filter shows as applied while removing it would change something', () => {
  // The function tells what is left when the filter is removed: `estado` stays and `dia` is
  // cleared. So `estado` 2 alone does not count as applied, but a day does.
  const filtro = new Filtro({ estado: 1, dia: '' }, ({ estado }) => ({ estado, dia: '' }));
  filtro.vigente = { estado: 2, dia: '' };
  expect(filtro.aplicado).toBe(false);
  filtro.vigente = { estado: 2, dia: '2026-12-24' };
  expect([filtro.aplicado, filtro.limpio()]).toEqual([true, { estado: 2, dia: '' }]);
});

it('ticks in order and within the rule, one by one or all', () => {
  testApp();
  // The rule allows a tick while fewer than two items are ticked.
  const seleccion = TestBed.runInInjectionContext(() => new Seleccion<string>((_, tildados) => tildados.length < 2));
  seleccion.alternar('b');
  // "b" is ticked already and is not repeated, "a" takes the second place, and "c" no longer fits.
  seleccion.tildar(['b', 'a', 'c']);
  expect([seleccion.alternar('c'), seleccion.items]).toEqual([false, ['b', 'a']]);
  // Unticking works although the selection is full, since the result is true and "b" is gone.
  expect([seleccion.alternar('b'), seleccion.items]).toEqual([true, ['a']]);
});

it('sorts by the alphabet, whatever the case', () => {
  // The missing name sorts as empty text and comes first. By character codes, "PÉREZ" would come
  // before "álvarez".
  const todos = ['PÉREZ', null, 'álvarez'];
  expect(alfabetico(todos, (nombre) => nombre)).toEqual([null, 'álvarez', 'PÉREZ']);
});

describe('a search', () => {
  // The values cover a number, a nested object, a boolean and a `null`, which is searched as empty
  // text and so is not found as "null".
  const filial = { calle: 'Av. San Martín', numero: 1250, localidad: 'Córdoba', rubro: { nombre: 'GASTRONOMIA' }, cajero: true };
  const empresa = { nombre: 'Sáenz Peña S.R.L.', cuit: '30-71234567-1', telefono: '+5493515550123', correo: null };

  // Every word must be found, in any order and in any value, so "córdoba peña" finds nothing
  // because its words are in different items. A text without letters or digits, such as " - ",
  // filters nothing. "351 555-0123" becomes "351" and "5550123", and the phone number contains
  // both.
  it.each<[string, unknown[]]>([
    ['', [filial, empresa]],
    [' - ', [filial, empresa]],
    ['san martin 1250, cordoba', [filial]],
    ['CÓRDOBA gastronomía', [filial]],
    ['Av.San Martin', [filial]],
    ['true', [filial]],
    ['córdoba peña', []],
    ['srl saenz-pena', [empresa]],
    ['30712345671', [empresa]],
    ['30-7123', [empresa]],
    ['351 555-0123', [empresa]],
    ['null', []],
    ['1250 cordoba', [filial]],
    ['artincor', []],
  ])('for "%s" looks at every value, word by word', (texto, hallados) =>
    expect(buscar<unknown>([filial, empresa], texto)).toEqual(hallados),
  );
});
