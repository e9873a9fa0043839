import { HttpErrorResponse } from '@angular/common/http';
import { CONST_CORE } from '../config/const-core';
import { keepFromAlert } from '../connectivity/untold';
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

/** Of a create call: what became of the operation, and of its challenge. */
interface Creation extends Verdict {
  idOperacion?: unknown;
  crearResponse?: (Verdict & { idOperacion?: unknown }) | null;
  solicitarFirmaResponse?: Verdict | null;
}

/** `unsaid` is an answer with none of the fields, or an empty one: enough for most calls, not for the last step of a payment. */
type Outcome = 'done' | 'notice' | 'refused' | 'unsaid';

/**
 * The one reading of "did it go through", of an answer or a part of one. Few callers need it: a request whose answer
 * is `refused` rejects, whatever its status.
 */
export function outcome(answer: unknown): Outcome {
  const said = verdict(answer);
  if (said.crearResponse ? !isCreated(said) : refuses(said)) return 'refused';
  if (given(said.icono)) return Number(said.icono) === 0 ? 'done' : 'notice';
  return codesOf(said).length ? 'done' : 'unsaid';
}

/** The one judgement of a create call: whether its operation is there, or may be. */
function isCreated(said: Creation): boolean {
  const { crearResponse, solicitarFirmaResponse } = said;
  const isThere = !!(crearResponse?.idOperacion || said.idOperacion);
  if (refuses(crearResponse)) return false;
  // The code may be that of its challenge.
  if (refuses(said)) return isThere && refuses(solicitarFirmaResponse);
  // Without a code, a reason in place of its number refuses it.
  return isThere || codesOf(crearResponse).length > 0 || !reasonOf(crearResponse);
}

/** The bank's code for a refusal, of a failed request or of its body. */
export function codeOf(failure: unknown): number | undefined {
  const codes = speakers(failure).flatMap(({ codigoError, errorCode }) => [codigoError, errorCode]);
  return codes.map(Number).find(Boolean);
}

/** The bank refuses a query that finds nothing. */
export const foundNothing = (failure: unknown): boolean => codeOf(failure) === CONST_CORE.codigosError.sinDatos;

/** The bank's own words, of a failed request or of an answer. */
export function reasonOf(failure: unknown): string | undefined {
  return firstText(speakers(failure).flatMap(({ mensaje, errorMessage }) => [mensaje, errorMessage]));
}

/** For who tells of a failure in its place: gives the words, the bank's or else the given ones, and keeps the connection alert away. */
export function takeReason(failure: unknown, text: string = CONST_CORE.mensajeError.generico): string {
  keepFromAlert(failure);
  return reasonOf(failure) ?? text;
}

/** For the few calls whose refusal stands in `errorMessage` before all. */
export const errorMessageOf = (failure: unknown): string | undefined =>
  firstText(speakers(failure).map(({ errorMessage }) => errorMessage)) ?? reasonOf(failure);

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

/** Of an answer that refuses without a code, by what it lacks or says elsewhere: with its fields, so that its words tell why. */
export const refusal = (answer: object | undefined) => Object.assign(new Error('The answer is a refusal'), answer);

/** What was asked for, out of its answer: one without it is a refusal. */
export const partOf = <T extends object, Part extends keyof T>(answer: Promise<T | undefined>, name: Part) =>
  answer.then((given) => given?.[name] || Promise.reject(refusal(given)));

/** For a caller that reads a refusal like any other answer: one that came with status 200 resolves with its body. */
export function evenIfRefused<T>(answer: Promise<T>): Promise<T> {
  return answer.catch((failure: unknown) => {
    if (failure instanceof HttpErrorResponse && failure.status < 300 && !unanswered(failure)) return withoutHoles(failure.error as T);
    throw failure;
  });
}

/** The bank's lists may hold a null among their entries, at any depth. No screen has to reckon with one. */
export function withoutHoles<T>(value: T): T {
  while (Array.isArray(value) && value.includes(null)) value.splice(value.indexOf(null), 1);
  if (value && typeof value === 'object') Object.values(value).forEach(withoutHoles);
  return value;
}

const verdict = (source: unknown): Creation => (source instanceof HttpErrorResponse ? errorBody(source) : (source ?? {}));

/** Who tells the reason: what was refused before all, as what stands beside it may sound well. */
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
