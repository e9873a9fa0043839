/** Rejects a typed character if the field is full. The caret stays where it is. */
export function stopSurplus(event: Event, most: number): void {
  const { value, selectionStart, selectionEnd } = event.target as HTMLInputElement;
  if ((event as InputEvent).data?.length === 1 && value.length >= most && selectionStart === selectionEnd) event.preventDefault();
}

/** Replaces the text and keeps the caret before the same characters, so that a digit in the middle can be corrected. */
export function rewrite(field: HTMLInputElement | HTMLTextAreaElement, text: string): void {
  if (text === field.value) return;
  const behind = field.value.length - (field.selectionEnd ?? field.value.length);
  field.value = text;
  // Setting the caret in another field would move the focus there, and a field of the type `email` doesn't allow it.
  if (field !== document.activeElement || field.selectionEnd === null) return;
  const caret = Math.max(0, text.length - behind);
  field.setSelectionRange(caret, caret);
}
