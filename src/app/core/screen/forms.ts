import { screenIsHeld } from './hold';

/** On a field whose entry can't be sent: no main button behind it acts. */
export const FAULTY = 'data-mal';
const MAIN = 'button.boton:not(.secundario, .enlace)';
/** Those that are not main buttons tell their reason where they have one, if only an empty text. */
const DISABLED = `${MAIN}[disabled], [data-motivo][disabled]`;
const WAY_OUT = '.boton.secundario, .boton-barra';
const BUTTON = '.boton:not([aria-haspopup]), .boton-barra';
const WRONG = `.campo-error, [aria-invalid=true], [${FAULTY}]`;
/** A field that says so, perhaps with a word of its own, and an empty one that is likely to be needed. */
const MISSING =
  '[data-vacio], input:is([required], [aria-required=true], [inputmode=numeric], [inputmode=decimal]:not(.importe-decimal)):placeholder-shown';

const UNSEEN = /[\u200b\u200e\u200f\u202a-\u202e\u2060-\u2069\ufeff]/g;

/** For the words that a field shows or drops once it is left: they would move what is being tapped away from under the finger. */
export const afterTap = (action: () => void): unknown => setTimeout(action, 200);

/** What every form gets, whether or not its button stands in a `<form>`. */
export function helpForms(): void {
  document.addEventListener('keydown', submitByEnter);
  document.addEventListener('mousedown', keepFocus);
  document.addEventListener('input', () => hint.remove());
  document.addEventListener('input', cleanText, { capture: true });
  addEventListener('click', judgeTap, { capture: true });
}

/** Before the field reads it: a paste may hold marks that nobody sees, and accents apart from their letters. */
function cleanText({ target: field }: Event): void {
  if (!(field instanceof HTMLInputElement || field instanceof HTMLTextAreaElement) || field.type === 'file') return;
  const text = field.value.normalize().replace(UNSEEN, '');
  if (text !== field.value) field.value = text;
}

/** Taps the form's own button, else the next main one after the field. A search submits nothing, and puts the keyboard away. */
function submitByEnter(event: KeyboardEvent): void {
  const field = event.target;
  if (event.key !== 'Enter' || event.defaultPrevented || event.isComposing || !(field instanceof HTMLInputElement)) return;
  if (['checkbox', 'radio', 'range', 'file'].includes(field.type)) return;
  if (field.type === 'search') {
    event.preventDefault();
    return field.blur();
  }
  const button =
    field.form?.querySelector<HTMLButtonElement>('[type=submit]') ?? buttonsAround(field, MAIN).find((other) => follows(other, field));
  if (!button) return;
  event.preventDefault();
  // What the last key changed is drawn with the next frame.
  if (!event.repeat) requestAnimationFrame(() => (button.disabled ? explain(button) : button.click()));
}

/** A tap doesn't take the focus: what a field says to who leaves it would come before what the button does. */
function keepFocus(event: MouseEvent): void {
  if ((event.target as Element).closest(BUTTON)) event.preventDefault();
}

/** Who cancels is told nothing about the field that had the focus, not even when it goes with its screen. */
export function leaveInSilence(): void {
  const field = document.activeElement;
  if (!(field instanceof HTMLInputElement)) return;
  const stop = (event: Event) => event.stopImmediatePropagation();
  const types = ['blur', 'focusout'];
  for (const type of types) addEventListener(type, stop, { capture: true });
  field.blur();
  for (const type of types) removeEventListener(type, stop, { capture: true });
}

function judgeTap(event: MouseEvent): void {
  const target = event.target as Element;
  const button = target.closest<HTMLButtonElement>(MAIN);
  // A second quick tap on a disabled button: the hint has moved it away, and is to stay.
  if (!button && event.detail > 1) return;
  // The style sheet lets a tap through a disabled button, to what lies behind it. The hint's end may move the button.
  const disabled = button ? undefined : buttonsAround(target, DISABLED).find((other) => contains(other, event));
  hint.remove();
  if (target.closest(WAY_OUT)) return leaveInSilence();
  if (screenIsHeld()) return;
  if (!button) return disabled && explain(disabled);
  const fault = firstFault(button, `[${FAULTY}]`);
  if (!fault) return showWhatItFinds(button);
  event.preventDefault();
  event.stopImmediatePropagation();
  show(fault);
}

/** What the button does may find a fault of its own. */
function showWhatItFinds(button: HTMLButtonElement): void {
  const field = document.activeElement;
  setTimeout(() => field instanceof HTMLInputElement && field.blur());
  // Time for the tap to draw it.
  setTimeout(() => {
    if (screenIsHeld() || document.querySelector('ion-alert') || !button.isConnected) return;
    const fault = firstFault(button, '.campo-error');
    if (fault) show(fault);
  }, 100);
}

const hint = Object.assign(document.createElement('span'), { className: 'campo-error', role: 'alert' });

/** Why a button is disabled: the first field before it that is wrong, the screen's own reason, or what is still empty. */
function explain(button: HTMLButtonElement): void {
  const { motivo } = button.dataset;
  const fault = firstFault(button, motivo ? WRONG : `${WRONG}, ${MISSING}`);
  // A field that says itself what it lacks needs no other words.
  if (fault && (!fault.matches(MISSING) || fault.closest('.campo')?.querySelector('.campo-error'))) return show(fault);
  hint.textContent = motivo || fault?.dataset.vacio || `Complete ${fault ? 'este dato' : 'los datos'} para continuar.`;
  if (fault) (fault.closest('.campo') ?? fault.parentElement!).append(hint);
  else (button.closest('.botones, .barra-seleccion, .fila-acciones') ?? button).before(hint);
  show(hint);
}

/** A field has more to say once it is left. */
function show(place: Element): void {
  (document.activeElement as HTMLElement | null)?.blur();
  place.closest('details')?.setAttribute('open', '');
  (place.closest('.campo') ?? place).scrollIntoView({ block: 'center' });
}

const layerOf = (element: Element): Element | null => element.closest('ion-modal, app-screen, login-frame');
const buttonsAround = (element: Element, selector: string): HTMLButtonElement[] => [
  ...(layerOf(element)?.querySelectorAll<HTMLButtonElement>(selector) ?? []),
];
const follows = (later: Element, earlier: Element): boolean =>
  !!(earlier.compareDocumentPosition(later) & Node.DOCUMENT_POSITION_FOLLOWING);

/** Before the button, where it can be seen and changed. What stands in another `<form>` is no concern of this button's. */
const firstFault = (button: HTMLButtonElement, selector: string): HTMLElement | undefined =>
  [...(layerOf(button)?.querySelectorAll<HTMLElement>(selector) ?? [])].find(
    (element) =>
      element.offsetParent &&
      !element.matches(':disabled') &&
      follows(button, element) &&
      [null, button.form].includes(element.closest('form')),
  );

function contains(element: Element, { clientX: x, clientY: y }: MouseEvent): boolean {
  const { left, right, top, bottom } = element.getBoundingClientRect();
  return x >= left && x <= right && y >= top && y <= bottom;
}
