/*
 * Checks that the rank a player is told matches his row in the list, even among equals, and that
 * no winnings mean no place.
 */
import { expect, test } from 'vitest';
import { startOperator } from '../testing/startOperator';

interface Ranking {
  data: { uid: number; value: number }[];
  my_info: { rank: number; value: number };
}

test.each(['wealth', 'uptrend'])(
  'everybody finds himself at his place of "%s", also when others have as much',
  (type) => {
    const { signIn, operator } = startOperator();
    const players = [signIn('a'), signIn('b'), signIn('c')];
    const { accounts, visits } = operator.world;
    for (const { uid } of players) {
      // Adding the difference brings each player to exactly 5 billion, whatever he started with,
      // so all three are level.
      accounts.addChips(uid, 5_000_000_000 - accounts.byUid(uid)!.chips);
      visits.end(uid, 'zq', { winChips: 600_000_000, playCount: 3, playTime: 60 });
    }
    const rankings = players.map((player) => player.post('rank/list', { type, rank: 'world' }) as unknown as Ranking);
    for (const [i, { data, my_info }] of rankings.entries()) {
      expect(data.map(({ value }) => value)).toEqual(data.map(({ value }) => value).sort((a, b) => b - a));
      // Ranks count from 1, so rank 2 is data[1]. Comparing the uid catches a rank that belongs to
      // an equal.
      expect(data[my_info.rank - 1]).toMatchObject({ uid: players[i]!.uid, value: my_info.value });
    }
  },
);

test('who has won nothing yet has no place among the winners', () => {
  const player = startOperator().signIn('a');
  expect(player.post('rank/list', { type: 'uptrend' })).toMatchObject({ my_info: { rank: -1, value: 0 } });
  expect(player.post('rank/list', { type: 'wealth' })).not.toMatchObject({ my_info: { rank: -1 } });
});
