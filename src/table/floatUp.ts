import { type Action, delay, easing, fadeIn, fadeOut, moveTo, type Node, sequence, together } from '../engine';

/** Heights over the middle of a head: nothing crosses the face on its way. */
export const OVER_HEAD = { from: 58, to: 72 };

/** A word or an amount rises a little, can be read for a while and fades. */
export function floatUp(node: Node, { from, to }: typeof OVER_HEAD, stay: number): Action {
  node.setPosition(0, from);
  node.opacity = 0;
  return sequence(together(fadeIn(0.5), moveTo(0.5, 0, to).ease(easing.quadOut)), delay(stay), fadeOut(0.25));
}
