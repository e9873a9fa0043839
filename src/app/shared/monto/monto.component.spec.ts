/*
 * Drives the two-box amount field through a real form with NgModel and checks the number that
 * reaches the model, the text of both boxes and the form errors. Each test mounts its own form
 * through campo, which returns the two inputs and two ways to enter text: type for a whole text,
 * press for a single key. The default limit of 1234.56 applies until a test replaces it.
 */
import { Component, ViewChild } from '@angular/core';
import { NgModel } from '@angular/forms';
import { expect, it, vi } from 'vitest';
import { show, testApp, typeInto } from '../../../testing/app';
import { FormsModule } from '../form/forms.module';
import { Limite, MontoComponent } from './monto.component';

@Component({
  imports: [FormsModule, MontoComponent],
  template: '<app-monto [limite]="limite" [exigeLimite]="exige" [(ngModel)]="monto" />',
})
class Formulario {
  monto: number | null = null;
  limite: Limite = { maximo: 1234.56 };
  exige = false;
  @ViewChild(NgModel) campo!: NgModel;
}

async function campo(monto: number | null = null) {
  testApp();
  const screen = await show(Formulario);
  screen.componentInstance.monto = monto;
  screen.changeDetectorRef.markForCheck();
  // NgModel passes a new model value to its control in a microtask, so the boxes show the amount
  // only after this wait.
  await screen.whenStable();
  const [entero, decimales] = screen.nativeElement.querySelectorAll('input') as HTMLInputElement[];
  const type = (input: HTMLInputElement, text: string) => {
    typeInto(input, text);
    screen.detectChanges();
  };
  // Appends one character and reports it as insertText, as a keyboard does, so the component sees
  // a series of keys instead of a finished text.
  const press = (data: string) => {
    entero.value += data;
    entero.dispatchEvent(new InputEvent('input', { inputType: 'insertText', data }));
    screen.detectChanges();
  };
  return { screen, formulario: screen.componentInstance, entero, decimales, type, press };
}

// A single digit of cents is an error in either box, hence null for "5" and "1500,5". A complete
// amount typed among the cents moves to the first box and is read there.
it.each([
  ['1200', '', 1200],
  ['1200', '05', 1200.05],
  ['1200', '5', null],
  ['', '50', 0.5],
  ['1.500', '', 1500],
  ['1.500,50', '', 1500.5],
  ['$ 1500.50', '', 1500.5],
  ['1500,5', '', null],
  ['1x0', '', null],
  ['1,500.50', '', null],
  ['', '1500,50', 1500.5],
  ['', '', null],
])('"%s" and "%s" are %s', async (parteEntera, parteDecimal, monto) => {
  const { formulario, entero, decimales, type } = await campo();
  type(entero, parteEntera);
  if (parteDecimal) type(decimales, parteDecimal);
  expect(formulario.monto).toBe(monto);
});

// Only the whole part decides: 1234 is less than 1234.56, so 99 cents stay; 1235 is not, so the
// cents become "00" and their box is disabled.
it('the cents are free below the limit, and none from it on', async () => {
  const { formulario, entero, decimales, type } = await campo();
  type(decimales, '99');
  type(entero, '1234');
  expect([formulario.monto, decimales.disabled]).toEqual([1234.99, false]);
  type(entero, '1235');
  expect([formulario.monto, decimales.disabled, decimales.value]).toEqual([1235, true, '00']);
  type(entero, '12');
  expect(decimales.disabled).toBe(false);
});

// An amount set by the form keeps its cents, because only typing replaces them with "00". The 5
// cents of 1200.05 are padded to "05".
it.each([
  [1200.05, '1.200', '05'],
  [2000.5, '2.000', '50'],
])('%d comes back as "%s" and "%s", though it may be above the limit', async (monto, parteEntera, parteDecimal) => {
  const { entero, decimales } = await campo(monto);
  expect([entero.value, decimales.value]).toEqual([parteEntera, parteDecimal]);
});

// Exactly 100 passes, since the limit is compared in cents: 10000 is not above 10000, but 10050
// is. A limit without maximo is only shown, so it gives no error even when enforced.
it.each<[string, string, Limite, boolean, object | null]>([
  ['100', '', { maximo: 100 }, true, null],
  ['100', '50', { maximo: 100 }, true, { limite: true }],
  ['101', '', { maximo: 100 }, false, null],
  ['101', '', { limite: '100,00' }, true, null],
  ['1', '5', {}, false, { decimales: expect.any(String) }],
])('"%s" and "%s", typed before the limit %o came, enforced: %s, have the errors %o', async (uno, dos, limite, exige, errors) => {
  const { screen, formulario, entero, decimales, type } = await campo();
  type(entero, uno);
  type(decimales, dos);
  Object.assign(formulario, { limite, exige });
  screen.changeDetectorRef.markForCheck();
  screen.detectChanges();
  // The component validates again in a microtask after the new limit arrives, so the errors are
  // final only after this wait.
  await screen.whenStable();
  expect(formulario.campo.errors).toEqual(errors);
});

// At 25000 the limit puts "00" among the cents, but cents typed in the first box take precedence.
// Blur then moves the 50 to its own box without changing the amount.
it.each(['25000,50', '25000.50'])('"%s", typed a key at a time above the limit, keeps its cents apart', async (texto) => {
  const { formulario, entero, decimales, type, press } = await campo();
  formulario.limite = { maximo: 20000 };
  for (const tecla of texto) press(tecla);
  expect(formulario.monto).toBe(25000.5);
  entero.dispatchEvent(new Event('blur'));
  await Promise.resolve();
  expect(formulario.monto).toBe(25000.5);
  // Emptying the whole part also clears the cents; otherwise the old 50 would join the new 300.
  type(entero, '');
  type(entero, '300');
  expect([formulario.monto, decimales.value]).toEqual([300, '']);
});

// The new text is one character shorter than "12.500", just as if the dot had been deleted, yet no
// digit may be lost.
it('set anew as a whole, as a screen reader does, it is no amount with a digit less', async () => {
  const { formulario, entero, type } = await campo(12500);
  type(entero, '12500');
  expect([formulario.monto, entero.value]).toEqual([12500, '12.500']);
});

// A dot that was already there still groups, while a pasted one may mark the cents: "12." followed
// by a pasted "34" is 1234, but "12" followed by a pasted ".50" is 12.5.
it.each([
  [2, 2, '34', 1_234_500],
  [3, 6, '34', 1234],
  [2, 6, '.50', 12.5],
  [0, 6, '12.50', 12.5],
])('12.500, with what stands from %d to %d replaced by a pasted "%s", is %d', async (from, to, data, monto) => {
  const { formulario, entero } = await campo(12500);
  entero.setRangeText(data, from, to, 'end');
  entero.dispatchEvent(new InputEvent('input', { inputType: 'insertFromPaste', data }));
  expect(formulario.monto).toBe(monto);
});

// Each call passes a new object, so ngOnChanges runs twice, but its key is "0,100" both times and
// the second run stops there.
it('is not judged again for a new limit that says the same', async () => {
  const { screen, formulario } = await campo();
  const limitar = async () => {
    Object.assign(formulario, { limite: { maximo: 100 }, exige: true });
    screen.changeDetectorRef.markForCheck();
    screen.detectChanges();
    await screen.whenStable();
  };
  const juzgar = vi.spyOn(formulario.campo.control, 'updateValueAndValidity');
  await limitar();
  await limitar();
  expect(juzgar).toHaveBeenCalledTimes(1);
});
