import { PerPlayer } from '../../accounts/PerPlayer';
import { NOTICES } from '../../content/activities';
import type { Account } from '../../contract';
import { whole } from '../../web/fields';
import { route } from '../../web/route';
import type { Feature, Services } from '../Feature';
import { holidayProps } from './holidayProps';
import { inviteFriends } from './inviteFriends';
import { playAndDraw } from './playAndDraw';
import { playBoxes } from './playBoxes';
import { playStages } from './playStages';
import { pointPlay } from './pointPlay';
import { prayerDraw } from './prayerDraw';
import { snowFair } from './snowFair';
import { weeklyTasks } from './weeklyTasks';

const ACTIVITIES = [
  playStages,
  prayerDraw,
  holidayProps,
  snowFair,
  playAndDraw,
  playBoxes,
  pointPlay,
  weeklyTasks,
  inviteFriends,
];

/** Number of the message that lights the activity center's red dot. */
const ACTIVITY_LIT = 14;

/** Everything that goes on at present: what is to be won, and the news. */
export function activityCenter(services: Services): Feature {
  const activities = ACTIVITIES.map((create) => create(services));
  const entries = () => [...activities.filter(({ isOn }) => !isOn || isOn()).map(({ entry }) => entry), ...NOTICES];
  const readNews = new PerPlayer(() => new Set<number>());

  const hasDot = (player: Account, id: number) => {
    const activity = activities.find(({ entry }) => entry.activityId === id);
    return Number(activity ? activity.isDue(player) : !readNews.of(player).has(id));
  };

  /** Whoever has just taken a reward may have earned the next one: so nothing is remembered of what was told. */
  const tellNews = (player: Account) => {
    if (player.isBot) return;
    for (const { entry, isDue } of activities) {
      if (isDue(player)) services.pushes.toUser(player.uid, ACTIVITY_LIT, { id: entry.activityId });
    }
  };
  // the activities have counted the hand by now
  services.accounts.watchHands(tellNews);
  services.invitations.watch(tellNews);

  return {
    switches: (player) => Object.assign({}, ...activities.map(({ switches }) => switches?.(player))),
    redDots: (player) => ({
      activityCenter: Number(entries().some(({ activityId }) => hasDot(player, activityId))),
      ...Object.assign({}, ...activities.map(({ redDots }) => redDots?.(player))),
    }),
    routes: {
      'activity_center/list': route({}, (player) => ({
        info: entries().map((entry) => ({ ...entry, redDot: hasDot(player, entry.activityId) })),
      })),
      'activity_center/setShow': route({ activityId: whole }, (player, { activityId }) => {
        readNews.of(player).add(activityId);
        return { activityId, redDot: hasDot(player, activityId) };
      }),
      ...Object.assign({}, ...activities.map(({ routes }) => routes)),
    },
  };
}
