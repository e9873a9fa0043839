import { HttpErrorResponse } from '@angular/common/http';

/** What the backend says when it refuses a request. */
export interface ErrorBody {
  codigoError?: number | string;
  mensaje?: string;
  errorCode?: number;
  [field: string]: unknown;
}

/** The body of a failed request; an empty one where it has none or what failed is no request. */
export function errorBody(failure: unknown): ErrorBody {
  const body: unknown = failure instanceof HttpErrorResponse ? failure.error : undefined;
  return body !== null && typeof body === 'object' && !(body instanceof Event) && !(body instanceof Error) ? (body as ErrorBody) : {};
}

/** No answer, or a server that broke down: the connection alert has already told the customer. */
export function alreadyReported(failure: unknown): boolean {
  return failure instanceof HttpErrorResponse && (failure.status === 0 || failure.status === 500);
}
