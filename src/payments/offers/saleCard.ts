/*
 * Builds a centred row of sale cards, each showing the product's chips, its price, how often it
 * may still be bought and a buy button. The old price and the discount badge appear only when the
 * numbers call for them. Nothing is stored: a card shows the values it was built with, so a
 * changed limit needs new cards.
 */
import { g } from '../../core/context';
import { fill } from '../../core/lang/fill';
import { Node } from '../../engine';
import { button, COLOR, frame, picture, text, title } from '../../kit';
import { iconOf, type Product, priceText } from '../products';
import { struck } from '../struck';

const WIDTH = 236;
const HEIGHT = 324;
const PITCH = 256;
const UNLIMITED = -1;

export interface SaleOffer {
  product: Product;
  /** How many he may still buy. */
  enable: number;
  /**
   * Taken out of its offer and handed to the button by itself, so it must not rely on `this`.
   */
  buy(): void;
}

/** The products of a sale, side by side. */
export function saleCards(offers: readonly SaleOffer[]): Node[] {
  // Three offers stand at -256, 0 and 256, with 20 between cards.
  return offers.map((offer, i) => saleCard(offer, (i - (offers.length - 1) / 2) * PITCH));
}

function saleCard({ product, enable, buy }: SaleOffer, x: number): Node {
  const { chips, price, originalPrice, currency } = product;
  // -1 gets the text for no limit. A count of 0 is filled in like any other, but also disables the
  // buy button.
  const limit =
    enable === UNLIMITED
      ? g.lang.getContent('fada.notLimitBuyCount')
      : fill(g.lang.getContent('fada.limitBuyCount'), { count: enable });
  // 15,000 instead of 20,000 gives 25. With an original price of 0 the division yields -Infinity
  // or NaN, neither of which is above 0, so no badge is added; the same goes for a saving that
  // rounds to 0.
  const discount = Math.round((1 - price / originalPrice) * 100);
  return new Node({
    name: 'FlashSaleItem',
    x,
    width: WIDTH,
    height: HEIGHT,
    children: [
      frame('row', WIDTH, HEIGHT),
      picture('light/glow', { y: 92, width: 230, height: 170, opacity: 130 }),
      picture(iconOf(product), { name: 'icon', y: 106, scale: 1.15 }),
      title(g.func.formatBigInt(chips), { name: 'chips', y: 31, size: 36, color: COLOR.amount }),
      ...(originalPrice ? [struck(priceText({ currency, price: originalPrice }), { y: -3, size: 19 })] : []),
      title(priceText(product), { name: 'price', y: -33, size: 30, color: 0xd02636, maxWidth: 210 }),
      button({
        name: 'btn_buy',
        label: g.lang.getContent('task.goToPay'),
        tone: 'amber',
        size: 'small',
        width: 170,
        y: -84,
        interactable: enable !== 0,
        click: buy,
      }),
      text(limit, { name: 'limit', y: -132, size: 17, color: COLOR.inkSoft }),
      ...(discount > 0 ? [saving(discount)] : []),
    ],
  });
}

function saving(percent: number): Node {
  const words = title(`-${percent}%`, { size: 33, color: 0xfff3c2, outline: 0x570a28, outlineWidth: 5 });
  return picture('offer/discount', { x: 88, y: 132, scale: 0.62, rotation: 10, children: [words] }).node;
}
