import { g } from '../../core/context';
import { LobbyBeanEvent } from '../../core/events';
import { hear } from '../../core/events/hear';
import { fillPlain } from '../../core/lang/fill';
import { type Button, Component, Label, Node, Sprite } from '../../engine';
import { button, COLOR, frame, picture, ribbon, title } from '../../kit';
import { RemotePicture } from '../../shell/pictures/RemotePicture';
import { type ExchangeGoods, GoodsType } from './exchangeRequests';
import { ExchangeNewGuideDef } from './guide/ExchangeNewGuideDef';

export const CELL_HEIGHT = 232;
const GAP = 14;
const PRICE = { width: 168, icon: 34, gap: 8 };
/** Name and price stand above and below the goods, or beside them where there is room. */
const TALL = { icon: { x: 0, y: 8, size: 88 }, desc: { x: 0, y: 70 }, button: { x: 0, y: -68 } };
const WIDE = { icon: { x: -88, y: 0, size: 154 }, desc: { x: 80, y: 42 }, button: { x: 80, y: -28 } };
const WIDE_FROM = 320;

interface CellParts {
  desc: Label;
  icon: RemotePicture;
  badge: Node;
  count: Label;
  priceIcon: Node;
  button: Button;
}

/** One kind of goods: its picture, what is left of it, and the button that says how many tickets it costs. */
export class ExchangeShopItem extends Component {
  private goods?: ExchangeGoods;

  constructor(private readonly parts: CellParts) {
    super();
  }

  override onLoad(): void {
    hear(this, {
      [LobbyBeanEvent.UPDATE_EXCHANGE_SURPLUS_COUNT]: ({ msg }) => this.updateSurplusCount(msg as Stock | undefined),
    });
  }

  get canBeTaken(): boolean {
    return this.parts.button.interactable;
  }

  setData(goods: ExchangeGoods): void {
    const { desc, icon, badge } = this.parts;
    this.goods = goods;
    desc.text = goods.desc;
    icon.show(goods.icon);
    badge.active = goods.type === GoodsType.NOVICE || isCounted(goods);
    this.showPrice(goods.ticket);
    this.showCount(goods);
  }

  onConfirm(): void {
    const { goods } = this;
    if (!goods) return;
    const guide = g.exchangeNewGuideControl;
    const isShort = g.user.ticket < goods.ticket;
    guide?.updateStep(isShort ? ExchangeNewGuideDef.EXCHANGE_TICKET_LACK : ExchangeNewGuideDef.NOVICE_AWARD_CANCEL);
    if (guide && isShort) return;
    g.ui.showWindow('ExchangeShopHintView', {
      isParentShow: true,
      cannotTouchClose: guide !== undefined,
      data: goods,
    });
  }

  /** Somebody, perhaps the player himself, has taken one. */
  private updateSurplusCount(stock: Stock | undefined): void {
    const { goods } = this;
    const left = stock?.[goods?.gid ?? ''];
    if (!goods || left === undefined) return;
    goods.leftCount = Number(left);
    this.showCount(goods);
  }

  private showCount(goods: ExchangeGoods): void {
    const { count, button } = this.parts;
    count.text = isCounted(goods)
      ? fillPlain(g.lang.getContent('exchangeShop.stock'), { count: goods.leftCount! })
      : g.lang.getContent('exchangeShop.special');
    button.interactable = goods.status === 1 && !(isCounted(goods) && goods.leftCount! <= 0);
  }

  /** Ticket and number stand in the button's middle as one. */
  private showPrice(tickets: number): void {
    const { button, priceIcon } = this.parts;
    const price = button.label;
    price.text = g.func.formatBigInt(tickets);
    const whole = PRICE.icon + PRICE.gap + price.node.width;
    priceIcon.x = -(whole - PRICE.icon) / 2;
    price.node.x = (whole - price.node.width) / 2;
  }
}

const isCounted = ({ type, leftCount }: ExchangeGoods) => type === GoodsType.PHONE_CREDIT && leftCount !== undefined;

/** What is left, by the goods' ids. */
type Stock = Record<string, number | string>;

export function exchangeShopItem(pitch: number): ExchangeShopItem {
  const width = pitch - GAP;
  const height = CELL_HEIGHT - GAP;
  const icon = new RemotePicture();
  const badge = ribbon('', { width: 72, size: 16, x: width / 2 - 56, y: height / 2 - 1 });
  const place = width > WIDE_FROM ? WIDE : TALL;
  const { x, y, size } = place.icon;
  const desc = title('', { name: 'desc', ...place.desc, size: 23, color: COLOR.amount, maxWidth: 190 });
  const priceIcon = picture('prize/ticket', { name: 'ticket', y: 3, width: PRICE.icon, height: PRICE.icon }).node;
  const confirm = button({
    ...{ name: 'exchange_button', label: '', tone: 'green', width: PRICE.width, ...place.button },
    click: () => item.onConfirm(),
    children: [priceIcon],
  });
  const count = badge.get('label').component(Label);
  const item = new ExchangeShopItem({ desc, icon, badge, count, priceIcon, button: confirm });
  new Node({
    ...{ name: 'ExchangeShopItem', width, height },
    components: [item],
    children: [
      frame('row', width, height),
      picture('light/glow', { x, y, width: size * 1.05, height: size * 1.05, opacity: 160 }),
      new Node({ name: 'icon', x, y, width: size, height: size, components: [new Sprite(), icon] }),
      desc,
      confirm,
      badge,
    ],
  });
  return item;
}
