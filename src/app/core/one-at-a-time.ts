import { HttpErrorResponse } from '@angular/common/http';
import { DestroyRef, Injector, inject } from '@angular/core';
import { LoadingService } from './popup/loading.service';
import { PopupService } from './popup/popup.service';
import { holdScreen } from './screen/guard';

const ofTaps = new WeakSet<object>();

/** For the error handler: this one escaped from what a button does. */
export const cameFromTap = (error: unknown): boolean => ofTaps.has(error as object);

/**
 * Wraps what a button does: until it has been answered, nothing on the screen acts, but for a popup or a sheet that it
 * opens. `busy` lets the button show it. Everything that creates, signs or activates goes through here, so that no
 * operation is made twice and no outcome is lost. Of a request that failed it tells the customer, unless the action
 * has caught that.
 */
export function oneAtATime<A extends unknown[]>(
  action: (...given: A) => unknown,
): ((...given: A) => Promise<void>) & { readonly busy: boolean } {
  let release: (() => void) | undefined;
  // What a component waits for through `whileShown` never comes once the component has gone.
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

/** Of the component that is being built, if one is. */
function owner(): Injector | undefined {
  try {
    return inject(Injector);
  } catch {
    return undefined;
  }
}
