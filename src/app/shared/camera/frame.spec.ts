/*
 * Checks that a frame on the screen is found in pictures whose sides or top and bottom are cut
 * off.
 */
import { expect, it } from 'vitest';
import { visibleThrough } from './frame';

const window = { width: 400, height: 800 };
const frame = { x: 100, y: 200, width: 200, height: 400 };

// Wide: the scale is min(4, 2) = 2 and the side margin (1600 - 800) / 2 = 400, so x = 100 * 2 +
// 400 = 600.
it.each([
  ['wide', { width: 1600, height: 1600 }, { x: 600, y: 400, width: 400, height: 800 }],
  ['tall', { width: 400, height: 1000 }, { x: 100, y: 300, width: 200, height: 400 }],
])('finds the frame in a picture that is too %s for the window', (_, picture, place) => {
  expect(visibleThrough(frame, window, picture)).toEqual(place);
});
