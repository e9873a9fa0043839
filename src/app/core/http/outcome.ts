import { HttpErrorResponse } from '@angular/common/http';
import { CONST_CORE } from '../config/const-core';
import { keepFromAlert } from '../connectivity/untold';
import { errorBody } from './error-body';

/** The fields in which the bank says whether a request succeeded. A code may be a number or a text, and any field may be missing. */
export interface Verdict {
  errorCode?: number | string | null;
  codigoError?: number | string | null;
  /** "0" success, "1" error, "2" notice. */
  icono?: number | string | null;
  mensaje?: string | null;
  errorMessage?: string | null;
}

/** The answer to a create call, with the results of the operation and of its second-factor challenge. */
interface Creation extends Verdict {
  idOperacion?: unknown;
  crearResponse?: (Verdict & { idOperacion?: unknown }) | null;
  solicitarFirmaResponse?: Verdict | null;
}

/** `unsaid` is an empty answer, or one without these fields. Most calls accept it as a success, but not the last step of a payment. */
type Outcome = 'done' | 'notice' | 'refused' | 'unsaid';

/**
 * Decides whether the bank did what was requested, from an answer or a part of one. Few callers need this: a request whose
 * answer is `refused` rejects, whatever its status.
 */
export function outcome(answer: unknown): Outcome {
  const said = verdict(answer);
  if (said.crearResponse ? !isCreated(said) : refuses(said)) return 'refused';
  if (given(said.icono)) return Number(said.icono) === 0 ? 'done' : 'notice';
  return codesOf(said).length ? 'done' : 'unsaid';
}

/** Whether a create call has created its operation, or may have. */
function isCreated(said: Creation): boolean {
  const { crearResponse, solicitarFirmaResponse } = said;
  const isThere = !!(crearResponse?.idOperacion || said.idOperacion);
  if (refuses(crearResponse)) return false;
  // If only the challenge was refused, the operation was created nevertheless.
  if (refuses(said)) return isThere && refuses(solicitarFirmaResponse);
  // No code and no operation number, but a message: the creation was refused.
  return isThere || codesOf(crearResponse).length > 0 || !reasonOf(crearResponse);
}

/** The bank's code for a refusal, of a failed request or of its body. */
export function codeOf(failure: unknown): number | undefined {
  const codes = speakers(failure).flatMap(({ codigoError, errorCode }) => [codigoError, errorCode]);
  return codes.map(Number).find(Boolean);
}

/** Whether a query found nothing, which the bank sends as a refusal. */
export const foundNothing = (failure: unknown): boolean => codeOf(failure) === CONST_CORE.codigosError.sinDatos;

/** The bank's message, from a failed request or an answer. */
export function reasonOf(failure: unknown): string | undefined {
  return firstText(speakers(failure).flatMap(({ mensaje, errorMessage }) => [mensaje, errorMessage]));
}

/** For code that shows a failure inside the screen: returns the bank's message, or else `text`, and suppresses the connection alert. */
export function takeReason(failure: unknown, text: string = CONST_CORE.mensajeError.generico): string {
  keepFromAlert(failure);
  return reasonOf(failure) ?? text;
}

/** For the few calls whose reason is in `errorMessage` rather than in `mensaje`. */
export const errorMessageOf = (failure: unknown): string | undefined =>
  firstText(speakers(failure).map(({ errorMessage }) => errorMessage)) ?? reasonOf(failure);

/** Whether no readable answer came (none, a cut-off one, or only a gateway's): the bank may have done the step nevertheless. */
export const unanswered = (failure: unknown): boolean =>
  failure instanceof HttpErrorResponse &&
  ([0, 502, 503, 504].includes(failure.status) || (failure.status < 300 && outcome(failure) !== 'refused'));

/** Whether a failed step may have been done: no readable answer came, or a server or gateway failed without a code or a message. */
export const mayBeDone = (failure: unknown): boolean =>
  unanswered(failure) ||
  (failure instanceof HttpErrorResponse &&
    (failure.status >= 500 || [408, 429].includes(failure.status)) &&
    outcome(failure) !== 'refused' &&
    !reasonOf(failure));

/**
 * The error for an answer that is a refusal without a code, for example because a field is missing. It has the answer's fields,
 * so that `reasonOf` finds the message.
 */
export const refusal = (answer: object | undefined) => Object.assign(new Error('The answer is a refusal'), answer);

/** Resolves to one field of an answer, and rejects if it is missing. */
export const partOf = <T extends object, Part extends keyof T>(answer: Promise<T | undefined>, name: Part) =>
  answer.then((given) => given?.[name] || Promise.reject(refusal(given)));

/** For callers that read refusals themselves: a refusal with status 200 resolves with its body. */
export function evenIfRefused<T>(answer: Promise<T>): Promise<T> {
  return answer.catch((failure: unknown) => {
    if (failure instanceof HttpErrorResponse && failure.status < 300 && !unanswered(failure)) return withoutHoles(failure.error as T);
    throw failure;
  });
}

/** Removes the `null` entries that the bank's lists may contain, at any depth, so that no screen has to check for them. */
export function withoutHoles<T>(value: T): T {
  while (Array.isArray(value) && value.includes(null)) value.splice(value.indexOf(null), 1);
  if (value && typeof value === 'object') Object.values(value).forEach(withoutHoles);
  return value;
}

const verdict = (source: unknown): Creation => (source instanceof HttpErrorResponse ? errorBody(source) : (source ?? {}));

/** The parts that may hold the reason, refused ones first: the others may hold a success message. */
function speakers(source: unknown): Verdict[] {
  const answer = verdict(source);
  const { crearResponse, solicitarFirmaResponse } = answer;
  const others = outcome(answer) === 'refused' ? [crearResponse, answer] : [answer, crearResponse];
  return [...[crearResponse, solicitarFirmaResponse, answer].filter(refuses), ...others].filter((part) => !!part);
}

const codesOf = (part?: Verdict | null) => [part?.errorCode, part?.codigoError].filter(given);
const refuses = (part?: Verdict | null) => codesOf(part).some((code) => Number(code) !== 0) || Number(part?.icono) === 1;
/** The bank also sends "OK" with a failure: it is no reason. */
const firstText = (texts: unknown[]) =>
  texts.find((text): text is string => typeof text === 'string' && given(text) && text.trim().toUpperCase() !== 'OK');
const given = (value: unknown) => String(value ?? '').trim() !== '';
