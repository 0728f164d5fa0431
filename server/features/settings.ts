/*
 * Keeps one record of settings per player, which goes out with the user record and through the
 * info route. An edit changes that record in place, so later reads show it.
 */
import { PerPlayer } from '../accounts/PerPlayer';
import { route } from '../web/route';
import type { Feature } from './Feature';

const DEFAULTS = {
  volume: 60,
  sound: 1,
  vibrate: 1,
  music: 1,
  slotsSound: 1,
  autoBuy: 1,
  autoSeat: 1,
  autoBuyinMax: 0,
};
type Name = keyof typeof DEFAULTS;

/** Sound, music and table habits, kept for every device the player uses. */
export function settings(): Feature {
  // The copy matters: with DEFAULTS itself, one player's edit would change everybody's settings.
  const kept = new PerPlayer(() => ({ ...DEFAULTS }));
  return {
    userRecord: (player) => ({ settingInfo: kept.of(player) }),
    routes: {
      'setting/info': route({}, (player) => kept.of(player)),
      'setting/edit': route({}, (player, _, { form = {} }) => {
        const own = kept.of(player);
        // Goes through the known names, so other fields in the form are dropped.
        for (const name of Object.keys(DEFAULTS) as Name[]) {
          // A missing field parses to NaN, fails both comparisons and leaves the old value. A
          // volume of 45 is stored, 130 is ignored.
          const value = Number.parseFloat(form[name] ?? '');
          if (value >= 0 && value <= 100) own[name] = value;
        }
        return {};
      }),
    },
  };
}
