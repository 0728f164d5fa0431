/*
 * Plays Ludra hands through the same calls a game makes, lay and pass, and checks turns, endings,
 * odds and losses. The small cases give the players chosen tiles and follow the line by its open
 * ends. The last one lets bots play whole hands from shuffled tiles. A tile is written with one
 * hex digit for each half, and position 0 is the head of the line, 1 the tail.
 */
import { describe, expect, it } from 'vitest';
import { doubleSixSet } from '../../../src/shared/domino';
import { seededRandom, shuffled } from '../../../src/shared/random';
import { botMove } from './botMove';
import { endOddsOf, openEnds } from './chain';
import { LudraHand } from './LudraHand';
import { lossOf } from './stakes';

/** A hand in which the players hold just these tiles. */
function handOf(...tiles: number[][]): LudraHand {
  // An empty deck deals empty hands, which are then replaced; the first player is still the
  // speaker.
  const hand = new LudraHand(tiles.length, []);
  tiles.forEach((own, i) => {
    hand.players[i]!.tiles = own;
  });
  return hand;
}

describe('a Ludra hand', () => {
  it('lets only fitting tiles of the speaker be laid, at ends they fit', () => {
    const hand = handOf([0x35, 0x11], [0x56, 0x12], [0x00]);
    // It isn't the second player's turn yet, and the first tile goes to position 0 only.
    expect(hand.lay(0x56, 0)).toBe(false);
    expect(hand.lay(0x35, 1)).toBe(false);
    expect(hand.lay(0x35, 0)).toBe(true);
    expect(openEnds(hand.chain)).toEqual({ head: 3, tail: 5 });
    // A refused tile doesn't move the turn on, so the same speaker can try again below.
    expect(hand.lay(0x12, 1)).toBe(false);
    expect(hand.lay(0x56, 0)).toBe(false);
    expect(hand.lay(0x56, 1)).toBe(true);
    expect(openEnds(hand.chain)).toEqual({ head: 3, tail: 6 });
  });

  it('lets only who can’t lay pass, and notes on which numbers', () => {
    // The 0x33 stays in the first hand so that laying 0x35 doesn't already win, and 0x55 keeps the
    // third player from passing.
    const hand = handOf([0x35, 0x33], [0x12], [0x55, 0x11]);
    hand.lay(0x35, 0);
    expect(hand.pass()).toBe(true);
    expect(hand.players[1]).toMatchObject({ passes: 1, passedOn: [3, 5] });
    expect(hand.pass()).toBe(false);
    expect(hand.lastToLay).toBe(hand.players[0]);
  });

  it.each([
    ['one end', [0x34, 0x46], 0x46, 2],
    ['a double on one end', [0x34, 0x44], 0x44, 3],
  ])('ends with the last tile of a player: %s', (_, [first, last], card, endOdds) => {
    const hand = handOf([first!, last!], [0x00, 0x01]);
    hand.lay(first!, 0);
    hand.pass();
    // The ways are counted before the tile is laid, and their number decides the odds: 0x46 fits
    // only the 4 of 3 and 4.
    const [way] = hand.waysToLay(card);
    hand.lay(card, way!.pos);
    expect(hand.end).toEqual({ winner: hand.players[0], endOdds });
  });

  it('counts a tile that fitted both ends four times, a double five times', () => {
    // After 0x34 and 0x46 the ends are 3 and 6, and 0x36 fits both. The second player keeps 0x00,
    // or he would win first.
    const hand = handOf([0x34, 0x36], [0x46, 0x00]);
    hand.lay(0x34, 0);
    hand.lay(0x46, 1);
    hand.lay(0x36, 0);
    expect(hand.end).toEqual({ winner: hand.players[0], endOdds: 4 });
    expect(endOddsOf(2, 0x55)).toBe(5);
  });

  it('ends when nobody can lay: the fewest pips win, of equal hands the one who laid last', () => {
    // Nobody has a 6, so the line is blocked at once. The first and third player both hold 3 pips,
    // and only the first has laid.
    const hand = handOf([0x66, 0x12], [0x45, 0x01], [0x03]);
    hand.lay(0x66, 0);
    expect(hand.end).toEqual({ winner: hand.players[0], endOdds: 1 });
    // Now the pips are 10, 10 and 2: laying last decides only between equals.
    const heavy = handOf([0x66, 0x55], [0x45, 0x01], [0x11]);
    heavy.lay(0x66, 0);
    expect(heavy.end?.winner).toBe(heavy.players[2]);
  });

  it.each([
    ['a normal room', false, 300],
    ['a double room', true, 300 * 2 * 3],
  ])('costs a loser with two tiles and two passes in %s', (_, isDouble, loss) => {
    // 100 times 3 is 300; a double room multiplies that by the 2 tiles left and by passes plus
    // one.
    expect(lossOf({ tiles: [0x01, 0x02], passes: 2 }, 3, { blind: 100, isDouble })).toBe(loss);
  });

  it('always comes to an end between bots, with all 28 tiles accounted for', () => {
    const random = seededRandom(3);
    for (let game = 0; game < 2000; game++) {
      const hand = new LudraHand(2 + (game % 3), shuffled(doubleSixSet, random));
      let turns = 0;
      // A refused move or 100 turns stop the loop, so a fault shows up as a missing end instead of
      // a test that never finishes.
      for (let isAccepted = true; !hand.end && isAccepted && turns < 100; turns++) {
        const move = botMove(hand, random);
        isAccepted = move ? hand.lay(move.card, move.cardPos) : hand.pass();
      }
      const held = hand.players.flatMap(({ tiles }) => tiles);
      const laid = hand.chain.map(({ card }) => card);
      // Two, three or four players hold 14, 21 or 28 tiles between them; a lost one would make the
      // set smaller.
      expect([hand.end, new Set([...held, ...laid]).size]).toEqual([expect.anything(), hand.players.length * 7]);
    }
  });
});
