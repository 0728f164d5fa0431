import type { Account } from '../../contract';
import type { Stakes } from '../../rules/hundred/BetBook';
import { totalOf } from '../../rules/hundred/BetBook';
import type { Settled } from '../../rules/hundred/settle';
import type { Seat } from '../Member';

const CHAMPIONS = 3;

/** A region's result, by name for those who have a chair and in one sum for the rest. */
export function resultOf({ results }: Settled, seats: readonly Seat[]) {
  const players = seats.flatMap(({ account: { uid }, seatId }) => {
    const winChips = results.get(uid);
    return winChips === undefined ? [] : [{ uid, seatId, winChips }];
  });
  const winChips = totalOf(results);
  return { winChips, lookerWinChips: winChips - players.reduce((sum, player) => sum + player.winChips, 0), players };
}

/** What the round brought to everybody on a chair who took part. */
export function paidTo(seats: readonly Seat[], regions: readonly Settled[]) {
  const all = sumUp(regions.map(({ results }) => results));
  return seats.flatMap(({ account: { uid, chips }, seatId }) => {
    const winChips = all.get(uid);
    return winChips === undefined ? [] : [{ uid, seatId, winChips, userChips: chips }];
  });
}

/**
 * Shares in the jackpot, as `paidTo` tells results: his chips are those after it. Who gets none is named, too, or nobody
 * would see it open for those without a chair.
 */
export function sharedWith(seats: readonly Seat[], shares: Stakes) {
  const pots = seats.map(({ account: { uid, chips } }) => {
    const winChips = shares.get(uid) ?? 0;
    return { uid, winChips, userChips: chips + winChips };
  });
  return { pots, lookerWinChips: totalOf(shares) - pots.reduce((sum, { winChips }) => sum + winChips, 0) };
}

/** Who won most, with his looks. */
export function champions(won: Stakes, byUid: (uid: number) => Account | undefined) {
  return [...won]
    .filter(([, winChips]) => winChips > 0)
    .sort(([, a], [, b]) => b - a)
    .slice(0, CHAMPIONS)
    .map(([uid, winChips]) => {
      const { name, gender, picture } = byUid(uid)!;
      return { uid, winChips, userName: name, gender, pic: picture, spic: picture };
    });
}

export function sumUp(parts: readonly Stakes[]): Stakes {
  const sum = new Map<number, number>();
  for (const part of parts) for (const [uid, chips] of part) sum.set(uid, (sum.get(uid) ?? 0) + chips);
  return sum;
}
