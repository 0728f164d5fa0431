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

test('with all chips in the hands open first, and who goes then still gets what he wins', () => {
  advance(1.2);
  raise(last(P.ORVEL_BROADCAST_SPEAK).maxBet);
  expect(last(P.ORVEL_BROADCAST_RAISE)).toMatchObject({ betType: 2, seatChips: 0 });
  call();
  const leaver = members[1]!;
  const { chips } = leaver.account;
  advance(2.3);
  table.leave(leaver, ErrorCode.LOGOUT_NORMAL);
  table.sendSnapshot(members[0]!);
  expect(last(P.EVT_SVR_LOGIN_SUCC).players.map((player) => player.cards?.length)).toEqual([2, 2]);

  advance(9.2);
  expect(timeline().slice(6)).toEqual([
    [3.4, 'COMPARE_HAND_CARD'],
    [3.5, 'ORVEL_SVR_LOGIN_SUCC'],
    [5.4, 'DEAL_FLOP'],
    [8.4, 'DEAL_TURN'],
    [10.5, 'DEAL_RIVER'],
    [12.6, 'GAME_OVER'],
    [12.6, 'LOGOUT_SUCC'],
  ]);
  expect(last(P.ORVEL_BROADCAST_DEAL_RIVER).players).toHaveLength(2);
  const { players, pots } = last(P.ORVEL_BROADCAST_GAME_OVER);
  expect(players.map((player) => [player.isFold, player.maxCards.length])).toEqual([
    [0, 5],
    [0, 5],
  ]);
  const won = pots.flatMap((pot) => pot.winners).find((winner) => winner.uid === leaver.uid)?.winChips ?? 0;
  expect(leaver.account.chips).toBe(chips + won);
});

test('a refused bet asks the speaker again; nobody else can do anything', () => {
  advance(1.2);
  const before = heard.length;
  const other = members.find((member) => member !== speaker())!;
  for (const packet of [P.ORVEL_CLI_CHECK, P.ORVEL_CLI_CALL, P.ORVEL_CLI_FOLD, P.ORVEL_CLI_SHOW_CARD]) {
    table.receive(other, packet.command, new Uint8Array());
  }
  table.receive(speaker(), P.ORVEL_CLI_RAISE.command, Uint8Array.of(2, 0));
  expect(heard).toHaveLength(before);

  check();
  for (const chips of [1, room.bigBlind, 1e9]) raise(chips);
  expect(timeline().slice(-4)).toEqual(Array(4).fill([1.2, 'SPEAK']));
});

test('who comes back on his turn finds his cards, his buttons and the time that is left', () => {
  advance(1.2);
  if (speaker() !== members[0]) call();
  const [me] = members as [Member];
  const { minBet, maxBet, canCall, canCheck } = last(P.ORVEL_BROADCAST_SPEAK);
  advance(6);
  table.sendSnapshot(me);
  const snapshot = last(P.EVT_SVR_LOGIN_SUCC);
  expect(snapshot).toMatchObject({
    ...{ tableStatus: OrvelGameStatus.GAME_STATE_HAND_BET, leftTime: SPEAK_TIME - 6, isBetting: 1, pots: [] },
    ...{ selfMinBet: minBet, selfMaxBet: maxBet, selfCanCall: canCall, selfCanCheck: canCheck },
    selfCards: last(P.ORVEL_BROADCAST_GAME_START).cards,
  });
  const [own, other] = [...snapshot.players].sort((a) => (a.uid === me.uid ? -1 : 1));
  expect(own!.playStatus).toBe(OrvelPlayerStatus.SPEAKING);
  expect(other).not.toHaveProperty('cards');
  expect(own!.seatChips + own!.userChips).toBe(me.account.chips);
});

test('who lets three turns pass is sent away, and his buttons work until then', () => {
  const sleeper = members[0]!;
  for (let turns = 0; turns < 3; ) {
    advance(0.1);
    if (heard.at(-1)?.command !== P.ORVEL_BROADCAST_SPEAK.command) continue;
    if (speaker() !== sleeper) call();
    else {
      advance(SPEAK_TIME);
      expect(speaker()).toBe(sleeper);
      advance(0.5);
      turns++;
    }
  }
  expect(last(P.EVT_BROADCAST_LOGOUT_SUCC)).toMatchObject({ uid: sleeper.uid, reason: ErrorCode.LOGOUT_TIMEOUT_OP });
});

test('after a hand its players can show what they held, once', () => {
  advance(1.2);
  say(P.ORVEL_CLI_FOLD, {});
  const { cards } = last(P.ORVEL_BROADCAST_GAME_START);
  const shown = { playId: '', uid: 0, seatId: 1, cards: [{ card: 0x4e, cardNumber: 1 }] };
  say(P.ORVEL_CLI_SHOW_CARD, shown, members[0]!);
  say(P.ORVEL_CLI_SHOW_CARD, shown, members[0]!);
  expect(timeline().filter(([, name]) => name === 'SHOW_CARD')).toHaveLength(1);
  expect(last(P.ORVEL_BROADCAST_SHOW_CARD)).toMatchObject({
    uid: members[0]!.uid,
    cards: cards!.map((card, i) => ({ card, cardNumber: i + 1 })),
  });
});

test.each([
  ['is filled up from his purse', true, 100 * room.bigBlind],
  ['stays empty if he wants it so', false, undefined],
])('a seat that lost its chips %s', (_name, refillsSeat, buyInChips) => {
  const [me] = members as [Member];
  me.refillsSeat = refillsSeat;
  advance(1.2);
  say(P.ORVEL_CLI_FOLD, {});
  me.seat!.chips = 0;
  advance(8);
  expect(me.seat === undefined).toBe(!refillsSeat);
  const wasFilled = heard.some(({ command }) => command === P.ORVEL_BROADCAST_BUY_IN_CHIPS.command);
  expect(wasFilled ? last(P.ORVEL_BROADCAST_BUY_IN_CHIPS).buyInChips : undefined).toBe(buyInChips);
});
