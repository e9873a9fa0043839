const TITLE = 'ion-app > ui-view h1';
let described = 0;

/** Whoever goes by keyboard or screen reader goes on from the button that was pressed, or else from the screen's title. */
export function leadFocus(): void {
  let pressed: HTMLElement | null = null;
  const press = (event: Event) => {
    const button = (event.target as Element).closest<HTMLElement>('button');
    if (!button?.closest('ion-alert')) pressed = button;
  };
  document.addEventListener('click', press, { capture: true });
  // Ionic gives the focus back only to what had it: a button that waits for the bank is disabled, and an entry of the menu hidden.
  for (const closed of ['ionAlertDidDismiss', 'ionDidClose']) {
    document.addEventListener(closed, () =>
      setTimeout(() => {
        focusIfLost(pressed);
        focusTitle();
      }),
    );
  }
  document.addEventListener('focusin', describeFault);
  const { classList } = document.body;
  document.addEventListener('pointerdown', () => classList.add('por-toque'), { capture: true });
  document.addEventListener('keydown', ({ key }) => key === 'Tab' && classList.remove('por-toque'), { capture: true });
  document.addEventListener('keydown', closeByEscape);
}

/** So that a reader begins there, and says which screen it is. */
export function focusTitle(): void {
  const title = [...document.querySelectorAll<HTMLElement>(TITLE)].at(-1);
  if (title) title.tabIndex = -1;
  focusIfLost(title);
}

/** What has been hidden loses the focus only when the page is drawn next. */
export function focusIfLost(place?: HTMLElement | null): void {
  const { activeElement, body } = document;
  if (activeElement === body || !activeElement?.getClientRects().length) place?.focus({ preventScroll: true });
}

/** By Escape, Ionic closes only what a tap beside it closes as well. */
function closeByEscape({ key, target }: KeyboardEvent): void {
  const popup = key === 'Escape' && (target as Element).closest<HTMLIonAlertElement | HTMLIonModalElement>('ion-alert, ion-modal');
  if (popup && !popup.backdropDismiss) void popup.dismiss();
}

/** Has readers say what is wrong with a field together with its name. Within a label they do so anyway. */
function describeFault({ target }: Event): void {
  const field = target as HTMLElement;
  const faults = field.closest('label') ? [] : [...(field.closest('[campo]')?.querySelectorAll('[role=alert]') ?? [])];
  if (faults.length) field.setAttribute('aria-describedby', faults.map((fault) => (fault.id ||= `falta-${++described}`)).join(' '));
}
