/*
 * Takes the front picture on a screen opened without data and counts what follows: a picture opens
 * the next screen, an empty result does nothing, and a rejection shows one message.
 */
import { expect, it, vi } from 'vitest';
import { openScreen } from '../../testing/screen';
import { RetiroDineroDocCtrl } from './fotos.ctrl';

// The last two columns are the expected numbers of navigations and messages.
it.each([
  ['is taken', () => Promise.resolve('/9j/'), 1, 0],
  ['is not taken', () => Promise.resolve(''), 0, 0],
  ['cannot be taken', () => Promise.reject(new Error('denied')), 0, 1],
])('a picture that %s', async (_, getPicture, seguido, dicho) => {
  const { ctrl, navigation, platform, popups } = await openScreen(RetiroDineroDocCtrl);
  vi.spyOn(platform.camera, 'getPicture').mockImplementation(getPicture);
  await ctrl.tomarFoto('frente');
  expect([navigation.go.mock.calls.length, popups.inform.mock.calls.length]).toEqual([seguido, dicho]);
});
