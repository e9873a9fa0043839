import { HttpErrorResponse } from '@angular/common/http';
import { codeOf } from './http/outcome';

/** For whoever reads a device's console: what failed and the bank's code for it, never whose data it was about. */
export function logFailure(action: string, failure?: unknown): void {
  const kind = failure instanceof HttpErrorResponse ? failure.status : failure instanceof Error ? failure.name : undefined;
  const details = [kind, codeOf(failure)].filter((detail) => detail !== undefined);
  // eslint-disable-next-line no-console
  console.error(action, ...details);
}
