/** What the keyboard may do in every field that does not say otherwise itself. */
const defaults = { autocomplete: 'off', autocorrect: 'off', autocapitalize: 'off', spellcheck: 'true', enterkeyhint: 'go' };

/** Set when a field is entered, which is when the device reads them. */
export function setInputDefaults(): void {
  document.addEventListener('focusin', ({ target }) => {
    if (!(target instanceof HTMLInputElement)) return;
    for (const [name, value] of Object.entries(defaults)) if (!target.hasAttribute(name)) target.setAttribute(name, value);
  });
}
