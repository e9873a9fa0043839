import { DestroyRef, inject } from '@angular/core';
import { holdScreen } from './screen/guard';

const ofTaps = new WeakSet<object>();

/** For the error handler: this one escaped from what a button does. */
export const cameFromTap = (error: unknown): boolean => ofTaps.has(error as object);

/**
 * Wraps what a button does: until it has been answered, nothing on the screen acts, but for a popup or a sheet that it
 * opens. `busy` lets the button show it. Everything that creates, signs or activates goes through here, so that no
 * operation is made twice and no outcome is lost.
 */
export function oneAtATime<A extends unknown[]>(
  action: (...given: A) => unknown,
): ((...given: A) => Promise<void>) & { readonly busy: boolean } {
  let release: (() => void) | undefined;
  // What a component waits for through `whileShown` never comes once the component has gone.
  owner()?.onDestroy(() => release?.());
  const guarded = async (...given: A) => {
    if (state.busy) return;
    state.busy = true;
    release = holdScreen();
    try {
      await action(...given);
    } catch (error) {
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

/** The component that is being built, if one is. */
function owner(): DestroyRef | undefined {
  try {
    return inject(DestroyRef);
  } catch {
    return undefined;
  }
}
