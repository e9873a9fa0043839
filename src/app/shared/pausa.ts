import { DestroyRef, inject } from '@angular/core';

/** Delays an action until the customer stops typing; leaving the screen cancels it. Call it while a controller is created. */
export function pausa(milliseconds: number, accion: () => unknown) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const cancelar = () => {
    clearTimeout(timer);
    timer = undefined;
  };
  /** Runs the waiting action at once. */
  const terminar = () => {
    if (timer === undefined) return;
    cancelar();
    void accion();
  };
  const empezar = () => {
    cancelar();
    timer = setTimeout(terminar, milliseconds);
  };
  inject(DestroyRef).onDestroy(cancelar);
  return { empezar, terminar, cancelar };
}
