import { g } from '../../core/context';
import {
  Component,
  call,
  delay,
  easing,
  fadeIn,
  fadeOut,
  fadeTo,
  moveTo,
  Node,
  type Point,
  repeatForever,
  rotateBy,
  rotateTo,
  scaleTo,
  sequence,
  together,
} from '../../engine';
import { COLOR, frame, picture, text } from '../../kit';
import type { Tile } from '../../shared/domino';
import { type DominoCard, dominoCard } from '../../table/DominoCard';
import type { Arrangement } from './KorrinBeanEvent';
import { type HandValue, type KorrinPairValues, korrinPairValues } from './KorrinPairValues';
import { type Lie, SPREADS, type Spread } from './korrinSpreads';
import { arrangementSources } from './rules/handTiles';

export interface SeatCardOptions {
  /** Where tiles come from and go to when they are folded, in the coordinates of the layer the hand lies on. */
  dealPoint: Point;
  foldPoint: Point;
  /** The player has tapped himself to another arrangement. */
  arranged(choice: Arrangement & { index: number }): void;
}

export interface Dealt {
  /** Known of the own hand only. */
  tile?: Tile;
  delay?: number;
  done?: () => void;
}

interface HandParts {
  values: KorrinPairValues;
  /** Tap to mix. */
  hint: Node;
  /** Shines round tiles that wait to be arranged. */
  frame: Node;
}

const SLOTS = [0, 1, 2, 3];
const LAST_SLOT = 3;
const FLIGHT = 0.1;
const FAN_OUT = 0.3;
const SWAP = 0.08;
const FOLD = 0.5;
const ABOVE_OWN = 88;
const ABOVE_OPEN = 68;

/** A player's four tiles with what they are worth. The own ones lie open and change their order with a tap. */
export class KorrinSeatCard extends Component {
  protected cards: DominoCard[] = [];
  private readonly table = new Node({ name: 'cards_node' });
  private isOwn = false;
  private isOpen = false;
  private isFolded = false;
  private canArrange = false;
  private groups: readonly Arrangement[] = [];
  private groupIndex = 0;
  private folded?: () => void;

  constructor(
    private readonly parts: HandParts,
    protected readonly options: SeatCardOptions,
  ) {
    super();
  }

  override onAdded(): void {
    this.node.addChild(this.table, 0);
    this.resetData();
  }

  /** Fresh tiles for the next hand. The arrangements stay until others come. */
  resetData(): void {
    this.endFold();
    this.isOwn = false;
    this.isOpen = false;
    this.isFolded = false;
    this.canArrange = false;
    this.table.removeAllChildren();
    this.cards = SLOTS.map((slot) => this.makeCard(slot));
    this.stopTrunCardAnim();
    this.hideCardType();
  }

  get shownCount(): number {
    return this.cards.filter(({ node }) => node.active).length;
  }

  // ---- arranging ----

  setArrangeGroupData(groups: readonly Arrangement[] | undefined): void {
    if (!groups) return;
    this.groups = groups;
    this.groupIndex = 0;
  }

  getArrangeGroupData(): Arrangement | undefined {
    return this.groups[this.groupIndex];
  }

  setIsTouch(canArrange: boolean): void {
    this.canArrange = canArrange;
    this.showHint();
  }

  /** The own tiles change places and are worth something else. */
  onExchangeCard(hand: Arrangement): void {
    if (!this.isOwn) return;
    const held = this.cards.filter(({ node }) => node.active);
    const sources = arrangementSources(
      held.map(({ value }) => value),
      hand.cards,
    );
    const arranged = sources.map((from) => held[from]!);
    this.cards.splice(0, arranged.length, ...arranged);
    arranged.forEach((card, slot) => {
      if (card === held[slot]) return;
      const { x, y } = SPREADS.own[slot]!;
      card.node.z = slot;
      card.node.stopAllActions();
      card.showFront();
      card.node.scale = SPREADS.own[slot]!.scale;
      card.node.run(moveTo(SWAP, x, y));
    });
    this.setCardTypeCount(hand, { isFolded: this.isFolded });
  }

