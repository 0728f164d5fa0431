import type { TimerId } from '../../src/shared/clock';
import { PerPeriod } from '../accounts/PerPeriod';
import { PerPlayer } from '../accounts/PerPlayer';
import { chipsPicture, goodsPicture } from '../content/content';
import { LIMITED_PACK } from '../content/topUps';
import type { Account } from '../contract';
import { dayOf } from '../days';
import { route } from '../web/route';
import type { Feature, Services } from './Feature';

/** The offer comes with this hand of the day. */
const HAND = 5;
const LASTS = 30 * 60 * 1000;
const Push = { BEGINS: 51, ENDS: 52 } as const;

const goodsInfo = [
  { name: '20M Chip', icon: chipsPicture(LIMITED_PACK.chips) },
  { name: '15 Emoji', icon: goodsPicture('magic') },
  { name: '3 Speaker', icon: goodsPicture('speaker') },
];

/** A pack for less that appears in the middle of an evening, once a day, and is gone after half an hour. */
export function limitedOffer({ accounts, orders, pushes, clock }: Services): Feature {
  const today = new PerPeriod(
    () => dayOf(clock),
    () => ({ hands: 0 }),
  );
  const offers = new PerPlayer((): { endsAt: number; timer?: TimerId } => ({ endsAt: 0 }));

  const secondsLeft = (player: Account) => Math.max(0, Math.ceil((offers.of(player).endsAt - clock.now()) / 1000));

  const begin = (player: Account) => {
    const offer = offers.of(player);
    // yesterday's may still run
    clock.clear(offer.timer);
    const timer = clock.after(LASTS, () => end(player));
    Object.assign(offer, { endsAt: clock.now() + LASTS, timer });
    pushes.toUser(player.uid, Push.BEGINS, { leftTime: secondsLeft(player) });
  };

  const end = (player: Account) => {
    const offer = offers.of(player);
    clock.clear(offer.timer);
    offer.endsAt = 0;
    pushes.toUser(player.uid, Push.ENDS, {});
  };

  accounts.watchHands((player) => {
    if (!player.isBot && ++today.of(player).hands === HAND) begin(player);
  });
  orders.limitSales((player, item) => item !== LIMITED_PACK || secondsLeft(player) > 0);
  orders.watchPayments(({ player, item }) => {
    if (item === LIMITED_PACK) end(player);
  });

  return {
    userRecord: (player) => ({ limitPaySetLeftTime: secondsLeft(player) }),
    routes: {
      'pay_order/limitPaySet': route({}, (player) => {
        const leftTime = secondsLeft(player);
        return leftTime ? { leftTime, goodsInfo, payOrderInfo: [LIMITED_PACK] } : { leftTime };
      }),
    },
  };
}
