/** Failures of the connection or the server that the customer hasn't seen yet. The connection alert opens only if there are any. */
const untold = new Set<unknown>();

export const leaveToAlert = (failure: unknown): void => void untold.add(failure);

/** Call it if you show this failure inside the screen, or if the customer needn't know of it. */
export const keepFromAlert = (failure: unknown): void => void untold.delete(failure);

/** `Promise.all` for requests whose failures are shown in one place: only the first one is shown. */
export function toldTogether<T extends Promise<unknown>[]>(...answers: [...T]) {
  for (const answer of answers) answer.catch(keepFromAlert);
  return Promise.all(answers);
}

/** Call it when something that opens now, such as a failed result, also explains the other recent failures. */
export const replaceAlert = (): void => untold.clear();

export const isAnyUntold = (): boolean => untold.size > 0;