  playTrunCardAnim(): void {
    const { frame } = this.parts;
    this.stopTrunCardAnim();
    frame.active = true;
    frame.run(repeatForever(sequence(fadeTo(0.5, 120), fadeTo(0.5, 255))));
  }

  stopTrunCardAnim(): void {
    const { frame } = this.parts;
    frame.stopAllActions();
    frame.active = false;
  }

  // ---- lying there ----

  setThreeCardShow(tiles?: readonly Tile[]): void {
    this.lay(3, tiles);
  }

  setFourCardShow(tiles?: readonly Tile[]): void {
    this.lay(4, tiles);
  }

  /** Whatever is still in the air lies where it belongs. */
  stopDealCardAction(): void {
    const spread = this.spread;
    this.cards.forEach(({ node }, slot) => {
      node.stopAllActions();
      put(node, SPREADS[spread][slot]!);
    });
    if (this.isOwn) for (const card of this.cards) card.showFront();
  }

  setAllCardOpacity(opacity: number): void {
    this.node.opacity = opacity;
  }

  // ---- dealing ----

  /** `done` is told when the tile lies there, the own one when it has turned over. */
  deal(slot: number, { tile, delay: wait = 0, done }: Dealt): void {
    this.isOwn = tile !== undefined;
    this.canArrange = false;
    const card = this.cards[slot]!;
    const to = SPREADS[this.isOwn ? 'own' : slot === LAST_SLOT ? 'fourBacks' : 'threeBacks'][slot]!;
    if (tile !== undefined) this.own(card, tile);
    this.fly(card, to, wait, () => {
      if (this.isOwn) card.turnOverCard(done);
      else {
        if (slot === LAST_SLOT) this.fanOut();
        done?.();
      }
    });
  }

  protected fly(card: DominoCard, to: Lie, wait: number, landed: () => void): void {
    const { node } = card;
    const { dealPoint } = this.options;
    node.stopAllActions();
    card.showBack();
    node.active = true;
    node.opacity = 0;
    node.scale = to.scale * 0.5;
    node.rotation = to.rotation - 180;
    node.setPosition(dealPoint.x - this.node.x, dealPoint.y - this.node.y);
    const way = [
      scaleTo(FLIGHT, to.scale),
      fadeIn(FLIGHT),
      moveTo(FLIGHT, to.x, to.y),
      rotateTo(FLIGHT, to.rotation),
    ].map((part) => part.ease(easing.circleOut));
    node.run(
      sequence(
        delay(wait),
        call(() => g.audio.playSound('DEAL_CARD')),
        together(...way),
        call(landed),
      ),
    );
  }

  // ---- the end of the hand ----

  /** Another player's hand is laid open; `done` is told when the last tile has turned. */
  turnOverAllCard(tiles: readonly Tile[], done?: () => void, wait?: number): void {
    this.isOpen = true;
    this.cards.forEach((card, slot) => {
      card.node.stopAllActions();
      card.node.active = true;
      put(card.node, SPREADS.open[slot]!);
      card.setValue(tiles[slot] ?? 0);
      card.showBack();
      card.turnOverCard(slot === LAST_SLOT ? done : undefined, wait);
    });
  }

  /** The own hand lies open as it is. */
  setTurnState(isOpen: boolean): void {
    this.isOpen = isOpen;
    this.showHint();
  }

  getTurnCard(): boolean {
    return this.isOpen;
  }

  /** `done` is always told, also when there is nothing to fold or the hand is reset meanwhile. */
  otherFold(done?: () => void): void {
    this.hideCardType();
    this.foldAway(
      this.cards.filter(({ node }) => node.active).map(({ node }) => node),
      done,
    );
  }

  /** The own tiles stay and turn grey; what flies away are backs. */
  selfFold(done?: () => void): void {
    const copies = this.cards
      .filter(({ node }) => node.active)
      .map(({ node: { x, y } }) => {
        const copy = dominoCard(0, { x, y, scale: 0.6, z: -1 });
        copy.showBack();
        return this.table.addChild(copy.node);
      });
    this.showAllCardCover();
    this.foldAway(copies, done);
  }

  showAllCardCover(): void {
    this.isFolded = true;
    this.setIsTouch(false);
    for (const card of this.cards) card.isCovered = true;
    if (this.value) this.setCardTypeCount(this.value, { isFolded: true });
  }

