import { HttpErrorResponse, HttpInterceptorFn, HttpResponse, HttpRequest } from '@angular/common/http';
import { NgZone, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { EMPTY, Observable, catchError, filter, finalize, mergeMap, of, takeUntil, tap, throwError } from 'rxjs';
import { CONST_CORE } from '../config/const-core';
import { ENV } from '../config/env';
import { Platform } from '../../../platform/platform';
import { ConnectivityMonitor } from '../connectivity/connectivity-monitor.service';
import { AppEvents, EventService } from '../events/event.service';
import { UserDataService } from '../user/user-data.service';
import { ActivitySpinner } from './activity-spinner.service';
import { NOTE, QUIET, TIME_LIMIT } from './api';
import { ErrorBody, errorBody, markReported } from './error-body';
import { outcome } from './outcome';

const { codigosError } = CONST_CORE;

/** Counts the request, so that the loading overlay shows while any is on its way. */
const activitySpinnerInterceptor: HttpInterceptorFn = (request, next) => {
  if (request.context.get(QUIET)) return next(request);
  const spinner = inject(ActivitySpinner);
  spinner.requestStarted(request);
  return next(request).pipe(finalize(() => spinner.requestAnswered(request)));
};

/** Requests whose failure is not shown: those sent by `Api.note`, and the logout, because the session ends in any case. */
const isUnheard = ({ url, context }: HttpRequest<unknown>) => context.get(NOTE) || url.endsWith('/privado/logout');

const businessEvents: Record<number, keyof AppEvents | undefined> = {
  [codigosError.generico]: 'session:errorDeNegocio',
  [codigosError.fechaNegocioInvalida]: 'operations:invalidBusinessTime',
  [codigosError.estadoInvalido]: 'operations:invalidState',
  [codigosError.canceladoDiaInvalido]: 'operations:cancelledInvalidDate',
  [codigosError.fechaInvalida]: 'operations:invalidDate',
  [codigosError.actualizaVersion]: 'access:noPermitidoTarjeta',
  // No event, whatever `errorCode` says: the caller shows these failures itself.
  [codigosError.fechaExpirada]: undefined,
  [codigosError.sinDatos]: undefined,
};

function businessEvent({ codigoError, errorCode }: ErrorBody): keyof AppEvents | undefined {
  const general: number[] = [codigosError.generico, codigosError.errorFechaFeriadaPlazoFijo];
  if (Number(codigoError) in businessEvents) return businessEvents[Number(codigoError)];
  return general.includes(Number(errorCode)) ? 'session:errorDeNegocio' : undefined;
}

const operationErrorInterceptor: HttpInterceptorFn = (request, next) => {
  if (isUnheard(request)) return next(request);
  const events = inject(EventService);
  return next(request).pipe(
    tap({
      error: (failure: HttpErrorResponse) => {
        const event = failure.status === 400 && businessEvent(errorBody(failure));
        if (event && events.broadcast(event as 'session:errorDeNegocio', errorBody(failure))) markReported(failure);
      },
    }),
  );
};

/** The keys are texts, because the bank sends a code as a number or as a text. */
const sessionEvents: Record<string, keyof AppEvents> = {
  [codigosError.pendientePrimerIngreso]: 'session:firstPass',
  [codigosError.passExpired]: 'session:passExpired',
  [codigosError.operadorBloqueado]: 'session:userBlocked',
  [codigosError.claveBloqueda]: 'session:userBlocked',
  [codigosError.generico]: 'session:errorLogin',
  [codigosError.claveExpirada]: 'session:errorLogin',
  [codigosError.adhAmbiguo]: 'session:errorLogin',
  [codigosError.sesionDuplicada]: 'session:errorLogin',
  [codigosError.claveOperadorInvalido]: 'session:errorLogin',
  [codigosError.ipNoSegura]: 'session:errorLogin',
  [codigosError.errorConeccion]: 'session:errorConnect',
  [codigosError.actualizaVersion]: 'session:update',
  [codigosError.sessionExpiredBI]: 'session:expiredToken',
  [codigosError.sessionExpiredBM]: 'session:expiredToken',
  [codigosError.tokenInvalido]: 'session:invalidToken',
  [codigosError.errorInterno]: 'session:internalError',
};

const httpLoginErrorInterceptor: HttpInterceptorFn = (request, next) => {
  if (isUnheard(request)) return next(request);
  const events = inject(EventService);
  const connectivity = inject(ConnectivityMonitor);
  const user = inject(UserDataService);
  return next(request).pipe(
    catchError((failure: HttpErrorResponse) => {
      const body = errorBody(failure);
      const code = String(body.codigoError);
      const token = user.getUserToken();
      if (failure.status === 403) {
        if (code === String(codigosError.sinSaldos) && !mayChangeSomething(request)) return of(asSuccess(failure));
        const event = sessionEvents[code];
        if (event && events.broadcast(event as 'session:errorLogin', body)) markReported(failure);
      } else if (failure.status === 500 || ((failure.status === 0 || failure.status === 404) && connectivity.isOnline())) {
        connectivity.report('connection:error', failure);
      } else if (failure.status === 0) {
        connectivity.report('connection:disconnected', failure);
      } else if (failure.status === 400 && code === String(codigosError.sessionExpiredBM)) {
        if (events.broadcast('session:sessionEnded', body.mensaje ?? '')) markReported(failure);
      }
      // If the refusal has ended the session, the login shows the reason, and the caller gets no answer.
      return user.getUserToken() === token ? throwError(() => failure) : EMPTY;
    }),
  );
};

/**
 * Whether the request may be an operation. The code `sinSaldos` means that an operation was refused, but that a login or a
 * query succeeded without the balances.
 */
const mayChangeSomething = ({ method, url }: HttpRequest<unknown>) => method !== 'GET' && url.includes('/privado/');

const asSuccess = ({ status, error, headers, url }: HttpErrorResponse) =>
  new HttpResponse({ status, body: error, headers, url: url ?? undefined });

/** The bank refuses with status 200 too. That is a failure like any other, so that no caller can take it for a success. */
const refusalInterceptor: HttpInterceptorFn = (request, next) =>
  next(request).pipe(
    tap((answer) => {
      if (!(answer instanceof HttpResponse) || outcome(answer.body) !== 'refused') return;
      throw new HttpErrorResponse({ status: answer.status, error: answer.body, url: request.url });
    }),
  );

/** Adds the credential that the request's address requires. Only the backend gets the session's token. */
const httpTokenInterceptor: HttpInterceptorFn = (request, next) => {
  const user = inject(UserDataService);
  if (!request.url.startsWith(ENV.endpoint.url) || !/\/privado\/|\/onbording/.test(request.url)) {
    return next(authorized(request, ENV.version.version));
  }
  if (!request.url.includes('/privado/')) {
    const onboardingToken = inject(Platform).session.get<string>('onb_token');
    return next(onboardingToken ? authorized(request, onboardingToken) : request);
  }
  const token = user.getUserToken();
  if (token === null) return next(request);
  return dropWhen(() => user.getUserToken() !== token, next(authorized(request, token)));
};

/** Drops an answer whose session has ended meanwhile: it must not show in the next session, or end it. */
function dropWhen<T>(stale: () => boolean, answer: Observable<T>): Observable<T> {
  return answer.pipe(
    filter(() => !stale()),
    catchError((failure) => (stale() ? EMPTY : throwError(() => failure))),
  );
}

const authorized = (request: HttpRequest<unknown>, credential: string) => request.clone({ setHeaders: { authorization: credential } });

/** Makes a late request fail like a lost connection. The phone's HTTP client ignores time limits, so they are checked here. */
const timeoutInterceptor: HttpInterceptorFn = (request, next) => {
  const zone = inject(NgZone);
  const tooLate = new Observable<never>((wait) => {
    const end = () => zone.run(() => wait.error(new HttpErrorResponse({ status: 0, url: request.url })));
    // Unit tests wait until no timer runs inside the zone, so this one runs outside it.
    const timer = zone.runOutsideAngular(() => setTimeout(end, request.context.get(TIME_LIMIT)));
    return () => clearTimeout(timer);
  });
  return next(request).pipe(takeUntil(tooLate.pipe(takeUntilDestroyed())));
};

/** No answer of the backend is ever taken from a cache. */
const noCacheInterceptor: HttpInterceptorFn = (request, next) =>
  next(
    request.clone({
      setHeaders: {
        'If-Modified-Since': 'Thu, 29 Oct 2000 17:04:19 GMT',
        'Cache-Control': 'no-cache; no-store',
        Pragma: 'no-cache',
      },
    }),
  );

/** Reads the reason out of a refused download: it arrives as a `Blob`, because a file was requested. */
const fileErrorInterceptor: HttpInterceptorFn = (request, next) =>
  next(request).pipe(
    catchError((failure: HttpErrorResponse) => (failure.error instanceof Blob ? withReadBody(failure) : throwError(() => failure))),
    mergeMap((answer) => (answer instanceof HttpResponse && isJsonFile(answer.body) ? withReadRefusal(answer) : of(answer))),
  );

const isJsonFile = (body: unknown) => body instanceof Blob && body.type.includes('json');

/** Reads a refusal that came with status 200: otherwise it would be saved as the file. */
async function withReadRefusal(answer: HttpResponse<unknown>): Promise<HttpResponse<unknown>> {
  const body = parsed(await (answer.body as Blob).text());
  return outcome(body) === 'refused' ? answer.clone({ body }) : answer;
}

async function withReadBody(failure: HttpErrorResponse): Promise<never> {
  const text = await (failure.error as Blob).text();
  throw new HttpErrorResponse({ ...failure, url: failure.url ?? undefined, error: parsed(text) });
}

function parsed(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}

/**
 * Requests pass these in this order, answers in reverse. So a failure first triggers the session's event, then the operation's,
 * then ends the loading overlay, and only then reaches the caller.
 */
export const interceptors = [
  activitySpinnerInterceptor,
  operationErrorInterceptor,
  httpLoginErrorInterceptor,
  refusalInterceptor,
  httpTokenInterceptor,
  timeoutInterceptor,
  noCacheInterceptor,
  fileErrorInterceptor,
];
