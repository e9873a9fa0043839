import { expect, it } from 'vitest';
import { helpFields } from './help-fields';

it('a key that the field makes room for acts there, not where Safari would have it', () => {
  helpFields();
  const field = document.body.appendChild(document.createElement('input'));
  field.value = '0012';
  field.setSelectionRange(4, 4);
  field.addEventListener('beforeinput', () => field.setRangeText('', 0, 1, 'preserve'));
  field.dispatchEvent(new InputEvent('beforeinput', { inputType: 'insertText', data: '3', bubbles: true, cancelable: true }));
  expect(field.value).toBe('0123');
});
