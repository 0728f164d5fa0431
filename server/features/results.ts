import { route } from '../web/route';
import type { Feature, Services } from './Feature';
import { gameType } from './gameType';
import { playerLooks } from './playerCard';

const WINNERS = 20;

/** What players won: the card after a visit to a table and the list of the week's winners. */
export function results({ regulars, visits, relief, clock }: Services): Feature {
  return {
    routes: {
      'table/winNotice': route({ gameType }, ({ uid }, { gameType: game }) => {
        // He is back in the lobby; what he was offered at the table closed with it.
        relief.lookAfter(uid);
        const visit = visits.takeLast(uid, game) ?? { winChips: 0, playCount: 0, playTime: 0 };
        return { ...visit, time: Math.floor(clock.now() / 1000) };
      }),

      'table/weeklyRank': route({ gameType }, (player, { gameType: game }) => {
        const winChips = Math.max(0, visits.wonThisWeek(player.uid, game));
        const everyWeek = regulars.all.map(({ player, wonThisWeek }) => ({ player, winChips: wonThisWeek }));
        const rows = [...everyWeek, ...(winChips > 0 ? [{ player, winChips }] : [])]
          .sort((a, b) => b.winChips - a.winChips)
          .map((row, i) => ({ ...playerLooks(row.player), winChips: row.winChips, rank: i + 1 }));
        const own = rows.find(({ uid }) => uid === player.uid);
        return { rank: rows.slice(0, WINNERS), user: own ?? { ...playerLooks(player), winChips, rank: -1 } };
      }),
    },
  };
}
