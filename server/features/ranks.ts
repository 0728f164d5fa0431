import type { Place } from '../accounts/Presence';
import type { Account } from '../contract';
import { oneOf } from '../web/fields';
import { route } from '../web/route';
import type { Feature, Services } from './Feature';
import { playerLooks } from './playerCard';

const LENGTH = 100;
const STATUS: Record<Place, number> = { away: 0, lobby: 1, table: 2 };

interface Row {
  player: Account;
  value: number;
}

/** The world's richest, and who won most this week. */
export function ranks({ accounts, regulars, visits, presence }: Services): Feature {
  const rows: Record<'wealth' | 'uptrend', () => Row[]> = {
    wealth: () => [...accounts.humans, ...regulars.all.map(({ player }) => player)].map(byChips),
    uptrend: () => [
      ...accounts.humans.map((player) => ({ player, value: visits.wonThisWeek(player.uid) })),
      ...regulars.all.map(({ player, wonThisWeek }) => ({ player, value: wonThisWeek })),
    ],
  };

  return {
    routes: {
      'rank/list': route({ type: oneOf('wealth', 'uptrend') }, (player, { type }) => {
        const all = rows[type]();
        const value = all.find((row) => row.player === player)?.value ?? 0;
        // who was here first keeps his place when another draws level
        const ranked = all
          .filter((row) => row.value > 0)
          .sort((a, b) => b.value - a.value || a.player.uid - b.player.uid);
        const place = ranked.findIndex((row) => row.player === player);
        return {
          data: ranked.slice(0, LENGTH).map((row) => ({
            ...playerLooks(row.player),
            value: row.value,
            status: STATUS[presence.of(row.player)],
          })),
          my_info: { rank: place < 0 ? -1 : place + 1, value },
        };
      }),
    },
  };
}

const byChips = (player: Account): Row => ({ player, value: player.chips });
