const open = new Set<Promise<unknown>>();

/** Wraps a question or a screen of the device itself, such as a permission or the camera. The loading overlay doesn't show meanwhile. */
export function asked<T>(answer: Promise<T>): Promise<T> {
  open.add(answer);
  const close = () => open.delete(answer);
  answer.then(close, close);
  return answer;
}

export const isAsked = (): boolean => open.size > 0;
