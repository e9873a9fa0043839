/**
 * Gives the milliseconds that have passed since. Someone may put the clock back, and the page's own count stands still
 * while a phone sleeps: the one that ran further is right.
 */
export function stopwatch(): () => number {
  const [clock, page] = [Date.now(), performance.now()];
  return () => Math.max(Date.now() - clock, performance.now() - page);
}
