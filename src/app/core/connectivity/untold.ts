/** Failures without an answer of the bank's, of which only the connection alert would tell. */
const untold = new Set<unknown>();

export const leaveToAlert = (failure: unknown): void => void untold.add(failure);

/** For whoever shows this failure in its place, or has a reason to keep it quiet. */
export const keepFromAlert = (failure: unknown): void => void untold.delete(failure);

/** `Promise.all` for requests that are told of in one place: the first failure speaks for the others. */
export function toldTogether<T extends Promise<unknown>[]>(...answers: [...T]) {
  for (const answer of answers) answer.catch(keepFromAlert);
  return Promise.all(answers);
}

/** What shows now, such as a failed result, tells of all that has just failed. */
export const replaceAlert = (): void => untold.clear();

export const isAnyUntold = (): boolean => untold.size > 0;
