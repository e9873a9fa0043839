import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { expect, it, vi } from 'vitest';
import { testApp } from '../../../testing/app';
import { ModalComponent } from '../../core/modal/modal.component';
import { ConfirmacionComponent } from './confirmacion.component';

@Component({ imports: [ConfirmacionComponent], template: '<app-confirmacion [confirmar]="confirmar" [firmantes]="{}" />' })
class Pantalla {
  confirmar = Object.assign(vi.fn(), { busy: false });
}

function confirmacion(hoja: { open: boolean } | null) {
  vi.useFakeTimers();
  testApp({ user: { tipo: 'empresa', token: 'abc' }, providers: [{ provide: ModalComponent, useValue: hoja }] });
  const screen = TestBed.createComponent(Pantalla);
  const draw = () => {
    screen.changeDetectorRef.markForCheck();
    screen.detectChanges();
  };
  /** How many taps have counted, with one more after so long. */
  return (ms: number) => {
    draw();
    vi.advanceTimersByTime(ms);
    draw();
    screen.nativeElement.querySelector('.secundario').click();
    return screen.componentInstance.confirmar.mock.calls.length;
  };
}

it('takes no tap in its first 400 ms', () => {
  const tapAfter = confirmacion(null);
  expect([tapAfter(399), tapAfter(1)]).toEqual([0, 1]);
});

it('in a sheet counts them from each opening', () => {
  const hoja = { open: false };
  const tapAfter = confirmacion(hoja);
  for (const taken of [0, 1]) {
    tapAfter(1000);
    hoja.open = true;
    expect([tapAfter(399), tapAfter(1)]).toEqual([taken, taken + 1]);
    hoja.open = false;
  }
});
