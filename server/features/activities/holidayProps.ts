/*
 * Runs a seasonal collecting game: hands played during the season may put food into a player's
 * basket, and a full goal is traded for a treasure box. The hand watcher fills the basket,
 * status() derives a stage's state from it, and the reward route takes the food out again. Baskets
 * are keyed by the start of the season, and span() decides whether the activity runs.
 */
import { ErrorCode } from '../../../src/protocol/errorCode';
import { pick } from '../../../src/shared/random';
import { PerPeriod } from '../../accounts/PerPeriod';
import { ActivityType, activityPicture, Flag } from '../../content/activities';
import { HOLIDAY_PROPS, HOLIDAY_RULES, HOLIDAY_SEASON, HOLIDAY_STAGES } from '../../content/holidayProps';
import type { Account } from '../../contract';
import { spanOfSeason } from '../../days';
import { whole } from '../../web/fields';
import { refuseUnless, route } from '../../web/route';
import type { Services } from '../Feature';
import { TableMessage } from '../tableMessages';
import type { Activity } from './Activity';

/** Part of the hands after which a player finds something at his seat. */
const LUCK = 0.7;
/** First he wants to see what the hand has brought him. */
const RESULT_SEEN = 5000;
const Status = { LOCKED: 0, READY: 1, CLAIMED: 2 } as const;

interface Basket {
  props: Record<number, number>;
  claimed: Set<number>;
}

/** At the feast players find food at the tables and hand it in for treasure boxes. */
export function holidayProps({ accounts, tables, clock, random }: Services): Activity {
  const span = () => spanOfSeason(clock, HOLIDAY_SEASON);
  // Props start at 0 because the watcher counts with ++, which would turn a missing entry into
  // NaN. Outside a season the key falls back to 0.
  const baskets = new PerPeriod(
    () => span()?.from ?? 0,
    (): Basket => ({ props: Object.fromEntries(HOLIDAY_PROPS.map((id) => [id, 0])), claimed: new Set() }),
  );

  // The claim is looked up first, since handing in food can leave the counts below the goal of a
  // stage already paid.
  const status = (player: Account, stageId: number) => {
    const { props, claimed } = baskets.of(player);
    if (claimed.has(stageId)) return Status.CLAIMED;
    const isEnough = Object.entries(HOLIDAY_STAGES[stageId]!.goal).every(([id, count]) => props[Number(id)]! >= count);
    return isEnough ? Status.READY : Status.LOCKED;
  };
  const isDue = (player: Account) =>
    span() !== undefined && Object.keys(HOLIDAY_STAGES).some((id) => status(player, Number(id)) === Status.READY);

  accounts.watchHands((player) => {
    // With LUCK at 0.7 a roll of 0.69 finds something and 0.7 does not. Bots and hands outside the
    // season return before any roll.
    if (player.isBot || !span() || random() >= LUCK) return;
    const propId = pick(HOLIDAY_PROPS, random);
    baskets.of(player).props[propId]!++;
    const find = { type: TableMessage.HOLIDAY_PROP, uid: player.uid, propId, count: 1 };
    // The food is counted at once, only the news waits. The seat is looked up after the delay, so
    // nothing is broadcast if the player has no seat by then.
    clock.after(RESULT_SEEN, () => tables.seatOf(player.uid)?.broadcast(find));
  });

  return {
    entry: {
      activityId: 34,
      type: ActivityType.PANEL,
      name: 'Semarak Lebaran',
      iconType: Flag.NEW,
      descPic: activityPicture('holiday-props'),
    },
    isOn: () => span() !== undefined,
    isDue,
    switches: () => ({ lasserBairamSwitch: Number(span() !== undefined) }),
    redDots: (player) => ({ lesserBairam: Number(isDue(player)) }),
    routes: {
      'lasser_bairam/info': route({}, (player) => {
        const running = span();
        refuseUnless(running, ErrorCode.ERR_FINISH);
        const stages = Object.entries(HOLIDAY_STAGES).map(([id, { goal, reward }]) => {
          return [id, { status: status(player, Number(id)), goal, reward: JSON.stringify(reward) }];
        });
        return {
          startActivityTime: running.from,
          endActivityTime: running.to,
          stageInfo: Object.fromEntries(stages),
          propQuantity: baskets.of(player).props,
        };
      }),

      'lasser_bairam/getReward': route({ stageId: whole }, (player, { stageId }) => {
        const stage = HOLIDAY_STAGES[stageId];
        refuseUnless(stage && span(), ErrorCode.ERR_NOT_FOUND);
        // Checked before anything is taken, so a refused claim leaves the basket as it was.
        refuseUnless(status(player, stageId) === Status.READY, ErrorCode.ERR_NOT_SATISFY_CONDITION);
        const { props, claimed } = baskets.of(player);
        // The food is used up: 5 held against a goal of 3 leaves 2.
        for (const [id, count] of Object.entries(stage.goal)) props[Number(id)]! -= count;
        claimed.add(stageId);
        accounts.grant(player, stage.reward);
        // Worked out after the deduction, because another stage that was READY may have fallen
        // back to LOCKED.
        const statuses = Object.keys(HOLIDAY_STAGES).map((id) => [id, status(player, Number(id))]);
        return {
          reward: stage.reward,
          stageInfo: Object.fromEntries(statuses),
          redDot: Number(isDue(player)),
          propQuantity: props,
        };
      }),

      'lasser_bairam/ruleInfo': route({}, () => ({
        info: Object.fromEntries(HOLIDAY_RULES.map((rule, i) => [i + 1, rule])),
      })),
    },
  };
}
