import 'zone.js';
import '@angular/compiler';
import { getTestBed } from '@angular/core/testing';
import { BrowserTestingModule, platformBrowserTesting } from '@angular/platform-browser/testing';
import { afterEach, vi } from 'vitest';
import { releaseScreen } from '../app/core/screen/guard';

// Test files in the same thread share one page, so the environment is set up once, and every test starts with fresh services.
const page = globalThis as { angularReady?: boolean };
if (!page.angularReady) {
  getTestBed().initTestEnvironment(BrowserTestingModule, platformBrowserTesting(), { errorOnUnknownElements: true });
  page.angularReady = true;
}

/** Never reports an element as visible: nothing is scrolled here, so a long list stays as it was first drawn. */
class NothingInSight {
  observe = () => undefined;
  unobserve = () => undefined;
  disconnect = () => undefined;
}
Object.assign(globalThis, { IntersectionObserver: NothingInSight });
Element.prototype.scrollIntoView = () => undefined;

afterEach(() => {
  getTestBed().resetTestingModule();
  releaseScreen();
  vi.useRealTimers();
  vi.restoreAllMocks();
  document.body.innerHTML = '';
});
