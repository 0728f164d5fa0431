import { Component, easing, moveTo, type Node, rotateTo, together } from '../../engine';
import { picture } from '../../kit';
import type { Tile } from '../../shared/domino';
import { CardFold, type DealerPoints, dealCard, fromHand, layCard } from '../../table/betting/cardFlights';
import { type DominoCard, dominoCard } from '../../table/cards/DominoCard';
import { arrangementSources } from './arrangementSources';
import { SPREADS, type Spread } from './korrinSpreads';

export interface Dealt {
  /** Known of the own hand only. */
  tile?: Tile;
  delay?: number;
  done?: () => void;
}

const SLOTS = [0, 1, 2, 3];
const LAST_SLOT = 3;
const FLIGHT = 0.1;
const FAN_OUT = 0.3;
const SWAP = 0.08;
const FOLD = 0.5;
const FOLDED_SCALE = 0.6;

/** Four tiles of one hand on their way over the table: dealt, rearranged, laid open, folded. */
export class KorrinTiles extends Component {
  isOwn = false;
  isOpen = false;
  private cards: DominoCard[] = [];
  private readonly folding = new CardFold(FOLD);

  constructor(private readonly points: DealerPoints) {
    super();
  }

  /** Fresh tiles for the next hand. */
  reset(): void {
    this.folding.end();
    this.isOwn = false;
    this.isOpen = false;
    this.node.removeAllChildren();
    this.cards = SLOTS.map((slot) => {
      const card = dominoCard(0, { z: slot, active: false });
      card.showBack();
      this.node.addChild(card.node);
      return card;
    });
  }

  // ---- lying there ----

  /** The own tiles face up, or so many backs. */
  lay(count: number, tiles?: readonly Tile[]): void {
    this.isOwn = tiles !== undefined;
    this.cards.forEach((card, slot) => {
      card.node.active = slot < count;
      card.node.opacity = 255;
      if (tiles) card.setValue(tiles[slot] ?? 0);
      else card.showBack();
    });
    this.settle();
  }

  /** Whatever is still in the air lies where it belongs. */
  settle(): void {
    const spread = SPREADS[this.spread];
    this.cards.forEach((card, slot) => {
      card.node.stopAllActions();
      layCard(card.node, spread[slot]!);
      if (this.isOwn) card.showFront();
    });
  }

  /** The own tiles change places. */
  arrange(tiles: readonly Tile[]): void {
    const held = this.shown;
    const sources = arrangementSources(this.values, tiles);
    const arranged = sources.map((from) => held[from]!);
    this.cards.splice(0, arranged.length, ...arranged);
    arranged.forEach((card, slot) => {
      if (card === held[slot]) return;
      const { x, y, scale } = SPREADS.own[slot]!;
      card.node.stopAllActions();
      card.showFront();
      card.node.z = slot;
      card.node.scale = scale;
      card.node.run(moveTo(SWAP, x, y));
    });
  }

  cover(): void {
    for (const card of this.cards) card.isCovered = true;
  }

  // ---- coming ----

  /** `done` is told when the tile lies there, the own one when it has turned over. */
  deal(slot: number, { tile, delay: wait = 0, done }: Dealt): void {
    const card = this.cards[slot]!;
    this.isOwn = tile !== undefined;
    if (tile !== undefined) card.setValue(tile);
    card.showBack();
    const spread = this.isOwn ? 'own' : slot === LAST_SLOT ? 'fourBacks' : 'threeBacks';
    const landed = () => {
      if (this.isOwn) {
        card.turnOverCard(done);
        return;
      }
      if (slot === LAST_SLOT) this.fanOut();
      done?.();
    };
    dealCard(card.node, {
      from: fromHand(this.node.parent!, this.points.dealPoint),
      to: SPREADS[spread][slot]!,
      seconds: FLIGHT,
      sound: 'DEAL_CARD',
      wait,
      landed,
    });
  }

  /** Room for the fourth tile. */
  private fanOut(): void {
    this.cards.forEach(({ node }, slot) => {
      const { x, y, rotation } = SPREADS.fourBacks[slot]!;
      node.run(together(rotateTo(FAN_OUT, rotation), moveTo(FAN_OUT, x, y)).ease(easing.circleOut));
    });
  }

  // ---- the end of the hand ----

  /** Another player's tiles turn over in a row. */
  layOpen(tiles: readonly Tile[]): void {
    this.folding.end();
    this.isOpen = true;
    if (this.isOwn) {
      this.arrange(tiles);
      return;
    }
    this.cards.forEach((card, slot) => {
      card.node.stopAllActions();
      card.node.active = true;
      layCard(card.node, SPREADS.open[slot]!);
      card.setValue(tiles[slot] ?? 0);
      card.showBack();
      card.turnOverCard();
    });
  }

  /** Gold light behind a hand that lies open and has won. */
  shine(): void {
    if (!this.isOpen || this.node.getChild('halo')) return;
    for (const { x, y, scale } of SPREADS[this.spread]) {
      this.node.addChild(picture('domino_card/halo', { name: 'halo', x, y, scale, z: -1 }).node);
    }
  }

  /** `done` is always told, also when there is nothing to fold or the next hand begins meanwhile. */
  fold(done?: () => void): void {
    this.flyAway(
      this.shown.map(({ node }) => node),
      done,
    );
  }

  /** The tiles stay; backs fly away in their place. */
  foldCopies(done?: () => void): void {
    const copies = this.shown.map(({ node: { x, y } }) => {
      const copy = dominoCard(0, { x, y, scale: FOLDED_SCALE, z: -1 });
      copy.showBack();
      return this.node.addChild(copy.node);
    });
    this.flyAway(copies, done);
  }

  private flyAway(tiles: readonly Node[], done?: () => void): void {
    this.folding.fly(tiles, fromHand(this.node.parent!, this.points.foldPoint), done);
  }

  /** As they lie, or are about to. */
  get values(): Tile[] {
    return this.shown.map(({ value }) => value);
  }

  private get shown(): DominoCard[] {
    return this.cards.filter(({ node }) => node.active);
  }

  private get spread(): Spread {
    if (this.isOwn) return 'own';
    if (this.isOpen) return 'open';
    return this.shown.length === SLOTS.length ? 'fourBacks' : 'threeBacks';
  }
}
