import { wait } from '../wait';

/** Marks what takes no tap and no key for now. The style sheet stops fingers, `guardTaps` keys and screen readers. */
const HELD = 'data-ocupado';
/** In milliseconds: a second tap that comes sooner is meant for what the first one hit. */
export const DOUBLE_TAP = 350;

/** What each `holdScreen` holds, with the screen that showed then. */
const holds = new Map<Element[], Element | undefined>();
const unrepeatable = new Set<object>();
let tapped: Element | null = null;
const waiting = new Set<Element>();
/** Covers the place of a tap once something else has come there, so that the second of two quick taps hits nothing. */
const pane = Object.assign(document.createElement('div'), { className: 'sin-toques' });
let endOfTap: ReturnType<typeof setTimeout> | undefined;
/** What the last tap hit, while a second may follow. */
let lastTap: { x: number; y: number; hit: Element } | undefined;

/**
 * Until the returned function is called, the screen and the sheets that are open now take no tap and no key. A popup or
 * a sheet that opens later is a question to the customer, and can be answered.
 */
export function holdScreen(): () => void {
  const layers = [...document.querySelectorAll('ion-app > ui-view'), ...openSheets()];
  holds.set(layers, shownScreen());
  for (const layer of layers) layer.toggleAttribute(HELD, true);
  return () => release(layers);
}

/** A closed one stays in the page, unseen. */
const openSheets = (): Element[] => [...document.querySelectorAll('ion-modal')].filter((sheet) => sheet.getClientRects().length);

export const shownScreen = (): Element | undefined => [...document.querySelectorAll('app-screen-host')].at(-1);

/** Ends the holds of screens that have gone. The one that shows may be at work already, and keeps its own. */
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

/** Until the returned function is called, no link leads away from the screen, though it can be used. */
export function keepScreen(): () => void {
  const token = {};
  unrepeatable.add(token);
  return () => void unrepeatable.delete(token);
}

/**
 * A link or a notice waits for this before it opens a screen: nothing is on its way, the customer has read how it ended, and
 * no question is open.
 */
export async function screenIsFree(): Promise<void> {
  // A question counts as well: with its answer something may begin.
  const busy = () => holds.size + unrepeatable.size > 0 || document.querySelector('ion-alert');
  if (busy()) while (busy() || document.querySelector('app-result')) await wait(200);
}

/** The screen, or the sheet or alert on top of it, takes no taps. */
export function screenIsHeld(): boolean {
  const top = [...openSheets(), ...document.querySelectorAll('ion-alert')].at(-1);
  return top ? top.hasAttribute(HELD) : holds.size > 0;
}

/** The one listener that stops taps and keys. `inert` would do it too, but take the focus away. */
export function guardTaps(): void {
  const judge = (event: Event) => {
    const target = event.target as Element;
    const isVain = target.closest?.(`[${HELD}]`) || hitsWhatCame(event, target) || isVeiled(event);
    if (event.isTrusted && isVain && (event as KeyboardEvent).key !== 'Tab') {
      event.preventDefault();
      event.stopImmediatePropagation();
    } else if (event.type === 'click') {
      tapped = target.closest('button');
      watchSecondTap(event as MouseEvent, tapped ?? target.closest('label, a, summary') ?? target);
    }
  };
  for (const type of ['click', 'keydown', 'submit']) addEventListener(type, judge, { capture: true });
}

/** The loading overlay stops fingers only. Behind it keys may type, but press no button. */
const isVeiled = ({ type }: Event): boolean => type !== 'keydown' && !!document.querySelector('.cargando');

/** A second tap that came before the pane did. The one that a label passes on to its field is none. */
function hitsWhatCame(event: Event, target: Element): boolean {
  if (event.type !== 'click' || !lastTap || target === pane) return false;
  const { clientX, clientY } = event as MouseEvent;
  const { x, y, hit } = lastTap;
  return Math.hypot(clientX - x, clientY - y) < 10 && !hit.contains(target) && (hit as HTMLLabelElement).control !== target;
}

/** Lays the pane once something else is where the tap was: the next screen, a row that moved up, what lay behind a sheet. */
function watchSecondTap({ clientX: x, clientY: y }: MouseEvent, hit: Element): void {
  clearTimeout(endOfTap);
  endOfTap = undefined;
  pane.remove();
  // Without a place it was pressed by keyboard.
  const tap = (lastTap = x || y ? { x, y, hit } : undefined);
  if (!tap) return;
  endOfTap = setTimeout(() => {
    lastTap = undefined;
    pane.remove();
  }, DOUBLE_TAP);
  const look = () => {
    if (tap !== lastTap || pane.isConnected) return;
    if (hit.contains(document.elementFromPoint(x, y))) return void requestAnimationFrame(look);
    // It stands within the body's borders.
    Object.assign(pane.style, { left: `${x - document.body.clientLeft}px`, top: `${y}px` });
    document.body.append(pane);
  };
  requestAnimationFrame(look);
}

function release(layers: Element[]): void {
  holds.delete(layers);
  const stillHeld = [...holds.keys()].flat();
  for (const layer of layers) layer.toggleAttribute(HELD, stillHeld.includes(layer));
}
