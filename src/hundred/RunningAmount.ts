import { type Label, progress } from '../engine';
import { formatThousands } from '../shared/amounts';

/** A jackpot on its label. What changes it is seen to run up or down. */
export class RunningAmount {
  private shown = 0;

  constructor(
    private readonly label: Label,
    private readonly seconds: number,
  ) {}

  set(amount: number): void {
    this.label.node.stopAllActions();
    this.write(amount);
  }

  runTo(amount: number): void {
    const { shown } = this;
    this.label.node.stopAllActions();
    this.label.node.run(progress(this.seconds, (part) => this.write(Math.floor(shown + (amount - shown) * part))));
  }

  private write(amount: number): void {
    this.shown = amount;
    this.label.text = formatThousands(amount);
  }
}
