/*
 * Pins down the pot places and the slot sources of an arrangement with worked numbers.
 */
import { expect, test } from 'vitest';
import { arrangementSources } from './arrangementSources';
import { potPlaces } from './potPlaces';

// Odd counts above one are shifted by 60: -60, 60, -170 become 0, 120, -110. A seventh pot repeats
// the sixth place.
test.each([
  [1, [0]],
  [2, [-60, 60]],
  [3, [0, 120, -110]],
  [7, [0, 120, -110, 230, -220, 340, 340]],
])('%d pots have their places', (count, places) => {
  expect(potPlaces(count).map((place) => place.x)).toEqual(places);
});

test('tiles move to where the arrangement wants them', () => {
  expect(arrangementSources([0x01, 0x12, 0x23, 0x34], [0x23, 0x12, 0x01, 0x34])).toEqual([2, 1, 0, 3]);
  // Only three tiles are arranged, so slot 3 finds no source and keeps itself.
  expect(arrangementSources([0x01, 0x12, 0x23, 0x00], [0x12, 0x01, 0x23])).toEqual([1, 0, 2, 3]);
});
