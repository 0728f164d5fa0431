/*
 * Runs a rebate for each player who pays for one of the REBATE_PACKS. The purchase day and the set
 * of taken stages are all that is stored; whether the rebate runs and what is due follow from
 * comparing that day with today, so no timer has to close anything. The same check decides whether
 * a pack may be sold.
 */
import { ErrorCode } from '../../src/protocol/errorCode';
import { PerPlayer } from '../accounts/PerPlayer';
import { chipsPicture } from '../content/content';
import { chipsOf, REBATE_PACKS } from '../content/topUps';
import type { Account } from '../contract';
import { dayOf } from '../days';
import { refuseUnless, route } from '../web/route';
import type { Feature, Services } from './Feature';

/** What the second and the third day bring. */
const REBATES = [
  { stage: 'day_two', chips: 10_000_000 },
  { stage: 'day_three', chips: 20_000_000 },
] as const;
const TAKEABLE = 0;
const NOT_NOW = 1;

const millions = (chips: number) => `${chips / 1_000_000}M Chip`;

const offer = {
  goodsInfo: [chipsOf(REBATE_PACKS[0]!), ...REBATES.map(({ chips }) => chips)].map((chips) => ({
    name: millions(chips),
    icon: chipsPicture(chips),
  })),
  orderInfo: REBATE_PACKS,
};

interface Rebate {
  /** The day of the purchase. */
  day: number;
  taken: Set<string>;
}

/** A pack that pays on three days. What isn't taken on its day is gone; then the pack is for sale again. */
export function rebate({ accounts, orders, clock }: Services): Feature {
  // Minus infinity makes daysSince infinite for somebody who never bought: nothing runs and
  // nothing is due.
  const rebates = new PerPlayer((): Rebate => ({ day: Number.NEGATIVE_INFINITY, taken: new Set() }));

  const daysSince = (player: Account) => dayOf(clock) - rebates.of(player).day;
  // A pack bought on day 100 runs through day 102 and can be bought again on day 103.
  const isRunning = (player: Account) => daysSince(player) <= REBATES.length;
  const isTaken = (player: Account, { stage }: (typeof REBATES)[number]) => rebates.of(player).taken.has(stage);
  const isDue = (player: Account) => {
    // On the purchase day the index is -1 and finds nothing; the day after, it is 0, for day_two.
    const today = REBATES[daysSince(player) - 1];
    return today !== undefined && !isTaken(player, today);
  };

  orders.limitSales((player, item) => !REBATE_PACKS.includes(item) || !isRunning(player));
  orders.watchPayments(({ player, item }) => {
    if (!REBATE_PACKS.includes(item)) return;
    // The set has to be new, or stages taken in an earlier round would count as taken in this one.
    Object.assign(rebates.of(player), { day: dayOf(clock), taken: new Set() });
    // a second pack would take the place of the first
    orders.withdraw(player, REBATE_PACKS);
  });

  return {
    switches: () => ({ rebatePaySet: 1 }),
    redDots: (player) => ({ rebatePaySet: Number(isDue(player)) }),
    routes: {
      'rebate_pay_set/info': route({}, (player) => {
        if (!isRunning(player)) return offer;
        // On the purchase day the index would be -1, and slice(-1) would start at the last rebate,
        // hence the floor of 0. Once today's is taken, the next day's is shown.
        const next = REBATES.slice(Math.max(0, daysSince(player) - 1)).find((one) => !isTaken(player, one));
        return {
          status: isDue(player) ? TAKEABLE : NOT_NOW,
          ...(next && { stage: next.stage, name: millions(next.chips) }),
        };
      }),

      'rebate_pay_set/getReward': route({}, (player) => {
        refuseUnless(isDue(player), ErrorCode.ERR_REWARD_END);
        const { stage, chips } = REBATES[daysSince(player) - 1]!;
        // Marked as taken before the chips are added, so a second request is no longer due.
        rebates.of(player).taken.add(stage);
        accounts.addChips(player.uid, chips);
        return { chips };
      }),
    },
  };
}
