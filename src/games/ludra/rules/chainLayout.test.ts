/*
 * Checks the geometry of the domino chain: exact places for both kinds of turn and for a double at
 * a line's end, the ends offered to a tile, and the limits that random chains must keep. `play`
 * writes chains by hand and `randomChain` grows them through `fittingPlaces`. Both return tiles in
 * the order of play, which `layChain` and `chainShift` depend on, while a laid chain runs from
 * head to tail.
 */
import { describe, expect, it } from 'vitest';
import type { LaidTile } from '../../../shared/domino';
import { bottomPips, doubleSixSet, topPips } from '../../../shared/domino';
import { seededRandom, shuffled } from '../../../shared/random';
import { fittingPlaces, halfHeight, layChain, layTile, type PlacedTile } from './chainLayout';
import { chainShift } from './chainShift';

/** Plays tiles at one end, each written with the number that meets the chain first. */
function play(first: number, pos: 0 | 1, ...numbers: [inner: number, outer: number][]): LaidTile[] {
  const tiles = numbers.map(([inner, outer]) => {
    // The smaller number goes into the upper four bits, so [5, 4] becomes 0x45. `head` and `tail`
    // keep the direction in which the tile was played.
    const card = (Math.min(inner, outer) << 4) | Math.max(inner, outer);
    return pos === 0 ? { card, head: outer, tail: inner, pos } : { card, head: inner, tail: outer, pos };
  });
  return [{ card: first, head: topPips(first), tail: bottomPips(first), pos: 0 }, ...tiles];
}

const at = ({ x, y, angle, line }: PlacedTile) => [x, y, angle, line];

describe('the chain', () => {
  it('turns up from its head end', () => {
    const chain = layChain(
      play(0x56, 0, [5, 4], [4, 3], [3, 2], [2, 1], [1, 6], [6, 4], [4, 2], [2, 6], [6, 0]),
    ).reverse();
    // The tile at -524 leaves 710 - 65.5 - 524 = 120.5, too little for another lying one, so the
    // next stands up at -625.
    expect(chain.slice(0, 5).map(({ x }) => x)).toEqual([0, -131, -262, -393, -524]);
    expect(chain.slice(5).map(at)).toEqual([
      [-625, 30, 180, 0],
      [-625, 161, 0, 0],
      [-524, 191, 90, 1],
      [-393, 191, -90, 1],
      [-262, 191, 90, 1],
    ]);
  });

  it('goes round doubles at its tail end', () => {
    const chain = layChain(
      play(0x66, 1, [6, 5], [5, 5], [5, 3], [3, 3], [3, 1], [1, 1], [1, 0], [0, 0], [0, 4], [4, 4], [4, 2]),
    );
    expect(chain.slice(1, 7).map(({ x }) => x)).toEqual([101, 202, 303, 404, 505, 606]);
    // The double at 606 ends the line and the next tile hangs 131 below it. The double 0x00 then
    // lies flat 101 further down and opens line -1, which runs back to the left.
    expect(chain.slice(7).map(at)).toEqual([
      [606, -131, 180, 0],
      [606, -232, 90, -1],
      [475, -232, 90, -1],
      [374, -232, 0, -1],
      [273, -232, -90, -1],
    ]);
  });

  it('stands a double at the end of a full line and comes back above it', () => {
    const last: PlacedTile = { card: 0x01, head: 1, tail: 0, pos: 0, x: 595, y: 191, angle: 90, line: 1 };
    const next = [
      { card: 0x11, head: 1, tail: 1, pos: 0 },
      { card: 0x12, head: 2, tail: 1, pos: 0 },
      { card: 0x22, head: 2, tail: 2, pos: 0 },
    ];
    // At 595 only 49.5 is left, so the double stands 30 further out and 101 higher. Tiles of pos 0
    // are put in front, hence the `reverse`; `slice(1)` drops the given tile.
    expect(next.reduce(layTile, [last]).reverse().slice(1).map(at)).toEqual([
      [625, 292, 0, 1],
      [595, 393, 90, 2],
      [494, 393, 0, 2],
    ]);
  });

  it('offers a tile every end it fits', () => {
    const chain = layChain(play(0x36, 1));
    expect(fittingPlaces(chain, 0x36).map(({ pos }) => pos)).toEqual([0, 1]);
    expect(fittingPlaces(chain, 0x33)).toMatchObject([{ pos: 0, head: 3, tail: 3 }]);
    expect(fittingPlaces(chain, 0x12)).toEqual([]);
  });

  it('keeps any chain on the felt, and every tile beside the others', () => {
    const random = seededRandom(5);
    for (let game = 0; game < 1000; game++) {
      const laid = randomChain(random);
      const chain = layChain(laid);
      const deepest = Math.max(...chain.flatMap((tile, i) => chain.slice(i + 1).map((other) => overlap(tile, other))));
      expect(deepest).toBeLessThan(2);
      // Needs the tiles as played, not the laid chain: the shift is worked out step by step and
      // depends on the order of growth.
      const y = chainShift(laid);
      const heights = chain.flatMap((tile) => [-1, 1].map((side) => y + (tile.y + side * halfHeight(tile)) / 2));
      expect(Math.min(...heights)).toBeGreaterThanOrEqual(-136);
      expect(Math.max(...heights)).toBeLessThanOrEqual(240);
    }
  });
});

/** A long chain of tiles that fit, in the order in which they were laid; some favour one end. */
function randomChain(random: () => number): LaidTile[] {
  const laid: LaidTile[] = [];
  let chain: PlacedTile[] = [];
  const leaning = random();
  // Three copies give a tile that fitted nowhere at first up to two more chances once the ends
  // have changed.
  for (const card of shuffled([...doubleSixSet, ...doubleSixSet, ...doubleSixSet], random)) {
    if (laid.some((tile) => tile.card === card)) continue;
    const places = fittingPlaces(chain, card);
    // With one place both choices are the same; with none the index gives undefined and the card
    // is passed over.
    const place = places[random() < leaning ? 0 : places.length - 1];
    if (!place) continue;
    chain = layTile(chain, place);
    laid.push(place);
  }
  return laid;
}

/** How deep two tiles reach into each other, in units of 131 x 71. */
function overlap(a: PlacedTile, b: PlacedTile): number {
  const reach = ({ angle }: PlacedTile) => (Math.abs(angle) === 90 ? [65.5, 35.5] : [35.5, 65.5]);
  const [[aw, ah], [bw, bh]] = [reach(a), reach(b)] as [[number, number], [number, number]];
  // Zero when they just touch, negative when there is a gap on either axis: two lying tiles 131
  // apart on one line give min(0, 71) = 0.
  return Math.min(aw + bw - Math.abs(a.x - b.x), ah + bh - Math.abs(a.y - b.y));
}
