import { DestroyRef, inject } from '@angular/core';
import { BiocatchService } from './biocatch.service';

/**
 * For a screen's controller, while it is being built: a running collector knows the screen by this name until it is
 * left. Gives the collector's state.
 */
export function collectorContext(nombre: string): Promise<string> {
  const biocatch = inject(BiocatchService);
  inject(DestroyRef).onDestroy(() => void biocatch.declareContext('contextoNoDeclarado'));
  return biocatch.declareContext(nombre);
}
