/** A key into a full field does not enter, and the caret stays. */
export function detenerSobrante(event: Event, largo: number): void {
  const { value, selectionStart, selectionEnd } = event.target as HTMLInputElement;
  if ((event as InputEvent).data?.length === 1 && value.length >= largo && selectionStart === selectionEnd) event.preventDefault();
}

/** What stands after the caret stays there: a digit in the middle can be mended. */
export function reescribir(caja: HTMLInputElement, texto: string): void {
  if (texto === caja.value) return;
  const despues = caja.value.length - (caja.selectionEnd ?? caja.value.length);
  caja.value = texto;
  // Elsewhere it would take the focus back, and a field of the type `email` has none that can be set.
  if (caja !== document.activeElement || caja.selectionEnd === null) return;
  const cursor = Math.max(0, texto.length - despues);
  caja.setSelectionRange(cursor, cursor);
}
