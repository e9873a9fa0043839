import type { StandIn } from './phone';

/** The reader of codes, whose picture lies behind the page. */
export const scanner = (): Record<string, StandIn> => ({});
