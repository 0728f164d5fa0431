import { g } from '../../core/context';
import type { PrizeRecord } from '../../core/records';
import { Component, type Label, Node, Shape, Sprite } from '../../engine';
import { COLOR, frame, picture, title } from '../../kit';
import { chipPicture } from '../../shell/prizes/chipPiles';

const SIZE = { width: 128, height: 94 };
const FOOT = -40;
/** Words in two lines leave less room for the picture. */
const LINE = 21;
const ICON = { y: 12, height: 66 };

interface ItemParts {
  icon: Sprite;
  amount: Label;
  /** The running light. */
  highlight: Node;
  /** Round the cell that has won. */
  glow: Node;
}

/** One prize of the ring. */
export class CustomActPlayDrawItem extends Component {
  constructor(readonly parts: ItemParts) {
    super();
  }

  setData({ chips, exp, magic }: PrizeRecord): void {
    const { icon, amount } = this.parts;
    if (chips) {
      icon.setPicture(chipPicture(Number(chips)));
      amount.text = `Chips ${g.func.formatBigInt(Number(chips))}`;
    } else if (exp) {
      icon.setPicture('prize/experience');
      amount.text = `EXP ${exp}`;
    } else if (magic) {
      icon.setPicture('prize/magic');
      amount.text = `Alat interaktif ${magic}`;
    }
    const more = amount.node.height - LINE;
    icon.node.y = ICON.y + more / 2;
    icon.node.scale = 1 - more / ICON.height;
  }
}

export function customActPlayDrawItem(): CustomActPlayDrawItem {
  const { width, height } = SIZE;
  const light = new Shape({
    ...{ kind: 'rect', width: width - 2, height: height - 2, radius: 16 },
    ...{ fill: 0xffd45e, line: { color: 0xff7a1a, width: 6 } },
  });
  const highlight = new Node({ name: 'highlight', active: false, components: [light] });
  const glow = picture('events/rays', { name: 'glow', active: false, scale: 1.15 });
  const icon = new Sprite();
  const amount = title('', {
    ...{ name: 'amount', y: FOOT, node: { anchorY: 0 } },
    ...{ size: 19, color: COLOR.amount, wrapWidth: width - 18, lineHeight: LINE },
  });
  const item = new CustomActPlayDrawItem({ icon, amount, highlight, glow: glow.node });
  const look = new Node({ name: 'icon', width: 80, ...ICON, components: [icon] });
  new Node({
    ...{ name: 'CustomActPlayDrawItem', ...SIZE },
    components: [item],
    children: [glow, frame('row', width, height), highlight, look, amount],
  });
  return item;
}
