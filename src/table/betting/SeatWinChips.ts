import { Component, type Label, Node } from '../../engine';
import { COLOR, GOLD_TEXT, title } from '../../kit';
import { formatBigInt } from '../../shared/amounts';
import { floatUp } from '../floatUp';

/** Open cards and their values lie over the seat, so the amount rises below it, up to the player's chips. */
const FROM = -130;
const TO = -91;

/** What a seat has won rises over it, also when its player has left meanwhile. */
export class SeatWinChips extends Component {
  constructor(private readonly winChipsLabel: Label) {
    super();
  }

  showWinChipsLabel(chips: number): void {
    const { node } = this.winChipsLabel;
    node.stopAllActions();
    node.setPosition(0, FROM);
    node.opacity = 0;
    this.winChipsLabel.text = `+${formatBigInt(chips)}`;
    node.run(floatUp(TO, 2));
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
