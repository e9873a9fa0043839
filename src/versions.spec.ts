/*
 * Compares the browser versions that the build supports with those set for the phones and promised
 * in the README, so that none of them can change alone.
 */
import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { expect, it } from 'vitest';
import capacitor from '../capacitor.config';
import { ios } from '../phone/native.mjs';

/** The function with which Angular's builder reads the supported browsers. The package's main entry would load the whole builder. */
const { getSupportedBrowsers } = createRequire(import.meta.url)('../node_modules/@angular/build/src/utils/supported-browsers.js');

it('the phones and the README ask for the oldest versions that the build is made for', () => {
  // Each target is a name and a version: 'ios_saf 16.4' becomes ['ios_saf', '16.4'].
  const targets = getSupportedBrowsers('.', console).map((target: string) => target.split(' '));
  // `parseFloat` turns '17.0' into 17 and reads only the start of a range such as '16.4-16.5'. A
  // browser without targets gives Infinity, which fails the comparisons.
  const oldest = (name: string) =>
    Math.min(...targets.filter(([browser]: string[]) => browser === name).map(([, version]: string[]) => parseFloat(version)));
  expect([ios.deploymentTarget, capacitor.android?.minWebViewVersion]).toEqual([String(oldest('ios_saf')), oldest('chrome')]);
  const versions = `iOS ${oldest('ios_saf')}, or Android 8 with a WebView ${oldest('chrome')}; in a browser Safari ${oldest('safari')}, Chrome ${oldest('chrome')}, Edge ${oldest('edge')} or Firefox ${oldest('firefox')}.`;
  // The README must hold this sentence exactly, punctuation included and on one line.
  expect(readFileSync('README.md', 'utf8')).toContain(versions);
});
