import { composedKeys, enter, isComposing } from './composed-keys';

const UNSEEN = /[\u200b\u200e\u200f\u202a-\u202e\u2060-\u2069\ufeff]/g;

/** For the words that a field shows or drops once it is left: they would move what is being tapped away from under the finger. */
export const afterTap = (action: () => void): unknown => setTimeout(action, 200);

/** Starts the help that every field gets with its keys and its text. */
export function helpFields(): void {
  document.addEventListener('mousedown', keepFocus);
  composedKeys();
  document.addEventListener('beforeinput', ({ target }) => (stateBefore = stateOf(target as HTMLInputElement)), { capture: true });
  document.addEventListener('beforeinput', skipSeparator, { capture: true });
  document.addEventListener('beforeinput', followCaret);
  document.addEventListener('input', cleanText, { capture: true });
}

/** Before the field reads it: a paste may hold marks that nobody sees, and accents apart from their letters. */
function cleanText({ target: field }: Event): void {
  if (!(field instanceof HTMLInputElement || field instanceof HTMLTextAreaElement) || field.type === 'file') return;
  const text = field.value.normalize().replace(UNSEEN, '');
  if (text !== field.value) field.value = text;
}

/** What a field shows, and where a key would act. */
const stateOf = ({ value, selectionStart, selectionEnd }: HTMLInputElement) => [value, selectionStart, selectionEnd].join();
let stateBefore = '';

/** A field may move the caret or make room for a key on its way. Safari would act where the caret was, or not at all. */
function followCaret(event: InputEvent): void {
  const field = event.target as HTMLInputElement;
  if (event.defaultPrevented || stateOf(field) === stateBefore || !/^(insertText|deleteContent)/.test(event.inputType)) return;
  event.preventDefault();
  enter(field, event);
}

/** Points, hyphens and slashes between digits, and the sign before them, are the field's own: a key means the digit beyond. */
function skipSeparator(event: InputEvent): void {
  const field = event.target as HTMLInputElement;
  if (field.inputMode !== 'numeric' || field.selectionStart !== field.selectionEnd) return;
  const sign = /^\$ /.test(field.value) ? 2 : 0;
  if (field.selectionStart! < sign) field.setSelectionRange(sign, sign);
  const [behind, ahead] = [field.value.slice(0, field.selectionStart!), field.value.slice(field.selectionStart!)];
  const back = event.inputType === 'deleteContentBackward' && /\d[./-]$/.test(behind);
  const forward = event.inputType === 'deleteContentForward' && /^[./-]\d/.test(ahead);
  const caret = behind.length + Number(forward) - Number(back);
  if (back || forward) field.setSelectionRange(caret, caret);
}

/** A tap on a button leaves the focus in the field: what that says to who leaves it would come before what the button does. */
function keepFocus(event: MouseEvent): void {
  // Left, the field gets what its keyboard still holds.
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
