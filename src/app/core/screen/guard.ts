import { wait } from '../wait';

/** Marks elements that ignore taps and keys for now. CSS stops fingers, `guardTaps` stops keys and screen readers. */
const HELD = 'data-ocupado';
/** Milliseconds in which a second tap still belongs to the first one, whatever it hits. */
export const DOUBLE_TAP = 350;

/** The elements that each `holdScreen` call blocks, with the screen that was open then. */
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
  const layers = [...document.querySelectorAll('ion-app > ui-view'), ...sheetsShown()];
  holds.set(layers, shownScreen());
  for (const layer of layers) layer.toggleAttribute(HELD, true);
  return () => release(layers);
}

/** Closed sheets stay in the page, but are not visible. */
const sheetsShown = (): Element[] => [...document.querySelectorAll('ion-modal')].filter((sheet) => sheet.getClientRects().length);

export const shownScreen = (): Element | undefined => [...document.querySelectorAll('app-screen-host')].at(-1);

/** Removes the blocks of screens that the customer has left. The current screen may already have started an action, and stays blocked. */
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

/** Until the returned function is called, no link or typed address opens another screen. The screen itself can be used. */
export function keepScreen(): () => void {
  const token = {};
  unrepeatable.add(token);
  return () => void unrepeatable.delete(token);
}

/**
 * Resolves when a link or a typed address may open a screen: no action is running, the customer has left its result, and no
 * question is open.
 */
export async function screenIsFree(): Promise<void> {
  // An open question counts as busy, because its answer may start an action.
  const busy = () => holds.size + unrepeatable.size > 0 || document.querySelector('ion-alert');
  if (busy()) while (busy() || document.querySelector('app-result')) await wait(200);
}

/** Whether the screen, or the sheet or alert on top of it, takes no taps. */
export function screenIsHeld(): boolean {
  const top = [...sheetsShown(), ...document.querySelectorAll('ion-alert')].at(-1);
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

/** The loading overlay itself stops only fingers. With a keyboard the customer can go on typing behind it, but press no button. */
const isVeiled = ({ type }: Event): boolean => type !== 'keydown' && !!document.querySelector('.cargando');

/**
 * Whether a second quick tap hits something new before the pane covers it. A label passing its click on to its field is not a
 * second tap.
 */
function hitsWhatCame(event: Event, target: Element): boolean {
  if (event.type !== 'click' || !lastTap || target === pane) return false;
  const { clientX, clientY } = event as MouseEvent;
  const { x, y, hit } = lastTap;
  return Math.hypot(clientX - x, clientY - y) < 10 && !hit.contains(target) && (hit as HTMLLabelElement).control !== target;
}

/**
 * Places the pane as soon as something else is at the place of the tap: the next screen, a row that moved up, or what was
 * behind a sheet.
 */
function watchSecondTap({ clientX: x, clientY: y }: MouseEvent, hit: Element): void {
  clearTimeout(endOfTap);
  endOfTap = undefined;
  pane.remove();
  // A click without coordinates comes from the keyboard.
  const tap = (lastTap = x || y ? { x, y, hit } : undefined);
  if (!tap) return;
  endOfTap = setTimeout(() => {
    lastTap = undefined;
    pane.remove();
  }, DOUBLE_TAP);
  const look = () => {
    if (tap !== lastTap || pane.isConnected) return;
    if (hit.contains(document.elementFromPoint(x, y))) return void requestAnimationFrame(look);
    // The pane's position counts from inside the body's border, because Ionic gives the body a `transform`.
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
