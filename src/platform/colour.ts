/** For what is drawn outside the screen or the sheet that it belongs to: without this, its colour would be the public one. */
export function takeColour(overlay: HTMLElement): void {
  const shown = [...document.querySelectorAll('.ion-page')].filter((page) => page.getClientRects().length).at(-1);
  if (shown) overlay.style.setProperty('--tema', getComputedStyle(shown).getPropertyValue('--tema'));
}
