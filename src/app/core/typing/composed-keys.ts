/**
 * Phone keyboards compose text: until the composition ends, a field can't reject or change it. So fields for digits, amounts
 * and passwords ignore the composition, and get its characters as single key presses when it ends.
 */
let composing: { field: HTMLInputElement; value: string; caret: number; selected: boolean; steps: number } | undefined;

export function isComposing(): boolean {
  // A removed field never sends `compositionend`.
  if (!composing?.field.isConnected) composing = undefined;
  return !!composing;
}

const takesKeys = ({ type, inputMode }: HTMLInputElement) => type === 'password' || /^(numeric|decimal)$/.test(inputMode);

export function composedKeys(): void {
  const listen = (type: string, action: (event: InputEvent) => void) =>
    document.addEventListener(type, action as EventListener, { capture: true });
  listen('compositionstart', ({ target }) => {
    const field = target as HTMLInputElement;
    const { value, selectionStart, selectionEnd } = field;
    if (takesKeys(field)) composing = { field, value, caret: selectionStart!, selected: selectionStart !== selectionEnd, steps: 0 };
  });
  listen('beforeinput', (event) => isComposing() && event.stopImmediatePropagation());
  listen('input', (event) => {
    const composed = isComposing();
    // Firefox repeats the last `input` event after the end.
    const again = event.inputType === 'insertCompositionText' && !event.isComposing && takesKeys(event.target as HTMLInputElement);
    if (composed || again) event.stopImmediatePropagation();
    if (!composed) return;
    composing!.steps++;
    // Another kind of input, such as a backspace, may end the composition.
    if (!event.isComposing) finish();
  });
  listen('compositionend', ({ target }) => {
    finish();
    const field = target as HTMLInputElement;
    // Other fields can't remove blanks during composition: this event lets them do it now.
    if (!takesKeys(field) && /\s/.test(field.value))
      field.dispatchEvent(new InputEvent('input', { inputType: 'insertText', bubbles: true }));
  });
}

function finish(): void {
  if (!isComposing()) return;
  const { field, value: before, caret, selected, steps } = composing!;
  composing = undefined;
  // The new text ends at the caret, and has replaced the old text between `from` and `to`.
  const end = field.selectionStart!;
  const behind = field.value.slice(end);
  const to = before.endsWith(behind) ? before.length - behind.length : before.length;
  let from = 0;
  // Selected text was replaced, even if the new text begins with the same characters.
  while (from < Math.min(end, to, selected ? caret : end) && before[from] === field.value[from]) from++;
  const typed = field.value.slice(from, end);
  field.value = before;
  if (typed) {
    field.setSelectionRange(from, to);
    // A suggested word comes in fewer steps than it has characters: enter it as a whole.
    let place = field;
    for (const data of typed.length > steps ? [typed] : typed) place = press(place, 'insertText', data);
  } else if (from < to) {
    const one = to - from === 1 && !selected;
    field.setSelectionRange(one ? caret : from, one ? caret : to);
    press(field, one && caret === from ? 'deleteContentForward' : 'deleteContentBackward');
  } else field.setSelectionRange(end, end);
}

/** Returns the field for the next key, because this one may have moved the focus. */
function press(field: HTMLInputElement, inputType: string, data: string | null = null): HTMLInputElement {
  const focused = document.activeElement;
  const key = new InputEvent('beforeinput', { inputType, data, bubbles: true, cancelable: true });
  if (field.dispatchEvent(key)) enter(field, key);
  const next = document.activeElement;
  return next !== focused && next instanceof HTMLInputElement ? next : field;
}

/** Changes the field's text as the given key press would. */
export function enter(field: HTMLInputElement, { inputType, data }: InputEvent): void {
  let [from, to] = [field.selectionStart!, field.selectionEnd!];
  if (data === null && from === to) [from, to] = inputType.endsWith('Forward') ? [from, to + 1] : [from - 1, to];
  field.setRangeText(data ?? '', from, to, 'end');
  field.dispatchEvent(new InputEvent('input', { inputType, data, bubbles: true }));
}
