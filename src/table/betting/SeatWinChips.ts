import { Component, type Label, Node } from '../../engine';
import { COLOR, GOLD_TEXT, title } from '../../kit';
import { formatBigInt } from '../../shared/amounts';
import { floatUp } from '../floatUp';

/** Open cards and their values lie over the seat, so the amount rises below it, up to the player's chips. */
const BELOW = { from: -130, to: -91 };
/** At the table's ends they lie beside him, and below him those of his neighbour. */
const ABOVE = { from: 58, to: 71 };

/** What a seat has won rises over it, also when its player has left meanwhile. */
export class SeatWinChips extends Component {
  isAbove = false;

  constructor(private readonly winChipsLabel: Label) {
    super();
  }

  showWinChipsLabel(chips: number): void {
    const { node } = this.winChipsLabel;
    const { from, to } = this.isAbove ? ABOVE : BELOW;
    node.stopAllActions();
    node.setPosition(0, from);
    node.opacity = 0;
    this.winChipsLabel.text = `+${formatBigInt(chips)}`;
    node.run(floatUp(to, 2));
  }

  hideWinChipsLabel(): void {
    const { node } = this.winChipsLabel;
    node.stopAllActions();
    node.opacity = 0;
    this.winChipsLabel.text = '';
  }
}

export function seatWinChips(): SeatWinChips {
  const label = title('', { color: GOLD_TEXT, size: 32, outline: COLOR.outline, node: { opacity: 0 } });
  const chips = new SeatWinChips(label);
  new Node({ name: 'seat_win_chips', components: [chips], children: [label] });
  return chips;
}
