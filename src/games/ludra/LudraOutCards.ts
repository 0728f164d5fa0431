import {
  Component,
  call,
  delay,
  easing,
  fadeTo,
  moveTo,
  Node,
  type Point,
  repeat,
  repeatForever,
  rotateTo,
  scaleTo,
  sequence,
  together,
} from '../../engine';
import { picture } from '../../kit';
import type { LaidTile, Tile } from '../../shared/domino';
import { type DominoCard, dominoCard } from '../../table/cards/DominoCard';
import { fittingPlaces, layChain, type PlacedTile } from './rules/chainLayout';
import { CHAIN_SCALE, CHAIN_Y, chainShift } from './rules/chainShift';

/** From where a tile comes, in the coordinates around the chain. */
export interface Origin extends Point {
  rotation?: number;
  /** Size against a tile in the hand. */
  scale: number;
}

interface Hint {
  place: PlacedTile;
  glow: Node;
  /** The tile as it would lie there. */
  ghost: DominoCard;
}

const FLYING = 10_000;
const HINT = 9_000;
const GHOST = 64;
const GLOW = 153;
const ADJUST_TIME = 0.2;

/** The line of tiles in the middle of the table. The rules say where each lies; this shows them, and flies new ones in. */
export class LudraOutCards extends Component {
  /** The chain in the order in which it was laid. */
  private laid: readonly LaidTile[] = [];
  private places: PlacedTile[] = [];
  private readonly cards = new Map<Tile, DominoCard>();
  private hints: Hint[] = [];
  private chosen?: Hint;
  private landing?: { card: DominoCard; place: PlacedTile; done?: () => void };

  /** Shows a chain as it lies. One that is shown already stays, with whatever still flies to it. */
  setData(tiles: readonly LaidTile[]): void {
    if (!this.isShown(tiles)) this.rebuild(tiles);
  }

  /** The newest tile of the chain flies to its place; all others lie. */
  onOutCard(tiles: readonly LaidTile[], from: Origin, duration: number, done?: () => void): void {
    const newest = tiles.at(-1);
    if (!newest || this.isShown(tiles)) {
      done?.();
      return;
    }
    this.finishFlights();
    if (!this.isShown(tiles.slice(0, -1))) this.rebuild(tiles.slice(0, -1));
    this.keep(tiles);
    const place = this.places.find(({ card }) => card === newest.card)!;
    const card = this.addCard(place);
    this.adjust(chainShift(tiles));
    this.landing = { card, place, done };
    this.fly(card, place, from, duration);
  }

  /** What flies lies in its place now, and whoever waited for it goes on. */
  finishFlights(): void {
    const { landing } = this;
    if (!landing) return;
    this.landing = undefined;
    this.settle(landing.card, landing.place);
    landing.done?.();
  }

  reset(): void {
    this.onHandCardCancel();
    this.rebuild([]);
  }

  // ---- places for a tile that is being dragged ----

  prepareHint(tile: Tile): void {
    this.onHandCardCancel();
    this.hints = fittingPlaces(this.places, tile).map((place) => this.makeHint(place));
  }

  /**
   * The place nearer to the finger shows the tile. The finger's point counts in the hand's units and the places in the
   * chain's smaller ones, on purpose: beside a long arm a tile has to be carried further out to be offered its end.
   */
  showHint({ x, y }: Point): void {
    const [first, second] = this.hints;
    const distance = ({ place }: Hint) => (place.x - x) ** 2 + (place.y - y) ** 2;
    this.choose(first && second && distance(second) < distance(first) ? second : first);
  }

  hideHint(): void {
    this.choose(undefined);
  }

  /** Where the tile goes when it is let go there. */
  getOutCardInfo(point: Point): LaidTile | undefined {
    if (!this.chosen) this.showHint(point);
    if (!this.chosen) return undefined;
    const { card, head, tail, pos } = this.chosen.place;
    return { card, head, tail, pos };
  }

  onHandCardCancel(): void {
    for (const { glow, ghost } of this.hints) {
      glow.destroy();
      ghost.node.destroy();
    }
    this.hints = [];
    this.chosen = undefined;
  }

  // ---- the end of a hand ----

