/*
 * Renders two host components and checks the directives on them through the DOM: text goes in as
 * input events, and the tests read back the model, the validity class and the message that follow.
 * A test that calls host() gets its own app and screen, together with the elements and the app's
 * test doubles. Requests are answered by hand with flush, so whatever depends on a reply has to be
 * awaited after it.
 */
import { Component } from '@angular/core';
import { expect, it, vi } from 'vitest';
import { ENV } from '../../core/config/env';
import { show, testApp, typeInto } from '../../../testing/app';
import { FormsModule } from '../form/forms.module';
import { rewrite } from '../../core/typing/keys';
import { MaskDirective } from '../mask/mask.directive';
import { ProgressbarComponent } from '../progressbar/progressbar.component';
import { StaticMapComponent } from '../static-map/static-map.component';
import { NumberValidationDirective } from './number-validation.directive';
import { OverwriteEmailDirective } from './overwrite-email.directive';
import { ReplaceHtmlDirective } from './replace-html.directive';
import { StatisticDirective } from './statistic.directive';
import { TextoHastaDirective } from './texto-hasta.directive';

@Component({
  imports: [FormsModule, MaskDirective, NumberValidationDirective, OverwriteEmailDirective, ReplaceHtmlDirective, TextoHastaDirective],
  template: `
    <input overwriteEmail [(ngModel)]="correo" />
    <input textoHasta="3" sinBlancos [(ngModel)]="entero" />
    <input numberValidation telefono cifras="6-11" [(ngModel)]="numero" />
    <input appMask="99-99999999-9" [(ngModel)]="cuit" />
    <p [replaceHtml]="texto"></p>
  `,
})
class Host {
  correo = '';
  entero = '';
  numero = '';
  cuit = '';
  texto = 'Consultá en <a href="https://banco.example" onclick="x()">el sitio</a> o en {accesoChat}.';
}

async function host() {
  const app = testApp();
  const screen = await show(Host);
  // The fields are taken by position, so this order must match the order of the inputs in the
  // template.
  const [correo, entero, numero, cuit] = screen.nativeElement.querySelectorAll('input') as HTMLInputElement[];
  const type = (input: HTMLInputElement, text: string) => {
    typeInto(input, text);
    screen.detectChanges();
  };
  return { ...app, screen, correo, entero, numero, cuit, type, text: screen.nativeElement.querySelector('p') as HTMLElement };
}

// The limit of 3 counts what is left without blanks: "a bc" has four characters but keeps three
// and is valid, while "ab cd" keeps four, so it is invalid and not cut.
it.each([
  ['a bc', 'abc', null],
  ['ab cd', 'abcd', 'Ingresar hasta 3 caracteres'],
])('a pasted "%s" stays whole as "%s", and is told: %s', async (pasted, kept, told) => {
  const { screen, entero, type } = await host();
  type(entero, pasted);
  expect([screen.componentInstance.entero, entero.classList.contains('ng-valid')]).toEqual([kept, !told]);
  expect(screen.nativeElement.querySelector('.campo-error')?.textContent ?? null).toBe(told);
});

it('a blank that does not stay leaves the caret where it was', async () => {
  const { entero } = await host();
  entero.focus();
  entero.value = 'a bc';
  // The caret stands just after the blank. One character before it is dropped, so it must move
  // from 2 to 1 to stay between "a" and "b".
  entero.setSelectionRange(2, 2);
  entero.dispatchEvent(new Event('input'));
  expect([entero.value, entero.selectionStart]).toEqual(['abc', 1]);
});

it('what is dropped from a field of the type `email`, which has no caret to put back, is no error', () => {
  // A browser trims only ASCII white space from an email field, so the no-break space is still
  // there for rewrite to drop. Setting a selection on this type throws.
  const correo = Object.assign(document.createElement('input'), { type: 'email', value: 'ana@correo.example\u00a0' });
  document.body.append(correo);
  correo.focus();
  rewrite(correo, 'ana@correo.example');
  expect(correo.value).toBe('ana@correo.example');
});

// "15-5123-456" loses its 15 and keeps seven digits, within 6 to 9. The other has ten: although
// `cifras` allows 11, a part of a phone number is capped at nine, so it is kept whole but invalid.
it.each([
  ['15-5123-456', '5123456', true],
  ['341 512-3456', '3415123456', false],
])('the number "%s" beside its area is %s, and can be sent: %s', async (pasted, kept, valid) => {
  const { screen, numero, type } = await host();
  type(numero, pasted);
  expect([screen.componentInstance.numero, numero.classList.contains('ng-valid')]).toEqual([kept, valid]);
});

