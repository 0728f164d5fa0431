/*
 * Checks two ways of knowing a hand against each other: built up packet by packet, and read whole
 * from a login answer. A guest sits at a server table whose clock the test moves. After each step
 * the news is folded into the running hand first, and only then is a snapshot asked for, so that
 * both describe the same moment.
 */
import { expect, test } from 'vitest';
import { vindleGame } from '../../server/tables/vindle/vindleGame';
import { startOperator } from '../../server/testing/startOperator';
import { TableGuest } from '../../server/testing/TableGuest';
import {
  afterDiscard,
  afterSpeak,
  afterTake,
  type HandState,
  handOfSnapshot,
  startedHand,
} from '../../src/games/vindle/rules/HandState';
import { VindleProtocol as Packets } from '../../src/protocol/games/vindle';

/**
 * Handed to both ways of building a hand, so that the time argument can't make them differ.
 */
const SOON = 0;

/** A hand as the client keeps it, from one packet of the server to the next. */
function follow(hand: HandState | undefined, command: number, body: Uint8Array, uid: number): HandState | undefined {
  if (command === Packets.BROADCAST_GAME_START.command) {
    return startedHand(Packets.BROADCAST_GAME_START.read(body, uid).record!);
  }
  // Without a start packet there is nothing to go on from, so moves are passed over until the next
  // start.
  if (command === Packets.BROADCAST_GAMEOVER.command || !hand) return undefined;
  if (command === Packets.BROADCAST_SPEAK.command) {
    return afterSpeak(hand, Packets.BROADCAST_SPEAK.read(body, uid).record!, SOON);
  }
  if (command === Packets.BROADCAST_USER_TAKE.command) {
    return afterTake(hand, Packets.BROADCAST_USER_TAKE.read(body, uid).record!, SOON);
  }
  if (command === Packets.BROADCAST_DISCARD.command) {
    return afterDiscard(hand, Packets.BROADCAST_DISCARD.read(body, uid).record!);
  }
  return hand;
}

/**
 * The order of the players is not compared: they are sorted by seatId, on a copy, so the hand
 * being followed stays as it was.
 */
function comparable(hand?: HandState) {
  const players = hand && [...hand.players].sort((a, b) => a.seatId - b.seatId);
  return hand && { ...hand, players };
}

test('a Vindle hand is the same from events and from a snapshot', () => {
  const { clock, signIn } = startOperator({ games: [vindleGame] });
  const ani = new TableGuest(signIn('ani'), 'vindle', Packets, { systemSelect: 1 }).enter();
  let hand: HandState | undefined;
  let compared = 0;
  for (let i = 0; i < 600; i++) {
    clock.advance(770);
    for (const { command, body } of ani.news()) hand = follow(hand, command, body, ani.uid);
    ani.say(Packets.EVT_CLI_HOME_FORE, { loginKey: ani.player.loginKey });
    ani.say(Packets.EVT_CLI_CANCEL_TRUST, {});
    expect(comparable(handOfSnapshot(ani.last(Packets.EVT_SVR_LOGIN_SUCC)!, SOON))).toEqual(comparable(hand));
    if (hand?.turn) compared++;
  }
  // Two undefined hands are equal as well, so more than 50 of the 600 rounds must have had a turn.
  expect(compared).toBeGreaterThan(50);
});
