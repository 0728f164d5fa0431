import { Node, Skeleton } from '../engine';
import { iconButton } from '../kit';

/** A moving icon at the edge of a table. */
export function sideButton(name: string, skeleton: string, click: () => void): Node {
  const anim = new Skeleton(`spine/${skeleton}/${skeleton}`, { clip: 'play' });
  const children = [new Node({ name: 'anim', components: [anim] })];
  return iconButton({ name, width: 72, height: 72, click, children }).node;
}
