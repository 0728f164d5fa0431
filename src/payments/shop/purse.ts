import { g } from '../../core/context';
import { DataBeanEvent, LobbyBeanEvent } from '../../core/events';
import { hear } from '../../core/events/hear';
import { Component, Label, type Node, type NodeOptions } from '../../engine';
import { pill } from '../../kit';

const LOOKS = { chips: 'kit/coin', ticket: 'prize/ticket' } as const;

/** What the player owns of something, always up to date. */
class Purse extends Component {
  constructor(private readonly kind: keyof typeof LOOKS) {
    super();
  }

  override onLoad(): void {
    hear(this, {
      [DataBeanEvent.EVT_USER_CHIPS_CHANGE]: () => this.show(),
      [LobbyBeanEvent.UPDATE_EXCHANGE_TICKET]: () => this.show(),
    });
    this.show();
  }

  private show(): void {
    this.node.get('label').component(Label).text = g.func.formatBigInt(g.user[this.kind], 2);
  }
}

/** In the bar of a shop. */
export function purse(kind: keyof typeof LOOKS, width: number, place: Pick<NodeOptions, 'x' | 'y'>): Node {
  const node = pill({ name: `purse_${kind}`, icon: LOOKS[kind], width, height: 40, size: 22, ...place });
  node.addComponent(new Purse(kind));
  return node;
}
