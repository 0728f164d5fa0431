import { g } from '../../core/context';
import { Component, Node, type NodeOptions, type Playing, Sprite } from '../../engine';
import { picture } from '../../kit';
import type { Card } from '../../shared/cards';
import { turnOver } from './turnOver';

/** Suits by the high four bits of a card's byte, as the pictures name them. */
const SUITS = [undefined, 'red_diamond', 'black_club', 'red_heart', 'black_spade'];
const FIRST_COURT = 11;
const BIG_SIGN = { court: { x: 11, y: -11 }, plain: { x: 13, y: -21 } };
const COVER = 128;

export interface PokerParts {
  back: Node;
  /** The face; there while the card lies open. */
  content: Node;
  bigType: Sprite;
  smallType: Sprite;
  numberVal: Sprite;
  cover: Node;
  hightLight: Node;
}

/** One playing card: its back, or its face once it has been turned over. */
export class Poker extends Component {
  private value = 0;
  private turning?: Playing;

  constructor(private readonly parts: PokerParts) {
    super();
  }

  /** The card's byte; its face stays hidden or open as it was. */
  bindData(card: number | string): void {
    this.value = Number(card);
    const rank = g.func.getPokerValue(this.value);
    const suit = SUITS[g.func.getPokerSuit(this.value)];
    const { bigType, smallType, numberVal } = this.parts;
    const isCourt = rank >= FIRST_COURT;
    const { x, y } = isCourt ? BIG_SIGN.court : BIG_SIGN.plain;
    bigType.node.setPosition(x, y);
    bigType.setPicture(suit && `card/card_variety_big_${suit}${isCourt ? `_${rank}` : ''}`);
    smallType.setPicture(suit && `card/card_variety_small_${suit}`);
    numberVal.setPicture(suit && `card/card_value_big_${suit.split('_')[0]}_${rank}`);
  }

  getValue(): number {
    return this.value;
  }

  get isShow(): boolean {
    return this.node.opacity > 0;
  }

  show(): void {
    this.node.opacity = 255;
  }

  hide(): void {
    this.node.opacity = 0;
  }

  get isOpen(): boolean {
    return this.parts.content.active;
  }

  showPokerInfo(): void {
    this.parts.content.active = true;
  }

  hidePokerInfo(): void {
    this.node.stop(this.turning);
    this.parts.content.active = false;
  }

  /** To its face. One that lies open already calls back at once. */
  turnOverPoker(done?: () => void, wait?: number): void {
    if (this.isOpen) {
      done?.();
      return;
    }
    const turned = () => {
      this.showPokerInfo();
      g.audio.playSound('FLIP');
    };
    this.turning = this.node.run(turnOver(this.node, turned, done, wait));
  }

  showPokerCover(opacity = COVER): void {
    this.parts.cover.active = true;
    this.parts.cover.opacity = (opacity / COVER) * 255;
  }

  hidePokerCover(): void {
    this.parts.cover.active = false;
  }

  showHightLight(): void {
    this.parts.hightLight.active = true;
  }

  hideHightLight(): void {
    this.parts.hightLight.active = false;
  }

  clearData(): void {
    this.hidePokerInfo();
    this.hidePokerCover();
    this.hideHightLight();
    this.value = 0;
  }
}

/** A card of 84 x 116, face down. */
export function poker(place: NodeOptions = {}): Poker {
  const [bigType, smallType, numberVal] = [new Sprite(), new Sprite(), new Sprite()];
  const content = new Node({
    name: 'content',
    active: false,
    children: [
      picture('card/face', { name: 'bg' }),
      new Node({ name: 'big_type', components: [bigType] }),
      new Node({ name: 'small_type', x: -25, y: 10, components: [smallType] }),
      new Node({ name: 'number_val', x: -25, y: 37, components: [numberVal] }),
    ],
  });
  const back = picture('card/back', { name: 'back' }).node;
  const cover = picture('card/cover', { name: 'cover', active: false }).node;
  const hightLight = picture('card/halo', { name: 'hightLight', active: false }).node;
  const card = new Poker({ back, content, bigType, smallType, numberVal, cover, hightLight });
  const children = [hightLight, back, content, cover];
  new Node({ name: 'Poker', width: 84, height: 116, ...place, components: [card], children });
  return card;
}

/** A card that lies open from the start. */
export function openPoker(value: Card, place?: NodeOptions): Poker {
  const card = poker(place);
  card.bindData(value);
  card.showPokerInfo();
  return card;
}
