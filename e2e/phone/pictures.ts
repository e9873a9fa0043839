import type { StandIn } from './phone';

/** The cameras and the album. */
export const pictures = (): Record<string, StandIn> => ({});
