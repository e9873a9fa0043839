/*
 * Types into the whole and decimal boxes of an amount field and compares the model and the invalid
 * mark after each entry. A second field shows how an existing amount is displayed.
 */
import { Component } from '@angular/core';
import { expect, it } from 'vitest';
import { show, testApp, typeInto } from '../../../testing/app';
import { FormsModule } from '../form/forms.module';
import { EnterAmountComponent } from './enter-amount.component';

@Component({
  imports: [FormsModule, EnterAmountComponent],
  template: `
    <enter-amount [min]="0.01" [max]="500" [(ngModel)]="nuevo" />
    <enter-amount [min]="0.01" [max]="500" [(ngModel)]="anterior" />
  `,
})
class Host {
  nuevo: number | null = null;
  anterior = 12.5;
}

it('counts what stands in its boxes, and marks what is out of range', async () => {
  testApp();
  const screen = await show(Host);
  const host = screen.componentInstance;
  const [entera, decimal, ...others] = screen.nativeElement.querySelectorAll('input') as HTMLInputElement[];
  const type = (input: HTMLInputElement, text: string) => {
    typeInto(input, text);
    screen.detectChanges();
    return [host.nuevo, entera.getAttribute('aria-invalid')];
  };

  // The null of the model has become 0, but with both boxes empty nothing is marked, although 0 is
  // below the minimum.
  expect([host.nuevo, entera.getAttribute('aria-invalid')]).toEqual([0, 'false']);
  expect(screen.nativeElement.querySelector('enter-amount').classList).toContain('ng-pristine');
  expect(type(entera, '0')).toEqual([0, 'true']);
  expect(type(entera, '1')).toEqual([1, 'false']);
  // A single "5" is padded to "50" cents, while "05" is already complete and stays five cents.
  expect(type(decimal, '5')).toEqual([1.5, 'false']);
  expect(type(decimal, '05')).toEqual([1.05, 'false']);
  entera.value = '1x';
  entera.dispatchEvent(new InputEvent('input', { inputType: 'insertText', data: 'x' }));
  expect([entera.value, host.nuevo]).toEqual(['1', 1.05]);
  // The comma splits the text over both boxes, and 500.05 is just above the maximum of 500.
  expect(type(entera, '500,05')).toEqual([500.05, 'true']);
  expect([entera.value, decimal.value]).toEqual(['500', '05']);

  expect(others.map((box) => box.value)).toEqual(['12', '50']);
  expect(host.anterior).toBe(12.5);
});
