/*
 * Types into both boxes of the password pair and checks what the bound model holds after each
 * step. The value must fall back to an empty string as soon as the rule or the match fails.
 */
import { Component } from '@angular/core';
import { expect, it } from 'vitest';
import { show, typeInto } from '../../../testing/app';
import { FormsModule } from '../form/forms.module';
import { PasswordPairComponent } from './password-pair.component';

@Component({ imports: [FormsModule, PasswordPairComponent], template: '<app-password-pair [regla]="regla" [(ngModel)]="clave" />' })
class Host {
  clave = '';
  /**
   * A short stand-alone rule, exactly three digits, makes "1234" a password that breaks it.
   */
  regla = (clave: string) => /^\d{3}$/.test(clave);
}

it('gives the password only while it follows the rule and both are equal', async () => {
  const screen = await show(Host);
  const [nueva, repetida] = screen.nativeElement.querySelectorAll('input') as HTMLInputElement[];
  const type = (input: HTMLInputElement, text: string) => {
    typeInto(input, text);
    screen.detectChanges();
    return screen.componentInstance.clave;
  };
  expect(type(nueva, '123')).toBe('');
  expect(type(repetida, '123')).toBe('123');
  expect(type(nueva, '1234')).toBe('');
  // Both texts are equal again, but a match alone is not enough while the rule fails.
  expect(type(repetida, '1234')).toBe('');
});
