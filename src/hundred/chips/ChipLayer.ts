import { Component, type Node, Sprite } from '../../engine';
import { picture } from '../../kit';
import { formatBigInt } from '../../shared/amounts';

/** By a value's place among the table's chips, the smallest first. */
const KINDS = ['ivory', 'blue', 'green', 'red', 'violet', 'night', 'gold'] as const;

export const chipKind = (values: readonly number[], value: number): (typeof KINDS)[number] =>
  KINDS[Math.max(0, values.indexOf(value)) % KINDS.length]!;

/** On chips and fields there is room for five digits. */
export const chipAmount = (amount: number): string => (amount < 100_000 ? String(amount) : formatBigInt(amount));

/** All chips that lie on a table or fly over it. Hundreds come and go in every round, so they are used again. */
export class ChipLayer extends Component {
  /** Of the table's chips, the smallest first. */
  values: readonly number[] = [];
  private readonly idle: Node[] = [];

  constructor(private readonly scale: number) {
    super();
  }

  /** It comes to lie on top of all others, unseen. */
  take(value: number): Node {
    const chip = this.idle.pop() ?? picture('chip/ivory', { name: 'HundredChips', scale: this.scale }).node;
    chip.component(Sprite).setPicture(`chip/${chipKind(this.values, value)}`);
    chip.opacity = 0;
    chip.rotation = 0;
    return this.node.addChild(chip);
  }

  give(chip: Node): void {
    chip.removeFromParent();
    this.idle.push(chip);
  }

  override onDestroy(): void {
    for (const chip of this.idle) chip.destroy();
  }
}
