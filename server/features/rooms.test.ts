/*
 * Tests how players find tables, return to one they left open, and read the results of a visit.
 * Where the room list or the visits alone matter, the operator starts without games; where a real
 * table is needed, a BenchGame is plugged in, whose table 31 belongs to "zq".
 */
import { expect, test } from 'vitest';
import { ErrorCode } from '../../src/protocol/errorCode';
import { tableTypes } from '../../src/protocol/gameFacts';
import { BenchGame } from '../testing/BenchGame';
import { startOperator } from '../testing/startOperator';

test.each([
  ['zq', tableTypes.LUDRA_NORMAL],
  ['zq', tableTypes.LUDRA_DOUBLE],
  ['vindle', tableTypes.VINDLE_DOUBLE],
  ['korrin', ''],
  ['orvel', ''],
  ['korrinHundred', tableTypes.KORRIN_HUNDRED],
])('the list of %s %s begins with a room for a new player', (gameType, tableType) => {
  const player = startOperator({ games: [] }).signIn('a');
  const reply = player.post('table/lobby', { gameType, tableType });
  const { info } = (reply['online'] as { info: { forbiddenPlayChips: number }[] }[])[0]!;
  // The player has to own more than the first room's bar, or he couldn't enter it.
  expect(info[0]!.forbiddenPlayChips).toBeLessThan(player.user['chips'] as number);
});

// Number() would read "0x1F", "3.1e1" and " 31" all as 31, so these rows prove that the text
// itself is checked first.
test.each([
  ['31', 0],
  ['32', ErrorCode.ERR_NOT_FOUND],
  ['0x1F', ErrorCode.ERR_NOT_FOUND],
  ['3.1e1', ErrorCode.ERR_NOT_FOUND],
  [' 31', ErrorCode.ERR_NOT_FOUND],
])('searching table "%s" answers %i', (tid, ret) => {
  const player = startOperator({ games: [new BenchGame().plugIn] }).signIn('a');
  expect(player.post('table/searchRoom', { gameType: 'zq', tid, type: 16, edition: 1 }).ret).toBe(ret);
});

test('who still sits at a table is led back there', () => {
  const game = new BenchGame();
  const { signIn } = startOperator({ games: [game.plugIn] });
  const player = signIn('a');
  expect(player.post('users/onlineInfo')).toEqual({ ret: 0 });
  // Putting the uid on the bench seats the player; before that, the answer held nothing but ret.
  game.bench.push(player.uid);
  const online = { svrType: 'zq', tid: 31, classId: 1901 };
  expect(player.post('users/onlineInfo')).toMatchObject({ online });
  expect(signIn('a').user).toMatchObject({ online });
});

test('a visit is told once, and counts for the week', () => {
  const { operator, signIn } = startOperator({ games: [] });
  const player = signIn('a');
  operator.world.visits.end(player.uid, 'korrin', { winChips: 2e9, playCount: 3, playTime: 90 });
  expect(player.post('table/winNotice', { gameType: 'korrin' })).toMatchObject({ winChips: 2e9, playCount: 3 });
  // The first notice took the visit away, so the second reports zeros.
  expect(player.post('table/winNotice', { gameType: 'korrin' })).toMatchObject({ winChips: 0 });
  expect(player.post('table/weeklyRank', { gameType: 'korrin' })).toMatchObject({ user: { rank: 1, winChips: 2e9 } });
  // A loss counts as 0 and gets no row. The 2e9 won at "korrin" doesn't show here, as each game
  // has its own week.
  operator.world.visits.end(player.uid, 'orvel', { winChips: -2e9, playCount: 3, playTime: 90 });
  expect(player.post('table/weeklyRank', { gameType: 'orvel' })).toMatchObject({ user: { rank: -1, winChips: 0 } });
});

test('a path that nobody serves is named to the developer', () => {
  const { signIn, log } = startOperator();
  expect(signIn('a').post('no/such').ret).toBe(ErrorCode.ERR_NOT_SUPPORT);
  // Comparing the whole log also proves that nothing else was written to it.
  expect(log).toEqual([expect.stringContaining('"no/such"')]);
});
