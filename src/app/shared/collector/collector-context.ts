import { DestroyRef, inject } from '@angular/core';
import { BiocatchService } from './biocatch.service';

/**
 * Call it while a controller is created. It gives the screen a name in the collector until the screen is left, and returns
 * the collector's state.
 */
export function collectorContext(nombre: string): Promise<string> {
  const biocatch = inject(BiocatchService);
  inject(DestroyRef).onDestroy(() => void biocatch.declareContext('contextoNoDeclarado'));
  return biocatch.declareContext(nombre);
}
