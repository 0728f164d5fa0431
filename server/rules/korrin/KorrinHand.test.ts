/*
 * Plays short hands of Korrin to check the betting rules, which the hand inherits, and the laying
 * of tiles. Each case seats players with given chips, opens the betting and runs a written list of
 * moves, then looks at who speaks next or what he may do. The tiles are dealt unshuffled, so every
 * run gets the same hands.
 */
import { expect, test } from 'vitest';
import { doubleSixSet } from '../../../src/shared/domino';
import { KorrinHand } from './KorrinHand';

/** Seats 0, 1, .. with these chips, blind 10. */
function handOf(...chips: number[]): KorrinHand {
  // The blind comes off these amounts at once: 500 leaves 490 on the seat, which is why the
  // largest bets below end in 90.
  const hand = new KorrinHand(
    chips.map((amount, seatId) => ({ seatId, chips: amount })),
    10,
    doubleSixSet,
  );
  // Nobody is the speaker before this, and every bet would be refused.
  hand.openBetting();
  return hand;
}

/** Plays "seat:chips" and "seat:fold" in turn, checking that it is that seat's turn. */
function play(hand: KorrinHand, moves: string): void {
  for (const move of moves.split(' ').filter(Boolean)) {
    const [seat, action] = move.split(':');
    // The action is on both sides, so only a wrong seat, or no speaker at all, can fail here.
    expect(`${hand.speaker?.seatId}:${action}`).toBe(move);
    if (action === 'fold') hand.fold(hand.playerAt(Number(seat))!);
    else expect(hand.bet(Number(action)), `${move} is allowed`).toBe(true);
  }
}

test.each([
  ['everybody checks', [100, 100, 100], '0:0 1:0 2:0'],
  ['a raise asks everybody again', [500, 500, 500], '0:0 1:20 2:20 0:20'],
  ['a raise over a raise', [500, 500, 500], '0:10 1:30 2:fold 0:20'],
  ['who is all-in is not asked again', [500, 30, 500], '0:50 1:20 2:100 0:50'],
  ['the last one with chips has nobody to bet against', [30, 500, 30], '0:20 1:20 2:20'],
  ['all but one fold', [100, 100, 100], '0:10 1:fold 2:fold'],
])('betting ends when %s', (_name, chips, moves) => {
  const hand = handOf(...chips);
  play(hand, moves);
  expect(hand.speaker).toBeUndefined();
});

// After a bet of 40 the next raise puts in at least 80: 40 to call and 40 on top. With 500, 100
// and 60 chips the first seat can bet 90, all that the richer rival has left. When no raise is
// possible, both limits name all the chips of the speaker.
test.each([
  ['nothing to call', [500, 500], '', { canCheck: true, canCall: false, minBet: 10, maxBet: 490 }],
  ['a raise must be as large as the last one', [500, 500], '0:40', { toCall: 40, minBet: 80, maxBet: 490 }],
  ['no more than the richest rival can match', [500, 100, 60], '', { minBet: 10, maxBet: 90 }],
  ['too short to raise', [500, 40], '0:30', { canCall: true, toCall: 30, minBet: 30, maxBet: 30, canRaise: false }],
  ['rivals all-in: call or fold', [30, 500], '0:20', { toCall: 20, minBet: 490, maxBet: 490, canRaise: false }],
])('options with %s', (_name, chips, moves, options) => {
  const hand = handOf(...chips);
  play(hand, moves);
  expect(hand.optionsOf(hand.speaker!)).toMatchObject(options);
});

test('refuses bets outside the options and leaves the turn where it is', () => {
  const hand = handOf(500, 500);
  play(hand, '0:40');
  // Only 40 to call or whole amounts from 80 to 490 would pass.
  for (const chips of [0, 39, 79, 491, -40, 80.5, Number.NaN]) expect(hand.bet(chips)).toBe(false);
  expect(hand.speaker?.seatId).toBe(1);
  // Two blinds of 10 and the bet of 40: the refused bets moved no chips.
  expect(hand.total).toBe(60);
});

test('who is on turn when somebody leaves who had raised may still do what he was offered, and nothing else', () => {
  const hand = handOf(500, 100, 60, 500);
  play(hand, '0:40');
  const offer = hand.optionsOf(hand.speaker!);
  // The bet of 40 stays on the folded seat and must still be matched, so checking is refused
  // below.
  hand.fold(hand.playerAt(0)!);
  hand.fold(hand.playerAt(3)!);
  expect(hand.bet(0)).toBe(false);
  // With both rich rivals gone, fresh options would stop at 50, yet the 90 offered before still
  // passes because a bet is capped by the player's own chips. The last seat then calls with all
  // its 50.
  play(hand, `1:${offer.maxBet} 2:50`);
  expect(hand.speaker).toBeUndefined();
});

test('tiles can only be laid in ways that keep them', () => {
  const hand = handOf(100, 100);
  hand.dealFourthTile();
  const player = hand.playerAt(0)!;
  const last = player.arrangements.at(-1)!;
  expect(hand.arrange(player, [0x66, 0x66, 0x66, 0x66])).toBe(false);
  expect(hand.arrange(player, last.cards)).toBe(true);
  // The very arrangement from the player's list is laid, not a copy of the cards passed in.
  expect(player.laid).toBe(last);
});
