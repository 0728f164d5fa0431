import { Node } from '../engine';
import { picture } from './pictures';
import { text } from './text';

const TEXT_ROOM = { width: 34, height: 22 };
/** Around the bubble in its picture: the tail and the edge. */
const BUBBLE_ROOM = { width: 26, height: 6 };

/** What somebody said; the tail points to him, to the right for the player himself. */
export function speechBubble(words: string, isOwn: boolean, longestLine: number): Node {
  const message = text(words, { name: 'message', size: 19, weight: '700', align: 'left', lineHeight: 25 });
  if (message.node.width > longestLine) message.wrapWidth = longestLine;
  const width = message.node.width + TEXT_ROOM.width;
  const height = message.node.height + TEXT_ROOM.height;
  message.node.x = -message.node.width / 2;
  const back = picture(isOwn ? 'table/record-own' : 'table/record-other', {
    width: width + BUBBLE_ROOM.width,
    height: height + BUBBLE_ROOM.height,
  });
  return new Node({ name: 'bubble', width, height, children: [back, message] });
}
