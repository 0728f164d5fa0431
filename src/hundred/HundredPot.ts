import { g } from '../core/context';
import {
  Button,
  bezierTo,
  Component,
  call,
  delay,
  easing,
  fadeIn,
  fadeOut,
  type Label,
  moveTo,
  Node,
  type Point,
  Skeleton,
  sequence,
} from '../engine';
import { GOLD_TEXT, picture, title } from '../kit';
import type { ChipLayer } from './chips/ChipLayer';
import { near } from './chips/flights';
import { RunningAmount } from './RunningAmount';
import { splitIntoChips } from './rules/splitIntoChips';

const COUNT = 0.8;
const BURST = 2.3;
const FEE_FLIGHT = 1;
const MOST_CHIPS = 30;
const PAYOUT = { pause: 0.3, flight: 0.8, gap: 0.02 };
const WAY_ROUND = 150;

/** The jackpot: winners pay a little into it, and now and then it opens. */
export class HundredPot extends Component {
  /** What it shows, or is about to. */
  total = 0;
  private readonly amount: RunningAmount;
  /** Fees and payouts on their way. */
  private readonly flying = new Set<Node>();

  constructor(
    label: Label,
    private readonly anim: Skeleton,
    private readonly chips: ChipLayer,
  ) {
    super();
    this.amount = new RunningAmount(label, COUNT);
  }

  private get point(): Point {
    return { x: this.node.x, y: this.node.y };
  }

  /** At once, or counted up or down. */
  setPotChipValue(amount: number, isAnimated = false): void {
    this.total = amount;
    if (isAnimated) this.amount.runTo(amount);
    else this.amount.set(amount);
  }

  /** One chip stands for what a region's winners pay in; with it the jackpot holds `total`. */
  takeFee(from: Point, total: number): void {
    const chip = this.chips.take(this.chips.values[0] ?? 0);
    const start = near(from, 20, 8);
    const bend = near(from, WAY_ROUND);
    chip.setPosition(start.x, start.y);
    chip.opacity = 255;
    this.flying.add(chip);
    const land = call(() => {
      this.giveBack(chip);
      this.setPotChipValue(total, true);
    });
    chip.run(sequence(bezierTo(FEE_FLIGHT, start, bend, this.point).ease(easing.quadIn), land));
  }

  /** Answers how many seconds the burst takes. */
  playPotAnim(): number {
    g.audio.playSound('KORRIN_HUNDRED_POT');
    this.anim.play(0, 'play2', false, () => this.anim.play(0, 'play1', true));
    return BURST;
  }

  /** Chips for one winner. Answers how many seconds they fly. */
  pay(amount: number, { x, y }: Point): number {
    const chips = splitIntoChips(amount, this.chips.values, MOST_CHIPS, Math.ceil);
    chips.forEach((value, i) => {
      const chip = this.chips.take(value);
      const start = near(this.point, 25, 10);
      chip.setPosition(start.x, start.y);
      this.flying.add(chip);
      const end = near({ x, y }, 5);
      const land = call(() => this.giveBack(chip));
      const way = moveTo(PAYOUT.flight, end.x, end.y).ease(easing.sineOut);
      chip.run(sequence(delay(i * PAYOUT.gap), fadeIn(0.1), delay(PAYOUT.pause), way, fadeOut(0.3), land));
    });
    return PAYOUT.pause + PAYOUT.flight + chips.length * PAYOUT.gap;
  }

  reset(): void {
    for (const chip of [...this.flying]) this.giveBack(chip);
  }

  private giveBack(chip: Node): void {
    this.flying.delete(chip);
    this.chips.give(chip);
  }
}

export function hundredPot(place: Point, chips: ChipLayer): HundredPot {
  const look = { color: GOLD_TEXT, outline: 0x570a28, outlineWidth: 5, maxWidth: 186 };
  const label = title('', { name: 'potChipLabel', y: -7, size: 28, ...look });
  const anim = new Skeleton('spine/KorrinHundred/HundredPotAnim/HundredPotAnim', { clip: 'play1' });
  const pot = new HundredPot(label, anim, chips);
  new Node({
    name: 'pot_btn',
    ...place,
    width: 214,
    height: 60,
    components: [pot, new Button({ click: () => g.ui.showWindow('PotRecord'), pressScale: 0.96 })],
    children: [new Node({ name: 'pot_anim_node', components: [anim] }), picture('hundred/jackpot'), label],
  });
  return pot;
}
