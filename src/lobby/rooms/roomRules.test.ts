import { expect, test } from 'vitest';
import type { SeatedGame } from '../../protocol/gameFacts';
import { recommendedRoom, roomsOf, roomTerms } from './roomRules';
import type { Room, RoomListReply } from './TableListInfo';

const room = (values: Partial<Room>): Room => ({
  ...{
    classId: 0,
    tid: 0,
    blind: 0,
    forbiddenPlayChips: 0,
    minBuyin: 0,
    maxBuyin: 0,
    smallBlind: 0,
    bigBlind: 0,
    pot: 0,
  },
  ...{ online: '0', minBlindRate: 0, ...values },
});
const list = (stakes: number[], more: Partial<RoomListReply> = {}): RoomListReply => ({
  online: [{ info: stakes.map((blind) => room({ blind, minBuyin: blind * 2 })) }],
  ...more,
});
const STAKES = [100, 500, 1000, 5000, 10_000, 50_000];

test.each<[string, SeatedGame, RoomListReply, number, number | undefined]>([
  ['the highest stake that fits four times', 'ludra', list(STAKES), 10_000, 1000],
  ['at Orvel the entry amount counts', 'orvel', list(STAKES), 10_000, 1000],
  ['nobody who is too poor is led anywhere', 'vindle', list(STAKES), 399, undefined],
  ['the server knows better', 'korrin', list(STAKES, { recommendedTableId: '0' }), 10_000, 100],
  ['a choice outside the list marks nothing', 'korrin', list(STAKES, { recommendedTableId: '9' }), 10_000, undefined],
  ['-1 is no choice', 'korrin', list(STAKES, { recommendedTableId: '-1' }), 400, 100],
  ['rooms without a stake are never marked', 'ludra', list([0, 0]), 10_000, undefined],
])('%s', (_, game, reply, chips, marked) => {
  expect(recommendedRoom(game, reply, chips)?.blind).toBe(marked);
});

test('a room may ask for more than four stakes', () => {
  const reply = { online: [{ info: [room({ blind: 100 }), room({ blind: 200, minBlindRate: 20 })] }] };
  expect(recommendedRoom('ludra', reply, 3999)?.blind).toBe(100);
  expect(recommendedRoom('ludra', reply, 4000)?.blind).toBe(200);
});

test('more rooms than places, or none at all, do no harm', () => {
  expect(roomsOf(list([1, 2, 3, 4, 5, 6, 7]))).toHaveLength(6);
  expect(roomsOf({ online: [] })).toEqual([]);
});

test.each<[SeatedGame, string]>([
  ['ludra', 'Minimal 5K'],
  ['korrin', 'Maksimal 1.5M'],
  ['orvel', 'SB/BB 250/500'],
])('%s tells what one needs', (game, terms) => {
  const some = room({ forbiddenPlayChips: 5000, maxBuyin: 1_500_000, smallBlind: 250, bigBlind: 500 });
  expect(roomTerms(game, some, { least: 'Minimal {}', most: 'Maksimal {}' })).toBe(terms);
});
