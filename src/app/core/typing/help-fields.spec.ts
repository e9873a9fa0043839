/*
 * Checks `helpFields` by sending made-up events to input elements. Such events change no text by
 * themselves, so a test sets the value and the caret as the browser would have, and the listeners
 * have to do the rest. They are installed once for all the tests, and each test adds fields of its
 * own.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { helpFields } from './help-fields';

beforeAll(helpFields);

it('a key that the field makes room for acts there, not where Safari would have it', () => {
  const field = document.body.appendChild(document.createElement('input'));
  field.value = '0012';
  field.setSelectionRange(4, 4);
  // Dropping the first zero of '0012' moves the caret from 4 to 3, so the new digit goes behind
  // '012'.
  field.addEventListener('beforeinput', () => field.setRangeText('', 0, 1, 'preserve'));
  field.dispatchEvent(new InputEvent('beforeinput', { inputType: 'insertText', data: '3', bubbles: true, cancelable: true }));
  expect(field.value).toBe('0123');
});

const type = (field: HTMLInputElement, value: string, inputType?: string) => {
  field.value = value;
  field.dispatchEvent(new InputEvent('input', { inputType, bubbles: true }));
};

// The raw text has hard blanks, an accent as a separate character and a zero-width space, which
// are tidied in all four cases. Pasted text also loses its outer blanks for the form, though a
// plain field keeps the one at the end; an e-mail field loses them even when typed.
it.each([
  ['insertFromPaste', {}, 'Ana María', 'Ana María '],
  ['insertFromPaste', { inputMode: 'email' }, 'Ana María', 'Ana María'],
  ['insertText', {}, ' Ana María ', ' Ana María '],
  ['insertText', { inputMode: 'email' }, 'Ana María', 'Ana María'],
])('of what came by %s, into a field with %o, the form reads "%s", and "%s" stays', (inputType, kind, read, kept) => {
  const field = document.body.appendChild(Object.assign(document.createElement('input'), kind));
  // Reads the field during the event, because the value can be different afterwards.
  const form = vi.fn(() => field.value);
  field.addEventListener('input', form);
  type(field, '\u00a0Ana\u00a0Mari\u0301a\u200b ', inputType);
  expect([form.mock.results[0].value, field.value]).toEqual([read, kept]);
  field.dataset['literal'] = '';
  type(field, '\u00a0Ana ', inputType);
  expect(field.value).toBe('\u00a0Ana ');
});

it('an address loses the hard blank that was pasted behind it', () => {
  const field = document.body.appendChild(Object.assign(document.createElement('input'), { type: 'email' }));
  // An exception in an event listener doesn't reach the caller of `dispatchEvent` but becomes an
  // `error` event on the window. E-mail fields throw on `setSelectionRange`, for one.
  const failed = vi.fn((event: Event) => event.preventDefault());
  addEventListener('error', failed);
  type(field, 'ana@correo.com\u00a0', 'insertFromPaste');
  removeEventListener('error', failed);
  expect([field.value, failed.mock.calls]).toEqual(['ana@correo.com', []]);
});

it('a digit composed over two replaces them, though it is the first of them', () => {
  const field = document.body.appendChild(Object.assign(document.createElement('input'), { inputMode: 'decimal', value: '1250' }));
  const heard: string[] = [];
  field.addEventListener('input', (event) => heard.push((event as InputEvent).inputType));
  // Selects '25' of '1250'. `finish` may not compare past the caret at 1: it would take the new 2
  // for the old one and send a deletion of the 5 instead of an `insertText`.
  field.setSelectionRange(1, 3);
  field.dispatchEvent(new CompositionEvent('compositionstart', { bubbles: true }));
  field.value = '120';
  field.setSelectionRange(2, 2);
  field.dispatchEvent(new InputEvent('input', { inputType: 'insertCompositionText', isComposing: true, bubbles: true }));
  field.dispatchEvent(new CompositionEvent('compositionend', { bubbles: true }));
  expect([field.value, heard]).toEqual(['120', ['insertText']]);
});

it('what was being composed in a field that is gone does not enter the next', () => {
  const [gone, next] = [0, 1].map(() =>
    document.body.appendChild(Object.assign(document.createElement('input'), { inputMode: 'numeric' })),
  );
  gone.dispatchEvent(new CompositionEvent('compositionstart', { bubbles: true }));
  gone.value = '78';
  // Without the `isConnected` check, the next field's `input` event would be stopped as part of
  // this composition.
  gone.remove();
  next.focus();
  type(next, '5', 'insertText');
  expect(next.value).toBe('5');
});

it('a composed digit is heard once, as a key, though Firefox tells it again after the end', () => {
  const field = document.body.appendChild(Object.assign(document.createElement('input'), { inputMode: 'decimal' }));
  const heard: string[] = [];
  field.addEventListener('input', (event) => heard.push((event as InputEvent).inputType));
  const step = (isComposing: boolean) =>
    field.dispatchEvent(new InputEvent('input', { inputType: 'insertCompositionText', data: '5', isComposing, bubbles: true }));
  field.dispatchEvent(new CompositionEvent('compositionstart', { bubbles: true }));
  field.value = '5';
  step(true);
  field.dispatchEvent(new CompositionEvent('compositionend', { bubbles: true }));
  // This is the repeat: `insertCompositionText` with `isComposing` false, stopped before the
  // field's own listener hears it.
  step(false);
  expect([field.value, heard]).toEqual(['5', ['insertText']]);
});
