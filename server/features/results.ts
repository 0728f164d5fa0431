import type { Account } from '../contract';
import { route } from '../web/route';
import type { Feature, Services } from './Feature';
import { gameType } from './gameType';

const REGULARS = 20;
const BEST_WEEK = 900_000_000;

/** What players won: the card after a visit to a table and the list of the week's winners. */
export function results({ accounts, visits, relief, clock, random }: Services): Feature {
  let regulars: { player: Account; winChips: number }[] | undefined;

  /** People who are there every week, so that the list has somebody to beat. */
  const inventRegulars = () =>
    Array.from({ length: REGULARS }, (_, place) => {
      const winChips = Math.round((BEST_WEEK / (place + 1) ** 1.6) * (0.9 + 0.1 * random()));
      return { player: accounts.createBot(winChips), winChips };
    });

  return {
    routes: {
      'table/winNotice': route({ gameType }, ({ uid }, { gameType: game }) => {
        // He is back in the lobby; what he was offered at the table closed with it.
        relief.lookAfter(uid);
        const visit = visits.takeLast(uid, game) ?? { winChips: 0, playCount: 0, playTime: 0 };
        return { ...visit, time: Math.floor(clock.now() / 1000) };
      }),

      'table/weeklyRank': route({ gameType }, (player, { gameType: game }) => {
        regulars ??= inventRegulars();
        const winChips = visits.wonThisWeek(player.uid, game);
        const rows = [...regulars, ...(winChips > 0 ? [{ player, winChips }] : [])]
          .sort((a, b) => b.winChips - a.winChips)
          .map((row, rank) => ({ ...describe(row.player), winChips: row.winChips, rank }));
        const own = rows.find(({ uid }) => uid === player.uid);
        return { rank: rows.slice(0, REGULARS), user: own ?? { ...describe(player), winChips, rank: -1 } };
      }),
    },
  };
}

function describe({ uid, name, gender, picture }: Account) {
  return { uid, name, gender, sPic: picture };
}
