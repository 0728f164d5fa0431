import { ErrorCode } from '../../src/protocol/errorCode';
import { PerPlayer } from '../accounts/PerPlayer';
import { goodsPicture } from '../content/content';
import { LUCKY_ITEM } from '../content/luckyDraw';
import { chipsOf, FIRST_PACK, quickTopUp, SHELVES, topUpById } from '../content/topUps';
import { paymentPath } from '../payments/paymentPage';
import { ROOMS } from '../rooms';
import { webAddressOf } from '../web/address';
import { whole } from '../web/fields';
import { refuseUnless, route } from '../web/route';
import type { Feature, Services } from './Feature';

const LOCAL_PAYMENT = { ple: 1, enableLocalPay: 1 };

const shelves = SHELVES.map(({ channel, more, products }) => ({
  channel,
  ...(more && { more }),
  chips: products.map(({ paymentId, goodsId, more: bonus, originalPrice }) => {
    return { paymentId, goodsId, more: bonus, originalPrice };
  }),
}));

const firstPackGoods = [
  { name: '30M Chip', icon: goodsPicture('chips'), is_present: false },
  { name: '20 Alat', icon: goodsPicture('magic'), is_present: true },
  { name: '5 Speaker', icon: goodsPicture('speaker'), is_present: true },
  { name: '500 EXP', icon: goodsPicture('experience'), is_present: true },
];

/** Chips for money that nobody pays: everything ends on this operator's own payment page. */
export function topUps({ orders }: Services): Feature {
  const seen = new PerPlayer(() => ({ purchases: 0 }));
  orders.limitSales((player, item) => item !== FIRST_PACK || !orders.hasPaid(player));

  return {
    userRecord: (player) => ({
      enableLocalPay: LOCAL_PAYMENT.enableLocalPay,
      ...(!orders.hasPaid(player) && { first_pay_gift: 1 }),
    }),
    redDots: (player) => ({ payHistory: orders.paidBy(player).length > seen.of(player).purchases ? 1 : 0 }),
    routes: {
      'pay_order/info': route({}, () => ({
        ...LOCAL_PAYMENT,
        pay: shelves,
        luckyOnePayment: [LUCKY_ITEM.paymentId],
      })),

      'pay_order/createCodapayOrder': route({ itemId: whole }, (player, { itemId }, request) => {
        const item = topUpById(itemId);
        refuseUnless(item, ErrorCode.ERR_NOT_FOUND);
        refuseUnless(orders.isForSale(player, item), ErrorCode.ERR_FINISH);
        return { href: webAddressOf(request) + paymentPath(orders.open(player, item)) };
      }),

      'pay_order/history': route({}, (player) => {
        const paid = orders.paidBy(player);
        seen.of(player).purchases = paid.length;
        return {
          info: paid.map(({ item, paidAt }) => ({ chips: chipsOf(item), deliverTime: Math.floor(paidAt / 1000) })),
        };
      }),

      'pay_order/quickPay': route({ classId: whole }, (player, { classId }) => {
        const room = Object.values(ROOMS)
          .flat()
          .find((one) => one.classId === classId);
        refuseUnless(room, ErrorCode.ERR_NOT_FOUND);
        return { info: { ...quickTopUp(room.forbiddenPlayChips), isFirstPay: orders.hasPaid(player) ? 0 : 1 } };
      }),

      'first_pay_stage/info': route({}, (player) => ({
        is_buyed: orders.hasPaid(player) ? 0 : 1,
        often_pay: { ...FIRST_PACK, prime_cost: FIRST_PACK.originalPrice },
        goods: firstPackGoods,
      })),
    },
  };
}
