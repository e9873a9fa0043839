import { wait } from '../wait';

const HELD = 'data-ocupado';
const SHEETS = 'ion-modal.show-modal:not(.overlay-hidden)';

/** Each with the screen that it was made for. */
const holds = new Map<Element[], Element | undefined>();
const unrepeatable = new Set<object>();

/**
 * Until the returned function is called, the screen and the sheets that are open now take no tap and no key. A popup or
 * a sheet that opens later is a question to the customer, and can be answered.
 */
export function holdScreen(): () => void {
  const layers = [...document.querySelectorAll(`ion-app > ui-view, ${SHEETS}`)];
  holds.set(layers, [...document.querySelectorAll('app-screen-host')].at(-1));
  for (const layer of layers) layer.toggleAttribute(HELD, true);
  return () => release(layers);
}

/** What the last screen still waited for does not hold the next, which may be at work already. */
export function releaseScreen(): void {
  holds.forEach((screen, layers) => screen?.isConnected || release(layers));
}

/** Until the returned function is called, what comes from outside waits, though the screen can be used. */
export function keepScreen(): () => void {
  const token = {};
  unrepeatable.add(token);
  return () => void unrepeatable.delete(token);
}

/**
 * For what comes from outside, such as a link: nothing is on its way any more, the customer has read how it ended, and no
 * question is left that another screen would stand under.
 */
export async function screenIsFree(): Promise<void> {
  // A question counts as well: with its answer something may begin.
  const busy = () => holds.size + unrepeatable.size > 0 || document.querySelector('ion-alert');
  if (busy()) while (busy() || document.querySelector('app-result')) await wait(200);
}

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

/** The second of two quick taps is for what the first one hit, not for what has come in its place. */
export function stopTapsThatFallThrough(): void {
  let tapped: Element | null = null;
  const stop = (event: MouseEvent) => {
    const target = event.target as Element;
    const hit =
      target.closest('label') ??
      target.closest('button, a, summary, input, textarea') ??
      target.closest('ion-alert, ion-modal, app-screen');
    if (event.detail > 1 && hit !== tapped) {
      event.preventDefault();
      event.stopImmediatePropagation();
    } else if (event.type === 'click') tapped = hit;
  };
  addEventListener('mousedown', stop, { capture: true });
  addEventListener('click', stop, { capture: true });
}

function release(layers: Element[]): void {
  holds.delete(layers);
  const stillHeld = [...holds.keys()].flat();
  for (const layer of layers) layer.toggleAttribute(HELD, stillHeld.includes(layer));
}
