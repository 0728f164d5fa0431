import { Component, type Label, Node } from '../../engine';
import { COLOR, GOLD_TEXT, title } from '../../kit';
import { formatBigInt } from '../../shared/amounts';
import { floatUp } from '../../table/floatUp';

/** Open tiles and their values lie over the seat, so the amount rises below it, up to the player's chips. */
const FROM = -130;
const TO = -91;

/** What a seat has won rises over it, also when its player has left meanwhile. */
export class KorrinSeatWinChips extends Component {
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

export function korrinSeatWinChips(): KorrinSeatWinChips {
  const label = title('', { color: GOLD_TEXT, size: 32, outline: COLOR.outline, node: { opacity: 0 } });
  const chips = new KorrinSeatWinChips(label);
  new Node({ name: 'KorrinSeatwinChips', components: [chips], children: [label] });
  return chips;
}
