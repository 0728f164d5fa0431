import { Component, delay, fadeIn, fadeOut, Node, Sprite, sequence } from '../../engine';

const PIP = 25;
/** Wider rows would reach the corner of a long chain. Whoever holds a tile lacks six numbers at most. */
const IN_A_ROW = 3;
const FADE = 0.8;
const ROOM = { leaves: 0.15, stays: 1.5, returns: 0.3 };

/**
 * The numbers a neighbour had no tile for, from the edge of the display towards the middle: the lower row first.
 */
export class LudraPassCardCount extends Component {
  /** He sits at the left edge. */
  isLeft = true;
  private readonly items = Array.from({ length: 7 }, () => new Sprite());

  override onAdded(): void {
    this.items.forEach((sprite, i) => {
      this.node.addChild(new Node({ name: `room_count_card_${i}`, width: 24, height: 25, components: [sprite] }));
    });
  }

  setData(pips: readonly number[], isAnimated: boolean): void {
    const sorted = [...pips].sort((a, b) => a - b);
    this.items.forEach((sprite, i) => {
      const pip = sorted[i];
      sprite.setPicture(pip === undefined ? undefined : `texture/package/ludra_pass_card/room_count_card_${pip}`);
      const row = Math.floor(i / IN_A_ROW);
      const length = Math.min(sorted.length - row * IN_A_ROW, IN_A_ROW);
      const column = (i % IN_A_ROW) - (this.isLeft ? 0 : length - 1);
      sprite.node.setPosition(column * PIP, row * PIP);
    });
    this.node.stopAllActions();
    this.node.opacity = isAnimated ? 0 : 255;
    if (isAnimated) this.node.run(fadeIn(FADE));
  }

  /** Something else can be read in their place for a while. */
  makeRoom(): void {
    this.node.stopAllActions();
    this.node.run(sequence(fadeOut(ROOM.leaves), delay(ROOM.stays), fadeIn(ROOM.returns)));
  }

  reset(): void {
    this.setData([], false);
  }
}

export function ludraPassCardCount(): LudraPassCardCount {
  const list = new LudraPassCardCount();
  new Node({ name: 'LudraPassCardCount', components: [list] });
  return list;
}
