import { g } from '../../core/context';
import { Component, type Label, Node, Shape, Sprite } from '../../engine';
import { COLOR, frame, title } from '../../kit';
import { RemotePicture } from '../../shell/pictures/RemotePicture';
import { chipPicture } from '../../shell/prizes/chipPiles';
import type { DrawCell } from './topUpDrawRequests';

export const CELL = { width: 206, height: 112 };
/** More phone credit looks like more. Any other amount has the operator's own picture. */
const CREDIT: Record<number, string> = { 5000: 'prize/credit-1', 10000: 'prize/credit-2', 20000: 'prize/credit-3' };

/** One prize of the ring. */
export class FadaLotteryItem extends Component {
  constructor(
    private readonly icon: RemotePicture,
    private readonly amount: Label,
    readonly light: Node,
  ) {
    super();
  }

  setData({ reward, icon }: DrawCell): void {
    const { phoneBill, chips = 0 } = reward;
    this.amount.text = phoneBill ? `IDR ${g.func.formatBigInt(phoneBill)}` : g.func.formatBigInt(chips);
    if (phoneBill) this.icon.show(CREDIT[phoneBill] ? undefined : icon, CREDIT[phoneBill] ?? 'prize/credit-1');
    else this.icon.show(undefined, chipPicture(chips));
  }
}

export function fadaLotteryItem(): FadaLotteryItem {
  const { width, height } = CELL;
  const glow = new Shape({
    ...{ kind: 'rect', width: width - 2, height: height - 2, radius: 16 },
    ...{ fill: 0xffd45e, line: { color: 0xff7a1a, width: 6 } },
  });
  const light = new Node({ name: 'light', active: false, components: [glow] });
  const icon = new RemotePicture();
  const amount = title('', { name: 'amount', x: 46, size: 29, color: COLOR.amount, maxWidth: width / 2 - 8 });
  const item = new FadaLotteryItem(icon, amount, light);
  const look = new Node({ name: 'icon', x: -50, width: 98, height: 98, components: [new Sprite(), icon] });
  new Node({
    ...{ name: 'FadaLotteryItem', width, height },
    components: [item],
    children: [frame('row', width, height), light, look, amount],
  });
  return item;
}
