import { HttpErrorResponse } from '@angular/common/http';
import { CONST_CORE } from '../config/const-core';
import { keepFromAlert } from '../connectivity/untold';
import { withoutHoles } from './api';
import { errorBody } from './error-body';

/** The fields in which the bank says how it went. Each comes as number or as text, or not at all. */
export interface Verdict {
  errorCode?: number | string | null;
  codigoError?: number | string | null;
  /** "0" success, "1" error, "2" notice. */
  icono?: number | string | null;
  mensaje?: string | null;
  errorMessage?: string | null;
}

/** `unsaid` is an answer with none of the fields, or an empty one: enough for most calls, not for the last step of a payment. */
type Outcome = 'done' | 'notice' | 'refused' | 'unsaid';

/**
 * The one reading of "did it go through", of an answer or a part of one. Few callers need it: a request whose answer
 * is `refused` rejects, whatever its status.
 */
export function outcome(answer: unknown): Outcome {
  const { errorCode, codigoError, icono } = verdict(answer);
  const codes = [errorCode, codigoError].filter(given);
  if (codes.some((code) => Number(code) !== 0) || Number(icono) === 1) return 'refused';
  if (given(icono)) return Number(icono) === 0 ? 'done' : 'notice';
  return codes.length ? 'done' : 'unsaid';
}

/** The bank's code for a refusal, of a failed request or of its body. */
export function codeOf(failure: unknown): number | undefined {
  const { codigoError, errorCode } = verdict(failure);
  return [codigoError, errorCode].map(Number).find(Boolean);
}

/** The bank refuses a query that finds nothing. */
export const foundNothing = (failure: unknown): boolean => codeOf(failure) === CONST_CORE.codigosError.sinDatos;

/** The bank's own words, of a failed request or of an answer. */
export function reasonOf(failure: unknown): string | undefined {
  const { mensaje, errorMessage } = verdict(failure);
  return [mensaje, errorMessage].find((text): text is string => typeof text === 'string' && given(text));
}

/** For who tells of a failure in its place: gives the words, the bank's or else the given ones, and keeps the connection alert away. */
export function takeReason(failure: unknown, text: string = CONST_CORE.mensajeError.generico): string {
  keepFromAlert(failure);
  return reasonOf(failure) ?? text;
}

/** For the few calls whose refusal stands in `errorMessage` before all. */
export const errorMessageOf = (failure: unknown): string | undefined =>
  reasonOf({ mensaje: verdict(failure).errorMessage }) ?? reasonOf(failure);

/** Nothing readable came back (no answer, one cut off, a gateway's): the bank may have acted all the same. */
export const unanswered = (failure: unknown): boolean =>
  failure instanceof HttpErrorResponse &&
  ([0, 502, 503, 504].includes(failure.status) || (failure.status < 300 && outcome(failure) !== 'refused'));

/** Of a last step that failed: a server or a gateway that broke off without a code or a word may have done it as well. */
export const mayBeDone = (failure: unknown): boolean =>
  unanswered(failure) ||
  (failure instanceof HttpErrorResponse &&
    (failure.status >= 500 || [408, 429].includes(failure.status)) &&
    outcome(failure) !== 'refused' &&
    !reasonOf(failure));

/** For a caller that reads a refusal like any other answer: one that came with status 200 resolves with its body. */
export function evenIfRefused<T>(answer: Promise<T>): Promise<T> {
  return answer.catch((failure: unknown) => {
    if (failure instanceof HttpErrorResponse && failure.status < 300 && !unanswered(failure)) return withoutHoles(failure.error as T);
    throw failure;
  });
}

const verdict = (source: unknown): Verdict => (source instanceof HttpErrorResponse ? errorBody(source) : (source ?? {}));
const given = (value: unknown) => String(value ?? '').trim() !== '';
