import { DestroyRef, inject } from '@angular/core';
import { keepFromAlert } from './connectivity/untold';

export type WhileShown = <T>(answer: Promise<T>) => Promise<T>;

/**
 * For a screen's controller, while it is being built: what it waits for through the returned function never arrives
 * once the screen has been left, so that a late answer changes nothing, nor is a late failure told.
 */
export function whileShown(): WhileShown {
  let left = false;
  inject(DestroyRef).onDestroy(() => (left = true));
  return (answer) =>
    new Promise((resolve, reject) =>
      answer.then(
        (value) => left || resolve(value),
        (failure) => (left ? keepFromAlert : reject)(failure),
      ),
    );
}
