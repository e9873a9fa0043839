import type { Locator, Page } from '@playwright/test';
import { App, Hurried, expect, hurry, test } from './app';

test.use({ viewport: { width: 360, height: 740 } });

const OVERLAYS = 'ion-alert, ion-modal.show-modal';
const SIDE_MENU = 'the side menu';
const LOANS = 'Acceso a préstamos automáticos';
/** The number of tests among which the entries of one side menu are divided. */
const SHARES = 6;

declare const window: Window & Hurried;

/** A button, and the screen or popup that contains it. */
interface Step {
  from: string;
  control: Locator;
}

/** Taps buttons, and then all buttons that match `entries` on each new screen or popup. Each must be free of faults and have a way back. */
class Walk {
  private readonly page: Page;
  private readonly checked = new Set<string>();

  constructor(
    private readonly app: App,
    private readonly entries: string,
  ) {
    this.page = app.page;
  }

  /** Checks the current screen or popup, which the buttons of `road` have opened. Then taps `controls` on it, or else all its `entries`. */
  async explore(road: Step[] = [], controls?: Locator[]): Promise<void> {
    const { place } = await this.settled();
    this.checked.add(place);
    await this.check();
    const overlay = this.page.locator(OVERLAYS).last();
    const top = (await overlay.isVisible()) ? overlay : this.page;
    for (const control of controls ?? (await top.getByRole('button').and(this.page.locator(this.entries)).all())) {
      await this.follow([...road, { from: place, control }]);
    }
  }

  private async follow(road: Step[]): Promise<void> {
    const position = async () => road.map(({ from }) => from).indexOf((await this.view()).place);
    // Going back may have left more than one screen: open them again.
    for (const { control } of road.slice(await position(), -1)) await this.enter(control);
    const { control } = road.at(-1)!;
    await test.step((await control.getAttribute('aria-label')) ?? (await control.innerText()), async () => {
      await this.enter(control);
      const left: string[] = [];
      while ((await position()) < 0) {
        const { place } = await this.view();
        if (this.checked.has(place)) {
          expect(left, 'the way back runs in no circle').not.toContain(place);
          left.push(place);
          await this.leave(place);
        } else await this.explore(road);
      }
    });
  }

  private async enter(control: Locator): Promise<void> {
    const shown = async () => (await this.view()).layers;
    const before = await shown();
    await control.click();
    await expect.poll(shown, 'the control leads somewhere').not.toEqual(before);
    await this.settled();
  }

  /** Goes back with the first button of the top layer: a sheet's cross, an alert's "no", or the arrow or menu button of the title bar. */
  private async leave(place: string): Promise<void> {
    await this.page.locator(`ion-buttons[slot=start], ${OVERLAYS}`).last().getByRole('button').first().click();
    await expect.poll(async () => (await this.view()).place, 'the way back leads away').not.toBe(place);
    await this.settled();
  }

  private async check(): Promise<void> {
    await expect(this.page.locator('h1')).toHaveText(/\S/);
    expect(await this.page.evaluate(flaws)).toEqual([]);
    await this.app.checkAccessibility();
  }

  /**
   * Waits until nothing has changed for 50 ms: an alert opens within this time, because `hurry` shortens its delay. The page's
   * own timers measure the time, because they keep their order on a busy machine.
   */
  private async settled() {
    await expect(async () => {
      const before = await this.view();
      expect(before.busy).toBe(false);
      await this.page.evaluate(() => new Promise((done) => window.later(done, 50)));
      expect(await this.view()).toEqual(before);
    }).toPass({ intervals: [50], timeout: 30_000 });
    return this.view();
  }

  /** Recognises a screen by its title and menu, and a popup by its text. */
  private async view() {
    const { sideMenu, busy, ...layers } = await this.page.evaluate((overlays) => {
      const all = (selector: string) => [...document.querySelectorAll<HTMLElement>(selector)];
      const text = (selector: string) =>
        all(selector)
          .map(({ innerText }) => innerText)
          .join('\n');
      return {
        screen: text('h1, app-menu'),
        overlay: text(overlays),
        outside: document.body.dataset['opened'],
        sideMenu: all('ion-menu.show-menu').length > 0,
        // A screen stays blocked while a popup asks the customer something: that doesn't count as busy.
        busy:
          window.requests.sent > window.requests.answered ||
          all(`.cargando, ion-alert.overlay-hidden, body:not(:has(${overlays})) [data-ocupado]`).length > 0,
      };
    }, OVERLAYS);
    const place = layers.overlay || (sideMenu ? SIDE_MENU : layers.screen);
    return { place, layers: { ...layers, seen: this.app.phone?.seen.length }, busy };
  }
}

/** Runs in the page: returns the areas that scroll sideways and the pictures that are missing. */
async function flaws(): Promise<string[]> {
  const contents = [...document.querySelectorAll('ion-content')].map((content) => content.getScrollElement());
  const areas = [...(await Promise.all(contents)), ...document.querySelectorAll('html, .ion-page, .hoja')];
  const wide = areas.filter((area) => area.scrollWidth > area.clientWidth).map((area) => `too wide: ${area.className}`);
  const pictures = [...document.images].filter((picture) => picture.checkVisibility());
  await Promise.allSettled(pictures.map((picture) => Object.assign(picture, { loading: 'eager' }).decode()));
  return [...wide, ...pictures.filter((picture) => !picture.naturalWidth).map(({ src }) => `missing: ${src}`)];
}

test.beforeEach(async ({ app }) => {
  test.slow();
  await expect(app.button('Ingresar')).toBeVisible();
  await app.page.evaluate(hurry);
  // Note the addresses of external pages instead of opening them.
  await app.page.evaluate(() => {
    window.open = (url) => {
      document.body.dataset['opened'] += ` ${url}`;
      return null;
    };
  });
});

test('every control of the login leads to a working screen and back', async ({ app }) => {
  await new Walk(app, 'marco-ingreso button:not(app-password *), ion-modal .boton').explore();
});

for (const [customer, dni] of Object.entries({ person: '30111222', company: '20333444' })) {
  for (let share = 0; share < SHARES; share++) {
    test(`every entry of a ${customer}'s menus leads to a working screen and back (${share + 1} of ${SHARES})`, async ({ app, page }) => {
      await app.home(dni);
      await app.tap('Menú lateral');
      const entries = page
        .locator('ion-menu')
        .getByRole('button')
        .and(page.locator(`:not([aria-label="${LOANS}"])`));
      await expect(entries.first()).toBeVisible();
      // In reverse order, so that "Cuentas" isn't tapped while its own screen is open.
      const mine = (await entries.all()).filter((_, index) => index % SHARES === share).reverse();
      await new Walk(app, 'app-menu button').explore([], mine);
    });
  }
}

test('the way back from the loans ends the session', async ({ app }) => {
  await app.home('30111222');
  await app.menu(LOANS);
  await expect(app.screen('Préstamos Automáticos')).toBeVisible();
  await new Walk(app, 'app-menu button').explore();
  await app.tap('Volver atrás');
  await app.alert('desea salir', 'Si');
  await expect(app.button('Ingresar')).toBeVisible();
});
