import { inject } from '@angular/core';
import { listen } from '../events/event.service';
import { UserDataService } from '../user/user-data.service';

/** Call it in the constructor of a service that keeps a customer's data: `drop` deletes them when the session ends. */
export const onSessionEnd = (drop: () => void): void => listen('session:closed', drop);

/**
 * Call it in a service's constructor. A promise that is passed to the returned function never settles once the session has
 * ended. The bank's answers don't need it.
 */
export function whileInSession(): <T>(answer: Promise<T>) => Promise<T> {
  const data = inject(UserDataService);
  return (answer) => {
    const token = data.getUserToken();
    const ended = () => data.getUserToken() !== token;
    return new Promise((resolve, reject) =>
      answer.then(
        (value) => ended() || resolve(value),
        (failure) => ended() || reject(failure),
      ),
    );
  };
}
