/*
 * Checks which addresses `MediaService` opens, and what `CustomTabsService` does if the device
 * can't show a browser tab. Both run against a fake platform that records its calls.
 */
import { TestBed } from '@angular/core/testing';
import { expect, it, vi } from 'vitest';
import { testApp } from '../../../testing/app';
import { CustomTabsService } from './custom-tabs.service';
import { MediaService } from './media.service';

it.each([
  ['https://banco.example/', true],
  ['/vexobm/', true],
  ['javascript:alert(1)', false],
  ['intent://otra-aplicacion', false],
  ['https://', false],
  ['www.banco.example', false],
  ['', false],
])('the address %s is opened: %s', (url, opened) => {
  const { platform } = testApp();
  // Needs no await: for a string that counts as tapped, the code runs to `pages.open` without a
  // pause.
  TestBed.inject(MediaService).openWebsite(url);
  expect(platform.called('pages.open')).toEqual(opened ? [[url]] : []);
});

it('a phone without browser tabs hands the page to its browser', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  const { platform } = testApp();
  const tabs = TestBed.inject(CustomTabsService);
  await tabs.openCustomTabs('https://banco.example/');
  expect(platform.called('pages.open')).toEqual([]);
  // From here on `openTab` fails, so both methods fall back to `pages.open`: Android with the
  // Chrome address, iOS with the plain one.
  platform.answers['pages.openTab'] = new Error('No tabs');
  await tabs.openCustomTabs('https://banco.example/');
  await tabs.openSafariViewController('https://banco.example/');
  expect(platform.called('pages.open')).toEqual([['googlechrome://navigate?url=https://banco.example/'], ['https://banco.example/']]);
});