  // ---- what it is worth ----

  private value?: HandValue;

  setCardTypeCount(value: HandValue, options: { isSilent?: boolean; isFolded?: boolean } = {}): void {
    this.value = value;
    this.parts.values.node.y = this.isOwn ? ABOVE_OWN : ABOVE_OPEN;
    this.parts.values.show(value, options);
    this.showHint();
  }

  hideCardType(): void {
    this.value = undefined;
    this.parts.values.hide();
    this.showHint();
  }

  private makeCard(slot: number): DominoCard {
    const card = dominoCard(0, { z: slot, active: false });
    put(card.node, SPREADS.threeBacks[slot]!);
    card.showBack();
    this.table.addChild(card.node);
    return card;
  }

  /** A tile of the own hand: known, and it answers to taps. */
  private own(card: DominoCard, tile: Tile): void {
    card.setValue(tile);
    card.node.offTarget(this);
    card.node.on('start', () => this.onTap(), this);
  }

  private onTap(): void {
    if (!this.canArrange || this.isOpen || this.groups.length === 0) return;
    this.groupIndex = (this.groupIndex + 1) % this.groups.length;
    const choice = this.groups[this.groupIndex]!;
    this.onExchangeCard(choice);
    this.options.arranged({ ...choice, index: this.groupIndex });
  }

  private showHint(): void {
    const canMix = this.isOwn && this.canArrange && !this.isOpen && this.groups.length > 1;
    this.parts.hint.active = canMix && this.value !== undefined;
  }

  private lay(count: number, tiles?: readonly Tile[]): void {
    this.isOwn = tiles !== undefined;
    this.cards.forEach((card, slot) => {
      card.node.active = slot < count;
      card.node.opacity = 255;
      if (tiles) this.own(card, tiles[slot] ?? 0);
      else card.showBack();
    });
    this.stopDealCardAction();
    if (tiles) this.setIsTouch(true);
  }

  private get spread(): Spread {
    if (this.isOwn) return 'own';
    if (this.isOpen) return 'open';
    return this.shownCount === 4 ? 'fourBacks' : 'threeBacks';
  }

  /** Room for the fourth tile. */
  private fanOut(): void {
    this.cards.forEach(({ node }, slot) => {
      const { x, y, rotation } = SPREADS.fourBacks[slot]!;
      node.run(together(rotateTo(FAN_OUT, rotation), moveTo(FAN_OUT, x, y)).ease(easing.circleOut));
    });
  }

  private foldAway(tiles: readonly Node[], done?: () => void): void {
    this.endFold();
    this.folded = done;
    const { foldPoint } = this.options;
    const [x, y] = [foldPoint.x - this.node.x, foldPoint.y - this.node.y];
    for (const tile of tiles) {
      tile.stopAllActions();
      const away = together(fadeOut(FOLD), moveTo(FOLD, x, y).ease(easing.circleOut), rotateBy(FOLD, 180));
      const gone = call(() => {
        tile.active = false;
        if (tile === tiles.at(-1)) this.endFold();
      });
      tile.run(sequence(away, gone));
    }
    if (tiles.length === 0) this.endFold();
  }

  private endFold(): void {
    const { folded } = this;
    this.folded = undefined;
    folded?.();
  }
}

function put(node: Node, { x, y, rotation, scale }: Lie): void {
  node.setPosition(x, y);
  node.rotation = rotation;
  node.scale = scale;
}

export function korrinSeatCard(options: SeatCardOptions): KorrinSeatCard {
  const values = korrinPairValues();
  const hint = new Node({
    name: 'exchange_card_dialog',
    y: -78,
    active: false,
    children: [
      frame('pill', 190, 32),
      picture('korrin/mix', { x: -76 }),
      text('Kliknya utk Mix', { x: 10, size: 18, color: COLOR.light }),
    ],
  });
  const light = picture('korrin/arrange-frame', { name: 'trun_card_anim', z: -1, active: false }).node;
  const hand = new KorrinSeatCard({ values, hint, frame: light }, options);
  values.node.z = 2;
  hint.z = 1;
  new Node({ name: 'KorrinSeatCard', components: [hand], children: [values, hint, light] });
  return hand;
}
