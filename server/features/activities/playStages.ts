/*
 * Pays chips in stages for the hands played in a day. The tally supplies the progress,
 * stagedRewards keeps the order of the stages and pays them, and the routes only pass on the
 * results.
 */
import { PerPeriod } from '../../accounts/PerPeriod';
import { Tally } from '../../accounts/Tally';
import { ActivityType, activityPicture, Flag, PLAY_STAGES } from '../../content/activities';
import { dayOf, spanOfWeek } from '../../days';
import { route } from '../../web/route';
import type { Services } from '../Feature';
import type { Activity } from './Activity';
import { stagedRewards } from './stagedRewards';

/** Chips for the first hands of a day, in three stages. */
export function playStages(services: Services): Activity {
  const { accounts, clock } = services;
  const today = () => dayOf(clock);
  const tally = new Tally(services, today);
  // Stages paid and hands counted share the day as key, so both start over together; with
  // different periods, a stage could stay paid or be paid twice for the same hands.
  const { isDue, state, claim } = stagedRewards({
    accounts,
    rows: PLAY_STAGES,
    paid: new PerPeriod(today, () => ({ stages: 0 })),
    // Hands are not used up: those that reached one stage count towards the next.
    isReached: (player, { hands }) => tally.count(player, 'hands') >= hands,
  });
  return {
    entry: {
      activityId: 4,
      type: ActivityType.PANEL,
      name: 'Bonus Main',
      iconType: Flag.HOT,
      descPic: activityPicture('play-stages'),
    },
    isDue,
    routes: {
      'time_hand/info': route({}, (player) => {
        const { from, to } = spanOfWeek(clock);
        return {
          playCount: tally.count(player, 'hands'),
          startActivityTime: from,
          endActivityTime: to,
          ...state(player),
        };
      }),
      'time_hand/getReward': route({}, claim),
    },
  };
}
