import { beforeEach, expect, test } from 'vitest';
import type { Packet } from '../../../src/protocol';
import { KorrinProtocol } from '../../../src/protocol/games/korrin';
import { KorrinPlayerStatus } from '../../../src/protocol/games/korrinCodes';
import { roomsOf } from '../../rooms';
import { startOperator } from '../../testing/startOperator';
import type { Member } from '../Member';
import { CARD_COUNT_DOWN, SPEAK_TIME } from './KorrinRound';
import { KorrinTable } from './KorrinTable';

const {
  EVT_CLI_RAISE: RAISE,
  EVT_CLI_FOLD: FOLD,
  EVT_CLI_SYN_ARRANGE_CARD: ARRANGE,
  EVT_CLI_CONFIRM_ARRANGE_CARD: CONFIRM,
  EVT_BROADCAST_SPEAK: SPEAK,
  EVT_BROADCAST_GAME_OVER: OVER,
  EVT_SVR_LOGIN_SUCC: SNAPSHOT,
} = KorrinProtocol;
const names = new Map(Object.values(KorrinProtocol).map(({ command, name }) => [command, name]));
const room = roomsOf('korrin')[0]!;
const [CHECK, CALL, RAISING] = [0, 1, 2];

/** Two players, both listening; what the first one hears is kept with its time. */
let table: KorrinTable;
let members: Member[];
let heard: { at: number; command: number; body: Uint8Array }[];
let clock: ReturnType<typeof startOperator>['clock'];

beforeEach(() => {
  const { operator, signIn, clock: time } = startOperator();
  const { world } = operator;
  clock = time;
  heard = [];
  table = new KorrinTable(world, { gameType: 'korrin', tid: 1, room, seatCount: 7, company: [2, 2] });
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
const speaker = () => members.find((member) => member.uid === last(SPEAK).uid)!;
const check = () => say(RAISE, { betType: CHECK!, bet: 0 });
const advance = (seconds: number) => clock.advance(Math.round(seconds * 1000));

/** Seconds since the hand began, and what was heard then. */
function timeline(): [number, string][] {
  const start = heard.findIndex(({ command }) => command === KorrinProtocol.EVT_BROADCAST_GAME_START.command);
  return heard
    .slice(start)
    .map(({ at, command }) => [(at - heard[start]!.at) / 1000, names.get(command)!.replace('EVT_BROADCAST_', '')]);
}

test('a hand takes the time that the clients need to show it', () => {
  advance(3.3);
  check();
  check();
  advance(1.5 + 0.9);
  check();
  check();
  advance(1.5);
  for (const member of members) say(CONFIRM, {}, member);
  advance(3 + 2.5 + 1);
  expect(timeline()).toEqual([
    [0, 'GAME_START'],
    [3.3, 'SPEAK'],
    [3.3, 'RAISE'],
    [3.3, 'SPEAK'],
    [3.3, 'RAISE'],
    [3.3, 'POT'],
    [4.8, 'DEAL'],
    [5.7, 'SPEAK'],
    [5.7, 'RAISE'],
    [5.7, 'SPEAK'],
    [5.7, 'RAISE'],
    [5.7, 'POT'],
    [7.2, 'ARRANGE_COUNT_DOWM'],
    [7.2, 'CONFIRM_ARRANGE_CARD'],
    [7.2, 'CONFIRM_ARRANGE_CARD'],
    [7.2, 'GAME_OVER'],
    [13.7, 'GAME_START'],
  ]);
});

test('whoever forgets to arrange is waited for as long as his clock runs, and shown at his best', () => {
  advance(3.3);
  check();
  check();
  advance(2.4);
  check();
  check();
  advance(1.5 + CARD_COUNT_DOWN + 0.2);
  expect(timeline().at(-1)![1]).toBe('ARRANGE_COUNT_DOWM');
  advance(0.1);
  expect(last(OVER).players.map((player) => player.cards?.length)).toEqual([4, 4]);
});

test('a refused bet asks the speaker again; nobody else can do anything', () => {
  advance(3.3);
  const before = heard.length;
  const other = members.find((member) => member !== speaker())!;
  say(RAISE, { betType: RAISING!, bet: room.blind }, other);
  say(RAISE, { betType: CALL!, bet: 0 }, other);
  say(FOLD, {}, other);
  say(CONFIRM, {}, other);
  say(ARRANGE, { index: 0, cards: [0x66, 0x66, 0x66] }, other);
  table.receive(speaker(), RAISE.command, Uint8Array.of(2, 0));
  expect(heard).toHaveLength(before);

  for (const bet of [1, room.blind - 1, 1e9]) say(RAISE, { betType: RAISING!, bet });
  expect(timeline().slice(-3)).toEqual(Array(3).fill([3.3, 'SPEAK']));
  advance(SPEAK_TIME + 0.5);
  expect(last(KorrinProtocol.EVT_BROADCAST_TRUST).trustStatus).toBe(1);
});

test('who comes back on his turn finds his tiles, his buttons and his full time', () => {
  advance(3.3);
  if (speaker() !== members[0]) check();
  const [me] = members as [Member];
  const turn = last(SPEAK);
  const { arrangeGroup } = last(KorrinProtocol.EVT_BROADCAST_GAME_START);
  say(ARRANGE, { index: 2, cards: arrangeGroup[2]!.cards }, me);
  advance(10);
  table.sendSnapshot(me);

  const snapshot = last(SNAPSHOT);
  const { minBet, maxBet, canCall, canCheck } = turn;
  expect(snapshot.players.find((player) => player.uid === me.uid)).toMatchObject({
    ...{ minBet, maxBet, canCall, canCheck },
    playStatus: KorrinPlayerStatus.SPEAKING,
    cards: arrangeGroup[2]!.cards,
  });
  expect(snapshot.players.find((player) => player.uid !== me.uid)).not.toHaveProperty('cards');
  expect(snapshot.arrangeGroup.map((group) => group.cards)).toContainEqual(arrangeGroup[0]!.cards);

  advance(10);
  expect(last(SPEAK).uid).toBe(me.uid);
  table.sendSnapshot(me);
  advance(SPEAK_TIME + 0.5 - 10);
  expect(me.seat?.isTrusted).toBe(true);
});

test('a seat that lost its chips is filled up, and given up when the purse is empty too', () => {
  const [me] = members as [Member];
  advance(3.3);
  say(RAISE, { betType: RAISING!, bet: last(SPEAK).maxBet });
  say(FOLD, {});
  me.seat!.chips = 0;
  advance(6.5);
  const added = last(KorrinProtocol.EVT_SVR_AUTO_ADD_CHIPS);
  expect(added).toEqual({ uid: me.uid, buyin: 4 * room.minBuyin });
  expect(me.seat!.chips).toBe(4 * room.minBuyin - room.blind);

  advance(3.3);
  say(FOLD, {});
  me.account.chips = 0;
  advance(6.5);
  expect(me.seat).toBeUndefined();
});
