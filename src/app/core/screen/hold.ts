const HELD = 'data-ocupado';
const SHEETS = 'ion-modal.show-modal:not(.overlay-hidden)';

const holds = new Set<Element[]>();

/**
 * Until the returned function is called, the screen and the sheets that are open now take no tap and no key. A popup or
 * a sheet that opens later is a question to the customer, and can be answered.
 */
export function holdScreen(): () => void {
  const layers = [...document.querySelectorAll(`ion-app > ui-view, ${SHEETS}`)];
  holds.add(layers);
  for (const layer of layers) layer.toggleAttribute(HELD, true);
  return () => release(layers);
}

/** What the last screen still waited for does not hold the next. */
export const releaseScreen = (): void => holds.forEach(release);

/** Whether what lies on top is held. */
export function screenIsHeld(): boolean {
  const top = [...document.querySelectorAll(`${SHEETS}, ion-alert`)].at(-1);
  return top ? top.hasAttribute(HELD) : holds.size > 0;
}

/** The style sheet stops the pointer; this stops keys and screen readers. `inert` would do both, but take the focus away. */
export function stopInputWhileHeld(): void {
  const stop = (event: Event) => {
    const held = event.isTrusted && event.target instanceof Element && event.target.closest(`[${HELD}]`);
    if (!held || (event as KeyboardEvent).key === 'Tab') return;
    event.preventDefault();
    event.stopImmediatePropagation();
  };
  for (const type of ['click', 'keydown', 'submit']) addEventListener(type, stop, { capture: true });
}

function release(layers: Element[]): void {
  holds.delete(layers);
  const stillHeld = [...holds].flat();
  for (const layer of layers) layer.toggleAttribute(HELD, stillHeld.includes(layer));
}
