import { composedKeys, enter } from './composed-keys';
import { rewrite } from './keys';
import { keepFocus } from './leave-field';

const UNSEEN = /[\u200b\u200e\u200f\u202a-\u202e\u2060-\u2069\ufeff]/g;

/** The keyboard's settings for every field, unless the field has its own. */
const keyboard = { autocomplete: 'off', autocorrect: 'off', autocapitalize: 'off', spellcheck: 'true', enterkeyhint: 'go' };

/** Installs the listeners that correct keys and text in every field. */
export function helpFields(): void {
  document.addEventListener('focusin', tellKeyboard);
  document.addEventListener('mousedown', keepFocus);
  composedKeys();
  document.addEventListener('beforeinput', ({ target }) => (stateBefore = stateOf(target as HTMLInputElement)), { capture: true });
  document.addEventListener('beforeinput', skipSeparator, { capture: true });
  document.addEventListener('beforeinput', followCaret);
  document.addEventListener('input', cleanText as EventListener, { capture: true });
}

/** Sets the attributes when the field gets the focus, because the device's keyboard reads them then. */
function tellKeyboard({ target: field }: FocusEvent): void {
  if (!(field instanceof HTMLInputElement)) return;
  for (const [name, value] of Object.entries(keyboard)) if (!field.hasAttribute(name)) field.setAttribute(name, value);
}

/** Cleans the text before the form reads it: pasted text may contain invisible characters, separate accents and special blanks. */
function cleanText({ target: field, inputType, isComposing }: InputEvent): void {
  if (isComposing || !(field instanceof HTMLInputElement || field instanceof HTMLTextAreaElement) || field.type === 'file') return;
  let text = field.value.normalize().replace(UNSEEN, '');
  // Passwords (`data-literal`) keep all their blanks.
  if (!('literal' in field.dataset)) {
    text = text.replace(/[^\S\n]/g, ' ');
    const pasted = inputType?.startsWith('insertFrom');
    if (pasted && text.endsWith(' ') && field.selectionEnd !== null && /^(text)?$/.test(field.inputMode)) keepBlank(field, text.trim());
    // Keep the blank after a typed word, because another word may follow. An e-mail address contains no blanks.
    if (!inputType || pasted || field.inputMode === 'email') text = text.trim();
  }
  rewrite(field, text);
}

/** Lets the form read a pasted text without the blank at its end, and then puts the blank back: another word may follow. */
function keepBlank(field: HTMLInputElement | HTMLTextAreaElement, text: string): void {
  const end = text.length;
  const putBack = () => field.value === text && field.setRangeText(' ', end, end, field.selectionEnd === end ? 'end' : 'preserve');
  addEventListener('input', putBack, { once: true });
}

/** The field's text and selection in one text, to notice any change. */
const stateOf = ({ value, selectionStart, selectionEnd }: HTMLInputElement) => [value, selectionStart, selectionEnd].join();
let stateBefore = '';

/**
 * Carries out the key in code if the field has just moved the caret or changed its text: Safari would use the old caret, or
 * ignore the key.
 */
function followCaret(event: InputEvent): void {
  const field = event.target as HTMLInputElement;
  if (event.defaultPrevented || stateOf(field) === stateBefore || !/^(insertText|deleteContent)/.test(event.inputType)) return;
  event.preventDefault();
  enter(field, event);
}

/** Moves the caret over the separators and the currency sign that the field adds itself, so that the key reaches the next digit. */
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
