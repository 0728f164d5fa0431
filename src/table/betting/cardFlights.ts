import { g } from '../../core/context';
import {
  call,
  delay,
  easing,
  fadeIn,
  fadeOut,
  moveTo,
  type Node,
  type Point,
  rotateBy,
  rotateTo,
  scaleTo,
  sequence,
  together,
} from '../../engine';

/** How a card lies, from the middle of its hand. */
export interface Lie {
  x: number;
  y: number;
  rotation: number;
  scale: number;
}

/** In the coordinates of the layer on which the hands lie. */
export interface DealerPoints {
  /** Where cards come from. */
  dealPoint: Point;
  /** Where folded ones go. */
  foldPoint: Point;
}

export interface Flight {
  from: Point;
  to: Lie;
  wait: number;
  seconds: number;
  sound: 'DEAL_CARD' | 'DEAL_POKER';
  landed(): void;
}

export const spread = (scale: number, ...cards: [x: number, y?: number, rotation?: number][]): readonly Lie[] =>
  cards.map(([x, y = 0, rotation = 0]) => ({ x, y, rotation, scale }));

export function layCard(card: Node, { x, y, rotation, scale }: Lie): void {
  card.setPosition(x, y);
  card.rotation = rotation;
  card.scale = scale;
}

/** A point of the table as a hand sees it that lies there. */
export const fromHand = (hand: Node, { x, y }: Point): Point => ({ x: x - hand.x, y: y - hand.y });

/** A card comes from the dealer, turning and growing on its way. */
export function dealCard(card: Node, { from, to, wait, seconds, sound, landed }: Flight): void {
  layCard(card, { ...from, rotation: to.rotation - 180, scale: to.scale / 2 });
  card.stopAllActions();
  card.active = true;
  card.opacity = 0;
  const way = together(
    scaleTo(seconds, to.scale),
    fadeIn(seconds),
    moveTo(seconds, to.x, to.y),
    rotateTo(seconds, to.rotation),
  );
  const start = call(() => g.audio.playSound(sound));
  card.run(sequence(delay(wait), start, way.ease(easing.circleOut), call(landed)));
}

/** Folded cards on their way back to the dealer. Whoever waits for them is always told. */
export class CardFold {
  private done?: () => void;

  constructor(private readonly seconds: number) {}

  fly(cards: readonly Node[], { x, y }: Point, done?: () => void): void {
    this.end();
    this.done = done;
    const { seconds } = this;
    for (const card of cards) {
      const way = together(fadeOut(seconds), moveTo(seconds, x, y).ease(easing.circleOut), rotateBy(seconds, 180));
      const gone = call(() => {
        card.active = false;
        if (card === cards.at(-1)) this.end();
      });
      card.stopAllActions();
      card.run(sequence(way, gone));
    }
    if (cards.length === 0) this.end();
  }

  /** Also when the next hand begins meanwhile. */
  end(): void {
    const { done } = this;
    this.done = undefined;
    done?.();
  }
}
