import { Component, type Label, Node } from '../../engine';
import { COLOR, GOLD_TEXT, title } from '../../kit';
import { formatBigInt } from '../../shared/amounts';
import { floatUp } from '../floatUp';

/** Up to the player's chips: over him lie open cards and their values. */
const BELOW_SEAT = { from: -130, to: -91 };
/** Over the head, clear of the banker's mark beside it. */
const ABOVE_SEAT = { from: 76, to: 90 };

/** What a seat has won rises over it, also when its player has left meanwhile. */
export class SeatWinChips extends Component {
  /** At the table's ends open cards lie beside the player, and below him those of his neighbour. */
  isOverHead = false;

  constructor(private readonly winChipsLabel: Label) {
    super();
  }

  showWinChipsLabel(chips: number): void {
    const { node } = this.winChipsLabel;
    node.stopAllActions();
    this.winChipsLabel.text = `+${formatBigInt(chips)}`;
    node.run(floatUp(node, this.isOverHead ? ABOVE_SEAT : BELOW_SEAT, 2));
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
