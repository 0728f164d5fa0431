/*
 * Turns the hands of a day into prayers, each drawing a weighted prize, and opens chip boxes along
 * the way. Prayers made, boxes opened and the last ten-fold result sit in one record per player
 * and day, while left() compares it with the tally. The spin route spends prayers and grants
 * prizes; the box route depends on the number made but spends none.
 */
import { ErrorCode } from '../../../src/protocol/errorCode';
import { pickWeighted } from '../../../src/shared/random';
import { PerPeriod } from '../../accounts/PerPeriod';
import { Tally } from '../../accounts/Tally';
import { ActivityType, activityPicture, Flag } from '../../content/activities';
import { PRAYER_BOXES, PRAYER_CELLS, PRAYER_SEASON, PRAYERS, type PrayerPrize } from '../../content/prayerDraw';
import type { Account } from '../../contract';
import { dayOf, spanOfSeason } from '../../days';
import { whole } from '../../web/fields';
import { refuseUnless, route } from '../../web/route';
import type { Services } from '../Feature';
import type { Activity } from './Activity';

const PRAYER_LIT = 35;
const MANY = 10;
const SECONDS_A_DAY = 86_400;

interface Day {
  made: number;
  boxes: Set<number>;
  /** What the last ten prayers at once have brought, and whether the player knows. */
  last: { reward: PrayerPrize }[];
  /**
   * Starts as true, since without a ten-fold prayer there is no result to be seen.
   */
  hasSeenLast: boolean;
}

/** Hands played become prayers for a good new year; each brings something. */
export function prayerDraw(services: Services): Activity {
  const { accounts, giftBags, pushes, clock, random } = services;
  const today = () => dayOf(clock);
  const tally = new Tally(services, today);
  const days = new PerPeriod(today, (): Day => ({ made: 0, boxes: new Set(), last: [], hasSeenLast: true }));
  const span = () => spanOfSeason(clock, PRAYER_SEASON);

  // If a prayer took 5 hands, 23 hands would earn 4. Hands beyond PRAYERS.most prayers bring
  // nothing more that day.
  const earned = (player: Account) => Math.min(PRAYERS.most, Math.floor(tally.count(player, 'hands') / PRAYERS.hands));
  const left = (player: Account) => (span() ? earned(player) - days.of(player).made : 0);

  /** The next prayer counts: a box can be opened right before the one it is named after. */
  const isReached = (player: Account, box: (typeof PRAYER_BOXES)[number]) => days.of(player).made + 1 >= box.prayers;

  // boxStatus is one flat list of pairs, threshold then opened or not: boxes at 5 and 10 with the
  // first one opened give 5, 1, 10, 0.
  const state = (player: Account) => ({
    canUseTimes: left(player),
    hasGotTimes: days.of(player).made,
    boxStatus: PRAYER_BOXES.flatMap(({ prayers }, i) => [prayers, Number(days.of(player).boxes.has(i))]),
  });

  // Gifts are split off because they go into the gift bag with a term of their own; the rest of
  // the prize goes to the account.
  const grant = (player: Account, { gift: gifts = [], ...prize }: PrayerPrize) => {
    accounts.grant(player, prize);
    for (const { giftId, validTime } of gifts) {
      // validTime is in seconds and the bag takes days: 604,800 becomes 7.
      giftBags.add(player, { giftId, days: validTime / SECONDS_A_DAY });
      // The newest gift becomes the player's current one; with several in a prize the last wins.
      player.giftId = giftId;
    }
  };

  tally.watch((player) => {
    // True just on the hand that completes a prayer, so the push is not repeated with every hand
    // in between.
    const isNew = tally.count(player, 'hands') % PRAYERS.hands === 0;
    if (isNew && left(player) > 0) pushes.toUser(player.uid, PRAYER_LIT, {});
  });

  return {
    entry: {
      activityId: 23,
      type: ActivityType.PICTURE,
      name: 'Malam Berkah',
      iconType: Flag.HOT,
      descPic: activityPicture('prayer-draw'),
      btnType: 'green',
      btnLabel: 'Buka',
      btnX: 0,
      btnY: -176,
    },
    isOn: () => span() !== undefined,
    isDue: (player) => left(player) > 0,
    switches: () => ({ newYearPray: Number(span() !== undefined) }),
    redDots: (player) => ({ newYearPray: Number(left(player) > 0) }),
    routes: {
      'activity_new_year_pray/info': route({}, (player) => {
        const running = span();
        refuseUnless(running, ErrorCode.ERR_NOT_FOUND);
        // With nothing in last, the spread further down gets 0 and adds no lastResult to the
        // reply.
        const { last, hasSeenLast } = days.of(player);
        return {
          startActivityTime: running.from,
          endActivityTime: running.to,
          boxChips: Object.fromEntries(PRAYER_BOXES.map(({ chips }, i) => [i + 1, chips])),
          info: {
            ...state(player),
            item: PRAYER_CELLS.map(({ reward }) => reward),
            baseCount: PRAYERS.hands,
            playCount: tally.count(player, 'hands'),
            hasSeeResult: Number(hasSeenLast),
            ...(last.length && { lastResult: last }),
          },
        };
      }),

      'activity_new_year_pray/spin': route({ count: whole }, (player, { count }) => {
        refuseUnless(count === 1 || count === MANY, ErrorCode.ERR_PARAM);
        refuseUnless(left(player) >= count, ErrorCode.ERR_NOT_ENOUGH);
        const day = days.of(player);
        // The prayers are spent before the prizes are drawn, so the state sent back already lacks
        // them.
        day.made += count;
        const won = Array.from({ length: count }, () => pickWeighted(PRAYER_CELLS, random));
        // Only ten at once are remembered, and marked unseen until the player reports otherwise; a
        // single prayer leaves an earlier result in place.
        if (count === MANY) Object.assign(day, { last: won.map(({ reward }) => ({ reward })), hasSeenLast: false });
        for (const { reward } of won) grant(player, reward);
        return { info: state(player), reward: won.map(({ index, reward }) => ({ index, reward })) };
      }),

      'activity_new_year_pray/boxChips': route({ index: whole }, (player, { index }) => {
        // The client counts boxes from 1, the list and the set from 0: index 1 means
        // PRAYER_BOXES[0], and index 0 finds no box and is refused.
        const box = PRAYER_BOXES[index - 1];
        const { boxes } = days.of(player);
        refuseUnless(box && span() && isReached(player, box) && !boxes.has(index - 1), ErrorCode.ERR_RE_LOGIN);
        // Noted before paying; the check above then refuses a second opening that day.
        boxes.add(index - 1);
        accounts.addChips(player.uid, box.chips);
        return { chips: box.chips };
      }),

      'activity_new_year_pray/hasSee': route({}, (player) => {
        days.of(player).hasSeenLast = true;
        return {};
      }),
    },
  };
}
