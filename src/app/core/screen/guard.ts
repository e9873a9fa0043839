import { wait } from '../wait';

/** On whatever takes no tap and no key for now: the style sheet stops the pointer, `guardTaps` keys and screen readers. */
const HELD = 'data-ocupado';
const SHEETS = 'ion-modal.show-modal:not(.overlay-hidden)';
/** A second tap that comes so soon is for what the first one hit. */
const DOUBLE_TAP = 350;

/** Each with the screen that it was made for. */
const holds = new Map<Element[], Element | undefined>();
const unrepeatable = new Set<object>();
let tapped: Element | null = null;
const waiting = new Set<Element>();
/** Lies over everything while a second tap would hit something else than the first. */
const pane = Object.assign(document.createElement('div'), { className: 'sin-toques' });
let endOfTap: ReturnType<typeof setTimeout> | undefined;

/**
 * Until the returned function is called, the screen and the sheets that are open now take no tap and no key. A popup or
 * a sheet that opens later is a question to the customer, and can be answered.
 */
export function holdScreen(): () => void {
  const layers = [...document.querySelectorAll(`ion-app > ui-view, ${SHEETS}`)];
  holds.set(layers, shownScreen());
  for (const layer of layers) layer.toggleAttribute(HELD, true);
  return () => release(layers);
}

export const shownScreen = (): Element | undefined => [...document.querySelectorAll('app-screen-host')].at(-1);

/** What the last screen still waited for does not hold the next, which may be at work already. */
export function releaseScreen(): void {
  holds.forEach((screen, layers) => screen?.isConnected || release(layers));
}

/** A request has gone out: the button that was tapped last takes no second tap until `releaseButtons`. */
export function holdTappedButton(): void {
  if (!tapped) return;
  waiting.add(tapped);
  tapped.toggleAttribute(HELD, true);
}

export function releaseButtons(): void {
  for (const button of waiting) button.toggleAttribute(HELD, false);
  waiting.clear();
  tapped = null;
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

/** The one listener that stops taps and keys. `inert` would do it too, but take the focus away. */
export function guardTaps(): void {
  const judge = (event: Event) => {
    const target = event.target as Element;
    if (event.isTrusted && target.closest?.(`[${HELD}]`) && (event as KeyboardEvent).key !== 'Tab') {
      event.preventDefault();
      event.stopImmediatePropagation();
    } else if (event.type === 'click') {
      tapped = target.closest('button');
      watchSecondTap(event as MouseEvent, tapped ?? target.closest('label, a, summary') ?? target);
    }
  };
  for (const type of ['click', 'keydown', 'submit']) addEventListener(type, judge, { capture: true });
}

/** Whatever takes the place of what was tapped, a screen, a row that moved up or what lay behind a sheet, can't be hit by the same double tap. */
function watchSecondTap({ clientX: x, clientY: y }: MouseEvent, hit: Element): void {
  clearTimeout(endOfTap);
  endOfTap = undefined;
  pane.remove();
  // Pressed by keyboard.
  if (!x && !y) return;
  const end = (endOfTap = setTimeout(() => {
    endOfTap = undefined;
    pane.remove();
  }, DOUBLE_TAP));
  const look = () => {
    if (end !== endOfTap || pane.isConnected) return;
    if (!hit.contains(document.elementFromPoint(x, y))) document.body.append(pane);
    else requestAnimationFrame(look);
  };
  requestAnimationFrame(look);
}

function release(layers: Element[]): void {
  holds.delete(layers);
  const stillHeld = [...holds.keys()].flat();
  for (const layer of layers) layer.toggleAttribute(HELD, stillHeld.includes(layer));
}
