/**
 * Phones' keyboards compose what they type, and for as long as that lasts a field can neither refuse nor rewrite it. Fields
 * of digits, amounts and passwords get it once it is done, as the keys that it was.
 */
let composing: { field: HTMLInputElement; value: string; caret: number; selected: boolean; steps: number } | undefined;

export function isComposing(): boolean {
  // A field that is taken away never tells the end of it.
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
    // Firefox tells the last step once more, after the end.
    const again = event.inputType === 'insertCompositionText' && !event.isComposing && takesKeys(event.target as HTMLInputElement);
    if (composed || again) event.stopImmediatePropagation();
    if (!composed) return;
    composing!.steps++;
    // A backspace may be the end of it.
    if (!event.isComposing) finish();
  });
  listen('compositionend', ({ target }) => {
    finish();
    const field = target as HTMLInputElement;
    // Only now can the others drop the blanks that they don't want.
    if (!takesKeys(field) && /\s/.test(field.value))
      field.dispatchEvent(new InputEvent('input', { inputType: 'insertText', bubbles: true }));
  });
}

function finish(): void {
  if (!isComposing()) return;
  const { field, value: before, caret, selected, steps } = composing!;
  composing = undefined;
  // What was typed ends at the caret, and has replaced what stood between `from` and `to`.
  const end = field.selectionStart!;
  const behind = field.value.slice(end);
  const to = before.endsWith(behind) ? before.length - behind.length : before.length;
  let from = 0;
  // What was selected has been replaced, though maybe by its like.
  while (from < Math.min(end, to, selected ? caret : end) && before[from] === field.value[from]) from++;
  const typed = field.value.slice(from, end);
  field.value = before;
  if (typed) {
    field.setSelectionRange(from, to);
    // A word that the keyboard suggested came in one step.
    let place = field;
    for (const data of typed.length > steps ? [typed] : typed) place = press(place, 'insertText', data);
  } else if (from < to) {
    const one = to - from === 1 && !selected;
    field.setSelectionRange(one ? caret : from, one ? caret : to);
    press(field, one && caret === from ? 'deleteContentForward' : 'deleteContentBackward');
  } else field.setSelectionRange(end, end);
}

/** Gives the field of the next key: this one may have moved the focus there. */
function press(field: HTMLInputElement, inputType: string, data: string | null = null): HTMLInputElement {
  const focused = document.activeElement;
  const key = new InputEvent('beforeinput', { inputType, data, bubbles: true, cancelable: true });
  if (field.dispatchEvent(key)) enter(field, key);
  const next = document.activeElement;
  return next !== focused && next instanceof HTMLInputElement ? next : field;
}

/** Does in the field what the key does. */
export function enter(field: HTMLInputElement, { inputType, data }: InputEvent): void {
  let [from, to] = [field.selectionStart!, field.selectionEnd!];
  if (data === null && from === to) [from, to] = inputType.endsWith('Forward') ? [from, to + 1] : [from - 1, to];
  field.setRangeText(data ?? '', from, to, 'end');
  field.dispatchEvent(new InputEvent('input', { inputType, data, bubbles: true }));
}
