import { whileShown } from '../core/while-shown';

/**
 * Like `whileShown`, for a request that may be repeated before its answer: only the last answer arrives. After `drop`, no
 * answer arrives.
 */
export function latestOnly() {
  const shown = whileShown();
  let latest: unknown;
  const wait = <T>(answer: Promise<T>): Promise<T> => {
    const asked = (latest = shown(answer));
    return new Promise((resolve) => {
      const end = () => latest === asked && resolve(asked);
      asked.then(end, end);
    });
  };
  return Object.assign(wait, { drop: () => void (latest = undefined) });
}
