/*
 * Tests the permission directives through real clicks on a small host component. `show` creates it
 * for a given customer, and `tap` reports either that the button's action ran or which event the
 * refusal broadcast. The tables below pair customers and inputs with that result, or with the
 * visibility of the paragraph.
 */
import { Component, Input } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { expect, it } from 'vitest';
import { testApp } from '../../../testing/app';
import { EventService } from '../events/event.service';
import type { UserSource } from '../user/user.model';
import { Pair } from './permissions';
import { AllowAccessDirective, SecurityDirective } from './security.directive';
import { ViewcomponentDirective } from './viewcomponent.directive';

@Component({
  imports: [AllowAccessDirective, SecurityDirective, ViewcomponentDirective],
  template: `
    <button [security]="pairs" [access]="access" (click)="opened = 'opened'">Abrir</button>
    <button [allowAccess]="conditions" (click)="opened = 'opened'">Abrir</button>
    <p [viewcomponent]="components"></p>
  `,
})
class Host {
  @Input() pairs?: Pair[];
  @Input() access = false;
  @Input() conditions: boolean[] = [];
  @Input() components: string[] = [];
  opened?: string;
}

function show(user: UserSource, inputs: Partial<Host>) {
  testApp({ user: { token: 'abc', ...user } });
  const screen = TestBed.createComponent(Host);
  // Inputs that a case leaves out keep the host's defaults, so `pairs` stays undefined, which
  // means no list at all.
  for (const [name, value] of Object.entries(inputs)) screen.componentRef.setInput(name, value);
  // The first detection also runs `ngOnInit` of `[viewcomponent]`, which sets `hidden` once, so
  // the inputs must be in place by now.
  screen.detectChanges();
  const element = screen.nativeElement as HTMLElement;
  /** Taps a button. Returns "opened" if its action ran, or else the event that shows the reason. */
  const tap = (button: number) => {
    const told: string[] = [];
    const events = TestBed.inject(EventService);
    for (const event of ['user:notAllowed', 'user:notAvailable'] as const) events.on(event, () => told.push(event));
    element.querySelectorAll('button')[button].click();
    // A refused tap is stopped before the button's own handler, so `opened` stays unset and the
    // event's name is returned.
    return screen.componentInstance.opened ?? told.join();
  };
  return { tap, paragraph: element.querySelector('p')! };
}

/**
 * An empty `cuentas` still counts as having accounts, because only a missing list is refused as
 * not available.
 */
const firmante = { tipo: 2, cuentas: [], funciones: [{ componente: 'trfOtrosBancos', funcion: 'Ingresar' }] };

// Accounts are checked before rights, so a person without them is refused unless `access` is set.
// An empty `pairs` is still a list and brings that check, while no list skips it. The last case
// fails on the small "i" alone.
it.each<[UserSource, Partial<Host>, string]>([
  [{ tipo: 1, cuentas: [] }, { pairs: ['trfOtrosBancos/Ingresar'] }, 'opened'],
  [{ tipo: 1 }, { pairs: ['trfOtrosBancos/Ingresar'] }, 'user:notAvailable'],
  [{ tipo: 1 }, { pairs: ['trfOtrosBancos/Ingresar'], access: true }, 'opened'],
  [{ tipo: 1 }, {}, 'opened'],
  [{ tipo: 1 }, { pairs: [] }, 'user:notAvailable'],
  [firmante, { pairs: ['debin/ver', 'trfOtrosBancos/Ingresar'] }, 'opened'],
  [firmante, { pairs: ['trfOtrosBancos/ingresar'] }, 'user:notAllowed'],
])('the tap of %o on what asks for %o: %s', (user, inputs, result) => {
  expect(show(user, inputs).tap(0)).toBe(result);
});

// Without conditions the tap is refused, although `every` is true for an empty array: the
// directive tests the length first.
it.each([
  [[true, true], 'opened'],
  [[true, false], 'user:notAllowed'],
  [[], 'user:notAllowed'],
])('a tap under the conditions %o: %s', (conditions, result) => {
  expect(show({}, { conditions }).tap(1)).toBe(result);
});

// One component still switched on, here `echeq`, is enough to keep the element visible, and an
// empty list never hides it.
it.each([
  [['debin', 'dinvexa'], true],
  [['debin', 'echeq'], false],
  [[], false],
])('with debin and dinvexa switched off, what stands for %o is hidden: %s', (components, hidden) => {
  expect(show({ componentesDeshabilitados: ['debin', 'dinvexa'] }, { components }).paragraph.hidden).toBe(hidden);
});
