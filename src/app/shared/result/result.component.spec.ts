import { expect, it } from 'vitest';
import { Component } from '@angular/core';
import { settled, show, testApp } from '../../../testing/app';
import { ResultComponent } from './result.component';

@Component({
  imports: [ResultComponent],
  template: `
    <app-result icono="0" mensaje="" />
    <app-result icono="1" />
    <app-result icono="0"><b>Listo</b></app-result>
  `,
})
class Resultados {}

it('says in words how an operation ended when the bank does not', async () => {
  testApp();
  const { nativeElement } = await show(Resultados);
  await settled();
  const textos = [...nativeElement.querySelectorAll('app-result')].map(({ textContent }) => textContent);
  expect(textos).toEqual([expect.stringContaining('con éxito'), expect.stringContaining('inténtelo más tarde'), 'Listo']);
});