it('a masked number that is left half-typed is told, until it is emptied', async () => {
  const { screen, cuit, type } = await host();
  const told = () => screen.nativeElement.querySelector('.campo-error')?.textContent;
  type(cuit, '20-123');
  cuit.dispatchEvent(new Event('blur'));
  await vi.waitFor(() => expect(told()).toBe('Ingresar los 11 dígitos'));
  // The field is emptied from the model, not by typing. Angular's ngModel passes such a value on
  // in a later microtask, hence the wait for a stable screen.
  screen.componentInstance.cuit = '';
  screen.changeDetectorRef.markForCheck();
  await screen.whenStable();
  expect(told()).toBeUndefined();
});

it('what a field says once it is left is lost on one that is gone', async () => {
  const { numero, type } = await host();
  type(numero, '123');
  // The fake timers must be in place before the blur, so that they hold the delayed message. Three
  // digits are fewer than the six required, so there is one to show, and it comes due after the
  // field has left the document.
  vi.useFakeTimers();
  numero.dispatchEvent(new Event('blur'));
  numero.remove();
  expect(() => vi.runAllTimers()).not.toThrow();
  vi.useRealTimers();
});

it.each([
  ['ana.sosa@banco.com.ar', true],
  ['', true],
  ['Ana ana@banco.com', true],
  ['ana@banco.digital', false],
  ['ana@banco', false],
])('the mail address "%s" is valid: %s', async (address, valid) => {
  const { correo, type } = await host();
  type(correo, address);
  expect(correo.classList.contains('ng-valid')).toBe(valid);
});

it("a server's text is cleaned, and leads to the help desk", async () => {
  const { text, backend, platform } = await host();
  // The `onclick` from the text must be gone, and the class is the one the directive adds to the
  // first link.
  expect(text.querySelector('a')!.outerHTML).toBe(
    '<a href="https://banco.example" target="_blank" rel="noopener noreferrer" class="sumate">el sitio</a>',
  );
  text.querySelector('button')!.click();
  // The department and the hash key of this reply both have to turn up in the address that is
  // opened.
  backend.expectOne(`${ENV.endpoint.url}/onbording/cuentacorriente/chat/hash`).flush({ department: 4, hashKey: 'abc' });
  await vi.waitFor(() => expect(platform.called('pages.open')[0][0]).toMatch(/department\)\/4\?URLReferer=.*\[bi\]=abc$/));
});

// The last case is a successful reply without the needed fields, which must count as a failure
// just like the two error statuses.
it.each([
  [400, { mensaje: 'Sin chat' }],
  [504, null],
  [200, {}],
])('a help desk that can not be had (%i %o) is told, and the screen stays', async (status, body) => {
  const { text, backend, navigation, platform, popups } = await host();
  text.querySelector('button')!.click();
  backend.expectOne(() => true).flush(body, { status, statusText: '' });
  await vi.waitFor(() => expect(popups.failure).toHaveBeenCalled());
  expect([navigation.go.mock.calls, platform.called('pages.open')]).toEqual([[], []]);
});

@Component({
  imports: [ProgressbarComponent, StaticMapComponent, StatisticDirective],
  template: `
    <button statistic eventoCodigo="OBCA_AYUDA_PEP" eventoComponente="OBCA" (click)="opened = true">Ayuda</button>
    <static-map latitud="-34.6" longitud="-58.4" />
    <progressbar value="30" />
  `,
})
class AccountOpening {
  opened = false;
}

// One click reaches both the directive and the button's own handler. The count is answered with a
// 500 to show that the handler's effect does not depend on it.
it('a counted tap does what it does, whatever becomes of the count', async () => {
  const { backend } = testApp();
  const { componentInstance: screen, nativeElement } = await show(AccountOpening);
  nativeElement.querySelector('button').click();
  const count = backend.expectOne(`${ENV.endpoint.url}/publico/evento/estadistica`);
  expect(count.request.body).toEqual({ codigo: 'OBCA_AYUDA_PEP', componente: 'OBCA' });
  count.flush(null, { status: 500, statusText: '' });
  expect(screen.opened).toBe(true);
});

it('shows how far a procedure has come, and the streets around a place', async () => {
  testApp();
  const { nativeElement } = await show(AccountOpening);
  // The position is the value divided by the maximum, so 30 gives 0.3 only with a maximum of 100.
  expect(nativeElement.querySelector('progress').position).toBe(0.3);
  expect(nativeElement.querySelector('img').src).toMatch(/\/maps\/api\/staticmap\?center=&zoom=16&.*&markers=-34\.6,-58\.4$/);
});

it("the help desk's place in a link's address stays an address", async () => {
  const { screen, text } = await host();
  // The placeholder stands in the link's address first and in the text second, so a plain
  // replacement in the HTML would hit the wrong one.
  screen.componentInstance.texto = '<a href="https://banco.example/{accesoChat}">el sitio</a> o {accesoChat}';
  screen.changeDetectorRef.detectChanges();
  expect([text.textContent, text.querySelector('a')!.getAttribute('href')]).toEqual([
    'el sitio o Mesa de Ayuda',
    'https://banco.example/{accesoChat}',
  ]);
});
