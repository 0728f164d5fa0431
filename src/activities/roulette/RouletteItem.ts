import { Component, easing, Node, repeat, Sprite, scaleTo, sequence } from '../../engine';
import { COLOR, title } from '../../kit';
import type { RouletteSegment } from './RouletteInfo';

const SEGMENT = 36;
const LABEL_Y = 161;
const PICTURE_Y = 105;
const PICTURE_SIZE = 70;
const OUTLINES = [0x570a28, 0x7a2a10, 0x132a68, 0x0c4630, 0x2a0a2c];
const HOPS = 3;
const HOP = 0.22;

/** One prize on the wheel. */
export class RouletteItem extends Component {
  setData({ index, pic, desc }: RouletteSegment): void {
    const { node } = this;
    node.rotation = SEGMENT * index;
    const outline = OUTLINES[index % OUTLINES.length];
    node.addChild(title(desc, { y: LABEL_Y, size: 27, color: COLOR.white, outline, maxWidth: 96 }).node);
    const prize = prizePicture(pic, PICTURE_SIZE);
    prize.y = PICTURE_Y;
    node.addChild(prize);
  }

  /** Hops for joy. */
  cheer(): void {
    const hop = sequence(scaleTo(HOP, 1.35).ease(easing.sineOut), scaleTo(HOP, 1).ease(easing.sineIn));
    for (const part of this.node.children) part.run(repeat(HOPS, hop));
  }
}

export function rouletteItem(segment: RouletteSegment): Node {
  const item = new RouletteItem();
  const node = new Node({ name: 'RouletteItem', components: [item] });
  item.setData(segment);
  return node;
}

/** The server names a prize's picture as the shop once did. */
export function prizePicture(pic: string, size: number): Node {
  const path = pic && `texture/package/roulette/${pic.replace('payment', 'roulette').replace('.png', '')}`;
  return new Node({ name: 'prize', width: size, height: size, components: [new Sprite(path, { fixedSize: true })] });
}
