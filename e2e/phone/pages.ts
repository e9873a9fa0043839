import type { Page } from '@playwright/test';
import { Phone, Refusal, StandIn } from './phone';

/** Opens web pages above the application and outside it. */
export const pages = (phone: Phone): Record<string, StandIn> => {
  const { isIOS, seen } = phone;
  let tab = false;
  /** The page that the application watches. It opens in the test's browser, so that the test can use it. */
  let watched: Page | undefined;

  /** Before iOS 17, an address with unescaped characters is invalid. */
  const check = (url: string, ...refusal: ConstructorParameters<typeof Refusal>) => {
    if (isIOS && !/^[\w\-.~!*'();:@&=+$,/?#%]+$/.test(url)) throw new Refusal(...refusal);
  };

  return {
    'AppLauncher.openUrl': ({ url }) => {
      check(url, 'Invalid URL');
      seen.push(`open ${url}`);
      return { completed: true };
    },
    'Browser.open': ({ url }) => {
      check(url, 'Must provide a valid URL to open');
      tab = true;
      seen.push(`tab ${url}`);
    },
    'Browser.close': () => {
      if (isIOS && !tab) throw new Refusal('No active window to close!');
      tab = false;
    },
    'InAppBrowser.openInWebView': async ({ url }) => {
      check(url, "The 'openInWebView' input parameters aren't valid.", 'OS-PLUG-IABP-0007');
      const page = await phone.page.context().newPage();
      page.on('close', () => void phone.tell('InAppBrowser', 'browserClosed'));
      page.on('load', () => void phone.tell('InAppBrowser', 'browserPageNavigationCompleted', { url: page.url() }));
      // The demonstration bank's pages have the same host as the application.
      await page.goto(new URL(url, phone.page.url()).href);
      // The page slides in, and can't be closed meanwhile.
      await new Promise((later) => setTimeout(later, 500));
      watched = page;
    },
    'InAppBrowser.close': async () => {
      if (!watched || watched.isClosed()) throw new Refusal("There's no browser view to close.", 'OS-PLUG-IABP-0012');
      await watched.close();
    },
  };
};
