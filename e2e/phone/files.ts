import type { StandIn } from './phone';

/** The application's files, and what becomes of them outside. */
export const files = (): Record<string, StandIn> => ({});
