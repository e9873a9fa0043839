import { HttpErrorResponse } from '@angular/common/http';
import { codeOf } from './http/outcome';

/** Logs what failed and the bank's code for it, but no error message: that may contain a customer's data. */
export function logFailure(action: string, failure?: unknown): void {
  const kind = failure instanceof HttpErrorResponse ? failure.status : failure instanceof Error ? failure.name : undefined;
  const details = [kind, codeOf(failure)].filter((detail) => detail !== undefined);
  // eslint-disable-next-line no-console
  console.error(action, ...details);
}
