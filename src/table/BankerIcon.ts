import { Component, easing, moveTo, type Point } from '../engine';
import { picture } from '../kit';

const MOVE = 0.8;

/** The mark beside the player who is the banker. */
export class BankerIcon extends Component {
  /** Nowhere without a point. */
  placeAt(point: Point | undefined): void {
    this.node.stopAllActions();
    this.node.active = point !== undefined;
    if (point) this.node.setPosition(point.x, point.y);
  }

  /** From where the last banker had it. */
  moveTo(point: Point | undefined, seconds = MOVE): void {
    if (!point) return;
    this.node.stopAllActions();
    this.node.active = true;
    this.node.run(moveTo(seconds, point.x, point.y).ease(easing.circleOut));
  }
}

export function bankerIcon(): BankerIcon {
  const icon = new BankerIcon();
  picture('table/dealer', { name: 'dealer_icon', active: false, components: [icon] });
  return icon;
}
