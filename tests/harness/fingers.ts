import { director, display, type Node, type Point, touchInput } from '../../src/engine';

const FINGER = 1;

export interface Touchable extends Point {
  node: Node;
}

/** Everything that a finger on its middle reaches just now. */
export function inReach(): Touchable[] {
  return touchablesBelow(director.root);
}

function touchablesBelow(node: Node): Touchable[] {
  if (!node.active) return [];
  const { x, y } = node.toWorld({ x: (0.5 - node.anchorX) * node.width, y: (0.5 - node.anchorY) * node.height });
  const isOnDisplay = x >= 0 && x <= display.width && y >= 0 && y <= display.height;
  const isReached = node.listensToTouch && isOnDisplay && touchInput.targetAt(x, y) === node;
  return [...(isReached ? [{ node, x, y }] : []), ...node.children.flatMap(touchablesBelow)];
}

/** A tap without any patience: whatever lies there by now gets it. */
export function tapAt({ x, y }: Point): void {
  touchInput.begin(FINGER, x, y);
  touchInput.end(FINGER, x, y);
}

/** A quick wipe. */
export function wipeFrom({ x, y }: Point, byX: number, byY: number): void {
  touchInput.begin(FINGER, x, y);
  for (let step = 1; step <= 5; step++) touchInput.move(FINGER, x + (byX * step) / 5, y + (byY * step) / 5);
  touchInput.end(FINGER, x + byX, y + byY);
}
