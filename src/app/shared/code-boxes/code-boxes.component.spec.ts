/*
 * Drives a four-box code field through a host form with typed, pasted and erased input. Each test
 * looks at the joined code or at the box that has the focus, since the component moves the focus
 * itself.
 */
import { Component } from '@angular/core';
import { expect, it } from 'vitest';
import { show, testApp } from '../../../testing/app';
import { FormsModule } from '../form/forms.module';
import { CodeBoxesComponent } from './code-boxes.component';

@Component({ imports: [FormsModule, CodeBoxesComponent], template: '<app-code-boxes [largo]="4" etiqueta="Clave" [(ngModel)]="codigo" />' })
class Host {
  codigo = '';
}

async function boxes() {
  testApp();
  const screen = await show(Host);
  const inputs = [...screen.nativeElement.querySelectorAll('input')] as HTMLInputElement[];
  // Imitates the browser: the box already holds its new text when the event arrives, and `data`
  // carries just the inserted part, if given.
  const type = (place: number, text: string, data?: string) => {
    inputs[place].value = text;
    inputs[place].dispatchEvent(new InputEvent('input', { data }));
    screen.detectChanges();
  };
  // An element can take the focus only while it is in the document.
  document.body.append(screen.nativeElement);
  return { host: screen.componentInstance, inputs, type };
}

it('joins the digits as text and goes from box to box', async () => {
  const { host, inputs, type } = await boxes();
  type(0, '0');
  // A letter stores nothing and leaves the focus, so the next digit goes into the same box.
  type(1, 'x');
  type(1, '0');
  expect(document.activeElement).toBe(inputs[2]);
  type(2, '7');
  type(3, '1');
  expect(host.codigo).toBe('0071');
  // The focus would go on to a fifth box, but is held at the last one.
  expect(document.activeElement).toBe(inputs[3]);
});

it('a digit typed on a full box replaces its digit, and a code that the keyboard offers fills them all', async () => {
  const { host, type } = await boxes();
  type(0, '1');
  type(0, '12');
  expect(host.codigo).toBe('2');
  // With the caret before the old digit, the new one comes first. Only `data` tells which of the
  // two was typed; without it the last digit counts, as in "12" above.
  type(0, '72', '7');
  expect(host.codigo).toBe('7');
  type(0, '90 21');
  expect(host.codigo).toBe('9021');
});

it('backspace on an empty box goes to the one before', async () => {
  const { inputs } = await boxes();
  inputs[2].focus();
  inputs[2].dispatchEvent(new KeyboardEvent('keydown', { key: 'Backspace' }));
  expect(document.activeElement).toBe(inputs[1]);
});

// Four digits fill the code from the first box. Five don't fit and change nothing, nor does a text
// without digits. Two go into the third and fourth box, after "12".
it.each([
  ['90-21', '9021'],
  ['90215', '1234'],
  ['abc', '1234'],
  ['56', '1256'],
])('"%s" pasted into the third box of a full code leaves %s', async (texto, codigo) => {
  const { host, inputs } = await boxes();
  inputs[0].value = '1234';
  inputs[0].dispatchEvent(new InputEvent('input'));
  const clipboardData = { getData: () => texto };
  inputs[2].dispatchEvent(Object.assign(new Event('paste'), { clipboardData }));
  expect(host.codigo).toBe(codigo);
});
