import { Component, display, type Label, type Node } from '../../../engine';
import { FRAME_ROOM } from '../../../kit';

export interface GuideOverlayParts {
  /** Dims the lobby; what the tour points at lies above it. */
  cover: Node;
  /** The words on their paper, and the way out beside it. */
  tip: Node;
  paper: Node;
  words: Label;
  skipBtn: Node;
  finger: Node;
}

/** What the tip leaves free at both ends of the display's upper edge. */
export interface TipRoom {
  left: number;
  right: number;
}

export const SKIP_WIDTH = 100;
const GAP = 8;
const LONGEST = 580;
const PADDING = 12;

/** What the tour lays over the lobby: darkness, a line of help, and a finger that points at the one thing to press. */
export class VindleNewGuideNode extends Component {
  constructor(private readonly parts: GuideOverlayParts) {
    super();
  }

  get isShown(): boolean {
    return this.parts.cover.active;
  }

  show(words: string, { left, right }: TipRoom): void {
    const { cover, tip, paper, words: label, skipBtn } = this.parts;
    cover.active = true;
    tip.active = true;
    const width = Math.min(LONGEST, display.width - left - right - GAP - SKIP_WIDTH);
    tip.x = (left - right - GAP - SKIP_WIDTH) / 2;
    paper.width = width + 2 * FRAME_ROOM;
    skipBtn.x = (width + SKIP_WIDTH) / 2 + GAP;
    label.change({ text: words, wrapWidth: width - 2 * PADDING });
  }

  hide(): void {
    const { cover, tip } = this.parts;
    cover.active = false;
    tip.active = false;
    this.clearButtonPromption();
  }

  addButtonPromption(target: Node, x = 40, y = 40, rotation = 0): void {
    const { finger } = this.parts;
    finger.moveTo(target);
    finger.setPosition(x, y);
    finger.rotation = rotation;
    finger.active = true;
  }

  /** The finger stays with the overlay: what it pointed at may go. */
  clearButtonPromption(): void {
    this.parts.finger.moveTo(this.node);
    this.parts.finger.active = false;
  }
}
