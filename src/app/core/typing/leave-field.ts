import { isComposing } from './composed-keys';

/** Delays a message that a field shows or hides when it loses the focus: otherwise the layout moves, and the finger misses the button. */
export const afterTap = (action: () => void): unknown => setTimeout(action, 200);

/** Keeps the focus in the field when a button is tapped: otherwise the field shows its error message before the button acts. */
export function keepFocus(event: MouseEvent): void {
  // During a composition the field must lose the focus: only then does it get the text from the keyboard.
  if (isComposing()) return;
  const button = (event.target as Element).closest('button');
  if (button && !button.hasAttribute('aria-haspopup') && document.activeElement instanceof HTMLInputElement) event.preventDefault();
}

/** Removes the focus without a `blur` event, so that the field shows no error message while the customer leaves the screen. */
export function leaveInSilence(): void {
  const field = document.activeElement;
  if (!(field instanceof HTMLInputElement)) return;
  const stop = (event: Event) => event.stopImmediatePropagation();
  const types = ['blur', 'focusout'];
  for (const type of types) addEventListener(type, stop, { capture: true });
  field.blur();
  for (const type of types) removeEventListener(type, stop, { capture: true });
}
