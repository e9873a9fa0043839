/*
 * Checks how the service starts a session on a phone, waits for the native plug-in and then talks
 * to the script in the page. The platform's answers are set by hand, time is faked so that waiting
 * can be stepped through, and messages to the window are collected instead of sent. The session is
 * read back from a meta tag in the page.
 */
import { TestBed } from '@angular/core/testing';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { testApp } from '../../../testing/app';
import { ENV } from '../../core/config/env';
import { BiocatchService } from './biocatch.service';

const pageSession = () => document.querySelector<HTMLMetaElement>('meta[name=customerSessionId]')?.content;
const script = () => document.querySelector('script[src="vendor/link/jsWebView.js"]');

beforeEach(() => void vi.useFakeTimers());
// The document is shared by the tests here, so a leftover tag would show up in the next one.
afterEach(() => document.head.querySelectorAll('meta, script').forEach((mark) => mark.remove()));

/**
 * The platform is made native before the service is created. A test can change `answers` later to
 * let the plug-in move on.
 */
function phone(state: string) {
  const { platform } = testApp();
  platform.isNative = true;
  platform.answers['collector.getState'] = state;
  const messages: unknown[] = [];
  vi.spyOn(window, 'postMessage').mockImplementation((message: unknown) => void messages.push(message));
  return { platform, messages, biocatch: TestBed.inject(BiocatchService) };
}

it('once started, loads its half in the page and tells whose session and which screen it is', async () => {
  const { platform, messages, biocatch } = phone('STARTING');
  const started = await biocatch.startBC();
  expect(started).toEqual({ uuid: expect.stringMatching(/^[0-9a-f]{8}(-[0-9a-f]{4}){3}-[0-9a-f]{12}$/) });
  expect(pageSession()).toBe(started?.uuid);
  await vi.advanceTimersByTimeAsync(500);
  biocatch.changeContext('menuTransferencias');
  // While the plug-in is still starting, there is neither a script nor a message, even after a
  // change of context.
  expect([script(), messages]).toEqual([null, []]);

  platform.answers['collector.getState'] = 'STARTED';
  await vi.advanceTimersByTimeAsync(500);
  // The test fires the load event itself; the messages are expected only after it.
  script()!.dispatchEvent(new Event('load'));
  // Advancing by zero lets waiting promises go on without passing any time.
  await vi.advanceTimersByTimeAsync(0);
  expect(messages).toEqual([
    { type: 'cdSetCustomerBrand', brand: ENV.linkURL.brandCode },
    { type: 'ContextChange', context: 'login' },
  ]);

  const next = await biocatch.startNewSession();
  // The old session's tag is already gone when the new id is returned; the new tag and the reset
  // message are expected within the next second.
  expect(pageSession()).toBeUndefined();
  await vi.advanceTimersByTimeAsync(1000);
  expect(pageSession()).toBe(next);
  expect(messages).toContainEqual({ type: 'ResetSession', resetReason: 'customerApi', csid: next });
});

it('asks a plug-in that never gets ready sixty times in a run, over all its starts', async () => {
  const { platform, biocatch } = phone('STARTING');
  await biocatch.startBC();
  await vi.advanceTimersByTimeAsync(20_000);
  await biocatch.startBC();
  await vi.advanceTimersByTimeAsync(60_000);
  // The limit covers both starts together: the second one, after 20 seconds, doesn't begin a new
  // count.
  expect(platform.called('collector.getState')).toHaveLength(60);
});

it('a refused start still gives the session', async () => {
  const { platform, biocatch } = phone('STOPPED');
  platform.answers['collector.start'] = new Error('refused');
  // The error is returned beside the id instead of rejecting, and the page has its session tag all
  // the same.
  expect(await biocatch.startBC()).toEqual({ uuid: pageSession(), error: platform.answers['collector.start'] });
});

it('does nothing off the phone', async () => {
  const { platform } = testApp();
  const biocatch = TestBed.inject(BiocatchService);
  expect([await biocatch.getPluginState(), await biocatch.startBC(), await biocatch.startNewSession()]).toEqual([
    'webView',
    undefined,
    undefined,
  ]);
  // Off the phone, not even the plug-in's state is asked for: the platform records no call.
  expect([platform.calls, pageSession()]).toEqual([[], undefined]);
});
