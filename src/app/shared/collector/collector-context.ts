import { DestroyRef, inject } from '@angular/core';
import { BiocatchService } from './biocatch.service';

/**
 * Gives a running fraud-detection collector this name for the screen until the screen is left, and returns the collector's
 * state. Call it while a controller is created.
 */
export function collectorContext(nombre: string): Promise<string> {
  const biocatch = inject(BiocatchService);
  inject(DestroyRef).onDestroy(() => void biocatch.declareContext('contextoNoDeclarado'));
  return biocatch.declareContext(nombre);
}
