/** A key into a full field does not enter, and the caret stays. */
export function stopSurplus(event: Event, most: number): void {
  const { value, selectionStart, selectionEnd } = event.target as HTMLInputElement;
  if ((event as InputEvent).data?.length === 1 && value.length >= most && selectionStart === selectionEnd) event.preventDefault();
}

/** What stands after the caret stays there: a digit in the middle can be mended. */
export function rewrite(field: HTMLInputElement | HTMLTextAreaElement, text: string): void {
  if (text === field.value) return;
  const behind = field.value.length - (field.selectionEnd ?? field.value.length);
  field.value = text;
  // Elsewhere it would take the focus back, and a field of the type `email` has none that can be set.
  if (field !== document.activeElement || field.selectionEnd === null) return;
  const caret = Math.max(0, text.length - behind);
  field.setSelectionRange(caret, caret);
}
