import { display, Node, type Point, RichText } from '../../engine';
import { COLOR, picture } from '../../kit';

/** Where the bubble's tail is: below at the left, below at the right, or beside it at the left. */
export type BubbleTail = 'left' | 'right' | 'side';

const LONGEST_LINE = 178;
const ROOM = { width: 32, height: 30 };
/** How far the picture reaches beyond the bubble with its tail. */
const MARGIN = { width: 12, top: 20, bottom: 5 };
const TAIL = 15;

/** What somebody says, beside his seat; players' own signs come escaped. The node is as large as bubble and tail. */
export function chatBubble(markup: string, tail: BubbleTail): Node {
  const words = new RichText({ text: markup, size: 19, lineHeight: 24, weight: '800', color: COLOR.ink });
  new Node({ name: 'words', components: [words] });
  if (words.node.width >= LONGEST_LINE) words.maxWidth = LONGEST_LINE;
  const width = words.node.width + ROOM.width;
  const height = words.node.height + ROOM.height;
  return new Node({
    name: 'ChatMessageBubble',
    width,
    height,
    children: tail === 'side' ? besideTail(words, width, height) : overTail(words, width, height, tail),
  });
}

function overTail(words: RichText, width: number, height: number, tail: 'left' | 'right') {
  const look = {
    y: (MARGIN.top - MARGIN.bottom) / 2,
    width: width + MARGIN.width,
    height: height + MARGIN.top + MARGIN.bottom,
  };
  words.node.y = TAIL / 2;
  return [picture(`table/bubble-${tail}`, look), words];
}

/** Lying on its side, the picture's width is the bubble's height. */
function besideTail(words: RichText, width: number, height: number) {
  const look = {
    x: (MARGIN.top - MARGIN.bottom) / 2,
    rotation: 90,
    width: height + MARGIN.width,
    height: width + MARGIN.top + MARGIN.bottom,
  };
  words.node.x = TAIL / 2;
  return [picture('table/bubble-right', look), words];
}

/** Over a head at this point, growing away from its tail, and never beyond the display. */
export function bubblePlace(anchor: Point, { width, height }: Node, tail: 'left' | 'right'): Point {
  const side = tail === 'left' ? 1 : -1;
  const farthest = (display.width - width) / 2 - 8;
  const highest = (display.height - height) / 2 - 4;
  return {
    x: Math.min(farthest, Math.max(-farthest, anchor.x + side * (width / 2 - 12))),
    y: Math.min(highest, anchor.y + height / 2 + 76),
  };
}
