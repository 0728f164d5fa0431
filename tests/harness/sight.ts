import { director, display, Mask, type Node } from '../../src/engine';
import { drawsSomething, TouchMap } from '../../src/engine/touch/TouchMap';
import { middleOf, textOf } from './nodes';

/**
 * Whether somebody at the screen sees the node, or a part of it: it is drawn, on the display, and nothing lies over it.
 * Whatever covers something takes the touches there.
 */
export function isSeen(node: Node): boolean {
  const map = new TouchMap(director.root);
  const look = (part: Node): boolean =>
    part.active && part.opacity > 0 && ((isDrawn(part) && isOpen(part, map)) || part.children.some(look));
  return upwards(node).every(({ active, opacity }) => active && opacity > 0) && look(node);
}

const isDrawn = (node: Node): boolean => node.renderer !== undefined && textOf(node) !== '';

/** Nothing hides its middle. */
function isOpen(node: Node, map: TouchMap): boolean {
  const middle = middleOf(node);
  const isOnDisplay = middle.x >= 0 && middle.x <= display.width && middle.y >= 0 && middle.y <= display.height;
  const isCutOff = upwards(node).some((around) => around.getComponent(Mask) && !around.contains(middle));
  return (
    isOnDisplay && !isCutOff && !map.at(middle).some((other) => drawsSomething(other.node) && isOver(other.node, node))
  );
}

/** Whether it is drawn later, and no part of the other. */
function isOver(node: Node, other: Node): boolean {
  const [above, below] = [upwards(node).reverse(), upwards(other).reverse()];
  const fork = above.findIndex((step, i) => step !== below[i]);
  if (fork < 0 || !below[fork]) return false;
  const siblings = above[fork]!.parent!.children;
  return siblings.indexOf(above[fork]!) > siblings.indexOf(below[fork]);
}

/** The node and all it lies in; the scene's root is no part of it. */
function upwards(node: Node): Node[] {
  const way = [];
  for (let step: Node | null = node; step && step !== director.root; step = step.parent) way.push(step);
  return way;
}
