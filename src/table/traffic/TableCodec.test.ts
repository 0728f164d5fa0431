import { beforeEach, describe, expect, it } from 'vitest';
import { startCore } from '../../../tests/harness/startCore';
import { g } from '../../core/context';
import { type EventName, TableBeanEvent } from '../../core/events';
import { LudraBeanEvent as E } from '../../games/ludra/LudraBeanEvent';
import { ludraCodec } from '../../games/ludra/ludraCodec';
import { tableTypes } from '../../protocol/gameFacts';
import { LudraProtocol as P } from '../../protocol/games/ludra';
import type { ManualClock } from '../../shared/clock';
import type { TableCodec } from './TableCodec';

const EMPTY_TABLE = {
  classId: 1901,
  tid: 40001,
  tableType: tableTypes.LUDRA_NORMAL,
  tableLevel: 0,
  maxSeat: 4,
  minBuyIn: 0,
  blind: 500,
  bankerSeatId: 0,
  speakTime: 12,
  discardTime: 12,
  startCardCount: 7,
  leftCardCount: 0,
  pot: 0,
  players: [],
  outCards: [],
  computeCardCounts: [],
};

let codec: TableCodec;
let clock: ManualClock;
let told: [event: string, data: Record<string, unknown>][];

beforeEach(() => {
  ({ clock } = startCore());
  codec = ludraCodec();
  codec.init();
  told = [];
  for (const event of Object.values(E))
    g.eventCenter.on(event as EventName, (data) => void told.push([event, (data ?? {}) as never]), told);
});

const isReady = (ready: boolean) => g.eventCenter.emit(TableBeanEvent.EVT_TABLE_READY_STATUS, { ready });
const speak = (uid: number, timeStamp = 0) =>
  codec.onPacketReceived(
    P.EVT_BROADCAST_SPEAK.command,
    P.EVT_BROADCAST_SPEAK.write({ uid, seatId: 0, isSelf: 0, timeStamp }),
  );
const snapshot = (times: { timeStamp: number; syncTimeStamp: number }) =>
  codec.onPacketReceived(P.EVT_SVR_LOGIN_SUCC.command, P.EVT_SVR_LOGIN_SUCC.write({ ...EMPTY_TABLE, ...times }));
const speakers = () => told.flatMap(([event, { uid }]) => (event === E.EVT_BROADCAST_SPEAK ? [uid] : []));

describe('events of the table', () => {
  it('wait in their order until the scene is ready, and are lost when it goes', () => {
    speak(1);
    speak(2);
    expect(speakers()).toEqual([]);
    isReady(true);
    speak(3);
    expect(speakers()).toEqual([1, 2, 3]);
    snapshot({ timeStamp: 0, syncTimeStamp: 0 });
    speak(4);
    isReady(false);
    isReady(true);
    expect(speakers()).toEqual([1, 2, 3]);
  });

  it('keep waiting when a new snapshot comes among them', () => {
    speak(1);
    speak(2);
    const onSpeak = () => {
      g.eventCenter.off(E.EVT_BROADCAST_SPEAK, codec);
      snapshot({ timeStamp: 0, syncTimeStamp: 0 });
    };
    g.eventCenter.on(E.EVT_BROADCAST_SPEAK, onSpeak, codec);
    isReady(true);
    expect(speakers()).toEqual([1]);
    isReady(true);
    expect(speakers()).toEqual([1, 2]);
  });

  it('go on during a change of table', () => {
    isReady(true);
    g.tableRoad.leaveFor(() => {});
    snapshot({ timeStamp: 0, syncTimeStamp: 0 });
    speak(1);
    expect(speakers()).toEqual([1]);
  });
});

it.each([
  ['5 s', 5_000, [1, 2]],
  ['a little more', 5_001, [2]],
  ['5 minutes', 300_000, [2]],
  ['longer', 300_001, []],
])('after %s in the background only what still makes sense is heard', (_, away, heard) => {
  isReady(true);
  Object.assign(g, { enterForegroundFlag: true, enterBackTime: 1000, enterForeTime: 1000 + away });
  speak(1);
  snapshot({ timeStamp: 0, syncTimeStamp: 0 });
  isReady(true);
  speak(2);
  expect(speakers()).toEqual(heard);
});

it('tells in its own time when a turn began', () => {
  isReady(true);
  const sent = clock.now();
  g.eventCenter.emit(E.EVT_CLI_REQUEST_HOME_FORE);
  clock.advance(700);
  snapshot({ syncTimeStamp: 5_000_000, timeStamp: 4_998_000 });
  isReady(true);
  clock.advance(10_000);
  speak(1, 5_010_000);
  // none begins after it was told, and who names no time means now
  speak(2, 5_060_000);
  speak(3);
  const now = clock.now();
  expect(told.flatMap(([, data]) => data['countStartTime'] ?? [])).toEqual([sent - 2000, sent + 10_000, now, now]);
});

it('believes that a player has nothing left only where that was told', () => {
  const hear = ({ command }: { command: number }, body: Uint8Array) => {
    codec.onPacketReceived(command, body.subarray(0, -1));
    return g.user.chips;
  };
  const own = { uid: g.user.uid, seatId: 1, seatChips: 0 };
  const sitter = { ...own, gender: 'f', exp: 0, userName: 'Ayu', pic: '', giftId: 0, vip: 0 };
  const payment = { uidWin: 8, seatIdWin: 2, seatChipsWin: 0, userChipsWin: 0, deltaChips: 0, passCount: 1 };
  const pays = (userChips: number) => P.EVT_BROADCAST_PASS.write({ ...own, ...payment, userChips });
  expect(hear(P.EVT_BROADCAST_PASS, pays(5000))).toBe(5000);
  expect(hear(P.EVT_BROADCAST_SIT_DOWN, P.EVT_BROADCAST_SIT_DOWN.write({ ...sitter, userChips: 5000 }))).toBe(5000);
  expect(hear(P.EVT_BROADCAST_PASS, pays(0))).toBe(0);
});