  /** The tile that ended it and its neighbour stay bright; both ends do when it fitted both. */
  showOverCard(endOdds: number, last: Tile): void {
    const { places } = this;
    const atTail = places.at(-1)?.card === last;
    const bright = new Set(atTail ? places.slice(-2) : places.slice(0, 2));
    if (endOdds >= 4) for (const end of [places[0], places.at(-1)]) if (end) bright.add(end);
    for (const place of places) {
      const card = this.cards.get(place.card)!;
      card.isCovered = !bright.has(place);
      card.isLit = place.card === last;
    }
  }

  /** What won beats a few times. */
  beat(): void {
    for (const { node, isCovered } of this.cards.values()) {
      if (isCovered) continue;
      const grow = scaleTo(0.18, 1.14).ease(easing.quadOut);
      node.run(repeat(3, sequence(grow, scaleTo(0.24, 1).ease(easing.quadIn), delay(0.12))));
    }
  }

  private isShown(tiles: readonly LaidTile[]): boolean {
    const { laid } = this;
    return (
      tiles.length === laid.length && tiles.every(({ card, pos }, i) => card === laid[i]!.card && pos === laid[i]!.pos)
    );
  }

  private keep(tiles: readonly LaidTile[]): void {
    this.laid = tiles;
    this.places = layChain(tiles);
  }

  private rebuild(tiles: readonly LaidTile[]): void {
    this.landing = undefined;
    for (const card of this.cards.values()) card.node.destroy();
    this.cards.clear();
    this.keep(tiles);
    for (const place of this.places) this.settle(this.addCard(place), place);
    this.node.stopAllActions();
    this.node.setPosition(0, chainShift(tiles));
  }

  private addCard({ card }: PlacedTile): DominoCard {
    const view = dominoCard(card);
    this.node.addChild(view.node);
    this.cards.set(card, view);
    return view;
  }

  /** Tiles lower on the screen lie before those above them. */
  private settle(card: DominoCard, { x, y, angle }: PlacedTile): void {
    card.node.stopAllActions();
    card.node.setPosition(x, y);
    card.node.scale = 1;
    card.node.z = Math.round(-y);
    card.lay(angle);
  }

  private fly(card: DominoCard, place: PlacedTile, from: Origin, duration: number): void {
    const { node } = card;
    const { x, y, angle } = place;
    node.setPosition(from.x / CHAIN_SCALE, (from.y - this.node.y) / CHAIN_SCALE);
    node.scale = from.scale / CHAIN_SCALE;
    node.rotation = from.rotation ?? 0;
    node.z = FLYING;
    card.rotationCardFront(angle);
    const there = together(moveTo(duration, x, y), rotateTo(duration, angle), scaleTo(duration, 1));
    node.run(
      sequence(
        there.ease(easing.sineOut),
        call(() => {
          this.finishFlights();
          node.run(sequence(scaleTo(0.04, 1.05, 0.95), scaleTo(0.06, 1)));
        }),
      ),
    );
  }

  private adjust(y: number): void {
    if (y === this.node.y) return;
    this.node.stopAllActions();
    this.node.run(moveTo(ADJUST_TIME, 0, y));
  }

  private makeHint(place: PlacedTile): Hint {
    const { x, y, angle, card } = place;
    const isLying = Math.abs(angle) === 90;
    const glow = picture(`domino_card/halo${isLying ? '-lying' : ''}`, { name: 'hint_mask', x, y, opacity: GLOW }).node;
    glow.run(repeatForever(sequence(fadeTo(0.4, 255), fadeTo(0.4, GLOW))));
    const ghost = dominoCard(card, { name: 'hint', x, y, opacity: 0 });
    ghost.lay(angle);
    this.node.addChild(glow, HINT);
    this.node.addChild(ghost.node, HINT + 1);
    return { place, glow, ghost };
  }

  private choose(hint: Hint | undefined): void {
    this.chosen = hint;
    for (const { ghost } of this.hints) ghost.node.opacity = ghost === hint?.ghost ? GHOST : 0;
  }
}

export function ludraOutCards(): LudraOutCards {
  const outCards = new LudraOutCards();
  new Node({ name: 'outCards', y: CHAIN_Y, scale: CHAIN_SCALE, z: 1, components: [outCards] });
  return outCards;
}
