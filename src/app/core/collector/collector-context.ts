import { DestroyRef, inject } from '@angular/core';
import { BiocatchService } from './biocatch.service';

/**
 * For a controller or component, while it is being built: the returned function tells a running collector what shows
 * now. It gives the collector's state, an empty one where it could not be read.
 */
export function contextChanger(): (nombre: string) => Promise<string> {
  const biocatch = inject(BiocatchService);
  return async (nombre) => {
    const state = await biocatch.getPluginState().catch(() => '');
    if (state === 'STARTED') biocatch.changeContext(nombre);
    return state;
  };
}

/** For a screen's controller: a running collector knows the screen by this name until it is left. */
export function collectorContext(nombre: string): Promise<string> {
  const change = contextChanger();
  inject(DestroyRef).onDestroy(() => void change('contextoNoDeclarado'));
  return change(nombre);
}
