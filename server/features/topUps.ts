/*
 * Sells chips and other goods: it lists the shelves, opens orders, shows what was paid and
 * proposes a top-up for a room. The order routes share one inner function that checks the item,
 * its price and whether it is for sale before orders.open; each route then words the opened order
 * for its payment channel. Whether something has been paid comes from orders, and it decides the
 * first-purchase offers in several answers. The only state kept here is how many payments each
 * player has seen in his history, which drives the red dot.
 */
import { ErrorCode } from '../../src/protocol/errorCode';
import { formatThousands } from '../../src/shared/amounts';
import { PACKAGE_NAMES } from '../../src/shared/packages';
import { PerPlayer } from '../accounts/PerPlayer';
import { chipsPicture, goodsPicture } from '../content/content';
import { LUCKY_ITEM } from '../content/luckyDraw';
import {
  chipsOf,
  FIRST_PACK,
  feeOf,
  quickTopUp,
  SHELVES,
  STORE_SHELVES,
  type Store,
  topUpById,
} from '../content/topUps';
import type { Account } from '../contract';
import type { Order } from '../payments/Orders';
import { paymentPath } from '../payments/paymentPage';
import { ROOMS } from '../rooms';
import { webAddressOf } from '../web/address';
import { optional, text, whole } from '../web/fields';
import type { WebRequest } from '../web/messages';
import { refuseUnless, route } from '../web/route';
import type { Feature, Services } from './Feature';

const ordered = { itemId: whole, amount: whole };

const LOCAL_PAYMENT = { ple: 1, enableLocalPay: 1 };

/**
 * Built once at load, with the store shelves first. A shelf without more leaves the field out, and
 * a product's own more is renamed on the way because the shelf's already has that name.
 */
const shelves = [...STORE_SHELVES, ...SHELVES].map(({ channel, more, products }) => ({
  channel,
  ...(more && { more }),
  chips: products.map(({ paymentId, goodsId, more: bonus, originalPrice }) => {
    return { paymentId, goodsId, more: bonus, originalPrice };
  }),
}));

/**
 * The names are fixed text and only the chips icon follows FIRST_PACK, so a change to the pack has
 * to be repeated here.
 */
const firstPackGoods = [
  { name: '30M Chip', icon: chipsPicture(FIRST_PACK.chips), is_present: false },
  { name: '20 Emoji', icon: goodsPicture('magic'), is_present: true },
  { name: '5 Speaker', icon: goodsPicture('speaker'), is_present: true },
  { name: '500 EXP', icon: goodsPicture('experience'), is_present: true },
];

/** Chips for money that nobody pays: everything ends on this operator's own payment page. */
export function topUps({ orders }: Services): Feature {
  // Payments the player had when he last opened his history. With 3 paid and 2 seen the dot is on;
  // opening the history stores 3 and puts it out.
  const seen = new PerPlayer(() => ({ purchases: 0 }));
  // Compared by reference: a copy of FIRST_PACK would escape this rule and pass as an ordinary
  // item.
  orders.limitSales((player, item) => item !== FIRST_PACK || !orders.hasPaid(player));

  /** Each company sells through its own channels alone. */
  const order = (player: Account, { itemId, amount }: { itemId: number; amount?: number }, company: string) => {
    const item = topUpById(itemId);
    // An unknown id leaves item undefined and is refused here too, which is what the item! below
    // relies on.
    refuseUnless(item?.channel.startsWith(company), ErrorCode.ERR_NOT_FOUND);
    // nobody pays another price than he was shown; the store of OPPO phones is told it by the answer alone
    refuseUnless(amount === undefined || amount === item!.price, ErrorCode.ERR_PARAM);
    refuseUnless(orders.isForSale(player, item!), ErrorCode.ERR_FINISH);
    return orders.open(player, item!);
  };

  return {
    userRecord: (player) => ({
      enableLocalPay: LOCAL_PAYMENT.enableLocalPay,
      ...(!orders.hasPaid(player) && { first_pay_gift: 1 }),
    }),
    redDots: (player) => ({ payHistory: orders.paidBy(player).length > seen.of(player).purchases ? 1 : 0 }),
    routes: {
      'pay_order/info': route(
        { os: optional(text, ''), packageName: optional(text, '') },
        (_player, { os, packageName }) => {
          // Of the store shelves a phone sees its own at most; with store undefined it sees none,
          // while the other channels are shown to everyone.
          const store = storeOf(os, packageName);
          return {
            ...LOCAL_PAYMENT,
            pay: shelves.filter(({ channel }) => channel === store || !isStore(channel)),
            luckyOnePayment: [LUCKY_ITEM.paymentId],
          };
        },
      ),

      'pay_order/createCodapayOrder': route(ordered, (player, fields, request) => ({
        href: pageOf(order(player, fields, 'codapay'), request),
      })),

      'pay_order/createMimopayOrder': route(ordered, (player, fields, request) => ({
        status_code: 'ORDER_CREATED',
        href: pageOf(order(player, fields, 'mimopay'), request),
      })),

      'pay_order/createBluepayOrder': route(ordered, (player, fields, request) => {
        const { item, key } = order(player, fields, 'bluepay');
        const fee = feeOf(item);
        // The code is cut into fours for reading: abcdefghij becomes abcd efgh ij. The lookahead
        // keeps a space from following the last group.
        return {
          title: 'Bank Permata',
          itemName: item.name,
          currency: item.currency,
          price: formatThousands(item.price),
          transactionFee: formatThousands(fee),
          totalPrice: formatThousands(item.price + fee),
          payment_code: key.replace(/.{4}(?=.)/g, '$& '),
          guidance: `Toko uji coba: masukkan kodenya di ${webAddressOf(request)}/pay/`,
          tip: 'Chip dikirim setelah pembayaran diterima.',
        };
      }),

      'pay_order/createOppoOrder': route({ itemId: whole }, (player, { itemId }, request) => {
        const opened = order(player, { itemId }, 'OppoPay');
        const { key, item } = opened;
        return {
          transactionId: key,
          attach: '',
          amount: item.price,
          productName: item.name,
          productDesc: `${item.currency} ${item.price}`,
          callbackUrl: pageOf(opened, request),
          type: item.currency,
        };
      }),

      'pay_order/history': route({}, (player) => {
        const paid = orders.paidBy(player);
        seen.of(player).purchases = paid.length;
        return {
          info: paid.map(({ item, paidAt }) => ({ chips: chipsOf(item), deliverTime: Math.floor(paidAt / 1000) })),
        };
      }),

      'pay_order/quickPay': route({ classId: whole }, (player, { classId }) => {
        // ROOMS holds its rooms in groups, so they are flattened to look for one classId among all
        // of them.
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

/** The store that a phone buys in. One edition has its own, wherever it is looked at. */
function storeOf(os: string, packageName: string): Store | undefined {
  if (packageName === PACKAGE_NAMES.LUDRA_OPPO) return 'OppoPay';
  // An os such as web gives undefined, which matches no shelf.
  return ({ android: 'GooglePlay', ios: 'AppStore' } as const)[os];
}

function isStore(channel: string): boolean {
  return STORE_SHELVES.some((shelf) => shelf.channel === channel);
}

function pageOf(order: Order, request: WebRequest): string {
  return webAddressOf(request) + paymentPath(order);
}
