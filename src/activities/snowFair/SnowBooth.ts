import type { PrizeRecord } from '../../core/records';
import {
  Component,
  delay,
  easing,
  fadeOut,
  jumpTo,
  moveTo,
  Node,
  type Point,
  removeSelf,
  rotateBy,
  scaleTo,
  sequence,
  together,
} from '../../engine';
import { picture } from '../../kit';
import { shuffled } from '../../shared/random';
import { chipRanks } from '../../shell/prizes/chipPiles';
import { type SnowBox, snowBox } from './SnowBox';

/** Boxes on a shelf, and shelves. */
const ROW = 3;
const PLACES: readonly Point[] = [72, -30, -132].flatMap((y) => [-164, 0, 164].map((x) => ({ x, y })));

const SHUTTING = 0.3;
const MIXES = 3;
const MIX = 0.42;
const CRUMBS = 9;
/** The balls by their size: how long they fly, how much smaller they get, and how hard they hit. */
const FLIGHTS = [
  { time: 0.42, scale: 0.62, arc: 90, push: 5 },
  { time: 0.58, scale: 0.85, arc: 130, push: 13 },
] as const;

/** A booth with boxes to throw at. */
export class SnowBooth extends Component {
  private readonly boxes: SnowBox[];

  constructor(picked: (place: number) => void) {
    super();
    this.boxes = PLACES.map((_, i) => snowBox(Math.floor(i / ROW), () => picked(this.placeOf(i))));
    this.order = this.boxes.map((_, i) => i);
  }

  /** Which box stands at each place. */
  private order: number[];

  override onAdded(): void {
    this.node.addChildren(this.boxes);
    this.boxes.forEach(({ node }, i) => {
      node.setPosition(PLACES[i]!.x, PLACES[i]!.y);
    });
  }

  /** Places that a ball of that size hits when it is thrown at one of them. */
  hitsAt(place: number, size: number): number[] {
    if (size === 1) return [place];
    const first = place - (place % ROW);
    return Array.from({ length: ROW }, (_, i) => first + i);
  }

  /** Everybody can see what is to be won. */
  show(prizes: readonly PrizeRecord[]): void {
    const ranks = chipRanks(prizes);
    for (const i of PLACES.keys()) this.at(i).open(prizes[i] ?? {}, ranks[i]!);
  }

  /** Shuts the boxes and mixes them. */
  mix(mixed: () => void): void {
    for (const box of this.boxes) box.shut();
    for (let i = 0; i < MIXES; i++) this.scheduleOnce(() => this.swap(), SHUTTING + i * MIX);
    this.scheduleOnce(mixed, SHUTTING + MIXES * MIX);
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
        this.at(place).hit();
        this.crumble(PLACES[place]!);
      }
      landed();
    }, 0.14 + time);
  }

  /** What was hit bursts, one after the other; then the others show what they had. */
  reveal(places: readonly number[], prizes: readonly PrizeRecord[]): void {
    const ranks = chipRanks(prizes);
    places.forEach((place, i) => {
      this.scheduleOnce(() => this.at(place).burst(prizes[place] ?? {}, ranks[place]!), i * 0.14);
    });
    this.scheduleOnce(() => {
      for (const place of PLACES.keys()) {
        if (places.includes(place)) continue;
        this.at(place).open(prizes[place] ?? {}, ranks[place]!);
        this.at(place).node.opacity = 120;
      }
    }, 0.7);
  }

  private at(place: number): SnowBox {
    return this.boxes[this.order[place]!]!;
  }

  private placeOf(box: number): number {
    return this.order.indexOf(box);
  }

  private middleOf(places: readonly number[]): Point {
    return PLACES[places[Math.floor(places.length / 2)]!]!;
  }

  private swap(): void {
    this.order = shuffled(this.order);
    for (const [i, { x, y }] of PLACES.entries()) this.at(i).node.run(moveTo(MIX - 0.04, x, y).ease(easing.sineInOut));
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

export function snowBooth(picked: (place: number) => void, y: number): SnowBooth {
  const booth = new SnowBooth(picked);
  new Node({ name: 'SnowBooth', y, children: [picture('events/snow-booth')], components: [] }).addComponent(booth);
  return booth;
}
