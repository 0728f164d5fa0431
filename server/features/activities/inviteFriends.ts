/*
 * Pays chips in stages for friends who joined by invitation: the count comes from invitations,
 * while stagedRewards decides what is due and pays it.
 */
import { PerPlayer } from '../../accounts/PerPlayer';
import { ActivityType, activityPicture, Flag } from '../../content/activities';
import { INVITATION_STAGES } from '../../content/invitations';
import { route } from '../../web/route';
import type { Services } from '../Feature';
import type { Activity } from './Activity';
import { stagedRewards } from './stagedRewards';

/** Chips for the first friends who come with the player's code. */
export function inviteFriends({ accounts, invitations }: Services): Activity {
  // The number of stages paid is kept per player and not per period, so a stage is not earned anew
  // each day or week.
  const { isDue, state, claim } = stagedRewards({
    accounts,
    rows: INVITATION_STAGES,
    paid: new PerPlayer(() => ({ stages: 0 })),
    // Friends are compared, not used up, so the same ones count towards later stages too.
    isReached: (player, { friends }) => invitations.countOf(player) >= friends,
  });
  return {
    entry: {
      activityId: 1,
      type: ActivityType.PANEL,
      name: 'Ajak Teman',
      iconType: Flag.NONE,
      descPic: activityPicture('invite-friends'),
    },
    isDue,
    routes: {
      'invite_activity/info': route({}, (player) => ({
        inviteCount: invitations.countOf(player),
        ...state(player),
      })),
      'invite_activity/getReward': route({}, claim),
    },
  };
}
