/*
 * Compares request bodies of the two region-betting tables with hand-made bytes, and sends server
 * packets through write and read. The concern is fields whose presence hangs on an earlier one: a
 * region's number, the table's state or the way a table is chosen. Server packets are written from
 * partial records, so the record read back also shows what the writer filled in.
 */
import { expect, test } from 'vitest';
import { DiceHundredProtocol as Dice, DiceHundredStatus } from './diceHundred';
import { HundredStatus, KorrinHundredProtocol as Korrin } from './korrinHundred';

const hex = (body: Uint8Array) => Buffer.from(body).toString('hex');
const plain = (spaced: string) => spaced.replaceAll(' ', '');

const login = { uid: 258, loginKey: 'k', tid: 9, processKey: 7, autoSit: 1, classId: 2801 };

// A text travels with a two-byte length that includes its closing zero, so 'k' is 0002 6b00. After
// autoSit and systemSelect, the server's choice adds classId 2801 as 00000af1.
test.each([
  ['Korrin counts regions from 1', Korrin.EVT_CLI_RAISE.write({ regionId: 3, betChips: 5 }), '04 0000000000000005'],
  ['dice regions travel as they are', Dice.EVT_CLI_REQ_BET.write({ regionId: 36, betChips: 5 }), '24 0000000000000005'],
  [
    'a dice table of the own choice ends the login',
    Dice.EVT_CLI_REQ_LOGIN.write({ ...login, systemSelect: 0 }),
    '00000102 0002 6b00 00000009 00000007 01 00',
  ],
  [
    'for a dice table of the server’s choice the login says which kind',
    Dice.EVT_CLI_REQ_LOGIN.write({ ...login, systemSelect: 1 }),
    '00000102 0002 6b00 00000009 00000007 01 01 00 00 00000af1',
  ],
])('%s', (_name, body, expected) => {
  expect(hex(body)).toBe(plain(expected));
});

// Region 4 goes from its number straight to the tiles. If writer and reader disagreed on that, the
// lists behind the regions would be read from the wrong bytes.
test('only a region for bets has bets and odds; the banker’s hand has its tiles alone', () => {
  const hand = { cardCount: 4, cards: [0x66, 0x56, 0x01, 0x11], cardType: 1, taemA: 3, taemB: 3 };
  const bets = { odds: -1, winChips: -700, lookerWinChips: -500, potFee: 0, players: [{ uid: 8, winChips: -200 }] };
  const regions = [
    { regionId: 0, playerCount: 1, ...bets, ...hand },
    { regionId: 4, ...hand },
  ];
  const body = Korrin.EVT_BROADCAST_GAME_OVER.write({ potChips: 1, regions, maxWinPlayers: [], players: [] });
  expect(Korrin.EVT_BROADCAST_GAME_OVER.read(body).record).toMatchObject({ potChips: 1, regions, players: [] });
});

test.each([
  [HundredStatus.WAITING, undefined],
  [HundredStatus.BETTING, [{ regionId: 2, totalBet: 9, myBet: 4, cardCount: 0 }]],
])('a Korrin snapshot in state %i tells of bets: %o', (tableStatus, regions) => {
  // The same regions are given for both states, so the state alone decides whether they come back.
  const told = { tableStatus, bets: [1, 5], regions: [{ regionId: 2, totalBet: 9, myBet: 4 }], players: [] };
  const { record } = Korrin.EVT_SVR_LOGIN_SUCC.read(Korrin.EVT_SVR_LOGIN_SUCC.write(told as never));
  expect(record).toMatchObject({ bets: [1, 5], players: [] });
  expect(record!.regions).toEqual(regions);
});

test.each([
  [DiceHundredStatus.SHAKING, undefined],
  [DiceHundredStatus.BETTING, [{ regionId: 36, totalBet: 9, playerCount: 1, players: [{ uid: 8, betChips: 4 }] }]],
])('a dice snapshot in state %i tells of bets: %o', (playStatus, regions) => {
  // No playerCount is given here; the 1 expected after reading was counted from `players` on
  // writing.
  const bets = [{ regionId: 36, totalBet: 9, players: [{ uid: 8, betChips: 4 }] }];
  const told = {
    playStatus,
    regions: bets,
    players: [{ uid: 8 }],
    potInfo: [{ uid: 8 }],
    pot: 77,
    popularRegions: [7],
  };
  const { record } = Dice.EVT_SVR_LOGIN_SUCC.read(Dice.EVT_SVR_LOGIN_SUCC.write(told as never));
  expect(record).toMatchObject({ pot: 77, popularRegions: [7] });
  expect(record!.regions).toEqual(regions);
});
