import { describe, expect, it } from 'vitest';
import { VindleProtocol as P } from './vindle';

const OWN = 7;
const text = (words: string) => [0, words.length + 1, ...new TextEncoder().encode(words), 0];
const u32 = (value: number) => [0, 0, 0, value];
const u64 = (value: number) => [0, 0, 0, 0, ...u32(value)];

/** Bodies as they travel, worked out by hand. */
const samples = {
  'log in: the server always picks the table': [
    P.EVT_CLI_LOGIN,
    {
      ...{ uid: OWN, loginKey: 'k', version: '1', processKey: 3, tid: 9, password: '', systemSelect: 1 },
      ...{ tableType: 2, tableLevel: 0, classId: 5, blind: 0 },
    },
    [...u32(7), ...text('k'), ...text('1'), ...u32(3), ...u32(9), ...text(''), 1, 2, 0, ...u32(5), ...u64(0)],
  ],
  'the turn of somebody else ends after the seat': [P.BROADCAST_SPEAK, { uid: 8, seatId: 2 }, [...u32(8), 3]],
  'the own turn counts the cards that may call, even none': [
    P.BROADCAST_SPEAK,
    { uid: OWN, seatId: 0, callCount: 0, callCards: [] },
    [...u32(7), 1, 0],
  ],
  'the own take': [
    P.BROADCAST_USER_TAKE,
    {
      ...{ uid: OWN, seatId: 0, leftCardCount: 30, card: 0x18, cardCount: 2, cardType: 0, taem: 16 },
      ...{ multiSetCount: 1, multiSet: [[0x18, 0x28]], suggest: [0x18, 0x28], handCards: [0x18, 0x28] },
    },
    [...u32(7), 1, 30, 0x18, 2, 0, 16, 1, 2, 0x18, 0x28, 2, 0x18, 0x28, 2, 0x18, 0x28],
  ],
  'a discard ends with the odds for everybody': [
    P.BROADCAST_DISCARD,
    { uid: 8, seatId: 1, cardCount: 1, cards: [0x2e], userCardCount: 4, isCall: 1, odds: 120 },
    [...u32(8), 2, 1, 0x2e, 4, 1, ...u32(120)],
  ],
  'who has paid more than he owns is told his debt': [
    P.BROADCAST_CALL_PUNISH,
    {
      ...{ punishChips: 1, callUid: 8, callSeatId: 1, callUserChips: 5 },
      ...{ beCallUid: OWN, beCallSeatId: 0, beCallUserChips: -1, odds: 100 },
    },
    [...u64(1), ...u32(8), 2, ...u64(5), ...u32(7), 1, ...Array(8).fill(255), ...u32(100)],
  ],
} as const;

describe('Vindle packets', () => {
  it.each(Object.entries(samples))('%s', (_, [packet, record, body]) => {
    expect([...packet.write(record as never, OWN)]).toEqual(body);
    expect(packet.read(Uint8Array.from(body), OWN).record).toEqual(record);
  });

  it('a snapshot tells of a player as much as his state and the receiver allow', () => {
    const base = { gender: 'f', exp: 0, userName: '', userChips: 5, pic: '', giftId: 0, trustStatus: 0, vip: 0 };
    const hand = { cardCount: 1, isFlipedCard: 1, cards: [0x18], cardType: 0, taem: 8 };
    const players = [
      { ...base, uid: 1, seatId: 0, playStatus: 1 },
      { ...base, uid: 2, seatId: 1, playStatus: 2, cardCount: 3, isFlipedCard: 0 },
      { ...base, uid: 3, seatId: 2, playStatus: 3, ...hand, callCount: 0, callCards: [] },
      { ...base, uid: 4, seatId: 3, playStatus: 4, ...hand, multiSetCount: 0, multiSet: [], suggest: [0x18] },
    ];
    const body = P.EVT_SVR_LOGIN_SUCC.write({ players, odds: 120 } as never);
    expect(P.EVT_SVR_LOGIN_SUCC.read(body).record).toMatchObject({ players, odds: 120 });
  });
});
