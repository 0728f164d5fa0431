import { g } from '../core/context';
import { DataBeanEvent } from '../core/events';
import { hear } from '../core/events/hear';
import { Component, type Label, type Node, type Point } from '../engine';
import { followOwnLooks } from '../shell/people/ownLooks';
import { defaultHead } from '../shell/pictures/playerHead';
import type { RemotePicture } from '../shell/pictures/RemotePicture';
import { ChipsCounter } from './ChipsCounter';

export interface PlayerInfoParts {
  head: RemotePicture;
  ring: Node;
  level: Label;
  name: Label;
  chips: Label;
  chipsIcon: Node;
}

/** Where things stand in the player's block; texts begin at their point. */
export interface PlayerInfoLayout {
  head: Point & { size: number };
  chipsIcon: Point;
  chips: Point;
  name: Point & { width: number };
}

/** The ring's picture fits a head of this size. */
const RING = 84 / 72;

/** The player himself in a bar: head, name, level and chips, always as they are now. */
export class PlayerInfo extends Component {
  private readonly counter: ChipsCounter;

  constructor(private readonly parts: PlayerInfoParts) {
    super();
    this.counter = new ChipsCounter(parts.chips);
  }

  arrange({ head, chipsIcon, chips, name }: PlayerInfoLayout): void {
    const { parts } = this;
    parts.head.node.setPosition(head.x, head.y);
    parts.head.node.setSize(head.size, head.size);
    parts.ring.setPosition(head.x, head.y);
    parts.ring.setSize(head.size * RING, head.size * RING);
    parts.level.node.parent?.setPosition(head.x + head.size * 0.36, head.y - head.size * 0.38);
    parts.chipsIcon.setPosition(chipsIcon.x, chipsIcon.y);
    parts.chips.node.setPosition(chips.x, chips.y);
    parts.name.node.setPosition(name.x, name.y);
    parts.name.change({ maxWidth: name.width });
  }

  override start(): void {
    followOwnLooks(this, ({ name, gender, pic }) => {
      this.parts.name.text = name;
      this.parts.head.show(pic, defaultHead(gender));
    });
    this.showLevel();
    this.showChips();
    hear(this, {
      [DataBeanEvent.EVT_USER_CHIPS_CHANGE]: () => this.showHoldings(),
      [DataBeanEvent.EVT_USER_LEVELUP]: () => this.showLevel(),
    });
  }

  /** Who comes back after a broken line hears of both at once. */
  private showHoldings(): void {
    this.showChips();
    this.showLevel();
  }

  private showLevel(): void {
    this.parts.level.text = g.user.level;
  }

  private showChips(): void {
    this.counter.show(g.user.chips);
  }
}
