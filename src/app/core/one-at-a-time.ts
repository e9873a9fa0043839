const ofTaps = new WeakSet<object>();

/** For the error handler: this one escaped from what a button does. */
export const cameFromTap = (error: unknown): boolean => ofTaps.has(error as object);

/**
 * Wraps what a button does: until it has been answered, further taps do nothing. `busy` lets the button show it.
 * Everything that creates, signs or activates goes through here, so that no operation is made twice.
 */
export function oneAtATime<A extends unknown[]>(
  action: (...given: A) => unknown,
): ((...given: A) => Promise<void>) & { readonly busy: boolean } {
  const guarded = async (...given: A) => {
    if (state.busy) return;
    state.busy = true;
    try {
      await action(...given);
    } catch (error) {
      ofTaps.add(Object(error));
      throw error;
    } finally {
      state.busy = false;
    }
  };
  const state = Object.assign(guarded, { busy: false });
  return state;
}
