import { inject } from '@angular/core';
import { listen } from '../events/event.service';
import { UserDataService } from '../user/user-data.service';

/** For a service, while it is being built: whatever holds a customer's data drops it here. */
export const onSessionEnd = (drop: () => void): void => listen('session:closed', drop);

/**
 * For a service, while it is being built: what it waits for through the returned function never arrives once the
 * session has ended. The bank's own answers need none of this.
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
