/*
 * Checks which cards stand raised after one tap, in a discard with two groups and in a call.
 */
import { expect, test } from 'vitest';
import { afterTap, type Offer } from './selection';

const PAIRS: Offer = {
  kind: 'discard',
  suggested: [0x12, 0x22],
  groups: [
    [0x12, 0x22],
    [0x3c, 0x4c],
  ],
};
const CALL: Offer = { kind: 'call', cards: [0x12, 0x22] };

// A row holds the offer, the raised cards, the tapped card and the result. 0x19 is in neither
// offer: it comes up alone in a discard and changes nothing in a call.
test.each([
  ['comes up with the rest of its group', PAIRS, [], 0x4c, [0x3c, 0x4c]],
  ['takes the place of others', PAIRS, [0x12, 0x22], 0x19, [0x19]],
  ['goes down alone', PAIRS, [0x12, 0x22], 0x22, [0x12]],
  ['joins another one for a call', CALL, [0x12], 0x22, [0x12, 0x22]],
  ['stays when it is no answer', CALL, [0x12], 0x19, [0x12]],
] satisfies [string, Offer, number[], number, number[]][])('a tapped card %s', (_, offer, raised, card, after) => {
  expect(afterTap(raised, card, offer)).toEqual(after);
});
