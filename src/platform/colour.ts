/** Gives an alert or a dialog the colour of its screen. It is drawn outside the screen, and would have the colour of the public screens. */
export function takeColour(overlay: HTMLElement): void {
  const shown = [...document.querySelectorAll('.ion-page')].filter((page) => page.getClientRects().length).at(-1);
  if (shown) overlay.style.setProperty('--tema', getComputedStyle(shown).getPropertyValue('--tema'));
}
