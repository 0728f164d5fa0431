import type { Node } from '../Node';
import type { Point } from '../Placed';
import { Action, type Goal, type Motion } from './Action';

/** Sets the node for a progress of 0 to 1, or beyond when the time is bent. */
type Apply = (progress: number) => void;

/** An action that is one motion from its begin to its end. */
class Tween extends Action {
  constructor(
    readonly duration: number,
    private readonly start: (node: Node) => Apply,
    private readonly goal?: Goal,
  ) {
    super();
  }

  begin(node: Node): Motion {
    const { duration, goal } = this;
    const apply = this.start(node);
    return { goal, seek: (time) => apply(duration > 0 ? time / duration : 1) };
  }
}

/** `start` reads the start values when the action begins. */
const tween = (duration: number, start: (node: Node) => Apply, goal?: Goal): Action => new Tween(duration, start, goal);

const between = (start: number, end: number, p: number): number => start * (1 - p) + end * p;

export const moveTo = (duration: number, x: number, y: number): Action =>
  tween(
    duration,
    (node) => {
      const { x: x0, y: y0 } = node;
      return (p) => node.setPosition(between(x0, x, p), between(y0, y, p));
    },
    { x, y },
  );

export const scaleTo = (duration: number, scaleX: number, scaleY = scaleX): Action =>
  tween(
    duration,
    (node) => {
      const { scaleX: x0, scaleY: y0 } = node;
      return (p) => {
        node.scaleX = between(x0, scaleX, p);
        node.scaleY = between(y0, scaleY, p);
      };
    },
    { scaleX, scaleY },
  );

/** Turns to the angle as it is given: no short way round. */
export const rotateTo = (duration: number, rotation: number): Action =>
  tween(duration, (node) => {
    const start = node.rotation;
    return (p) => {
      node.rotation = between(start, rotation, p);
    };
  });

export const rotateBy = (duration: number, degrees: number): Action =>
  tween(duration, (node) => {
    const start = node.rotation;
    return (p) => {
      node.rotation = start + degrees * p;
    };
  });

export const fadeTo = (duration: number, opacity: number): Action =>
  tween(duration, (node) => {
    const start = node.opacity;
    return (p) => {
      node.opacity = between(start, opacity, p);
    };
  });

export const fadeIn = (duration: number): Action => fadeTo(duration, 255);
export const fadeOut = (duration: number): Action => fadeTo(duration, 0);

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
