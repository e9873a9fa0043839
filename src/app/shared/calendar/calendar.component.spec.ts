import { Component } from '@angular/core';
import { expect, it } from 'vitest';
import { show } from '../../../testing/app';
import { CalendarComponent } from './calendar.component';

@Component({
  imports: [CalendarComponent],
  template: `<app-calendar [(dia)]="dia" desde="2027-01-04" hasta="2027-03-31" [deshabilitados]="['2027-02-08']" />`,
})
class Host {
  dia = '2027-01-30';
}

async function calendar() {
  const screen = await show(Host);
  document.body.append(screen.nativeElement);
  const find = (selector: string) => screen.nativeElement.querySelector(selector) as HTMLElement;
  const tap = (selector: string) => {
    find(selector).click();
    screen.detectChanges();
  };
  const press = (key: string) => {
    document.activeElement!.dispatchEvent(new KeyboardEvent('keydown', { key, bubbles: true }));
    screen.detectChanges();
  };
  return { host: screen.componentInstance, find, tap, press };
}

const day = (spoken: string) => `[aria-label="${spoken}"]`;

it('offers the weeks from Monday, and chooses only what is between the bounds and no holiday', async () => {
  const { host, find, tap } = await calendar();
  expect(find('tbody tr').textContent!.match(/\d+/g)).toEqual(['1', '2', '3']);
  expect(find('td:nth-child(5) button')).toBe(find(day('viernes 1 de enero de 2027')));
  tap(day('domingo 3 de enero de 2027'));
  expect(host.dia).toBe('2027-01-30');

  tap('[aria-label="Mes siguiente"]');
  tap(day('lunes 8 de febrero de 2027'));
  expect(host.dia).toBe('2027-01-30');
  tap(day('martes 9 de febrero de 2027'));
  expect(host.dia).toBe('2027-02-09');
});

it('the arrow keys go from day to day, into the next month, and stop at the bounds', async () => {
  const { find, press } = await calendar();
  find('[tabindex="0"]').focus();
  press('ArrowRight');
  press('ArrowDown');
  expect(document.activeElement).toBe(find(day('domingo 7 de febrero de 2027')));
  press('PageUp');
  press('PageUp');
  expect(document.activeElement).toBe(find(day('lunes 4 de enero de 2027')));
});
