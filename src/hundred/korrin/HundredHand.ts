/*
 * Shows one hand of four tiles with its value beside them. `deal` flies the tiles in from the
 * dealer, `lay` puts them down at once, and `turnOver` opens them and reports when the value is
 * written. `lay` and `turnOver` begin with `reset`, so they can follow any earlier state, even a
 * flight that hasn't ended.
 */
import { Component, Node, type Point } from '../../engine';
import { dealCard } from '../../table/betting/cardFlights';
import { type DominoCard, dominoCard } from '../../table/cards/DominoCard';
import { type KorrinPairValues, korrinPairValues } from '../../table/cards/KorrinPairValues';
import type { OpenHand } from '../records';

export interface HandLook {
  point: Point;
  pitch: number;
  scale: number;
  /** Where its value is written, from its middle. */
  values: Point;
}

const CARDS = 4;
const FLIGHT = 0.08;
const CARD_GAP = 0.08;

/** Four tiles that lie on the table for everybody: a region's hand, or the banker's. */
export class HundredHand extends Component {
  private readonly cards: DominoCard[];

  constructor(
    private readonly look: HandLook,
    private readonly values: KorrinPairValues,
  ) {
    super();
    this.cards = Array.from({ length: CARDS }, () => dominoCard(0));
  }

  /**
   * The tiles wait until now because the hand is created before the node it belongs to.
   */
  override onAdded(): void {
    for (const { node } of this.cards) {
      this.node.addChild(node, -1);
    }
    this.reset();
  }

  reset(): void {
    this.values.hide();
    this.cards.forEach((card, i) => {
      const { node } = card;
      // A flight that is still under way would otherwise go on moving the tile after it has been
      // put in its place.
      node.stopAllActions();
      node.active = false;
      node.opacity = 255;
      node.rotation = 0;
      node.scale = this.look.scale;
      node.setPosition(this.xOf(i), 0);
      card.isCovered = false;
      card.isLit = false;
      card.showBack();
    });
  }

  deal(from: Point, wait: number): void {
    const { point, scale } = this.look;
    // `from` is a point of the table, but the tiles are placed relative to the hand's own node.
    const start = { x: from.x - point.x, y: from.y - point.y };
    this.cards.forEach(({ node }, i) => {
      const to = { x: this.xOf(i), y: 0, rotation: 0, scale };
      // Tiles leave 0.08 s apart and fly for 0.08 s, so the fourth lands 0.24 + 0.08 = 0.32 s
      // after `wait`.
      const flight = { from: start, to, wait: wait + i * CARD_GAP, seconds: FLIGHT, landed: () => undefined };
      dealCard(node, { ...flight, sound: 'DEAL_CARD' });
    });
  }

  /** At once, face down, or open when it is known. */
  lay(hand?: OpenHand): void {
    this.reset();
    this.cards.forEach((card, i) => {
      card.node.active = true;
      if (!hand) return;
      // A hand with fewer than four cards gets 0 for the rest.
      card.setValue(hand.cards[i] ?? 0);
      card.showFront();
    });
    if (hand) this.values.show(hand, { isSilent: true });
  }

  /** Only a hand with `odds` above 0 keeps its shine. `done` is told when all lie open and their value is written. */
  turnOver(hand: OpenHand, odds: number, done: () => void): void {
    this.lay();
    this.cards.forEach((card, i) => {
      card.setValue(hand.cards[i] ?? 0);
      card.showBack();
      const last = () => {
        // Odds of 0 fold the value but leave the tiles bright; below 0 the tiles are covered as
        // well.
        this.values.show(hand, { isFolded: odds <= 0 });
        for (const each of this.cards) each.isCovered = odds < 0;
        done();
      };
      // Only the fourth tile reports back, so `done` isn't told once for each tile.
      card.turnOverCard(i === CARDS - 1 ? last : undefined, 0);
    });
  }

  private xOf(i: number): number {
    // Centres the row on the node: with a pitch of 40 the tiles stand at -60, -20, 20 and 60.
    return (i - (CARDS - 1) / 2) * this.look.pitch;
  }
}

export function hundredHand(look: HandLook): HundredHand {
  const values = korrinPairValues();
  values.node.setPosition(look.values.x, look.values.y);
  values.node.scale = 0.72;
  const hand = new HundredHand(look, values);
  new Node({ name: 'HundredHand', ...look.point, components: [hand], children: [values] });
  return hand;
}
