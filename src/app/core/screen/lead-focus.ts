const TITLE = 'ion-app > ui-view h1';
let described = 0;

/** Returns a lost focus to the button that was pressed, or else to the screen's title, for keyboards and screen readers. */
export function leadFocus(): void {
  let pressed: HTMLElement | null = null;
  const press = (event: Event) => {
    const button = (event.target as Element).closest<HTMLElement>('button');
    if (!button?.closest('ion-alert')) pressed = button;
  };
  document.addEventListener('click', press, { capture: true });
  // Ionic returns the focus only to the element that had it. That fails if the element is hidden or disabled by now, such as an entry of
  // the closed menu.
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

/** Moves a lost focus to the screen's title: screen readers begin there, and say which screen it is. */
export function focusTitle(): void {
  const title = [...document.querySelectorAll<HTMLElement>(TITLE)].at(-1);
  if (title) title.tabIndex = -1;
  focusIfLost(title);
}

/** A hidden element keeps the focus until the page is drawn again, so its visibility is checked too. */
export function focusIfLost(place?: HTMLElement | null): void {
  const { activeElement, body } = document;
  if (activeElement === body || !activeElement?.getClientRects().length) place?.focus({ preventScroll: true });
}

/** Ionic's Escape key closes only popups with `backdropDismiss`. This closes the others. */
function closeByEscape({ key, target }: KeyboardEvent): void {
  const popup = key === 'Escape' && (target as Element).closest<HTMLIonAlertElement | HTMLIonModalElement>('ion-alert, ion-modal');
  if (popup && !popup.backdropDismiss) void popup.dismiss();
}

/** Makes screen readers say a field's error message together with its name. Inside a `<label>` they do it anyway. */
function describeFault({ target }: Event): void {
  const field = target as HTMLElement;
  const faults = field.closest('label') ? [] : [...(field.closest('[campo]')?.querySelectorAll('[role=alert]') ?? [])];
  if (faults.length) field.setAttribute('aria-describedby', faults.map((fault) => (fault.id ||= `falta-${++described}`)).join(' '));
}
