/*
 * Draws a row of seven tiles that share one number and fades it in and out. `setCardIsShow` fills
 * the row and `playShowAnim` reveals it, so the filling has to come first.
 */
import { Component, fadeIn, fadeOut, Node } from '../../engine';
import { frame } from '../../kit';
import type { DominoCard } from '../../table/cards/DominoCard';
import { dominoCard } from '../../table/cards/DominoCard';

const FADE = 0.2;
const WIDTH = 560;
const STEP = 80;

/** The seven tiles with one number; those that the player has seen are covered. */
export class ComputeCardNode extends Component {
  private readonly cards: readonly DominoCard[];

  constructor() {
    super();
    // Centres run from -240 to 240 in steps of 80.
    this.cards = Array.from({ length: 7 }, (_, i) => dominoCard(0, { x: -WIDTH / 2 + STEP * (i + 0.5), scale: 0.8 }));
  }

  override onAdded(): void {
    // The frame is added before the tiles, so that it lies behind them.
    this.node.addChild(frame('panel-flat', WIDTH + 24, 142).node);
    for (const { node } of this.cards) this.node.addChild(node);
  }

  setCardIsShow(seen: ReadonlySet<number>, pip: number): void {
    this.cards.forEach((card, other) => {
      // The high four bits hold the changing number, the low ones the chosen: 5 and 3 give 0x53.
      // Where both are equal it is the double.
      card.setValue((other << 4) | pip);
      card.isCovered = seen.has(other);
    });
  }

  playShowAnim(): void {
    // A quick press and release would otherwise leave two fades working on the same opacity.
    this.node.stopAllActions();
    this.node.run(fadeIn(FADE));
  }

  playHideAnim(): void {
    this.node.stopAllActions();
    this.node.run(fadeOut(FADE));
  }
}

export function computeCardNode(x: number, y: number): ComputeCardNode {
  const panel = new ComputeCardNode();
  new Node({ name: 'compute_card_node', x, y, opacity: 0, components: [panel] });
  return panel;
}
