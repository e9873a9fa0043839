import type { Route } from '@playwright/test';
import { App, Hurried, expect, hurry, test } from './app';

interface Target {
  state: string;
  params: object;
}

/** What a screen, or the sheet that one of its fields opens, shows after all requests have been answered. */
interface View {
  name: string;
  text: string;
  alerts: number;
  /** Whether the screen has sent a request. */
  asked: boolean;
  /** Buttons and fields that moved while the screen was loading, so that a tap could hit the wrong one. */
  moved: string[];
}

const REASON = 'El banco no atiende esta consulta.';
/** Part of the message inside a screen. The connection alert has a different text. */
const IN_PLACE = 'Momentáneamente no se puede acceder';

/** A copy of the answer in which every list is empty. */
const emptied = (value: unknown): unknown => {
  if (Array.isArray(value)) return [];
  return value && typeof value === 'object'
    ? Object.fromEntries(Object.entries(value).map(([name, field]) => [name, emptied(field)]))
    : value;
};
const nulls = (value: object | null) =>
  Array.isArray(value) ? null : Object.fromEntries(Object.keys(value ?? {}).map((name) => [name, null]));
const changed = (change: (good: never) => unknown) => async (route: Route) => {
  const answer = await route.fetch();
  return route.fulfill({ json: change((await answer.json().catch(() => null)) as never) });
};

const banks = {
  refuses: (route: Route) => route.fulfill({ status: 400, json: { codigoError: -1, mensaje: REASON } }),
  fails: (route: Route) => route.fulfill({ status: 500, json: {} }),
  'has nothing': changed(emptied),
  'answers with nulls': changed(nulls),
  'takes its time': async (route: Route) => {
    await new Promise((done) => setTimeout(done, 300));
    return route.continue();
  },
};

/** These screens show no message after a refusal, because they request data that they need only later or not at all. */
const silent = ['banca.cheques.menuChequesElectronicos', 'banca.echeq.adhesionEcheq', 'banca.echeq.descuento', 'banca.echeq.negociado'];

declare const window: Window &
  Hurried & {
    screens: { current: string; change(to: Target): Promise<void> };
    zone: { run<T>(action: () => T): T };
    walk: ReturnType<typeof walker>;
  };

/** Runs in the browser, and uses the fields that `hurry` has added to `window`. */
function walker() {
  const { later, requests } = window;
  // Open no external pages: the browser would stop drawing this page behind them.
  window.open = () => null;
  let [sentBefore, alerts] = [0, 0];
  const isAlert = ({ nodeName }: Node) => nodeName === 'ION-ALERT';
  new MutationObserver((changes) => (alerts += changes.flatMap(({ addedNodes }) => [...addedNodes].filter(isAlert)).length)).observe(
    document,
    { childList: true, subtree: true },
  );

  const all = <E extends HTMLElement>(selector: string) =>
    [...document.querySelectorAll<E>(selector)].filter((e) => e.checkVisibility({ visibilityProperty: true }));
  const isBusy = () =>
    requests.sent > requests.answered ||
    document.querySelector('.cargando, .espera, ion-alert.overlay-hidden') !== null ||
    // Each element has its own short transition, so nested elements become visible one level after the other.
    document.getAnimations().some(({ playState }) => playState === 'running');
  const until = async (reached: () => boolean, atMost: number) => {
    for (const end = performance.now() + atMost; !reached() && performance.now() < end;) await new Promise((done) => later(done, 5));
  };
  const places = new Map<Element, number>();
  const moved = new Set<string>();
  const watch = () => {
    for (const control of all('app-screen :is(button, input, summary)')) {
      const { top } = control.getBoundingClientRect();
      if (Math.abs((places.get(control) ?? top) - top) > 3) moved.add(control.innerText || control.ariaLabel || control.outerHTML);
      places.set(control, top);
    }
  };
  /** Waits until nothing has happened for 50 ms. This is enough for an alert to open, because `hurry` shortens the timeouts. */
  const settled = async () => {
    for (let quiet = 0; quiet < 10; quiet++) {
      await new Promise((done) => later(done, 5));
      watch();
      if (isBusy()) quiet = -1;
    }
  };
  const close = async () => {
    const overlays = all<HTMLElement & { dismiss(): Promise<boolean> }>('ion-alert, ion-modal');
    for (const overlay of overlays.reverse()) await overlay.dismiss();
  };
  const look = async (name: string, selector: string): Promise<View> => {
    await settled();
    const text = all(selector).map((element) => element.innerText.trim() || (element.querySelector('img')?.alt ?? ''));
    return { name, text: text.join('\n'), alerts, asked: requests.sent > sentBefore, moved: [...moved] };
  };

  return {
    /** Opens a screen and then the sheet of each of its fields, and returns what they show. */
    async visit(target: Target): Promise<View[]> {
      await settled();
      await close();
      [sentBefore, alerts] = [requests.sent, 0];
      places.clear();
      moved.clear();
      window.zone.run(() => void window.screens.change(target));
      const views = [await look('', 'app-screen ion-content, ion-alert')];
      await close();
      const { current } = window.screens;
      const fields = () =>
        all<HTMLButtonElement>('app-screen :not(app-date-field) > [aria-haspopup=dialog]:enabled:not([aria-disabled=true])');
      for (let i = 0; i < fields().length; i++) {
        const field = fields()[i];
        alerts = 0;
        field.click();
        await until(() => all('.hoja, ion-alert').length > 0 || window.screens.current !== current, 1000);
        const name = (field.getAttribute('aria-label') ?? field.innerText).split(':')[0].trim();
        const view = await look(` «${name}»`, '.hoja > :not(.hoja-titulo), ion-alert');
        // A field without data may open another screen, where the customer can get that data.
        if (window.screens.current !== current) break;
        views.push(view);
        await close();
      }
      return views;
    },

    /** Returns the screens that the buttons would open, without opening them. */
    async targets(selector: string): Promise<Target[]> {
      const { screens } = window;
      const found: Target[] = [];
      for (const button of document.querySelectorAll<HTMLElement>(selector)) {
        const before = found.length;
        screens.change = async (to) => void found.push(to);
        button.click();
        await until(() => found.length > before || all('ion-alert').length > 0, 100);
        await until(() => !isBusy(), 1000);
        await close();
      }
      Reflect.deleteProperty(screens, 'change');
      return found;
    },
  };
}

