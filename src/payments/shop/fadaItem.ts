import { g } from '../../core/context';
import { fillPlain } from '../../core/lang/fill';
import { Node } from '../../engine';
import { button, COLOR, frame, iconButton, picture, text, title } from '../../kit';
import { chipsWithBonus, iconOf, type Product } from '../products';
import { struck } from '../struck';

export const ITEM_HEIGHT = 96;

export interface FadaItemOptions {
  product: Product;
  width: number;
  /** Takes part in the lucky draw. */
  isLucky: boolean;
  buy: () => void;
}

/** One product of the shop: its chips with the bonus, and the button that says what it costs. */
export function fadaItem({ product, width, isLucky, buy }: FadaItemOptions): Node {
  const { chips, more, price, currency, originalPrice } = product;
  const left = -width / 2 + 128;
  const right = width / 2 - 96;
  const total = chipsWithBonus(chips, more);
  const money = (amount: number) => `${currency} ${g.func.formatBigInt(amount)}`;
  const unit = { currency, chips: g.func.formatBigInt(total / price, 1) };
  const small = { size: 17, color: COLOR.inkSoft, align: 'left', x: left } as const;
  return new Node({
    name: 'FadaItem',
    width,
    height: ITEM_HEIGHT,
    children: [
      frame('row', width, ITEM_HEIGHT),
      picture('light/glow', { x: -width / 2 + 64, width: 150, height: 108, opacity: 120 }),
      picture(iconOf(product), {
        name: 'icon',
        x: -width / 2 + 64,
        scale: 0.9,
      }),
      title(g.func.formatThousands(total), {
        name: 'chips',
        x: left,
        y: more ? 24 : 12,
        size: 33,
        color: COLOR.amount,
        align: 'left',
      }),
      ...(price
        ? [text(fillPlain(g.lang.getContent('fada.descChipsFormat'), unit), { ...small, y: more ? -32 : -19 })]
        : []),
      ...(more ? bonus(chips, more, left) : []),
      ...(originalPrice ? [struck(money(originalPrice), { size: 17, x: right, y: 28 })] : []),
      button({
        name: 'confirm_button',
        label: money(price),
        tone: 'amber',
        size: originalPrice ? 'small' : 'normal',
        width: 164,
        x: right,
        y: originalPrice ? -12 : 0,
        fontSize: 26,
        click: buy,
      }),
      ...(isLucky ? [luckyEntry(right - 130)] : []),
    ],
  });
}

function bonus(chips: number, more: number, x: number): Node[] {
  const before = struck(g.func.formatThousands(chips), { x, y: -6, size: 19, align: 'left' });
  const extra = title(`+${more}% FREE`, { x: x + before.width + 20, y: -6, size: 21, color: 0xe0381e, align: 'left' });
  return [before, extra.node];
}

function luckyEntry(x: number): Node {
  return iconButton({
    name: 'enter_luckypay',
    icon: 'icon/gift',
    x,
    width: 76,
    height: 76,
    click: () => g.ui.showWindow('LuckyFada'),
  }).node;
}
