/**
 * Resolves after the given milliseconds; it can't be cancelled and never rejects.
 */
export const wait = (milliseconds: number) => new Promise<void>((done) => setTimeout(done, milliseconds));
