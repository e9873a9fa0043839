import { composedKeys, enter } from './composed-keys';
import { rewrite } from './keys';
import { keepFocus } from './leave-field';

const UNSEEN = /[\u200b\u200e\u200f\u202a-\u202e\u2060-\u2069\ufeff]/g;

/** What the keyboard may do in every field that does not say otherwise itself. */
const keyboard = { autocomplete: 'off', autocorrect: 'off', autocapitalize: 'off', spellcheck: 'true', enterkeyhint: 'go' };

/** Starts the help that every field gets with its keys and its text. */
export function helpFields(): void {
  document.addEventListener('focusin', tellKeyboard);
  document.addEventListener('mousedown', keepFocus);
  composedKeys();
  document.addEventListener('beforeinput', ({ target }) => (stateBefore = stateOf(target as HTMLInputElement)), { capture: true });
  document.addEventListener('beforeinput', skipSeparator, { capture: true });
  document.addEventListener('beforeinput', followCaret);
  document.addEventListener('input', cleanText as EventListener, { capture: true });
}

/** The device reads these when the field is entered. */
function tellKeyboard({ target: field }: FocusEvent): void {
  if (!(field instanceof HTMLInputElement)) return;
  for (const [name, value] of Object.entries(keyboard)) if (!field.hasAttribute(name)) field.setAttribute(name, value);
}

/** Before the field reads it: a paste may hold marks that nobody sees, accents apart from their letters, and blanks of any kind. */
function cleanText({ target: field, inputType, isComposing }: InputEvent): void {
  if (isComposing || !(field instanceof HTMLInputElement || field instanceof HTMLTextAreaElement) || field.type === 'file') return;
  let text = field.value.normalize().replace(UNSEEN, '');
  // A password's blanks count.
  if (!('literal' in field.dataset)) {
    text = text.replace(/[^\S\n]/g, ' ');
    const pasted = inputType?.startsWith('insertFrom');
    if (pasted && text.endsWith(' ') && field.selectionEnd !== null && /^(text)?$/.test(field.inputMode)) keepBlank(field, text.trim());
    // Behind a typed word comes another, behind an address nothing.
    if (!inputType || pasted || field.inputMode === 'email') text = text.trim();
  }
  rewrite(field, text);
}

/** Behind a pasted word may come another, too: the blank is back once the form has read the text without it. */
function keepBlank(field: HTMLInputElement | HTMLTextAreaElement, text: string): void {
  const end = text.length;
  const putBack = () => field.value === text && field.setRangeText(' ', end, end, field.selectionEnd === end ? 'end' : 'preserve');
  addEventListener('input', putBack, { once: true });
}

/** What a field shows, and where a key would act. */
const stateOf = ({ value, selectionStart, selectionEnd }: HTMLInputElement) => [value, selectionStart, selectionEnd].join();
let stateBefore = '';

/** A field may move the caret or make room before the key acts. Safari would act where the caret was, or not at all. */
function followCaret(event: InputEvent): void {
  const field = event.target as HTMLInputElement;
  if (event.defaultPrevented || stateOf(field) === stateBefore || !/^(insertText|deleteContent)/.test(event.inputType)) return;
  event.preventDefault();
  enter(field, event);
}

/** The field itself puts points, hyphens and slashes between digits, and a sign before them: a key means the digit beyond. */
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
