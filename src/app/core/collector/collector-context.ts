import { DestroyRef, inject } from '@angular/core';
import { BiocatchService } from './biocatch.service';

/**
 * For a screen's controller, while it is being built: a running collector knows the screen by this name until it is
 * left. Gives the collector's state on entry, an empty one where it could not be read.
 */
export function collectorContext(nombre: string): Promise<string> {
  const biocatch = inject(BiocatchService);
  const change = async (context: string) => {
    const state = await biocatch.getPluginState().catch(() => '');
    if (state === 'STARTED') biocatch.changeContext(context);
    return state;
  };
  inject(DestroyRef).onDestroy(() => void change('contextoNoDeclarado'));
  return change(nombre);
}
