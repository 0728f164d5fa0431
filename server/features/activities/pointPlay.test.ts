/*
 * Checks the weekly points race through the operator: ranking, payment by mail at the end of the
 * week, and the distance to a paid place.
 */
import { expect, test } from 'vitest';
import { startOperator, type TestPlayer } from '../../testing/startOperator';

const DAY = 24 * 3600 * 1000;
const WEEK = 7 * DAY;

test('points count until the week ends; then prizes come by mail, once, and all begin anew', () => {
  const { operator, clock, signIn } = startOperator();
  // Hands are reported straight to the accounts, so no table has to be played.
  const play = ({ uid }: TestPlayer, hands: number, hasWon: boolean) => {
    for (let i = 0; i < hands; i++) operator.world.accounts.noteHand(uid, { gameType: 'zq', hasWon, won: 0 });
  };
  // Other mails may lie in the same box, so prizes are recognised by the name of the race in their
  // text.
  const prizes = (player: TestPlayer) =>
    (player.post('mail/list', { type: 1 })['info'] as { content: string }[]).filter(({ content }) =>
      content.includes('Raja Poin'),
    );
  const [best, keen, lazy] = [signIn('a'), signIn('b'), signIn('c')];
  // 400 won hands make 12,000 points, 30 each. That is above the 9000 a regular can reach, so
  // first place does not depend on the moment.
  play(best, 400, true);
  play(keen, 70, false);
  // One hand fewer than the 70 that still earn a prize below, so this player must get no mail.
  play(lazy, 69, false);
  const { rank, user } = best.post('activity_point_play/more') as unknown as Record<'rank' | 'user', never>;
  expect(rank[0]).toMatchObject({ uid: best.uid, rank: 1, point: 12_000 });
  expect(user).toMatchObject({ rank: 1, playCount: 400, difference: 0 });

  clock.advance(WEEK);
  expect([best, keen, lazy].map((player) => prizes(player).length)).toEqual([1, 1, 0]);
  expect(prizes(best)[0]!.content).toContain('<300000000>');
  expect(prizes(keen)[0]!.content).toContain('<2000000>');
  expect(lazy.post('activity_point_play/info')).toMatchObject({ user: { rank: -1, point: 0 } });
});

test('whoever is far behind sees what he lacks for a place that is paid, and what his hands bring anyway', () => {
  const { operator, clock, signIn } = startOperator();
  const player = signIn('a');
  // Regulars gain points as the week passes, which puts them ahead of the 700 that 70 lost hands
  // bring.
  clock.advance(5 * DAY);
  for (let i = 0; i < 70; i++) operator.world.accounts.noteHand(player.uid, { gameType: 'zq', hasWon: false, won: 0 });
  const { rank, user } = player.post('activity_point_play/more') as unknown as Record<'rank' | 'user', never>;
  const last = (rank as { point: number }[]).at(-1)!;
  expect(user).toMatchObject({ point: 700, difference: last.point - 700, reword: { chips: 2_000_000 } });
});
