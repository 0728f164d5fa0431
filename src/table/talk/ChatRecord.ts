import { g } from '../../core/context';
import { Component, Layout, Node, ScrollView, Sprite } from '../../engine';
import { picture, text } from '../../kit';
import { RemotePicture } from '../../shell/pictures/RemotePicture';

export interface ChatLine {
  uid: number;
  gender: string;
  /** From the operator's record of the player, never from his message. */
  pic?: string;
  message: string;
}

const WIDTH = 404;
const LONGEST_LINE = 290;
const LEAST_HEIGHT = 62;
const HEAD_FROM_SIDE = 34;
const BUBBLE_FROM_SIDE = 74;
const TEXT_ROOM = { width: 34, height: 22 };
/** Around the bubble in its picture: the tail and the edge. */
const BUBBLE_ROOM = { width: 26, height: 6 };
const MOST_LINES = 100;

/** What was said at the table, newest first. */
export class ChatRecord extends Component {
  private count = 0;

  constructor(private readonly lines: Node) {
    super();
  }

  add(line: ChatLine): void {
    const node = chatLine(line);
    node.z = -++this.count;
    this.lines.addChild(node);
    this.lines.children[MOST_LINES]?.destroy();
  }
}

export function chatRecord(width: number, height: number): ChatRecord {
  const lines = new Node({ name: 'lines', width, anchorY: 1 });
  lines.addComponent(new Layout({ direction: 'down', gap: 14, padding: 12, fit: true }));
  const record = new ChatRecord(lines);
  new Node({
    name: 'record',
    width,
    height,
    components: [record, new ScrollView({ content: lines })],
    children: [lines],
  });
  return record;
}

/** Own lines are green and stand at the right. */
function chatLine({ uid, gender, pic, message }: ChatLine): Node {
  const isOwn = uid === g.user.uid;
  const side = isOwn ? 1 : -1;
  const words = text(message, { size: 19, weight: '700', align: 'left', lineHeight: 25, node: { name: 'message' } });
  if (words.node.width > LONGEST_LINE) words.wrapWidth = LONGEST_LINE;
  const width = words.node.width + TEXT_ROOM.width;
  const height = words.node.height + TEXT_ROOM.height;
  const lineHeight = Math.max(LEAST_HEIGHT, height + 10);
  const top = lineHeight / 2;
  const x = side * (WIDTH / 2 - BUBBLE_FROM_SIDE - width / 2);
  const y = top - 9 - height / 2;
  words.node.setPosition(x - words.node.width / 2, y);
  const bubble = picture(isOwn ? 'table/record-own' : 'table/record-other', {
    x,
    y,
    width: width + BUBBLE_ROOM.width,
    height: height + BUBBLE_ROOM.height,
  });
  return new Node({
    name: isOwn ? 'ChatMyRecordItem' : 'ChatOtherRecordItem',
    width: WIDTH,
    height: lineHeight,
    children: [head(side * (WIDTH / 2 - HEAD_FROM_SIDE), top - LEAST_HEIGHT / 2, gender, pic), bubble, words],
  });
}

function head(x: number, y: number, gender: string, pic?: string): Node {
  const face = new RemotePicture('', true);
  const node = new Node({ name: 'head', width: 48, height: 48, components: [new Sprite(), face] });
  face.show(pic, gender === 'm' ? 'people/default-m' : 'people/default-f');
  return new Node({ x, y, children: [picture('table/ring', { width: 56, height: 59 }), node] });
}
