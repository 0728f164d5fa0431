import { Component, fadeIn, type Point, rotateTo, scaleTo, together } from '../engine';

/** The beam is this long at scale 1 and points straight down. */
const LENGTH = 142;
const WIDTH = 1.2;

/** The light from the middle of the table on whoever is on turn. */
export class SearchLight extends Component {
  /** Turns there from where it points, or fades in when it wasn't on. */
  turnTo(target: Point): void {
    const { node } = this;
    const wasOn = node.active;
    node.active = true;
    const angle = angleTo(target);
    const reach = Math.hypot(target.x, target.y) / LENGTH;
    node.stopAllActions();
    if (wasOn) {
      node.opacity = 255;
      node.rotation = sameAngleNear(angle, node.rotation);
      node.run(together(rotateTo(0.3, angle), scaleTo(0.3, WIDTH, reach)));
      return;
    }
    node.rotation = angle;
    node.scaleX = WIDTH;
    node.scaleY = reach;
    node.opacity = 0;
    node.run(fadeIn(0.8));
  }

  turnOff(): void {
    this.node.active = false;
  }
}

/** The direction in which the light points, counted so that it turns the shorter way. */
const sameAngleNear = (next: number, now: number): number => now - 360 * Math.round((now - next) / 360);

function angleTo({ x, y }: Point): number {
  const angle = (Math.atan(x / y) * 180) / Math.PI;
  return y > 0 ? angle + 180 : angle;
}
