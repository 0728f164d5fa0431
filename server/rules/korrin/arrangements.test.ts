/*
 * Checks how Korrin hands are laid and ranked. A table of known hands fixes the type, the worth of
 * the pairs and the number of choices. Then every set of four tiles goes through the rules and is
 * compared with a second, deliberately plain way of counting, and the same list shows which
 * special hands can't meet at one table.
 */
import { expect, test } from 'vitest';
import { KorrinCardType } from '../../../src/protocol/games/korrinCodes';
import { doubleSixSet, type Tile } from '../../../src/shared/domino';
import { arrangementsOf, strengthOf } from './arrangements';

const hands = allHands();

// A tile is written as two hex digits, one for the pips of each half, so 0x26 has 8. In the
// ordinary hand 1 + 8 gives 9 and 4 + 3 gives 7, which beats the other two pairings.
test.each([
  ['six devil', [0x06, 0x15, 0x24, 0x33], { cardType: 6 }, 1],
  ['twin', [0x00, 0x11, 0x22, 0x33], { cardType: 5 }, 1],
  ['small', [0x00, 0x01, 0x02, 0x03], { cardType: 4 }, 1],
  ['big', [0x46, 0x55, 0x56, 0x66], { cardType: 3 }, 1],
  ['double', [0x03, 0x06, 0x11, 0x25], { cardType: 2, taemA: 9, taemB: 9 }, 3],
  ['ordinary', [0x01, 0x26, 0x04, 0x12], { cardType: 1, taemA: 9, taemB: 7, cards: [0x01, 0x26, 0x04, 0x12] }, 3],
  ['a pair of ten pips is worth nothing', [0x46, 0x00, 0x55, 0x01], { cardType: 1, taemA: 1, taemB: 0 }, 3],
  ['three tiles', [0x12, 0x66, 0x33], { cardType: 0, taemA: 9, taemB: 0, cards: [0x12, 0x33, 0x66] }, 3],
])('%s', (_name, tiles, best, choices) => {
  const arrangements = arrangementsOf(tiles);
  expect(arrangements[0]).toMatchObject(best);
  expect(arrangements).toHaveLength(choices);
});

test('the first arrangement of every possible hand is the best of all its 24 orders', () => {
  const wrong = hands.filter((tiles) => strengthOf(arrangementsOf(tiles)[0]!) !== plainlyBest(tiles));
  expect(wrong).toEqual([]);
});

// Hands that share a tile can't both be dealt from one set. Two twins, for example, would need
// eight doubles, and there are seven. Six devil needs no check, since only four tiles have six
// pips.
test('no two players can hold special hands of the same type, but for doubles', () => {
  for (const type of [KorrinCardType.TYPE_TWIN, KorrinCardType.TYPE_SMALL, KorrinCardType.TYPE_BIG]) {
    const ofType = hands.filter((tiles) => arrangementsOf(tiles)[0]!.cardType === type);
    // Without this, a type that never occurs would pass the loop unchecked.
    expect(ofType.length).toBeGreaterThan(0);
    for (const one of ofType) {
      expect(ofType.every((other) => other.some((tile) => one.includes(tile)))).toBe(true);
    }
  }
});

function allHands(): Tile[][] {
  // Picks tiles in rising positions only, so each of the 20,475 hands comes up once.
  const combine = (size: number, from: number): Tile[][] =>
    size === 0
      ? [[]]
      : doubleSixSet.flatMap((tile, at) => (at < from ? [] : combine(size - 1, at + 1).map((rest) => [tile, ...rest])));
  return combine(4, 0);
}

/** Counts with written digits and tries every order, so that it shares no idea with the rules. */
function plainlyBest(tiles: Tile[]): number {
  // The padding keeps the blank half: 0x06 is written as "6" and must become 0 and 6.
  const halves = tiles.map((tile) => [...tile.toString(16).padStart(2, '0')].map(Number));
  const pips = halves.map(([top, bottom]) => top! + bottom!);
  const total = pips[0]! + pips[1]! + pips[2]! + pips[3]!;
  if (String(pips) === '6,6,6,6') return 600;
  if (halves.every(([top, bottom]) => top === bottom)) return 500;
  if (total < 10) return 400;
  if (total > 38) return 300;
  let best = 0;
  for (let a = 0; a < 4; a++) {
    for (let b = 0; b < 4; b++) {
      if (a === b) continue;
      // The last written digit is the worth of a pair, so 10 pips count 0.
      const left = Number(String(pips[a]! + pips[b]!).slice(-1));
      const right = Number(String(total - pips[a]! - pips[b]!).slice(-1));
      // Only 9 and 9 add up to 18. Any other hand reaches 198 at most, below the 200 of a double.
      best = Math.max(best, left + right === 18 ? 200 : 100 + left * 10 + right);
    }
  }
  return best;
}
