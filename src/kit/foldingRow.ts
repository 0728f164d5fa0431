import { Button, Component, Node, Shape, type ShapeSpec } from '../engine';
import { COLOR } from './look';
import { frame } from './pictures';
import { text } from './text';

const LEAST_HEIGHT = 58;
const PADDING = 18;
const ARROW = 26;
const BODY_GAP = 4;
/** An arrow downwards. */
export const CHEVRON: ShapeSpec = {
  kind: 'path',
  points: [-8, 4, 0, -4, 8, 4],
  closed: false,
  line: { width: 4, color: COLOR.tabOn },
};

export interface FoldingRowOptions {
  name: string;
  title: string;
  /** Words, or what builds whatever else is hidden under the title; its height counts from its upper edge. */
  content: string | (() => Node);
  width: number;
}

/** A title; a tap opens what belongs to it below and closes it again. */
export class FoldingRow extends Component {
  private body?: Node;

  constructor(
    private readonly content: string | (() => Node),
    private readonly back: Node,
    private readonly title: Node,
    private readonly arrow: Node,
  ) {
    super();
  }

  get isOpen(): boolean {
    return this.body?.active ?? false;
  }

  toggle(): void {
    const isOpen = !this.isOpen;
    this.body ??= this.makeBody();
    this.body.active = isOpen;
    this.arrow.rotation = isOpen ? 180 : 0;
    this.fit();
  }

  fit(): void {
    const { node, title, body, back, arrow } = this;
    const head = Math.max(LEAST_HEIGHT, title.height + PADDING * 1.5);
    const height = head + (body?.active ? body.height + BODY_GAP + PADDING : 0);
    const room = back.height - node.height;
    node.height = height;
    back.height = height + room;
    title.y = height / 2 - head / 2;
    arrow.y = title.y;
    if (body) body.y = height / 2 - head - BODY_GAP;
  }

  private makeBody(): Node {
    const { node, content } = this;
    const width = node.width - 2 * PADDING;
    const body = typeof content === 'string' ? bodyText(content, width) : content();
    node.addChild(body);
    return body;
  }
}

const bodyText = (words: string, width: number): Node =>
  text(words, {
    name: 'content',
    x: -width / 2,
    size: 19,
    weight: '700',
    lineHeight: 26,
    align: 'left',
    color: COLOR.inkSoft,
    wrapWidth: width,
    node: { anchorY: 1, active: false },
  }).node;

export function foldingRow({ name, title, content, width }: FoldingRowOptions): Node {
  const label = text(title, {
    name: 'title',
    x: -width / 2 + PADDING,
    size: 21,
    align: 'left',
    lineHeight: 25,
    wrapWidth: width - 2 * PADDING - ARROW,
  });
  const arrow = new Node({ name: 'arrow', x: width / 2 - PADDING - ARROW / 2 + 4, components: [new Shape(CHEVRON)] });
  const back = frame('row', width, LEAST_HEIGHT).node;
  const row = new FoldingRow(content, back, label.node, arrow);
  const node = new Node({
    name,
    width,
    height: LEAST_HEIGHT,
    components: [row, new Button({ click: () => row.toggle(), pressScale: 1 })],
    children: [back, label, arrow],
  });
  row.fit();
  return node;
}
