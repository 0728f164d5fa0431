/*
 * Pays chips for each day in a row on which a player signs in, and a prize on top once seven days
 * are full. Each handler first takes the player's record through open, which resets a broken or
 * finished week, and only then judges what is due. Collecting the seventh day makes the week prize
 * claimable; it is collected by a request of its own to the same route.
 */
import { ErrorCode } from '../../src/protocol/errorCode';
import { PerPlayer } from '../accounts/PerPlayer';
import type { Account } from '../contract';
import { dayOf, isOver } from '../days';
import { optional, whole } from '../web/fields';
import { refuseUnless, route } from '../web/route';
import type { Feature, Services } from './Feature';

const REWARDS = [100_000, 150_000, 200_000, 300_000, 400_000, 500_000, 1_000_000];
const WHOLE_WEEK = { chips: 1_500_000, magic: 20 };

const Status = { NOT_YET: 0, CLAIMABLE: 1, COLLECTED: 2 } as const;

interface Record {
  totalDays: number;
  /** Days in a row of the week that runs, 0 to 7. */
  streak: number;
  /**
   * The dayOf number of the last collected day, 0 before the first.
   */
  lastDay: number;
  weekPrize: number;
}

/** Chips for coming back day after day; a day left out starts the week anew. */
export function dailySignIn({ accounts, clock }: Services): Feature {
  const records = new PerPlayer((): Record => ({ totalDays: 0, streak: 0, lastDay: 0, weekPrize: Status.NOT_YET }));

  const today = () => dayOf(clock);

  const open = (player: Account): Record => {
    const own = records.of(player);
    const away = today() - own.lastDay;
    // With a streak of 3 and lastDay 100, day 101 gives away = 1 and the streak goes on, while day
    // 102 gives 2 and starts anew. After a seventh day, the very next day is enough.
    const isNewWeek = away > 1 || (away > 0 && own.streak === REWARDS.length);
    // a prize that was earned waits for its owner, and the next week with it
    if (isNewWeek && own.weekPrize !== Status.CLAIMABLE) {
      Object.assign(own, { streak: 0, weekPrize: Status.NOT_YET });
    }
    return own;
  };

  // A full streak is not due even on a later day: while the week prize waits, the streak stays at
  // 7 and REWARDS has no entry for it.
  const isDue = ({ lastDay, streak }: Record) => isOver(lastDay, today()) && streak < REWARDS.length;
  const isAnythingDue = (own: Record) => isDue(own) || own.weekPrize === Status.CLAIMABLE;

  const collectWeek = (player: Account, own: Record) => {
    refuseUnless(own.weekPrize === Status.CLAIMABLE, ErrorCode.ERR_REWARD_END);
    own.weekPrize = Status.COLLECTED;
    accounts.grant(player, WHOLE_WEEK);
    return { prize: WHOLE_WEEK };
  };

  const collectDay = (player: Account, own: Record) => {
    refuseUnless(isDue(own), ErrorCode.ERR_REWARD_END);
    // The streak is the index before it is raised: a streak of 2 pays REWARDS[2], 200,000, for the
    // third day.
    const chips = REWARDS[own.streak]!;
    own.streak++;
    own.totalDays++;
    own.lastDay = today();
    if (own.streak === REWARDS.length) own.weekPrize = Status.CLAIMABLE;
    accounts.addChips(player.uid, chips);
    return { prize: { chips }, contPrize: { status: own.weekPrize } };
  };

  return {
    userRecord: (player) => ({ signIn: { status: isAnythingDue(open(player)) ? Status.CLAIMABLE : Status.COLLECTED } }),
    routes: {
      'sign_in/list': route({}, (player) => {
        const own = open(player);
        const isOpen = isDue(own);
        // With a streak of 2 and today not yet collected, days 0 and 1 are collected, day 2 is
        // claimable and the rest are not yet; curDay is then 3.
        const statusOf = (day: number) => {
          if (day < own.streak) return Status.COLLECTED;
          return day === own.streak && isOpen ? Status.CLAIMABLE : Status.NOT_YET;
        };
        return {
          totalDays: own.totalDays,
          curDay: isOpen ? own.streak + 1 : own.streak,
          contPrize: { status: own.weekPrize },
          prizeInfo: REWARDS.map((chips, day) => ({ status: statusOf(day), reward: { chips } })),
        };
      }),
      'sign_in/getAward': route({ isContPrize: optional(whole, 0) }, (player, { isContPrize }) =>
        (isContPrize ? collectWeek : collectDay)(player, open(player)),
      ),
    },
  };
}
