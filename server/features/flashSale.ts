/*
 * Offers some top-ups in a sale that comes round every four days. Its phase is worked out from the
 * Unix time, so no start is stored. The list and the limit registered with the orders share the
 * same remaining time and the same count per player, so both follow one rule.
 */
import { ErrorCode } from '../../src/protocol/errorCode';
import type { Clock } from '../../src/shared/clock';
import { FLASH_SALE } from '../content/topUps';
import type { Account } from '../contract';
import { refuseUnless, route } from '../web/route';
import type { Feature, Services } from './Feature';

const DAY = 24 * 3600 * 1000;
/** A sale begins every fourth day and lasts three. */
const EVERY = 4 * DAY;
const LASTS = 3 * DAY;

const UNLIMITED = -1;

/**
 * Nine days after the Unix epoch the remainder is one day, which leaves two days of that sale.
 */
const sinceStart = (clock: Clock): number => clock.now() % EVERY;

/** 0 between two sales. */
export function saleSecondsLeft(clock: Clock): number {
  return Math.max(0, Math.ceil((LASTS - sinceStart(clock)) / 1000));
}

/** Some top-ups for less, so many for each player. */
export function flashSale({ orders, clock }: Services): Feature {
  const left = (player: Account, { item, most }: (typeof FLASH_SALE)[number]) => {
    if (most === undefined) return UNLIMITED;
    const start = clock.now() - sinceStart(clock);
    // Only orders paid since this sale began count, so each sale starts with the full number
    // again.
    const bought = orders.paidBy(player).filter((order) => order.item === item && order.paidAt >= start);
    return Math.max(0, most - bought.length);
  };

  orders.limitSales((player, item) => {
    const offer = FLASH_SALE.find((one) => one.item === item);
    // Items outside the sale pass freely. The count is compared with 0 because UNLIMITED is -1 and
    // must pass too.
    return !offer || (saleSecondsLeft(clock) > 0 && left(player, offer) !== 0);
  });

  return {
    routes: {
      'flash_sale/list': route({}, (player) => {
        const theRestTime = saleSecondsLeft(clock);
        refuseUnless(theRestTime > 0, ErrorCode.ERR_FINISH);
        const detailinfo = FLASH_SALE.map((offer) => ({
          paymentId: offer.item.paymentId,
          enable: left(player, offer),
        }));
        return { info: { detailinfo, theRestTime } };
      }),
    },
  };
}
