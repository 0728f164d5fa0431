import { easing, type Label, type Playing, progress, scaleTo, sequence } from '../engine';
import { formatBigInt } from '../shared/amounts';

const COUNTING = 0.6;
const PULSE = 0.12;

/** A label that shows the player's chips and counts to a new amount, so that he sees what he won. */
export class ChipsCounter {
  private shown?: number;
  private playing?: Playing;

  constructor(private readonly label: Label) {}

  show(chips: number): void {
    const from = this.shown;
    this.shown = chips;
    const { node } = this.label;
    node.stop(this.playing);
    node.scale = 1;
    if (from === undefined || from === chips) {
      this.label.text = formatBigInt(chips);
      return;
    }
    const count = progress(COUNTING, (part) => {
      this.label.text = formatBigInt(part >= 1 ? chips : Math.round(from + (chips - from) * part));
    });
    this.playing = node.run(sequence(count.ease(easing.quadOut), scaleTo(PULSE, 1.12), scaleTo(PULSE, 1)));
  }
}
