import {
  Component,
  Mask,
  moveTo,
  Node,
  type NodeOptions,
  place,
  RichText,
  repeatForever,
  Shape,
  sequence,
} from '../../engine';
import { COLOR, TEXT_FONT } from '../../kit';

/** Units a second. */
const SPEED = 70;
const HEIGHT = 34;
const PADDING = 14;

/** News in one line that runs through a strip, over and over. */
export class Marquee extends Component {
  constructor(private readonly line: RichText) {
    super();
  }

  /** Rich text; without any the strip is empty. What runs already runs on. */
  show(news: readonly string[]): void {
    const { line, node } = this;
    const text = news.join('          ');
    if (text === line.text) return;
    line.text = text;
    line.node.stopAllActions();
    if (news.length === 0) return;
    const start = node.width / 2;
    const end = -start - line.node.width;
    line.node.x = -start + PADDING;
    const run = (from: number) => moveTo((from - end) / SPEED, end, 0);
    line.node.run(sequence(run(line.node.x), repeatForever(sequence(place(start, 0), run(start)))));
  }
}

export function marquee({ width, ...options }: NodeOptions & { width: number }): Marquee {
  const line = new RichText({ font: TEXT_FONT, weight: '800', size: 18, color: COLOR.ink, align: 'left' });
  const news = new Marquee(line);
  const lineNode = new Node({ name: 'line', anchorX: 0, components: [line] });
  const size = { width, height: HEIGHT };
  const clip = new Node({
    name: 'mask',
    ...size,
    width: width - PADDING,
    components: [new Mask(HEIGHT / 2)],
    children: [lineNode],
  });
  const look = new Shape({
    ...{ kind: 'rect', ...size, radius: HEIGHT / 2 },
    ...{ fill: 0xfff3da, line: { color: 0xd9a05a, width: 2.5 } },
  });
  new Node({ name: 'marquee', ...size, ...options, components: [news, look], children: [clip] });
  return news;
}
