import { g } from '../../core/context';
import { LobbyBeanEvent } from '../../core/events';
import { hear } from '../../core/events/hear';
import { Component, Node, type NodeOptions, type Point, Sprite } from '../../engine';
import { iconButton, picture } from '../../kit';
import { GiftIconView } from '../../table/gifts/GiftIconView';

const SAFE_LEVEL = 6;
const ABOVE = { isDialog: true, isParentShow: true };

/** The gift that the player wears, and the ways to his safe box, his bag and the gift shop. */
export class Belongings extends Component {
  /** What the server or the closed safe box said last; the safe box itself asks when this is wrong. */
  hasSafePassword = false;

  constructor(
    private readonly gift: GiftIconView,
    /** Decides over the safe box. */
    private readonly shownLevel: () => number,
  ) {
    super();
  }

  override onLoad(): void {
    this.gift.setData(g.user.giftId);
    hear(this, {
      [LobbyBeanEvent.ENTER_BACKPACK_UPDATE_GIFT]: ({ giftId }) => this.gift.setData(giftId),
      [LobbyBeanEvent.ENTER_COFFER_UPDATE_PWD]: ({ cofferPwd }) => {
        this.hasSafePassword = Boolean(cofferPwd);
      },
    });
  }

  onCofferBtnClick(): void {
    if (this.shownLevel() < SAFE_LEVEL) g.tell('profile.cannotUseCoffer');
    else if (this.hasSafePassword) g.ui.showWindow('CofferDialog', { ...ABOVE, data: 'CofferLogin' });
    else g.ui.showWindow('Coffer', ABOVE);
  }

  onGiftBtnClick(): void {
    g.ui.showWindow('BackpackView', ABOVE);
  }

  onGiftShopBtnClick(): void {
    g.ui.showWindow('GiftShopView', {});
  }
}

export interface BelongingsOptions extends Pick<NodeOptions, 'x' | 'y'> {
  shownLevel: () => number;
  gift: Point;
  /** Where the first way stands, and how far apart they are. */
  first: Point;
  pitch: Point;
}

export function belongings({ shownLevel, gift, first, pitch, ...place }: BelongingsOptions): Belongings {
  const icon = new GiftIconView();
  const view = new Belongings(icon, shownLevel);
  const ways: [icon: string, label: string, click: () => void][] = [
    ['icon/safe', 'Brankas', () => view.onCofferBtnClick()],
    ['icon/bag', 'Tas', () => view.onGiftBtnClick()],
    ['icon/gift', 'Hadiah', () => view.onGiftShopBtnClick()],
  ];
  const buttons = ways.map(([icon, label, click], i) => {
    const at = { x: first.x + i * pitch.x, y: first.y + i * pitch.y };
    return iconButton({ ...at, name: `btn_${label}`, width: 78, height: 90, icon, label, click });
  });
  const worn = new Node({ name: 'icon', width: 38, height: 38, components: [new Sprite(), icon] });
  new Node({
    name: 'belongings',
    ...place,
    components: [view],
    children: [picture('table/gift', { name: 'gift', ...gift, width: 54, height: 57, children: [worn] }), ...buttons],
  });
  return view;
}
