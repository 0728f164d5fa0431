/*
 * Lets players spend the hands of a week on boxes of different price, each giving one of its
 * rewards. Hands are not deducted from the tally; a second record holds what was spent, and left()
 * subtracts one from the other. Both must use the same week as key, or old spending would be set
 * against new hands.
 */
import { ErrorCode } from '../../../src/protocol/errorCode';
import { pick } from '../../../src/shared/random';
import { PerPeriod } from '../../accounts/PerPeriod';
import { Tally } from '../../accounts/Tally';
import { ActivityType, activityPicture, Flag, PLAY_BOXES } from '../../content/activities';
import type { Account } from '../../contract';
import { spanOfWeek, weekOf } from '../../days';
import { text } from '../../web/fields';
import { refuseUnless, route } from '../../web/route';
import type { Services } from '../Feature';
import type { Activity } from './Activity';

/**
 * Shown to the player. Its promise that unused hands lapse after Sunday holds because the tally
 * and the spent hands are both kept by week.
 */
const RULES =
  'Setiap set yang Anda mainkan minggu ini bisa dipakai untuk membuka peti. ' +
  'Tekan lama sebuah peti untuk melihat isinya: satu di antaranya jadi milik Anda. ' +
  'Set yang belum dipakai sampai Minggu malam akan hangus.';

/** Every hand of the week counts towards a box; the dearer the better. */
export function playBoxes(services: Services): Activity {
  const { accounts, clock, random } = services;
  const week = () => weekOf(clock);
  const tally = new Tally(services, week);
  const spent = new PerPeriod(week, () => ({ hands: 0 }));
  // 30 hands played and one box of 20 opened leave 10.
  const left = (player: Account) => tally.count(player, 'hands') - spent.of(player).hands;

  return {
    entry: {
      activityId: 5,
      type: ActivityType.PANEL,
      name: 'Peti Harta',
      iconType: Flag.NEW,
      descPic: activityPicture('play-boxes'),
    },
    // Due as soon as the hands left pay for at least one box, whichever is cheapest.
    isDue: (player) => PLAY_BOXES.some(({ hands }) => left(player) >= hands),
    routes: {
      'box_entr/info': route({}, (player) => {
        const { from, to } = spanOfWeek(clock);
        return {
          count: left(player),
          startActivityTime: from,
          endActivityTime: to,
          describe: RULES,
          box_detail: PLAY_BOXES.map(({ type, hands, rewards }) => {
            return { type, consume: hands, reward: JSON.stringify(rewards), playNow: 'zq' };
          }),
        };
      }),
      'box_entr/open': route({ type: text }, (player, { type }) => {
        const box = PLAY_BOXES.find((known) => known.type === type);
        refuseUnless(box, ErrorCode.ERR_NOT_FOUND);
        refuseUnless(left(player) >= box.hands, ErrorCode.ERR_NOT_ENOUGH);
        // The price is booked before the reward is granted, so the count and the box states below
        // are those after paying.
        spent.of(player).hands += box.hands;
        const reward = pick(box.rewards, random);
        accounts.grant(player, reward);
        const count = left(player);
        // One opening can put other boxes out of reach, so the reply says for each whether it can
        // still be paid for.
        const canOpen = PLAY_BOXES.map(({ type: name, hands }) => [name, Number(count >= hands)]);
        return { count, reward, status: Object.fromEntries(canOpen) };
      }),
    },
  };
}
