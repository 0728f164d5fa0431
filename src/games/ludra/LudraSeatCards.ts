/*
 * Shows a tile's back with a number on a disc. The badge is built inactive; setCardCount switches
 * it on, even for a count of 0, and reset hides it again.
 */
import { Component, type Label, Node } from '../../engine';
import { picture, title } from '../../kit';

/** How many tiles a neighbour still holds. */
export class LudraSeatCards extends Component {
  constructor(private readonly numLabel: Label) {
    super();
  }

  setCardCount(count: number): void {
    this.node.active = true;
    this.numLabel.text = count;
  }

  reset(): void {
    this.node.active = false;
    this.numLabel.text = 0;
  }
}

export function ludraSeatCards(): LudraSeatCards {
  const label = title(0, { name: 'num_label', size: 17, color: 0xffe08a, x: 9, y: -13 });
  const badge = new LudraSeatCards(label);
  const back = picture('domino_card/back', { name: 'card_bg', scale: 0.33, rotation: 6 });
  // Disc and number share the point 9, -13, so they have to be moved together.
  const disc = picture('table/count', { name: 'num_bg', x: 9, y: -13 });
  new Node({ name: 'SeatCards', active: false, components: [badge], children: [back, disc, label] });
  return badge;
}
