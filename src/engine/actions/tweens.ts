import type { Node } from '../Node';
import { type Point, RADIANS, toAlpha } from '../Placed';
import { Action, Motion } from './Action';
import { Change } from './Change';

/** An action that is one motion from its begin to its end. */
class Tween extends Action {
  constructor(
    readonly duration: number,
    readonly begin: (node: Node) => Motion,
  ) {
    super();
  }
}

export const moveTo = (duration: number, x: number, y: number): Action =>
  new Tween(duration, (node) => {
    const { position } = node.view;
    return new Change(node, 'position', duration, position.x, x, position.y, -y);
  });

export const scaleTo = (duration: number, scaleX: number, scaleY = scaleX): Action =>
  new Tween(duration, (node) => new Change(node, 'scale', duration, node.scaleX, scaleX, node.scaleY, scaleY));

/** Turns to the angle as it is given: no short way round. */
export const rotateTo = (duration: number, rotation: number): Action =>
  new Tween(duration, (node) => new Change(node, 'rotation', duration, node.view.rotation, rotation * RADIANS));

export const rotateBy = (duration: number, degrees: number): Action =>
  new Tween(duration, (node) => {
    const { rotation } = node.view;
    return new Change(node, 'rotation', duration, rotation, rotation + degrees * RADIANS);
  });

export const fadeTo = (duration: number, opacity: number): Action =>
  new Tween(duration, (node) => new Change(node, 'alpha', duration, node.view.alpha, toAlpha(opacity)));

export const fadeIn = (duration: number): Action => fadeTo(duration, 255);
export const fadeOut = (duration: number): Action => fadeTo(duration, 0);

/** Sets the node for a progress of 0 to 1, or beyond when the time is bent. */
type Apply = (progress: number) => void;

/** Any other way through time. */
class Course extends Motion {
  constructor(
    private readonly duration: number,
    private readonly apply: Apply,
  ) {
    super();
  }

  protected show(): void {
    this.apply(this.duration > 0 ? this.time / this.duration : 1);
  }
}

/** `start` reads the start values when the action begins. */
function tween(duration: number, start: (node: Node) => Apply): Action {
  return new Tween(duration, (node) => new Course(duration, start(node)));
}

/** Only the way since the last step is added, so that several moves may add up on one node. */
export function moveBy(duration: number, dx: number, dy: number): Action {
  return tween(duration, (node) => {
    let last = 0;
    return (p) => {
      node.setPosition(node.x + dx * (p - last), node.y + dy * (p - last));
      last = p;
    };
  });
}

/** Along a curve with two control points. */
export function bezierTo(duration: number, control1: Point, control2: Point, end: Point): Action {
  return tween(duration, (node) => {
    const { x, y } = node;
    return (p) => {
      const q = 1 - p;
      const a = q * q * q;
      const b = 3 * q * q * p;
      const c = 3 * q * p * p;
      const d = p * p * p;
      node.setPosition(
        a * x + b * control1.x + c * control2.x + d * end.x,
        a * y + b * control1.y + c * control2.y + d * end.y,
      );
    };
  });
}

/** Along a curve that is drawn towards one point. */
export function curveTo(duration: number, control: Point, end: Point): Action {
  return tween(duration, (node) => {
    const { x, y } = node;
    return (p) => {
      const q = 1 - p;
      node.setPosition(
        q * q * x + 2 * q * p * control.x + p * p * end.x,
        q * q * y + 2 * q * p * control.y + p * p * end.y,
      );
    };
  });
}

export function jumpTo(duration: number, x: number, y: number, height: number, jumps = 1): Action {
  return tween(duration, (node) => {
    const { x: x0, y: y0 } = node;
    return (p) => {
      const part = (p * jumps) % 1;
      node.setPosition(x0 + (x - x0) * p, y0 + (y - y0) * p + 4 * height * part * (1 - part));
    };
  });
}

export function blink(duration: number, times: number): Action {
  return tween(duration, (node) => {
    const start = node.opacity;
    return (p) => {
      node.opacity = p >= 1 || (p * times) % 1 > 0.5 ? start : 0;
    };
  });
}

/** Any change of one's own: called with the progress from 0 to 1. */
export function progress(duration: number, apply: (progress: number, node: Node) => void): Action {
  return tween(duration, (node) => (p) => apply(p, node));
}
