import { display, Node, type Point, RichText } from '../../engine';
import { COLOR, picture } from '../../kit';

/** Where somebody's words come from, and where they have room. */
export interface Speech {
  /** What the tail points at. */
  tip: Point;
  /** The bubble grows to this side. */
  side: 'left' | 'right';
  /** Over the tip, or beside it and upwards or downwards from there. */
  grows: 'over' | 'up' | 'down';
  longestLine?: number;
  /** Its upper edge comes no higher. Usually that leaves room for purse and jackpot. */
  highest?: number;
}

/** From the middle of a head to where his words come from: clear of the gift beside it. */
const MOUTH = { aside: 44, up: 26, down: -20, over: 50 };
const LONGEST_LINE = 178;
const ROOM = { width: 32, height: 30 };
/** How far the picture reaches beyond the bubble with its tail. */
const MARGIN = { width: 12, top: 20, bottom: 5 };
const TAIL = 15;
/** From the end of the tail to the bubble's nearer edge. */
const TAIL_ASIDE = 14;
/** The display's upper edge belongs to purse and jackpot. */
export const EDGE = { top: 74, side: 8 };

/** From a head towards the middle of the table, where no neighbour has his face. */
export function speechFrom({ x, y }: Point, grows: Speech['grows']): Speech {
  const side = x > 0 ? 'left' : 'right';
  const aside = grows === 'over' ? 0 : MOUTH.aside;
  return { tip: { x: x + (side === 'right' ? aside : -aside), y: y + MOUTH[grows] }, side, grows };
}

/** What somebody says, beside him; players' own signs come escaped. The node is as large as bubble and tail. */
export function chatBubble(markup: string, speech: Speech): Node {
  const { grows, longestLine = LONGEST_LINE } = speech;
  const words = new RichText({ text: markup, size: 19, lineHeight: 24, weight: '800', color: COLOR.ink });
  new Node({ name: 'words', components: [words] });
  if (words.node.width >= longestLine) words.maxWidth = longestLine;
  const width = words.node.width + ROOM.width;
  const height = words.node.height + ROOM.height;
  return new Node({
    name: 'ChatMessageBubble',
    ...placeOf(speech, width, height),
    width,
    height,
    children: grows === 'over' ? overTail(words, width, height, speech) : besideTail(words, width, height, speech),
  });
}

/** Never beyond the display. */
function placeOf(speech: Speech, width: number, height: number): Point {
  const { tip, side, grows, highest = display.height / 2 - EDGE.top } = speech;
  const to = side === 'right' ? 1 : -1;
  const farthest = (display.width - width) / 2 - EDGE.side;
  const x = tip.x + to * (width / 2 - (grows === 'over' ? TAIL_ASIDE : 0));
  const y = tip.y + { over: height / 2, up: height / 2 - TAIL_ASIDE, down: TAIL_ASIDE - height / 2 }[grows];
  return { x: Math.min(farthest, Math.max(-farthest, x)), y: Math.min(highest - height / 2, y) };
}

function overTail(words: RichText, width: number, height: number, { side }: Speech) {
  const look = {
    y: (MARGIN.top - MARGIN.bottom) / 2,
    width: width + MARGIN.width,
    height: height + MARGIN.top + MARGIN.bottom,
  };
  words.node.y = TAIL / 2;
  return [picture(`table/bubble-${side === 'right' ? 'left' : 'right'}`, look), words];
}

/** Lying on its side, the picture's width is the bubble's height. */
function besideTail(words: RichText, width: number, height: number, { side, grows }: Speech) {
  const to = side === 'right' ? 1 : -1;
  const look = {
    x: (to * (MARGIN.top - MARGIN.bottom)) / 2,
    rotation: to * 90,
    width: height + MARGIN.width,
    height: width + MARGIN.top + MARGIN.bottom,
  };
  words.node.x = (to * TAIL) / 2;
  return [picture(`table/bubble-${(grows === 'up') === (side === 'right') ? 'right' : 'left'}`, look), words];
}
