import { expect, test } from 'vitest';
import { ludraGame } from '../../server/tables/ludra/ludraGame';
import { startOperator } from '../../server/testing/startOperator';
import { TableGuest } from '../../server/testing/TableGuest';
import {
  afterDiscard,
  afterPass,
  afterSpeak,
  type HandState,
  handOfSnapshot,
  startedHand,
} from '../../src/games/ludra/rules/HandState';
import { LudraProtocol as Packets } from '../../src/protocol/games/ludra';

const at = <T extends { timeStamp: number }>(record: T) => ({ ...record, countStartTime: record.timeStamp });

/** A hand as the client keeps it, from one packet of the server to the next. */
function follow(hand: HandState | undefined, command: number, body: Uint8Array): HandState | undefined {
  if (command === Packets.EVT_BROADCAST_GAME_START.command) {
    return startedHand(Packets.EVT_BROADCAST_GAME_START.read(body).record!);
  }
  if (command === Packets.EVT_BROADCAST_GAME_OVER.command || !hand) return undefined;
  if (command === Packets.EVT_BROADCAST_SPEAK.command) {
    return afterSpeak(hand, at(Packets.EVT_BROADCAST_SPEAK.read(body).record!));
  }
  if (command === Packets.EVT_BROADCAST_DISCARD.command) {
    return afterDiscard(hand, Packets.EVT_BROADCAST_DISCARD.read(body).record!);
  }
  if (command === Packets.EVT_BROADCAST_PASS.command) {
    return afterPass(hand, Packets.EVT_BROADCAST_PASS.read(body).record!);
  }
  return hand;
}

const inSeatOrder = (hand?: HandState) =>
  hand && { ...hand, players: [...hand.players].sort((a, b) => a.seatId - b.seatId) };

test.each([1901, 2301])('a Ludra hand in room %i is the same from events and from a snapshot', (classId) => {
  const { clock, signIn } = startOperator({ games: [ludraGame] });
  const ani = new TableGuest(signIn('ani'), 'zq', Packets, { classId }).enter();
  let hand: HandState | undefined;
  let compared = 0;
  for (let i = 0; i < 300; i++) {
    clock.advance(770);
    for (const { command, body } of ani.news()) hand = follow(hand, command, body);
    ani.say(Packets.EVT_CLI_HOME_FORE, { loginKey: ani.player.loginKey });
    ani.say(Packets.EVT_CLI_CANCEL_TRUST, {});
    expect(inSeatOrder(handOfSnapshot(at(ani.last(Packets.EVT_SVR_LOGIN_SUCC)!)))).toEqual(inSeatOrder(hand));
    if (hand?.chain.length) compared++;
  }
  expect(compared).toBeGreaterThan(50);
});
