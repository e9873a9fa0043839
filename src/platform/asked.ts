const open = new Set<Promise<unknown>>();

/** Wraps what the device itself asks the customer, or shows before or behind the page: it is no wait for an answer. */
export function asked<T>(answer: Promise<T>): Promise<T> {
  open.add(answer);
  const close = () => open.delete(answer);
  answer.then(close, close);
  return answer;
}

export const isAsked = (): boolean => open.size > 0;
