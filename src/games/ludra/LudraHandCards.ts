import { g } from '../../core/context';
import { Component, call, easing, moveTo, Node, type Point, scaleTo, sequence, type TouchEvent } from '../../engine';
import type { LaidTile, Tile } from '../../shared/domino';
import { canBeHeard } from '../../table/canBeHeard';
import { type DominoCard, dominoCard } from '../../table/cards/DominoCard';
import type { LudraOutCards, Origin } from './LudraOutCards';
import { handSlot } from './ludraLayout';

export interface HandOptions {
  outCards: LudraOutCards;
  /** The player has laid a tile; it leaves the hand from there. */
  played(tile: LaidTile, from: Origin): void;
}

/** Below this line a tile that is let go returns to the hand. */
const BACK_IN_HAND = -150;
const SLIDE = 0.2;
const DRAGGED = 100;
const TAP_REACH = 12;
const TURN_OVER_AFTER = 0.04;

/** The own tiles. Those that may be laid shine and follow the finger. */
export class LudraHandCards extends Component {
  private cards: DominoCard[] = [];
  private playable: readonly Tile[] = [];
  /** After a drag that came to nothing every tile can be picked up, to see for oneself that it doesn't fit. */
  private isLoose = false;
  private dragged?: { card: DominoCard; finger: number };

  constructor(private readonly options: HandOptions) {
    super();
  }

  /** Tiles that are shown already keep their places. */
  setData(tiles: readonly Tile[]): void {
    this.cancelDrag();
    if (tiles.length === this.cards.length && tiles.every((tile, i) => tile === this.cards[i]!.value)) return;
    for (const card of this.cards) card.node.destroy();
    this.cards = tiles.map((tile, i) => this.makeCard(tile, i));
    this.updateSuggest([]);
  }

  /** The own turn begins, or with no tiles ends. */
  updateSuggest(playable: readonly Tile[]): void {
    this.cancelDrag();
    this.playable = playable;
    this.isLoose = false;
    for (const card of this.cards) this.show(card);
  }

  reset(): void {
    this.setData([]);
  }

  /** Where a tile of the hand is, for one that the server lays for the player. */
  originOf(tile: Tile): Origin | undefined {
    const card = this.cards.find(({ value }) => value === tile);
    return card && { x: card.node.x, y: card.node.y, scale: 1 };
  }

  /** Takes a tile out; the others close the gap. */
  take(tile: Tile): void {
    this.cancelDrag();
    const card = this.cards.find(({ value }) => value === tile);
    if (!card) return;
    this.cards = this.cards.filter((other) => other !== card);
    card.node.destroy();
    this.closeUp();
  }

  // ---- dealing ----

  hideAll(): void {
    for (const { node } of this.cards) node.active = false;
  }

  showAll(): void {
    for (const card of this.cards) {
      rest(card);
      card.node.active = true;
      this.show(card);
    }
  }

  /** A dealt tile arrives and turns over. */
  showCardByIdx(index: number): void {
    const card = this.cards[index];
    if (!card) return;
    card.node.active = true;
    card.isCovered = false;
    card.showBack();
    const isLast = index === this.cards.length - 1;
    card.turnOverCard(isLast ? () => this.dealHandCardEndAnim() : undefined, TURN_OVER_AFTER);
  }

  /** Then they rest until a turn tells which of them may be laid; the first may have come by now. */
  private dealHandCardEndAnim(): void {
    for (const card of this.cards) {
      const pulse = [scaleTo(0.1, 0.95), scaleTo(0.2, 1.1).ease(easing.backOut), scaleTo(0.1, 1).ease(easing.backIn)];
      const rest = call(() => this.show(card));
      card.node.run(sequence(...pulse, rest));
    }
  }

  // ---- dragging ----

  private makeCard(tile: Tile, index: number): DominoCard {
    const card = dominoCard(tile, { ...handSlot(index), z: index });
    const { node } = card;
    node.on('start', (event) => this.onTouchStart(card, event), this);
    node.on('move', (event) => this.onTouchMove(event), this);
    node.on('end', (event) => this.onTouchEnd(event), this);
    node.on('cancel', (event) => this.onTouchCancel(event), this);
    this.node.addChild(node);
    return card;
  }

  private onTouchStart(card: DominoCard, event: TouchEvent): void {
    event.stop();
    if (this.dragged || !this.canDrag(card)) return;
    this.dragged = { card, finger: event.id };
    rest(card);
    card.node.z = DRAGGED;
    this.follow(event);
    this.options.outCards.prepareHint(card.value);
    this.closeUp();
  }

  private onTouchMove(event: TouchEvent): void {
    event.stop();
    if (event.id !== this.dragged?.finger) return;
    this.follow(event);
    const { outCards } = this.options;
    const { node } = this.dragged.card;
    if (isOverTable(node)) outCards.showHint(node);
    else outCards.hideHint();
  }

  private onTouchEnd(event: TouchEvent): void {
    event.stop();
    if (event.id !== this.dragged?.finger) return;
    this.follow(event);
    const { card } = this.dragged;
    const { outCards, played } = this.options;
    const tile = isOverTable(card.node) ? outCards.getOutCardInfo(card.node) : undefined;
    if (!tile) {
      if (isTap(event)) g.tell('room.dragToLay');
      this.onTouchCancel(event);
      return;
    }
    if (!canBeHeard()) {
      this.cancelDrag();
      return;
    }
    const from = { x: card.node.x, y: card.node.y, scale: 1 };
    this.take(card.value);
    this.updateSuggest([]);
    played(tile, from);
  }

  private onTouchCancel(event: TouchEvent): void {
    event.stop();
    if (event.id !== this.dragged?.finger) return;
    this.cancelDrag();
    this.isLoose = true;
  }

  private follow({ x, y }: TouchEvent): void {
    const point = this.node.toLocal({ x, y });
    this.dragged!.card.node.setPosition(point.x, point.y);
  }

  private cancelDrag(): void {
    if (!this.dragged) return;
    this.dragged = undefined;
    this.options.outCards.onHandCardCancel();
    this.closeUp();
  }

  private canDrag(card: DominoCard): boolean {
    return this.playable.length > 0 && (this.isLoose || this.playable.includes(card.value));
  }

  /** Tiles stand side by side; the one under the finger leaves no gap. */
  private closeUp(): void {
    const standing = this.cards.filter((card) => card !== this.dragged?.card);
    standing.forEach((card, i) => {
      const { x, y } = handSlot(i);
      rest(card);
      card.node.run(
        sequence(
          moveTo(SLIDE, x, y).ease(easing.sineOut),
          call((node) => {
            node.z = i;
          }),
        ),
      );
    });
  }

  private show(card: DominoCard): void {
    const canPlay = this.playable.includes(card.value);
    card.isCovered = !canPlay;
    card.isLit = canPlay;
  }
}

/** Whatever it was doing, it lies open now. */
function rest(card: DominoCard): void {
  card.node.stopAllActions();
  card.node.scale = 1;
  card.showFront();
}

/** The finger stayed where it came down: somebody expects the tile to go by itself. */
const isTap = ({ x, y, startX, startY }: TouchEvent): boolean => Math.hypot(x - startX, y - startY) < TAP_REACH;

const isOverTable = ({ y }: Point): boolean => y > BACK_IN_HAND;

export function ludraHandCards(options: HandOptions): LudraHandCards {
  const hand = new LudraHandCards(options);
  new Node({ name: 'handCards', z: 2, components: [hand] });
  return hand;
}
