import { Component, fadeTo, Node, repeatForever, sequence } from '../../engine';
import { COLOR, frame, picture, text } from '../../kit';
import type { Tile } from '../../shared/domino';
import type { DealerPoints } from '../../table/betting/cardFlights';
import { type HandValue, type KorrinPairValues, korrinPairValues } from '../../table/cards/KorrinPairValues';
import type { Arrangement } from './KorrinBeanEvent';
import { type Dealt, KorrinTiles } from './KorrinTiles';

export interface SeatCardOptions extends DealerPoints {
  /** The player sees them so. */
  arranged(choice: Arrangement & { index: number }): void;
}

interface HandParts {
  tiles: KorrinTiles;
  values: KorrinPairValues;
  /** Tap to mix. */
  hint: Node;
  /** Shines round tiles that wait to be arranged. */
  frame: Node;
}

const ABOVE_OWN = { y: 88, scale: 1 };
const ABOVE_OPEN = { y: 54, scale: 0.8 };
/** Where the own tiles take a tap. */
const OWN_ROW = { width: 250, height: 116 };
const PULSE = 0.5;

/** A player's hand with what it is worth. The own tiles lie open; a tap lays them in the next way to make two pairs. */
export class KorrinSeatCard extends Component {
  private canArrange = false;
  private isFolded = false;
  private value?: HandValue;
  private groups: readonly Arrangement[] = [];

  constructor(
    private readonly parts: HandParts,
    private readonly options: SeatCardOptions,
  ) {
    super();
  }

  override onAdded(): void {
    this.parts.tiles.node.on('start', () => this.onTap(), this);
    this.resetData();
  }

  /** For the next hand. The arrangements stay until others come. */
  resetData(): void {
    this.parts.tiles.reset();
    this.isFolded = false;
    this.canArrange = false;
    this.stopTurnCardAnim();
    this.hideValue();
  }

  // ---- arranging ----

  setArrangeGroupData(groups: readonly Arrangement[]): void {
    this.groups = groups;
  }

  setIsTouch(canArrange: boolean): void {
    this.canArrange = canArrange;
    this.showHint();
  }

  /** The own tiles change places and are worth something else. */
  onExchangeCard(hand: Arrangement): void {
    const { tiles } = this.parts;
    if (!tiles.isOwn) return;
    tiles.arrange(hand.cards);
    this.showValue(hand, { isFolded: this.isFolded });
  }

  playTurnCardAnim(): void {
    const { frame } = this.parts;
    this.stopTurnCardAnim();
    frame.active = true;
    frame.run(repeatForever(sequence(fadeTo(PULSE, 120), fadeTo(PULSE, 255))));
  }

  stopTurnCardAnim(): void {
    const { frame } = this.parts;
    frame.stopAllActions();
    frame.active = false;
  }

  private onTap(): void {
    if (!this.isArrangeable || this.groups.length === 0) return;
    this.onExchangeCard(this.groups[(this.groupIndex + 1) % this.groups.length]!);
    this.tellArrangement();
  }

  /** What the player sees is what counts, whatever has got lost or crossed on its way. */
  tellArrangement(): void {
    const { groupIndex: index, groups } = this;
    if (index >= 0) this.options.arranged({ ...groups[index]!, index });
  }

  private get groupIndex(): number {
    const lying = String(this.parts.tiles.values);
    return this.groups.findIndex(({ cards }) => String(cards) === lying);
  }

  private get isArrangeable(): boolean {
    return this.canArrange && this.parts.tiles.isOwn && !this.isOpen;
  }

  private showHint(): void {
    const { tiles, hint } = this.parts;
    hint.active = this.isArrangeable && this.groups.length > 1 && this.value !== undefined;
    tiles.node.setSize(tiles.isOwn ? OWN_ROW.width : 0, OWN_ROW.height);
  }

  // ---- the tiles ----

  /** The own tiles, or without any another player's backs. */
  setThreeCardShow(tiles?: readonly Tile[]): void {
    this.lay(3, tiles);
  }

  setFourCardShow(tiles?: readonly Tile[]): void {
    this.lay(4, tiles);
  }

  private lay(count: number, tiles?: readonly Tile[]): void {
    this.parts.tiles.lay(count, tiles);
    this.setIsTouch(tiles !== undefined);
  }

  /** Whatever is still in the air lies where it belongs. */
  stopDealCardAction(): void {
    this.parts.tiles.settle();
  }

  setAllCardOpacity(opacity: number): void {
    this.node.opacity = opacity;
  }

  deal(slot: number, dealt: Dealt): void {
    this.parts.tiles.deal(slot, dealt);
    this.setIsTouch(false);
  }

  /** Everybody sees them as the server has them. The own ones only change places. */
  layOpen(tiles: readonly Tile[]): void {
    this.parts.tiles.layOpen(tiles);
    this.showHint();
  }

  shine(): void {
    this.parts.tiles.shine();
  }

  get isOpen(): boolean {
    return this.parts.tiles.isOpen;
  }

  otherFold(done?: () => void): void {
    this.hideValue();
    this.parts.tiles.fold(done);
  }

  /** The own tiles stay and turn grey. */
  selfFold(done?: () => void): void {
    this.showAllCardCover();
    this.parts.tiles.foldCopies(done);
  }

  showAllCardCover(): void {
    this.isFolded = true;
    this.parts.tiles.cover();
    this.setIsTouch(false);
    if (this.value) this.showValue(this.value, { isFolded: true });
  }

  // ---- what they are worth ----

  /** One more tile joins them, and nobody has said what all are worth together. */
  handWith(tile: Tile): Partial<Arrangement> {
    return { ...this.value, cards: [...this.parts.tiles.values, tile] };
  }

  showValue(value: HandValue, options: { isSilent?: boolean; isFolded?: boolean } = {}): void {
    const { values, tiles } = this.parts;
    this.value = value;
    Object.assign(values.node, tiles.isOwn ? ABOVE_OWN : ABOVE_OPEN);
    values.show(value, options);
    this.showHint();
  }

  hideValue(): void {
    this.value = undefined;
    this.parts.values.hide();
    this.showHint();
  }
}

export function korrinSeatCard(options: SeatCardOptions): KorrinSeatCard {
  const tiles = new KorrinTiles(options);
  const row = new Node({ name: 'cards_node', components: [tiles] });
  const light = picture('korrin/arrange-frame', { name: 'turn_card_anim', active: false }).node;
  const hint = new Node({
    name: 'exchange_card_dialog',
    y: -84,
    active: false,
    children: [
      frame('pill', 184, 26),
      picture('korrin/mix', { x: -73 }),
      text('Kliknya utk Mix', { x: 10, size: 17, color: COLOR.light }),
    ],
  });
  const values = korrinPairValues();
  const hand = new KorrinSeatCard({ tiles, values, hint, frame: light }, options);
  new Node({ name: 'KorrinSeatCard', children: [light, row, hint, values], components: [hand] });
  return hand;
}
