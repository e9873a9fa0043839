import { Component } from '@angular/core';
import { expect, it } from 'vitest';
import { show, testApp } from '../../../testing/app';
import { DatoComponent } from './dato.component';

@Component({
  imports: [DatoComponent],
  template: `
    @for (valor of [undefined, null, ' ', false, 0, '<b>Ana</b>']; track $index) {
      <div dato="Valor:" [valor]="valor"></div>
    }
    <div dato="Cuenta:"><b>12</b></div>
  `,
})
class Detalle {}

it('leaves out the rows without a value, and shows the others as plain text', async () => {
  testApp();
  const { nativeElement } = await show(Detalle);
  const filas: HTMLElement[] = [...nativeElement.querySelectorAll('div:not([hidden])')];
  expect(filas.map(({ textContent }) => textContent)).toEqual(['Valor:0', 'Valor:<b>Ana</b>', 'Cuenta:12']);
});
