import { expect, test } from 'vitest';
import { OrvelProtocol } from './orvel';
import { OrvelGameStatus, OrvelPlayerStatus } from './orvelCodes';

const hex = (body: Uint8Array) => Buffer.from(body).toString('hex');
const who = { uid: 258, loginKey: 'k', version: '1', processKey: 7, raceId: 0, tablePassword: '0', reserved: 0 };
const WHO = '00000102 0002 6b00 0002 3100 00000007 00000000';

test.each([
  [
    'the named table ends after the choice',
    { ...who, tid: 9, autoSit: 1, autoBuyIn: 0, systemSelect: 0 },
    `${WHO} 00000009 0002 3000 01 00 00 00`,
  ],
  [
    'a room is named without its blind',
    { ...who, tid: 0, autoSit: 1, autoBuyIn: 1, systemSelect: 1, classId: 2401 },
    `${WHO} 00000000 0002 3000 01 01 00 01 00 00 00000961`,
  ],
  [
    'any table',
    { ...who, tid: 0, autoSit: 0, autoBuyIn: 1, systemSelect: 1, classId: 0 },
    `${WHO} 00000000 0002 3000 00 01 00 01 00 00 00000000 0000000000000000`,
  ],
])('a login for %s', (_name, login, expected) => {
  expect(hex(OrvelProtocol.EVT_CLI_LOGIN.write(login))).toBe(expected.replaceAll(' ', ''));
});

const { GAME_STATE_HAND_BET, GAME_STATE_TURN_BET, GAME_STATE_DEAL_RIVER, GAME_STATE_OVER } = OrvelGameStatus;

test.each([
  [GAME_STATE_HAND_BET, [], 40],
  [GAME_STATE_TURN_BET, ['flopCards'], 40],
  [GAME_STATE_DEAL_RIVER, ['flopCards', 'turnCards', 'riverCards'], 40],
  [GAME_STATE_OVER, ['flopCards', 'turnCards', 'riverCards'], undefined],
])('a snapshot in state %i tells the cards and bets there are', (tableStatus, streets, betChips) => {
  const { EVT_SVR_LOGIN_SUCC: snapshot } = OrvelProtocol;
  const player = (seatId: number, playStatus: number, isShowdown: number) => ({
    ...{ uid: seatId + 1, seatId, playStatus, isShowdown, betChips: 40, cards: [0x3e, 0x2e], cardType: 10 },
    ...{ gender: 'f', exp: 1, userName: 'a', pic: '', giftId: 0, seatChips: 100, userChips: 5 },
  });
  const written = {
    ...{
      tableStatus,
      flopCards: [0x12, 0x13, 0x14],
      turnCards: [0x15],
      riverCards: [0x16],
      playId: '1',
      bankerSeatId: 2,
    },
    players: [player(0, OrvelPlayerStatus.CALL, 1), player(1, OrvelPlayerStatus.NON_PLAY, 0), player(6, 3, 0)],
    selfCards: [0x4e, 0x4d],
    isBetting: 1,
    selfMinBet: 80,
    pots: [{ potChips: 120, userCount: 2 }],
  };
  const { record } = snapshot.read(snapshot.write(written as never));
  expect(Object.keys(record!).filter((name) => name.endsWith('Cards') && name !== 'selfCards')).toEqual(streets);
  expect(record!.players.map((entry) => entry.betChips)).toEqual([betChips, undefined, betChips]);
  expect(record!.players[0]!.cards).toEqual(betChips ? [0x3e, 0x2e] : undefined);
  expect(record!.players[2]).not.toHaveProperty('cards');
  expect(record).toMatchObject({ selfCards: [0x4e, 0x4d], selfMinBet: 80, pots: [{ potChips: 120 }] });
});
