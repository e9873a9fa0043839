import type {} from 'zone.js';

/**
 * Runs a callback from a plug-in or Ionic in the current zone: outside it, Angular doesn't update the screen.
 * `addEventListener` and promises do this by themselves.
 */
export const heard = <F extends (...given: never[]) => unknown>(handler: F): F => Zone.current.wrap(handler, 'outside');
