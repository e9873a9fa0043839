import { wait } from '../wait';
import { screenIsHeld } from './hold';

/** For what comes from outside, such as a link: the customer first sees how an operation ends that is on its way. */
export async function screenFree(): Promise<void> {
  while (screenIsHeld()) await wait(200);
}
