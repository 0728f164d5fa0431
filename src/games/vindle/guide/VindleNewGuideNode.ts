import { Component, type Label, type Node } from '../../../engine';

export interface GuideOverlayParts {
  /** Dims the lobby; what the tour points at lies above it. */
  cover: Node;
  tip: Node;
  words: Label;
  finger: Node;
}

/** What the tour lays over the lobby: darkness, a line of help, and a finger that points at the one thing to press. */
export class VindleNewGuideNode extends Component {
  constructor(private readonly parts: GuideOverlayParts) {
    super();
  }

  get isShown(): boolean {
    return this.parts.cover.active;
  }

  show(words: string): void {
    const { cover, tip, words: label } = this.parts;
    cover.active = true;
    tip.active = true;
    label.text = words;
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
