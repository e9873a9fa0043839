import { DestroyRef, Injectable, inject } from '@angular/core';
import type { ErrorBody } from '../http/error-body';
import type { Lookup } from '../http/lost-answer';

/** Every broadcast of the application and what it carries. */
export interface AppEvents {
  'application:paused': void;
  'application:incomplete': void;
  'connection:connected': void;
  'connection:disconnected': void;
  'connection:error': void;
  'session:errorLogin': ErrorBody;
  'session:errorConnect': ErrorBody;
  'session:firstPass': ErrorBody;
  'session:passExpired': ErrorBody;
  'session:userBlocked': ErrorBody;
  'session:update': ErrorBody;
  'session:expiredToken': ErrorBody;
  'session:invalidToken': ErrorBody;
  'session:internalError': ErrorBody;
  'session:sessionEnded': string;
  'session:closed': void;
  'session:errorDeNegocio': ErrorBody;
  'operations:invalidBusinessTime': ErrorBody;
  'operations:invalidState': ErrorBody;
  'operations:cancelledInvalidDate': ErrorBody;
  'operations:invalidDate': ErrorBody;
  'operations:unanswered': Lookup;
  'access:noPermitidoTarjeta': ErrorBody;
  'activitySpinner:start': void;
  'activitySpinner:stop': void;
  'deep-link-pedido': { idCupon: string; fecha: Date };
  'manejar-billetera-modo': string | undefined;
  'user:notAllowed': string | undefined;
  'user:notAvailable': void;
}

/** Returns `false` if it did not handle the event. */
type Handler<K extends keyof AppEvents> = (payload: AppEvents[K]) => unknown;

@Injectable({ providedIn: 'root' })
export class EventService {
  private readonly handlers = new Map<keyof AppEvents, Set<Handler<never>>>();

  /** Calls the handlers at once, in the order of subscription. Returns whether any of them has handled the event. */
  broadcast<K extends keyof AppEvents>(name: K, ...payload: AppEvents[K] extends void ? [] : [AppEvents[K]]): boolean {
    const handlers = [...(this.handlers.get(name) ?? [])];
    const answers = handlers.map((handler) => (handler as Handler<K>)(payload[0] as AppEvents[K]));
    return answers.some((answer) => answer !== false);
  }

  /** Listens until the given owner is destroyed; without one, as long as the application runs. */
  on<K extends keyof AppEvents>(name: K, handler: Handler<K>, owner?: DestroyRef): void {
    const handlers = this.handlers.get(name) ?? new Set();
    this.handlers.set(name, handlers.add(handler));
    owner?.onDestroy(() => handlers.delete(handler));
  }
}

/** `on` for a controller or component: listens for as long as it lives. To be called while it is being built. */
export function listen<K extends keyof AppEvents>(name: K, handler: Handler<K>): void {
  inject(EventService).on(name, handler, inject(DestroyRef));
}
