import { Component, easing, type Label, moveTo } from '../../engine';
import { COLOR, picture, title } from '../../kit';
import type { OpenHand } from './rules/HandState';

/** Tells at the end of a row of cards what they count. It comes out from under them. */
export class PointsBadge extends Component {
  constructor(private readonly number: Label) {
    super();
  }

  /** Hands of a special kind have a name instead. With `from` it slides in from there. */
  show({ taem, cardType, cards }: OpenHand, x: number, from?: number): void {
    const { node } = this;
    node.stopAllActions();
    if (taem === 0 || cardType > 0 || cards.length === 0) {
      this.hide();
      return;
    }
    this.number.text = taem;
    if (from !== undefined) node.x = from;
    const seconds = from === undefined ? 0.3 : 0.6;
    if (node.active || from !== undefined) node.run(moveTo(seconds, x, 0).ease(easing.cubicOut));
    else node.x = x;
    node.active = true;
  }

  hide(): void {
    this.node.stopAllActions();
    this.node.active = false;
  }
}

export function pointsBadge(scale = 1): PointsBadge {
  const number = title('', { size: 29, color: COLOR.white, outline: 0x2b1866 });
  const badge = new PointsBadge(number);
  picture('vindle/points', {
    name: 'VindleTaem',
    scale,
    z: -1,
    active: false,
    components: [badge],
    children: [number],
  });
  return badge;
}
