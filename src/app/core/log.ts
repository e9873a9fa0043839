import { HttpErrorResponse } from '@angular/common/http';
import { errorBody } from './http/error-body';

/** For whoever reads a device's console: what failed and the bank's code for it, never whose data it was about. */
export function logFailure(action: string, failure?: unknown): void {
  const status = failure instanceof HttpErrorResponse ? failure.status : undefined;
  const details = [status, errorBody(failure).codigoError].filter((detail) => detail !== undefined);
  // eslint-disable-next-line no-console
  console.error(action, ...details);
}
