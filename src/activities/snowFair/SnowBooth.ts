import type { PrizeRecord } from '../../core/records';
import {
  Component,
  call,
  delay,
  easing,
  fadeOut,
  jumpTo,
  Mask,
  moveTo,
  Node,
  type Point,
  removeSelf,
  repeat,
  rotateBy,
  scaleTo,
  sequence,
  together,
} from '../../engine';
import { picture } from '../../kit';
import { type SnowBox, snowBox } from './SnowBox';

/** Boxes on a shelf, and shelves. */
const ROW = 3;
const PLACES: readonly Point[] = [72, -30, -132].flatMap((y) => [-164, 0, 164].map((x) => ({ x, y })));

/** Before the shelves, below the roof. */
const CURTAIN = { width: 520, height: 336, y: -20 };
const FALLING = 0.3;
const MIXING = 0.8;
const RISING = 0.35;
const CRUMBS = 9;
/** The balls by their size: how long they fly, how much smaller they get, and how hard they hit. */
const FLIGHTS = [
  { time: 0.42, scale: 0.62, arc: 90, push: 5 },
  { time: 0.58, scale: 0.85, arc: 130, push: 13 },
] as const;

/** A booth with boxes to throw at. */
export class SnowBooth extends Component {
  constructor(
    private readonly boxes: readonly SnowBox[],
    private readonly curtain: Node,
  ) {
    super();
  }

  /** Places that a ball of that size hits when it is thrown at one of them. */
  hitsAt(place: number, size: number): number[] {
    if (size === 1) return [place];
    const first = place - (place % ROW);
    return Array.from({ length: ROW }, (_, i) => first + i);
  }

  /** Everybody can see what is to be won. */
  show(prizes: readonly PrizeRecord[]): void {
    for (const [i, box] of this.boxes.entries()) box.show(prizes[i] ?? {});
  }

  /** Behind a curtain the prizes are shut into boxes and mixed: nobody can follow them. */
  mix(mixed: () => void): void {
    const { curtain } = this;
    const tug = sequence(moveTo(MIXING / 8, 0, 9), moveTo(MIXING / 8, 0, 0));
    curtain.active = true;
    curtain.stopAllActions();
    curtain.setPosition(0, CURTAIN.height);
    curtain.run(
      sequence(
        moveTo(FALLING, 0, 0).ease(easing.quadIn),
        call(() => {
          for (const box of this.boxes) box.shut();
        }),
        repeat(4, tug),
        moveTo(RISING, 0, CURTAIN.height).ease(easing.quadIn),
        call(() => {
          curtain.active = false;
          mixed();
        }),
      ),
    );
  }

  /** The ball flies from the hand, which is in the same room as the booth. */
  throw(ball: Node, places: readonly number[], size: number, landed: () => void): void {
    const { time, scale, arc, push } = FLIGHTS[size - 1]!;
    const target = this.middleOf(places);
    const [x, y] = [this.node.x + target.x, this.node.y + target.y + 14];
    const flight = together(jumpTo(time, x, y, arc), scaleTo(time, scale).ease(easing.quadIn), rotateBy(time, 300));
    const windUp = together(moveTo(0.14, ball.x, ball.y - 22).ease(easing.quadOut), scaleTo(0.14, 1.1, 0.94));
    ball.run(sequence(windUp, flight));
    this.scheduleOnce(() => {
      ball.active = false;
      this.shake(push);
      for (const place of places) {
        this.boxes[place]!.hit();
        this.crumble(PLACES[place]!);
      }
      landed();
    }, 0.14 + time);
  }

  /** What was hit bursts, one after the other; then the others show what they had. */
  reveal(places: readonly number[], prizes: readonly PrizeRecord[]): void {
    places.forEach((place, i) => {
      this.scheduleOnce(() => this.boxes[place]!.burst(prizes[place] ?? {}), i * 0.14);
    });
    this.scheduleOnce(() => {
      for (const [i, box] of this.boxes.entries()) {
        if (places.includes(i)) continue;
        box.show(prizes[i] ?? {});
        box.node.opacity = 120;
      }
    }, 0.7);
  }

  private middleOf(places: readonly number[]): Point {
    return PLACES[places[Math.floor(places.length / 2)]!]!;
  }

  private shake(push: number): void {
    const { node } = this;
    const { x, y } = node;
    const step = (dx: number, dy: number) => moveTo(0.045, x + dx, y + dy);
    node.run(sequence(step(0, push), step(-push, -push / 2), step(push / 2, push / 3), step(-push / 3, 0), step(0, 0)));
  }

  /** Crumbs of snow fly off and fall. */
  private crumble({ x, y }: Point): void {
    for (let i = 0; i < CRUMBS; i++) {
      const angle = (i / CRUMBS) * 2 * Math.PI;
      const [dx, dy] = [Math.cos(angle) * (50 + (i % 3) * 26), Math.sin(angle) * 34 - 46];
      const crumb = picture('magic/snow', { x, y: y + 14, z: 2, scale: 0.28 + (i % 3) * 0.1 }).node;
      const fall = together(jumpTo(0.5, x + dx, y + dy, 62), sequence(delay(0.3), fadeOut(0.2)));
      this.node.addChild(crumb);
      crumb.run(sequence(fall, removeSelf()));
    }
  }
}

export function snowBooth(picked: (place: number) => void): SnowBooth {
  const boxes = PLACES.map((_, i) => snowBox(() => picked(i)));
  for (const [i, { node }] of boxes.entries()) node.setPosition(PLACES[i]!.x, PLACES[i]!.y);
  const curtain = picture('events/snow-curtain', { name: 'curtain', active: false }).node;
  const booth = new SnowBooth(boxes, curtain);
  const stage = new Node({ name: 'stage', ...CURTAIN, components: [new Mask()], children: [curtain] });
  const children = [picture('events/snow-booth'), ...boxes, stage, picture('events/snow-roof', { y: 184 })];
  new Node({ name: 'SnowBooth', components: [booth], children });
  return booth;
}
