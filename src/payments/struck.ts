import { Node, type NodeOptions, Shape } from '../engine';
import { text } from '../kit';

const LINE = 0xd02636;

/** A price or amount that no longer holds, with a line through it. */
export function struck(
  words: string,
  { size, color = 0xa0765a, align, ...place }: { size: number; color?: number; align?: 'left' } & NodeOptions,
): Node {
  const label = text(words, { size, color, align });
  const { width } = label.node;
  const line = new Shape({ kind: 'rect', width: width + 8, height: 2.5, radius: 1, fill: LINE });
  return new Node({
    name: 'struck',
    width,
    height: size,
    ...place,
    children: [label, new Node({ name: 'line', x: align ? width / 2 : 0, components: [line] })],
  });
}
