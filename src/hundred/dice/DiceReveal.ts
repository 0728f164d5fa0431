/*
 * Plays the dice part of a round by moving one bowl, which holds dish, dice and cup, between its
 * resting place and the middle. `begin` shakes it with the cup closed; `open` brings it back,
 * lifts the cup, calls out the result and takes the shade off the fields that won. Actions and
 * timers run side by side and don't wait for each other, so their seconds have to agree. `reset`
 * stops them and restores the resting state, and `open` starts with it, whatever was still moving.
 */
import { g } from '../../core/context';
import {
  type Action,
  call,
  delay,
  easing,
  fadeTo,
  Label,
  moveTo,
  Node,
  type Point,
  repeat,
  rotateTo,
  Shape,
  type ShapeSpec,
  type Sprite,
  scaleTo,
  sequence,
  together,
} from '../../engine';
import { COLOR, picture, ribbon } from '../../kit';
import { diceBoard } from '../../shared/diceBoard';
import { Reveal } from '../Reveal';
import { type GameOverRecord, hasWon, type RegionResult } from '../records';

interface DiceParts {
  /** Dish, dice and cup, as they travel. */
  bowl: Node;
  cup: Node;
  dice: readonly Sprite[];
  /** All three, unseen under the cup. */
  throw: Node;
  call: Node;
  words: Label;
  /** Darkens the fields; those that are hit come out of it. */
  shade: Shape;
}

const MIDDLE = { x: 0, y: -8, scale: 0.9 };
const CUP = { x: 0, y: 48 };
const TRAVEL = 0.3;
const SHAKES = 7;
const SHAKE = 0.08;
/**
 * Has to outlast the bowl's way in `begin`: 0.3 + 7 × 0.16 + 0.08 + 0.1 + 0.3 = 1.9 seconds.
 */
const OPENING = 2;
const LIFTED = 1;
const CALLED = 1.4;
/**
 * The bowl is back 0.2 seconds before this: 0.3 to the middle, 3.8 of waiting, 0.3 to its rest,
 * which makes 4.4.
 */
const LONG_ENOUGH = 4.6;
const BIG_FROM = 11;
const DIM = 110;

/** Three dice under a cup: shaken before the bets, uncovered after them. */
export class DiceReveal extends Reveal {
  constructor(
    private readonly parts: DiceParts,
    /** Where the cup waits meanwhile. */
    private readonly rest: Point & { scale: number },
  ) {
    super();
  }

  override onLoad(): void {
    this.reset();
  }

  override begin(): number {
    const { bowl, cup } = this.parts;
    const shake = sequence(rotateTo(SHAKE, -9), rotateTo(SHAKE, 9));
    this.scheduleOnce(() => g.audio.playSound('DICE_HUNDRED_HILO_SHAKE'), TRAVEL);
    bowl.run(
      sequence(this.travel(MIDDLE), repeat(SHAKES, shake), rotateTo(SHAKE, 0), delay(0.1), this.travel(this.rest)),
    );
    // Waits until the bowl has arrived, then hops once per swing: two steps of 0.08 seconds, seven
    // times, in time with `shake`.
    cup.run(
      sequence(delay(TRAVEL), repeat(SHAKES, sequence(moveTo(SHAKE, 0, CUP.y + 7), moveTo(SHAKE, CUP.x, CUP.y)))),
    );
    return OPENING;
  }

  override open({ dices = [], regions }: GameOverRecord, seen: (region: RegionResult) => void): number {
    this.reset();
    const { bowl, cup, dice, shade } = this.parts;
    // The faces are set while `reset` has the dice hidden, so none is seen to change. A face
    // without a sprite of its own is passed over.
    dices.forEach((face, i) => {
      dice[i]?.setPicture(`dice/${face}`);
    });
    // At first every field is dark; at `CALLED` the shade is drawn again without the winners.
    shade.draw(...darkFields());
    shade.node.run(fadeTo(TRAVEL, DIM));
    bowl.run(sequence(this.travel(MIDDLE), delay(LONG_ENOUGH - 2 * TRAVEL - 0.2), this.travel(this.rest)));
    const lift = together(moveTo(0.4, 0, CUP.y + 150), fadeTo(0.4, 0)).ease(easing.sineIn);
    const uncover = call(() => {
      this.parts.throw.active = true;
    });
    // The dice are switched on at 0.6 seconds, just before the cup starts to rise, and it has
    // faded out at 1.
    cup.run(sequence(delay(LIFTED - 0.4), uncover, lift));
    this.scheduleOnce(() => {
      this.callOut(dices);
      shade.draw(...darkFields(regions.filter(hasWon).map(({ regionId }) => regionId)));
    }, CALLED);
    // At 4.3 seconds the bowl is already travelling. The shade takes 0.3 to fade, so it is gone at
    // 4.6, when `seen` is told of the regions.
    this.scheduleOnce(() => this.leave(), LONG_ENOUGH - TRAVEL);
    // the light stays when the dice have gone
    this.scheduleOnce(() => regions.forEach(seen), LONG_ENOUGH);
    return LONG_ENOUGH;
  }

