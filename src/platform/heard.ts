import type {} from 'zone.js';

/**
 * The one way in for whatever calls the application from outside, a plug-in or Ionic: in no other way do the screens follow
 * it. What is added by `addEventListener` or waits for a promise comes in this way by itself.
 */
export const heard = <F extends (...given: never[]) => unknown>(handler: F): F => Zone.current.wrap(handler, 'outside');
