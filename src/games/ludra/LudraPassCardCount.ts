import { Component, delay, fadeIn, fadeOut, Node, Sprite, sequence } from '../../engine';

const PIP = 25;
const IN_A_ROW = 4;
const FADE = 0.8;
const ROOM = { leaves: 0.15, stays: 1.5, returns: 0.3 };

/** The numbers a neighbour had no tile for: the lower row first, four in a row. */
export class LudraPassCardCount extends Component {
  private readonly items = Array.from({ length: 7 }, () => new Sprite());

  override onAdded(): void {
    this.items.forEach((sprite, i) => {
      this.node.addChild(new Node({ name: `room_count_card_${i}`, width: 24, height: 25, components: [sprite] }));
    });
  }

  setData(pips: readonly number[], isAnimated: boolean): void {
    const sorted = [...pips].sort((a, b) => a - b);
    const left = (-PIP * Math.min(sorted.length, IN_A_ROW)) / 2 + PIP / 2;
    this.items.forEach((sprite, i) => {
      const pip = sorted[i];
      sprite.setPicture(pip === undefined ? undefined : `texture/package/ludra_pass_card/room_count_card_${pip}`);
      sprite.node.setPosition(left + (i % IN_A_ROW) * PIP, i < IN_A_ROW ? -PIP / 2 : PIP / 2);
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
