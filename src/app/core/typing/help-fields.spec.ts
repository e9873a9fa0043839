import { beforeAll, expect, it } from 'vitest';
import { helpFields } from './help-fields';

beforeAll(helpFields);

it('a key that the field makes room for acts there, not where Safari would have it', () => {
  const field = document.body.appendChild(document.createElement('input'));
  field.value = '0012';
  field.setSelectionRange(4, 4);
  field.addEventListener('beforeinput', () => field.setRangeText('', 0, 1, 'preserve'));
  field.dispatchEvent(new InputEvent('beforeinput', { inputType: 'insertText', data: '3', bubbles: true, cancelable: true }));
  expect(field.value).toBe('0123');
});

const type = (field: HTMLInputElement, value: string, inputType?: string) => {
  field.value = value;
  field.dispatchEvent(new InputEvent('input', { inputType, bubbles: true }));
};

it.each([
  ['insertFromPaste', {}, 'Ana María'],
  ['insertText', {}, ' Ana María '],
  ['insertText', { inputMode: 'email' }, 'Ana María'],
])('of what came by %s, into a field with %o, "%s" stays', (inputType, kind, kept) => {
  const field = document.body.appendChild(Object.assign(document.createElement('input'), kind));
  type(field, '\u00a0Ana\u00a0Mari\u0301a\u200b ', inputType);
  expect(field.value).toBe(kept);
  field.dataset['literal'] = '';
  type(field, '\u00a0Ana ', inputType);
  expect(field.value).toBe('\u00a0Ana ');
});

it('what was being composed in a field that is gone does not enter the next', () => {
  const [gone, next] = [0, 1].map(() =>
    document.body.appendChild(Object.assign(document.createElement('input'), { inputMode: 'numeric' })),
  );
  gone.dispatchEvent(new CompositionEvent('compositionstart', { bubbles: true }));
  gone.value = '78';
  gone.remove();
  next.focus();
  type(next, '5', 'insertText');
  expect(next.value).toBe('5');
});
