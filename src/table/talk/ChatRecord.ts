import { g } from '../../core/context';
import { Component, Layout, Node, ScrollView } from '../../engine';
import { speechBubble } from '../../kit';
import { playerHead } from '../../shell/pictures/playerHead';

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
const MOST_LINES = 100;

/** What was said at the table, newest first. */
export class ChatRecord extends Component {
  private count = 0;

  constructor(private readonly lines: Node) {
    super();
  }

  /** Also what was said before the table's scene was built. */
  showAll(): void {
    for (const line of g.tableRoad.visit.said) this.show(line);
  }

  add(line: ChatLine): void {
    const { said } = g.tableRoad.visit;
    said.push(line);
    if (said.length > MOST_LINES) said.shift();
    this.show(line);
  }

  private show(line: ChatLine): void {
    const node = chatLine(line);
    node.z = -++this.count;
    this.lines.addChild(node);
    this.lines.children[MOST_LINES]?.destroy();
  }
}

export function chatRecord(width: number, height: number): ChatRecord {
  const lines = new Node({ name: 'lines', width, anchorY: 1 });
  lines.addComponent(new Layout({ gap: 14, padding: 12 }));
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
  const bubble = speechBubble(message, isOwn, LONGEST_LINE);
  const height = Math.max(LEAST_HEIGHT, bubble.height + 10);
  const top = height / 2;
  bubble.setPosition(side * (WIDTH / 2 - BUBBLE_FROM_SIDE - bubble.width / 2), top - 9 - bubble.height / 2);
  const head = playerHead({ gender, pic, size: 48, x: side * (WIDTH / 2 - HEAD_FROM_SIDE), y: top - LEAST_HEIGHT / 2 });
  return new Node({
    name: isOwn ? 'ChatMyRecordItem' : 'ChatOtherRecordItem',
    width: WIDTH,
    height,
    children: [head, bubble],
  });
}
