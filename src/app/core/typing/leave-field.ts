import { isComposing } from './composed-keys';

/** For the words that a field shows or drops once it is left: they would move what is being tapped away from under the finger. */
export const afterTap = (action: () => void): unknown => setTimeout(action, 200);

/** A tap on a button leaves the focus in the field: what a field says once it is left would come before what the button does. */
export function keepFocus(event: MouseEvent): void {
  // Only a field that is left gets what its keyboard still holds.
  if (isComposing()) return;
  const button = (event.target as Element).closest('button');
  if (button && !button.hasAttribute('aria-haspopup') && document.activeElement instanceof HTMLInputElement) event.preventDefault();
}

/** Who leaves the screen is told nothing about the field that had the focus. */
export function leaveInSilence(): void {
  const field = document.activeElement;
  if (!(field instanceof HTMLInputElement)) return;
  const stop = (event: Event) => event.stopImmediatePropagation();
  const types = ['blur', 'focusout'];
  for (const type of types) addEventListener(type, stop, { capture: true });
  field.blur();
  for (const type of types) removeEventListener(type, stop, { capture: true });
}
