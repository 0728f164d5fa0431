/*
 * Turns hands played during a season into draws from a weighted ring of prizes. The tally and the
 * record of draws made share the day as their key, and left() is the difference between what the
 * hands earned and what was drawn. The spin route uses up a draw, picks the prize and hands it
 * over in two steps, so that the result is not visible too early.
 */
import { ErrorCode } from '../../../src/protocol/errorCode';
import { pickWeighted } from '../../../src/shared/random';
import { PerPeriod } from '../../accounts/PerPeriod';
import { Tally } from '../../accounts/Tally';
import { ActivityType, activityPicture, Flag } from '../../content/activities';
import { HANDS_A_DRAW, PLAY_DRAW_CELLS, PLAY_DRAW_SEASON } from '../../content/playAndDraw';
import type { Account } from '../../contract';
import { dayOf, spanOfSeason } from '../../days';
import { refuseUnless, route } from '../../web/route';
import type { Services } from '../Feature';
import type { Activity } from './Activity';

/** The balance or a new level would give the prize away while the light still runs. */
const RUNNING = 5000;

/** Every few hands of a day bring a draw from a ring of prizes. */
export function playAndDraw(services: Services): Activity {
  const { accounts, clock, random } = services;
  const today = () => dayOf(clock);
  const tally = new Tally(services, today);
  const draws = new PerPeriod(today, () => ({ made: 0 }));
  const span = () => spanOfSeason(clock, PLAY_DRAW_SEASON);
  // Only full sets of hands count: if a draw took 5 hands, 12 hands would earn 2, and with one
  // made 1 is left. Outside the season it is 0.
  const left = (player: Account) =>
    span() ? Math.floor(tally.count(player, 'hands') / HANDS_A_DRAW) - draws.of(player).made : 0;

  return {
    entry: {
      activityId: 21,
      type: ActivityType.PANEL,
      name: 'Main & Putar',
      iconType: Flag.NEW,
      descPic: activityPicture('play-and-draw'),
    },
    isOn: () => span() !== undefined,
    isDue: (player) => left(player) > 0,
    routes: {
      'activity_game_guide/info': route({}, (player) => {
        const running = span();
        refuseUnless(running, ErrorCode.ERR_FINISH);
        return {
          startActivityTime: running.from,
          endActivityTime: running.to,
          info: {
            item: PLAY_DRAW_CELLS.map(({ reward }) => reward),
            playCount: tally.count(player, 'hands'),
            hasGotTimes: draws.of(player).made,
            canUseTimes: left(player),
          },
        };
      }),

      'activity_game_guide/spin': route({}, (player) => {
        refuseUnless(left(player) > 0, ErrorCode.ERR_NOT_ENOUGH);
        // Counted before the prize is picked, so the canUseTimes sent back already lacks this
        // draw.
        draws.of(player).made++;
        const { index, reward } = pickWeighted(PLAY_DRAW_CELLS, random);
        const { chips = 0, exp, magic = 0 } = reward;
        // Chips are booked at once but silently; the reply itself tells the client what was won.
        accounts.addChips(player.uid, chips, { silent: true });
        accounts.grant(player, { magic });
        // Only exp waits for RUNNING, as it could bring a new level; the reply lists it although
        // it is not yet credited.
        clock.after(RUNNING, () => accounts.grant(player, { exp }));
        const canUseTimes = left(player);
        return {
          index,
          reward,
          info: { hasGotTimes: draws.of(player).made, canUseTimes, btnStatus: Number(canUseTimes > 0) },
        };
      }),
    },
  };
}
