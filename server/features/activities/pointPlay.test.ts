import { expect, test } from 'vitest';
import { startOperator, type TestPlayer } from '../../testing/startOperator';

const WEEK = 7 * 24 * 3600 * 1000;

test('points count until the week ends; then prizes come by mail, once, and all begin anew', () => {
  const { operator, clock, signIn } = startOperator();
  const play = ({ uid }: TestPlayer, hands: number, hasWon: boolean) => {
    for (let i = 0; i < hands; i++) operator.world.accounts.noteHand(uid, { gameType: 'zq', hasWon, won: 0 });
  };
  const prizes = (player: TestPlayer) =>
    (player.post('mail/list', { type: 1 })['info'] as { content: string }[]).filter(({ content }) =>
      content.includes('Poin Main'),
    );
  const [best, keen, lazy] = [signIn('a'), signIn('b'), signIn('c')];
  play(best, 400, true);
  play(keen, 70, false);
  play(lazy, 69, false);
  const { rank, user } = best.post('activity_point_play/more') as unknown as Record<'rank' | 'user', never>;
  expect(rank[0]).toMatchObject({ uid: best.uid, rank: 1, point: 12_000 });
  expect(user).toMatchObject({ rank: 1, playCount: 400, difference: 0 });

  clock.advance(WEEK);
  expect(lazy.post('activity_point_play/info')).toMatchObject({ user: { rank: -1, point: 0 } });
  best.post('activity_point_play/info');
  expect([best, keen, lazy].map((player) => prizes(player).length)).toEqual([1, 1, 0]);
  expect(prizes(best)[0]!.content).toContain('<300000000>');
  expect(prizes(keen)[0]!.content).toContain('<2000000>');
});
