import { capturesOf } from './captures';
import type { IdentityCapture } from './platform';

export const browserIdentity: IdentityCapture = {
  // A browser asks when a page turns the camera on, so only its standing "no" counts.
  cameraPermitted: async () => (await navigator.permissions?.query({ name: 'camera' }).catch(() => undefined))?.state !== 'denied',
  requestCamera: async () => undefined,
  ...capturesOf(async (subject, signal) => (await import('./browser.camera')).picture(subject, signal)),
};
