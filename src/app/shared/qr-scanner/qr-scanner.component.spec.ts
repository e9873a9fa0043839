/*
 * Shows the QR scanner inside a small host screen, on a platform whose answers are chosen per
 * test. `scanner` sets those answers before it shows the host, because the component asks for the
 * camera as soon as it initialises. The tests then watch the codes that reach the host, the text
 * on the screen and the calls that the platform recorded.
 */
import { Component } from '@angular/core';
import { expect, it, vi } from 'vitest';
import { show, testApp } from '../../../testing/app';
import { QrScannerComponent } from './qr-scanner.component';

@Component({
  imports: [QrScannerComponent],
  template: '<qr-scanner canEnableLight (codigoLeido)="codes.push($event)" />',
})
class Host {
  codes: string[] = [];
}

async function scanner(answers: Record<string, unknown>) {
  const app = testApp();
  Object.assign(app.platform.answers, answers);
  const screen = await show(Host);
  return { ...app, screen, host: screen.componentInstance, text: () => screen.nativeElement.textContent as string };
}

it('shows the camera, hands over the code and lets go of the camera with its screen', async () => {
  const { screen, host, platform } = await scanner({ 'scanner.scan': 'codigo' });
  await vi.waitFor(() => expect(host.codes).toEqual(['codigo']));
  expect(document.body.classList).toContain('qr-scanner');
  screen.destroy();
  expect(document.body.classList).not.toContain('qr-scanner');
  expect(platform.called('scanner.destroy')).toHaveLength(1);
  // The component takes its resume listener away on destroy. One left behind would run `start` for
  // a screen that is gone.
  expect(platform.fire['app.onResume']).toBeUndefined();
});

it('a permission granted in the settings counts on coming back', async () => {
  const denied = { authorized: false, canOpenSettings: true };
  // The component turns a failed `prepare` into `false` and goes on to `getStatus`. It is the
  // status without authorisation that makes it stop before `show` and `scan`.
  const { host, platform, text } = await scanner({ 'scanner.prepare': new Error(), 'scanner.getStatus': denied, 'scanner.scan': 'codigo' });
  await vi.waitFor(() => expect(text()).toContain('Abrir configuración'));
  expect(platform.called('scanner.scan')).toEqual([]);

  // The new answer must be there before the resume handler fires, since `start` asks for the
  // status again at once.
  platform.answers['scanner.getStatus'] = { authorized: true, canOpenSettings: true };
  platform.fire['app.onResume']();
  await vi.waitFor(() => expect(host.codes).toEqual(['codigo']));
});

it('a device that can’t scan says so', async () => {
  const { text } = await scanner({ 'scanner.scan': new Error('No camera') });
  await vi.waitFor(() => expect(text()).toContain('no puede escanear'));
});
