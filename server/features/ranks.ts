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

/** Everybody who has something to show, the best first. Who was here first keeps his place when another draws level. */
const inOrder = (rows: readonly Row[]): Row[] =>
  rows.filter((row) => row.value > 0).sort((a, b) => b.value - a.value || a.player.uid - b.player.uid);

/** The world's richest. */
function wealth({ accounts, regulars }: Services): Row[] {
  const everybody = [...accounts.humans, ...regulars.all.map(({ player }) => player)];
  return inOrder(everybody.map((player) => ({ player, value: player.chips })));
}

/** The player's place among the richest, for his card; 0 when the list ends before him. */
export function wealthRank(services: Services, player: Account): number {
  const place = wealth(services).findIndex((row) => row.player === player);
  return place < LENGTH ? place + 1 : 0;
}

/** The world's richest, and who won most this week. */
export function ranks(services: Services): Feature {
  const { accounts, regulars, visits, presence } = services;
  const lists: Record<'wealth' | 'uptrend', () => Row[]> = {
    wealth: () => wealth(services),
    uptrend: () =>
      inOrder([
        ...accounts.humans.map((player) => ({ player, value: visits.wonThisWeek(player.uid) })),
        ...regulars.all.map(({ player, wonThisWeek }) => ({ player, value: wonThisWeek })),
      ]),
  };

  return {
    routes: {
      'rank/list': route({ type: oneOf('wealth', 'uptrend') }, (player, { type }) => {
        const ranked = lists[type]();
        const place = ranked.findIndex((row) => row.player === player);
        const value = ranked[place]?.value ?? 0;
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
