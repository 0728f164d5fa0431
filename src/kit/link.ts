import { Button, Node, type NodeOptions, Shape } from '../engine';
import { COLOR } from './look';
import { text } from './text';

export interface LinkOptions extends Pick<NodeOptions, 'name' | 'x' | 'y'> {
  color?: number;
  /** Longer words are written smaller. */
  maxWidth?: number;
  click: () => void;
}

const ROOM = { width: 32, height: 56 };

/** Words to tap, underlined as far as they reach. */
export function link(words: string, { color = COLOR.inkSoft, maxWidth, click, ...place }: LinkOptions): Node {
  const label = text(words, { size: 21, color, maxWidth });
  const { width } = label.node;
  const line = new Shape({ kind: 'rect', y: -14, width, height: 2, fill: color });
  return new Node({
    ...place,
    width: width + ROOM.width,
    height: ROOM.height,
    components: [line, new Button({ click })],
    children: [label],
  });
}