  /** The cup stands beside the dealer all the time. */
  override showSnapshot(): void {}

  override reset(): void {
    const { bowl, cup, shade } = this.parts;
    // Timers and actions go first, or one that still runs would move things away again from the
    // places set below.
    this.unscheduleAll();
    for (const node of [bowl, cup, shade.node]) node.stopAllActions();
    bowl.setPosition(this.rest.x, this.rest.y);
    bowl.scale = this.rest.scale;
    bowl.rotation = 0;
    this.cover();
    this.parts.call.active = false;
    shade.node.opacity = 0;
  }

  private cover(): void {
    const { cup } = this.parts;
    cup.setPosition(CUP.x, CUP.y);
    cup.opacity = 255;
    this.parts.throw.active = false;
  }

  private leave(): void {
    this.parts.call.active = false;
    this.parts.shade.node.run(fadeTo(TRAVEL, 0));
    this.parts.cup.run(call(() => this.cover()));
  }

  private callOut(dices: readonly number[]): void {
    const { call: sign, words } = this.parts;
    words.text = resultOf(dices);
    sign.active = true;
    sign.scale = 0.4;
    sign.run(scaleTo(0.25, 1).ease(easing.backOut));
  }

  private travel({ x, y, scale }: Point & { scale: number }): Action {
    return together(moveTo(TRAVEL, x, y), scaleTo(TRAVEL, scale)).ease(easing.sineInOut);
  }
}

/** As the fields of the felt are called. */
function resultOf(dices: readonly number[]): string {
  const total = dices.reduce((sum, face) => sum + face, 0);
  // Asked before the total: 4, 4, 4 is TRIPLE 4, not 12 BESAR. Without triples the totals run from
  // 4 to 17, and 11 is the first big one.
  if (new Set(dices).size === 1) return `TRIPLE ${dices[0]}`;
  return `${total}  ${total < BIG_FROM ? 'KECIL' : 'BESAR'}`;
}

const darkFields = (hits: readonly number[] = []): ShapeSpec[] =>
  diceBoard
    .filter(({ regionId }) => !hits.includes(regionId))
    .map(({ x, y, width, height }) => {
      return { kind: 'rect', x, y, width: width - 5, height: height - 5, radius: 9, fill: COLOR.night };
    });

const PLACES = [
  { x: -86, y: 26, rotation: -9 },
  { x: 0, y: 12, rotation: 5 },
  { x: 88, y: 28, rotation: 12 },
];

/**
 * Later children lie over earlier ones, so the cup hides the dice and the bowl stays above the
 * shade. The component is what is returned; the node around it all is reached through that.
 */
export function diceReveal(rest: Point & { scale: number }): DiceReveal {
  const dice = PLACES.map((place) => picture('dice/1', { ...place, scale: 1.16 }));
  const allDice = new Node({ name: 'throw', children: dice });
  const cup = picture('dice/cup', { ...CUP, scale: 1.25 }).node;
  const bowl = new Node({ name: 'bowl', children: [picture('dice/dish'), allDice, cup] });
  const sign = ribbon('', { name: 'call', y: 112, width: 240, size: 32, active: false });
  const words = sign.get('label').component(Label);
  const shade = new Shape();
  const dark = new Node({ name: 'shade', components: [shade] });
  const reveal = new DiceReveal({ bowl, cup, dice, throw: allDice, call: sign, words, shade }, rest);
  new Node({ name: 'dice', components: [reveal], children: [dark, bowl, sign] });
  return reveal;
}
