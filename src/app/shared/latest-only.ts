import { whileShown } from '../core/while-shown';

/**
 * Like `whileShown`, for a question that may be asked again before it is answered: only the last answer arrives.
 * After `drop` none does.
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
