/*
 * Shows a field limited to three typed characters and checks that a longer starting value from the
 * model stays whole until an input event arrives.
 */
import { Component } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { expect, it } from 'vitest';
import { show, testApp } from '../../../testing/app';
import { AwLimitLengthDirective } from './aw-limit-length.directive';

@Component({ imports: [FormsModule, AwLimitLengthDirective], template: '<input myMaxlength="3" [(ngModel)]="texto" />' })
class Host {
  texto = 'abcde';
}

it('myMaxlength cuts what is typed, not what the program wrote', async () => {
  testApp();
  const screen = await show(Host);
  const input = screen.nativeElement.querySelector('input') as HTMLInputElement;
  expect(input.value).toBe('abcde');
  input.value = '12345';
  // Only this event applies the limit: "12345" becomes "123" in both the box and the model.
  input.dispatchEvent(new Event('input'));
  expect([input.value, screen.componentInstance.texto]).toEqual(['123', '123']);
});
