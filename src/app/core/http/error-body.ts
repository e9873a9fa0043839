import { HttpErrorResponse } from '@angular/common/http';

/** What the backend says when it refuses a request. */
export interface ErrorBody {
  codigoError?: number | string;
  mensaje?: string;
  errorCode?: number | string;
  [field: string]: unknown;
}

/** The body of a failed request; an empty one where it has none or what failed is no request. */
export function errorBody(failure: unknown): ErrorBody {
  const body: unknown = failure instanceof HttpErrorResponse ? failure.error : undefined;
  return body !== null && typeof body === 'object' && !(body instanceof Event) && !(body instanceof Error) ? (body as ErrorBody) : {};
}

const heard = new WeakSet<HttpErrorResponse>();

/** Somebody tells the customer of this refusal, so nobody else has to. */
export function markReported(failure: unknown): void {
  if (failure instanceof HttpErrorResponse) heard.add(failure);
}

/** The customer has been told: by the connection alert, or by whoever listens to the refusal's event. */
export function alreadyReported(failure: unknown): boolean {
  return failure instanceof HttpErrorResponse && ([0, 404, 500].includes(failure.status) || heard.has(failure));
}
