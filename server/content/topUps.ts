import { pilePath, pileSize } from '../../src/shared/chipPile';
import type { Prize } from '../contract';

export interface TopUp {
  paymentId: number;
  goodsId: string;
  channel: string;
  price: number;
  currency: string;
  chips: number;
  name: string;
  /** A picture that the app brings along. */
  icon: string;
  /** Percent on top. */
  more: number;
  originalPrice?: number;
  /** What comes beside the chips. */
  extras?: Prize;
}

/**
 * Phone credit, a transfer, a code for the shop round the corner: all are paid on the payment page. A pack's number is that
 * of its shelf and its own together. Phones' stores and old bills know packs by it: it never changes, nor goes to another.
 */
const CHANNELS = [
  { shelf: 100, channel: 'codapay_bank', more: 20 },
  { shelf: 200, channel: 'codapay_sms', more: 0 },
  { shelf: 300, channel: 'codapay_alfamart', more: 10 },
  { shelf: 400, channel: 'mimopay_telkomsel_airtime', more: 0 },
  { shelf: 500, channel: 'bluepay_permata', more: 10 },
] as const;

/** The phones' own stores take their share: there is no bonus. */
const STORES = [
  { shelf: 600, channel: 'GooglePlay' },
  { shelf: 700, channel: 'AppStore' },
  { shelf: 800, channel: 'OppoPay' },
] as const;
export type Store = (typeof STORES)[number]['channel'];

interface Step {
  price: number;
  millions: number;
  originalPrice?: number;
  /** Too small for the channel's bonus. */
  isPlain?: boolean;
}

const STEPS: readonly (Step & { id: number })[] = [
  { id: 0, price: 300_000, millions: 260, originalPrice: 400_000 },
  { id: 1, price: 150_000, millions: 120, originalPrice: 200_000 },
  { id: 2, price: 75_000, millions: 50 },
  { id: 3, price: 30_000, millions: 18 },
  { id: 4, price: 15_000, millions: 10, isPlain: true },
  { id: 5, price: 5_000, millions: 3, isPlain: true },
];

const QUICK_BONUS = 30;

const topUp = (paymentId: number, channel: string, { price, millions, originalPrice }: Step, more = 0): TopUp => ({
  paymentId,
  goodsId: `chips_${paymentId}`,
  channel,
  price,
  currency: 'IDR',
  chips: millions * 1_000_000,
  name: `${(millions * (100 + more)) / 100}M Chip`,
  icon: `${pilePath(pileSize(millions * 1_000_000))}.png`,
  more,
  ...(originalPrice && { originalPrice }),
});

/** The shop's shelves, one for each way to pay. */
export const SHELVES = CHANNELS.map(({ shelf, channel, more }) => ({
  channel,
  more,
  products: STEPS.map((step) => topUp(shelf + step.id, channel, step, step.isPlain ? 0 : more)),
}));

export const STORE_SHELVES = STORES.map(({ shelf, channel }) => ({
  channel,
  more: 0,
  products: STEPS.map((step) => topUp(shelf + step.id, channel, step)),
}));

/** The same steps with a better bonus, offered one at a time at a table; the cheapest first. */
const QUICK = STEPS.map((step) => topUp(900 + step.id, 'codapay_bank', step, QUICK_BONUS)).reverse();

/** For the very first top-up. */
export const FIRST_PACK: TopUp = {
  ...topUp(950, 'codapay_bank', { price: 15_000, millions: 30, originalPrice: 50_000 }),
  name: 'Paket Top Up Pertama',
  extras: { magic: 20, speaker: 5, exp: 500 },
};

/** For somebody who has just lost everything. */
export const COMEBACK_PACK: TopUp = {
  ...topUp(951, 'codapay_bank', { price: 15_000, millions: 15 }),
  name: 'Paket Main Lagi',
  extras: { magic: 10, speaker: 2 },
};

/** Pays on the next two days, too; one for each way to pay. */
export const REBATE_PACKS: readonly TopUp[] = ['codapay_bank', 'codapay_sms', 'codapay_alfamart'].map((channel, i) => ({
  ...topUp(970 + i, channel, { price: 30_000, millions: 20 }),
  name: 'Paket Bonus 3 Hari',
}));

/** For half an hour, to somebody who is playing. */
export const LIMITED_PACK: TopUp = {
  ...topUp(952, 'codapay_sms', { price: 15_000, millions: 20 }),
  name: 'Paket Terbatas',
  extras: { magic: 15, speaker: 3 },
};

const onSale = (paymentId: number, step: Step, most?: number) => ({
  item: topUp(paymentId, 'codapay_sms', step),
  /** How many each player may buy; any number when absent. */
  most,
});

/** For less than usual, some days long. */
export const FLASH_SALE = [
  onSale(960, { price: 10_000, millions: 10, originalPrice: 15_000 }, 1),
  onSale(961, { price: 50_000, millions: 50, originalPrice: 75_000 }, 3),
  onSale(962, { price: 120_000, millions: 120, originalPrice: 150_000 }),
];

/** Everything that apps look up by its number. */
export const TOP_UPS: readonly TopUp[] = [
  ...[...SHELVES, ...STORE_SHELVES].flatMap(({ products }) => products),
  ...FLASH_SALE.map(({ item }) => item),
];

const everything = new Map(
  [...TOP_UPS, ...QUICK, FIRST_PACK, COMEBACK_PACK, LIMITED_PACK, ...REBATE_PACKS].map((item) => [
    item.paymentId,
    item,
  ]),
);

export function topUpById(paymentId: number): TopUp | undefined {
  return everything.get(paymentId);
}

/** By the name that a phone's store knows it by. */
export function topUpByGoods(goodsId: string): TopUp | undefined {
  return [...everything.values()].find((item) => item.goodsId === goodsId);
}

/** The cheapest that lasts a while in a room that asks for so many chips. */
export function quickTopUp(leastChips: number): TopUp {
  return QUICK.find(({ chips }) => chips >= leastChips * 5) ?? QUICK.at(-1)!;
}

/** What a bank asks for a transfer, on top of the price. */
export function feeOf({ channel }: TopUp): number {
  return channel.startsWith('bluepay') ? 4_000 : 0;
}

export function chipsOf({ chips, more }: TopUp): number {
  return Math.floor((chips * (100 + more)) / 100);
}
