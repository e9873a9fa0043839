/**
 * Returns a function that gives the milliseconds since this call. It uses the larger of two times: the device's clock can be
 * set back, and `performance.now()` stops while a phone sleeps.
 */
export function stopwatch(): () => number {
  const [clock, page] = [Date.now(), performance.now()];
  return () => Math.max(Date.now() - clock, performance.now() - page);
}
