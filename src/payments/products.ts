import { listOf, maybe, num, recordOf, str } from '../core/http/shape';
import { pictures } from '../engine';
import { formatThousands } from '../shared/amounts';
import { jsonParse } from '../shared/jsonText';
import { chipPicture } from '../shell/prizes/chipPiles';

/** One thing to buy for money. Servers build these; whoever sells one passes it on as it came. */
export const product = {
  paymentId: str,
  goodsId: str,
  channel: str,
  price: num,
  currency: str,
  chips: num,
  name: str,
  /** File name of a picture below "texture/package/". */
  icon: str,
  /** Percent on top. */
  more: num,
  originalPrice: num,
};
export const readProduct = recordOf(product);
export type Product = ReturnType<typeof readProduct>;

/** What a channel sells now; whatever else an entry names takes the catalogue's place. */
const channelProduct = recordOf({ paymentId: str, goodsId: maybe(str), more: maybe(num), originalPrice: maybe(num) });

export const readChannel = recordOf({
  channel: str,
  chips: listOf(channelProduct),
  /** No longer sold in the shop; the phone's store still knows them. */
  gem: listOf(recordOf({ goodsId: maybe(str) })),
  /** Percent on top, shown on the channel's tab. */
  more: num,
  /** Out of order. */
  discard: num,
});
export type Channel = ReturnType<typeof readChannel>;

/** Everything in a catalogue file, or nothing for a text that is none. */
export function parseProducts(text: string | null): Product[] | undefined {
  const { info } = jsonParse<{ info: unknown }>(text) ?? {};
  if (typeof info !== 'object' || info === null) return undefined;
  const shelf = recordOf({ chips: listOf(readProduct) });
  return Object.values(info).flatMap((entry) => shelf(entry).chips);
}

/** The built-in picture that the operator names, or a pile as large as what is sold. */
export function iconOf({ icon, chips }: Pick<Product, 'icon' | 'chips'>): string {
  const path = `texture/package/${icon.replace(/\.png$/, '')}`;
  return pictures.frame(path) ? path : chipPicture(chips);
}

/** "IDR 15,000", as offers write it. */
export function priceText({ currency, price }: Pick<Product, 'currency' | 'price'>): string {
  return `${currency} ${formatThousands(price)}`;
}

/** What a player gets for his money. */
export function chipsWithBonus(chips: number, more = 0): number {
  return Math.floor((chips * (100 + more)) / 100);
}
