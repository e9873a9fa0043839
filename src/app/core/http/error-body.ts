import { HttpErrorResponse } from '@angular/common/http';

/** What the backend says when it refuses a request. */
export interface ErrorBody {
  codigoError?: number | string;
  mensaje?: string;
  errorCode?: number | string;
  [field: string]: unknown;
}

/** The body of a failed request. An empty object if it has no body, or if the failure does not come from a request. */
export function errorBody(failure: unknown): ErrorBody {
  const body: unknown = failure instanceof HttpErrorResponse ? failure.error : undefined;
  return body !== null && typeof body === 'object' && !(body instanceof Event) && !(body instanceof Error) ? (body as ErrorBody) : {};
}

const heard = new WeakSet<HttpErrorResponse>();

/** Marks a failure that the customer sees already, so that it is not shown twice. */
export function markReported(failure: unknown): void {
  if (failure instanceof HttpErrorResponse) heard.add(failure);
}

/**
 * Whether the customer already sees this failure: in the connection alert (status 0, 404 or 500), or through code that called
 * `markReported`.
 */
export function alreadyReported(failure: unknown): boolean {
  return failure instanceof HttpErrorResponse && ([0, 404, 500].includes(failure.status) || heard.has(failure));
}
