import { DestroyRef, inject } from '@angular/core';
import { keepFromAlert } from './connectivity/untold';

export type WhileShown = <T>(answer: Promise<T>) => Promise<T>;

/**
 * Call it in a controller's constructor. A promise that is passed to the returned function never settles once the customer has
 * left the screen, so that a late answer changes nothing and a late failure is not shown.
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
