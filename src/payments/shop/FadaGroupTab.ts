import { Button, Component, Node, rotateTo } from '../../engine';
import { COLOR, frame, picture, title } from '../../kit';
import type { ChannelGroup } from '../channels';
import type { FadaLeftTab } from './FadaLeftTab';

const TURN = 0.2;

/** Heads some ways to pay of one kind; a tap folds them away or brings them back. */
export class FadaGroupTab extends Component {
  private isUnfolded = true;

  constructor(
    private readonly arrow: Node,
    private readonly tabs: readonly FadaLeftTab[],
  ) {
    super();
  }

  toggle(): void {
    this.isUnfolded = !this.isUnfolded;
    this.arrow.stopAllActions();
    this.arrow.run(rotateTo(TURN, this.isUnfolded ? 0 : -90));
    for (const { node } of this.tabs) node.active = this.isUnfolded;
  }
}

export function fadaGroupTab(group: ChannelGroup, tabs: readonly FadaLeftTab[]): Node {
  const arrow = picture('shop/arrow', { x: 70 }).node;
  const header = new FadaGroupTab(arrow, tabs);
  return new Node({
    name: `group_${group}`,
    x: 98,
    width: 176,
    height: 36,
    components: [header, new Button({ click: () => header.toggle(), pressScale: 1 })],
    children: [
      frame('pill', 184, 32),
      title(group, { x: -76, size: 20, color: COLOR.gold, outline: COLOR.outline, align: 'left' }),
      arrow,
    ],
  });
}
