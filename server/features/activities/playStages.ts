import { ErrorCode } from '../../../src/protocol/errorCode';
import { PerPeriod } from '../../accounts/PerPeriod';
import { Tally } from '../../accounts/Tally';
import { ActivityType, activityPicture, Flag, PLAY_STAGES } from '../../content/activities';
import type { Account } from '../../contract';
import { dayOf, spanOfWeek } from '../../days';
import { refuseUnless, route } from '../../web/route';
import type { Services } from '../Feature';
import type { Activity } from './Activity';

const Stage = { AHEAD: 0, REACHED: 1, PAID: 2 } as const;
const Button = { PLAY: 0, CLAIM: 1, FINISHED: 2 } as const;

/** Chips for the first hands of a day, in three stages. */
export function playStages(services: Services): Activity {
  const { accounts, clock } = services;
  const today = () => dayOf(clock);
  const tally = new Tally(services, today);
  const paid = new PerPeriod(today, () => ({ stages: 0 }));

  const stages = (player: Account) => {
    const hands = tally.count(player, 'hands');
    return PLAY_STAGES.map((stage, i) => {
      if (i < paid.of(player).stages) return Stage.PAID;
      return hands >= stage.hands ? Stage.REACHED : Stage.AHEAD;
    });
  };
  const isDue = (player: Account) => stages(player).includes(Stage.REACHED);
  const state = (player: Account) => {
    const isFinished = paid.of(player).stages === PLAY_STAGES.length;
    return {
      btnStatus: isDue(player) ? Button.CLAIM : isFinished ? Button.FINISHED : Button.PLAY,
      rewardStatus: stages(player),
    };
  };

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
      'time_hand/getReward': route({}, (player) => {
        refuseUnless(isDue(player), ErrorCode.ERR_REWARD_END);
        const prize = PLAY_STAGES[paid.of(player).stages++]!.reward;
        accounts.grant(player, prize);
        return { prize, ...state(player) };
      }),
    },
  };
}
