import type { PrizeRecord } from '../../core/records';
import { Component, type Label, Node, Sprite } from '../../engine';
import { COLOR, picture, title } from '../../kit';
import { RemotePicture } from '../../shell/pictures/RemotePicture';
import { prizeLook } from './prizeLook';

const SIZE = 128;

/** One prize on a star: a cell of the prayer draw, or what one of ten prayers has brought. */
export class HajraItem extends Component {
  constructor(
    private readonly icon: RemotePicture,
    private readonly amount: Label,
    readonly light: Node,
  ) {
    super();
  }

  setData(prize: PrizeRecord): void {
    const { picture, icon, label } = prizeLook(prize);
    this.icon.show(icon, picture);
    this.amount.text = label;
  }
}

export function hajraItem(): HajraItem {
  const light = picture('events/star-on', { name: 'light', active: false }).node;
  const icon = new RemotePicture();
  // the outline can be seen only where the star is lit
  const look = { color: COLOR.amount, outline: COLOR.light };
  const amount = title('', { name: 'amount', y: -33, size: 21, maxWidth: 78, ...look });
  const item = new HajraItem(icon, amount, light);
  const holder = new Node({ name: 'icon', y: 13, width: 76, height: 76, components: [new Sprite(), icon] });
  new Node({
    ...{ name: 'HajraItem', width: SIZE, height: SIZE },
    components: [item],
    children: [picture('events/star'), light, holder, amount],
  });
  return item;
}
