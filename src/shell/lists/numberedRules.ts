import { Layout, Node, type NodeOptions } from '../../engine';
import { text } from '../../kit';

/** Rules under one another, each as high as its words need. */
export function numberedRules(rules: readonly string[], width: number, place: Pick<NodeOptions, 'x' | 'y'>): Node {
  const line = { x: -width / 2, size: 21, align: 'left', wrapWidth: width, lineHeight: 27 } as const;
  return new Node({
    name: 'rules',
    ...place,
    components: [new Layout({ gap: 18 })],
    children: rules.map((words) => text(words, line)),
  });
}