/** Messages that say that the customer has no data. If the bank refuses or fails, a screen can't know that. */
const claims = /\bno (se encontr|posee|tiene|existe|hay )/i;

function flawsOf({ name, text, alerts, asked, moved }: View, tellsNothing: boolean, isLate: boolean): string[] {
  const flaws = {
    blank: !text,
    'claims what it does not know': tellsNothing && asked && claims.test(text),
    'alerts twice': alerts > 1,
    [`moves ${moved.join()}`]: isLate && !name && moved.length > 0,
    'tells in its place and in an alert': tellsNothing && alerts > 0 && text.includes(IN_PLACE),
  };
  return Object.entries(flaws).flatMap(([flaw, found]) => (found ? flaw : []));
}

/** Opens every screen that the menus lead to while the bank answers as `bank` says, and returns what is wrong on them. */
async function flawsOfMenus({ page }: App, bank: keyof typeof banks): Promise<string[]> {
  const flaws: string[] = [];
  let isGood = true;
  await page.route('**/vexobmbackend/api/**', (route) => (isGood ? route.continue() : banks[bank](route)));
  const start = await page.evaluate(() => window.walk.targets('ion-menu button, .accesos-rapidos button, .barra-pie button'));
  const queue = new Map(start.map((target) => [JSON.stringify(target), target]));
  for (const target of queue.values()) {
    if (target.state === 'login') continue;
    isGood = false;
    const views = await page.evaluate((to) => window.walk.visit(to), target);
    isGood = true;
    const isTold = views.some(({ asked, text }) => !asked || text.includes(REASON)) || silent.includes(target.state);
    if (bank === 'refuses' && !isTold) flaws.push(`${target.state}: does not tell why`);
    for (const view of views) {
      flaws.push(
        ...flawsOf(view, ['refuses', 'fails'].includes(bank), bank === 'takes its time').map(
          (flaw) => `${target.state}${view.name}: ${flaw}`,
        ),
      );
    }
    for (const next of await page.evaluate(() => window.walk.targets('app-menu button'))) queue.set(JSON.stringify(next), next);
  }
  await page.unrouteAll({ behavior: 'wait' });
  return flaws;
}

for (const bank of Object.keys(banks) as (keyof typeof banks)[]) {
  test(`no screen of the menus is blank, wrong or told twice while the bank ${bank}`, async ({ app, page }) => {
    test.slow();
    await page.addInitScript(`(${hurry})(); window.walk = (${walker})()`);
    const flaws = new Set<string>();
    for (const dni of ['30111222', '20333444']) {
      await page.reload();
      await app.home(dni);
      for (const flaw of await flawsOfMenus(app, bank)) flaws.add(flaw);
    }
    expect([...flaws]).toEqual([]);
  });
}
