import { HttpErrorResponse } from '@angular/common/http';
import { DestroyRef, Injector, inject } from '@angular/core';
import { LoadingService } from './popup/loading.service';
import { PopupService } from './popup/popup.service';
import { holdScreen } from './screen/guard';

const ofTaps = new WeakSet<object>();

/** For the error handler: whether a button's action has thrown this error. */
export const cameFromTap = (error: unknown): boolean => ofTaps.has(error as object);

/**
 * Wraps a button's action: until it ends, the screen ignores taps, except in a popup or a sheet that it opens. Use it for
 * everything that creates, signs or activates, so that no operation is sent twice. It shows the failure of a request, unless
 * the action catches it.
 */
export function oneAtATime<A extends unknown[]>(
  action: (...given: A) => unknown,
): ((...given: A) => Promise<void>) & { readonly busy: boolean } {
  let release: (() => void) | undefined;
  // A promise from `whileShown` never settles once the component is destroyed, so unblock the screen here.
  const injector = owner();
  injector?.get(DestroyRef).onDestroy(() => release?.());
  const guarded = async (...given: A) => {
    if (state.busy) return;
    state.busy = true;
    const [free, uncover] = [holdScreen(), injector?.get(LoadingService).whileHeld()];
    release = () => {
      free();
      uncover?.();
    };
    try {
      await action(...given);
    } catch (error) {
      if (injector && error instanceof HttpErrorResponse) return void injector.get(PopupService).failure(error);
      ofTaps.add(Object(error));
      throw error;
    } finally {
      state.busy = false;
      release();
    }
  };
  const state = Object.assign(guarded, { busy: false });
  return state;
}

/** The injector of the component that is being created, if there is one. */
function owner(): Injector | undefined {
  try {
    return inject(Injector);
  } catch {
    return undefined;
  }
}
