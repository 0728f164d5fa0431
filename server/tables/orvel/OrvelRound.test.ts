import { beforeEach, expect, test } from 'vitest';
import type { Packet } from '../../../src/protocol';
import { ErrorCode } from '../../../src/protocol/errorCode';
import { OrvelProtocol as P } from '../../../src/protocol/games/orvel';
import { OrvelGameStatus, OrvelPlayerStatus } from '../../../src/protocol/games/orvelCodes';
import { roomsOf } from '../../rooms';
import { startOperator } from '../../testing/startOperator';
import type { Member } from '../Member';
import { SPEAK_TIME } from './OrvelRound';
import { OrvelTable } from './OrvelTable';

const names = new Map(Object.values(P).map(({ command, name }) => [command, name]));
const room = roomsOf('orvel')[0]!;

/** Two players, both listening; what the first one hears is kept with its time. */
let table: OrvelTable;
let members: Member[];
let heard: { at: number; command: number; body: Uint8Array }[];
let clock: ReturnType<typeof startOperator>['clock'];

beforeEach(() => {
  const { operator, signIn, clock: time } = startOperator();
  const { world } = operator;
  clock = time;
  heard = [];
  table = new OrvelTable(world, { gameType: 'orvel', tid: 1, room, seatCount: 7, company: [2, 2] });
  members = ['first', 'second'].map((name, i) => {
    const send = (command: number, body: Uint8Array) => heard.push({ at: clock.now(), command, body });
    return table.join(world.accounts.byUid(signIn(name).uid)!, { send: i ? () => {} : send, close: () => {} }, true);
  });
  clock.advance(3000);
});

const say = <Written>(packet: Packet<unknown, Written>, record: Written, player = speaker()) =>
  table.receive(player, packet.command, packet.write(record));
const last = <Read>(packet: Packet<Read, never>) =>
  packet.read(heard.findLast(({ command }) => command === packet.command)!.body).record!;
const speaker = () => members.find((member) => member.uid === last(P.ORVEL_BROADCAST_SPEAK).uid)!;
const check = () => say(P.ORVEL_CLI_CHECK, {});
const call = () => say(P.ORVEL_CLI_CALL, {});
const raise = (betChips: number) => say(P.ORVEL_CLI_RAISE, { betChips });
const advance = (seconds: number) => clock.advance(Math.round(seconds * 1000));

/** Seconds since the hand began, and what was heard then. */
function timeline(): [number, string][] {
  const start = heard.findIndex(({ command }) => command === P.ORVEL_BROADCAST_GAME_START.command);
  return heard
    .slice(start)
    .map(({ at, command }) => [(at - heard[start]!.at) / 1000, names.get(command)!.replace('ORVEL_BROADCAST_', '')]);
}

test('a hand takes the time that the clients need to show it', () => {
  advance(1.2);
  call();
  check();
  for (const shown of [2.2 + 2.5, 0.6 + 1.6, 0.6 + 1.6]) {
    advance(shown);
    check();
    check();
  }
  advance(0.6 + 2 + 6.4);
  expect(timeline()).toEqual([
    [0, 'GAME_START'],
    [1.2, 'SPEAK'],
    [1.2, 'CALL'],
    [1.2, 'SPEAK'],
    [1.2, 'CHECK'],
    [1.2, 'POT'],
    [3.4, 'DEAL_FLOP'],
    [5.9, 'SPEAK'],
    [5.9, 'CHECK'],
    [5.9, 'SPEAK'],
    [5.9, 'CHECK'],
    [5.9, 'POT'],
    [6.5, 'DEAL_TURN'],
    [8.1, 'SPEAK'],
    [8.1, 'CHECK'],
    [8.1, 'SPEAK'],
    [8.1, 'CHECK'],
    [8.1, 'POT'],
    [8.7, 'DEAL_RIVER'],
    [10.3, 'SPEAK'],
    [10.3, 'CHECK'],
    [10.3, 'SPEAK'],
    [10.3, 'CHECK'],
    [10.3, 'POT'],
    [10.9, 'COMPARE_HAND_CARD'],
    [12.9, 'GAME_OVER'],
    [19.3, 'GAME_START'],
  ]);
});

test('with all chips in, the hands open first and the cards fall one after the other', () => {
  advance(1.2);
  raise(last(P.ORVEL_BROADCAST_SPEAK).maxBet);
  expect(last(P.ORVEL_BROADCAST_RAISE)).toMatchObject({ betType: 2, seatChips: 0 });
  call();
  const [leaver] = members as [Member];
  const { chips } = leaver.account;
  advance(2.3);
  table.leave(leaver, ErrorCode.LOGOUT_NORMAL);
  heard.splice(
    0,
    heard.length,
    ...heard.slice(heard.findIndex(({ command }) => command === P.ORVEL_BROADCAST_POT.command)),
  );
  expect(heard.map(({ command }) => names.get(command))).toEqual([
    'ORVEL_BROADCAST_POT',
    'ORVEL_BROADCAST_COMPARE_HAND_CARD',
    'ORVEL_BROADCAST_LOGOUT_SUCC',
  ]);
  expect(last(P.ORVEL_BROADCAST_COMPARE_HAND_CARD).players.map((player) => player.cards?.length)).toEqual([2, 2]);
  expect(chips).toBeLessThan(20_000_000);
});
