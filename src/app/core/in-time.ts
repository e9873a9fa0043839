/** Rejects if the answer has not arrived within this time. */
export function inTime<T>(answer: Promise<T>, milliseconds: number): Promise<T> {
  return new Promise((resolve, reject) => {
    const timer = setTimeout(() => reject(new Error('No answer in time')), milliseconds);
    void answer.then(resolve, reject).finally(() => clearTimeout(timer));
  });
}
