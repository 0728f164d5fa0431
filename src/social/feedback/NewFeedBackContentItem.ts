import { Button, Component, Node, Shape, type ShapeSpec } from '../../engine';
import { COLOR, frame, text } from '../../kit';

const LEAST_HEIGHT = 58;
const PADDING = 18;
const ARROW = 26;
const ANSWER_GAP = 4;
const CHEVRON: ShapeSpec = {
  kind: 'path',
  points: [-8, 4, 0, -4, 8, 4],
  closed: false,
  line: { width: 4, color: COLOR.tabOn },
};

export interface FaqItemOptions {
  q: string;
  a: string;
  width: number;
  isOpen: boolean;
}

/** A question; a tap opens its answer below it and closes it again. */
export class NewFeedBackContentItem extends Component {
  private answer?: Node;

  constructor(
    private readonly words: string,
    private readonly back: Node,
    private readonly question: Node,
    private readonly arrow: Node,
  ) {
    super();
  }

  get isOpen(): boolean {
    return this.answer?.active ?? false;
  }

  toggle(): void {
    const isOpen = !this.isOpen;
    this.answer ??= this.makeAnswer();
    this.answer.active = isOpen;
    this.arrow.rotation = isOpen ? 180 : 0;
    this.fit();
  }

  fit(): void {
    const { node, question, answer, back, arrow } = this;
    const head = Math.max(LEAST_HEIGHT, question.height + PADDING * 1.5);
    const height = head + (answer?.active ? answer.height + ANSWER_GAP + PADDING : 0);
    const room = back.height - node.height;
    node.height = height;
    back.height = height + room;
    question.y = height / 2 - head / 2;
    arrow.y = question.y;
    if (answer) answer.y = height / 2 - head - ANSWER_GAP;
  }

  private makeAnswer(): Node {
    const { node } = this;
    const width = node.width - 2 * PADDING;
    const answer = text(this.words, {
      name: 'answer',
      x: -width / 2,
      size: 19,
      weight: '700',
      lineHeight: 26,
      align: 'left',
      color: COLOR.inkSoft,
      wrapWidth: width,
      node: { anchorY: 1, active: false },
    }).node;
    node.addChild(answer);
    return answer;
  }
}

export function faqItem({ q, a, width, isOpen }: FaqItemOptions): Node {
  const question = text(q, {
    name: 'question',
    x: -width / 2 + PADDING,
    size: 21,
    align: 'left',
    lineHeight: 25,
    wrapWidth: width - 2 * PADDING - ARROW,
  });
  const arrow = new Node({ name: 'arrow', x: width / 2 - PADDING - ARROW / 2 + 4, components: [new Shape(CHEVRON)] });
  const back = frame('row', width, LEAST_HEIGHT).node;
  const item = new NewFeedBackContentItem(a, back, question.node, arrow);
  const node = new Node({
    name: 'NewFeedBackContentItem',
    width,
    height: LEAST_HEIGHT,
    components: [item, new Button({ click: () => item.toggle(), pressScale: 1 })],
    children: [back, question, arrow],
  });
  item.fit();
  if (isOpen) item.toggle();
  return node;
}
