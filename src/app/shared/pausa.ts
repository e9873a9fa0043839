import { DestroyRef, inject } from '@angular/core';

/** For a controller, while it is being built: an action that waits until the typing has stopped, and ends with the screen. */
export function pausa(milliseconds: number, accion: () => unknown) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const cancelar = () => {
    clearTimeout(timer);
    timer = undefined;
  };
  /** Does at once what is waiting. */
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
