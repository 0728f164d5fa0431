import { g } from '../../core/context';
import { whileHere } from '../../core/http/whileHere';
import { Component, type Label, type Node, type ProgressBar } from '../../engine';
import { openPrayerBox } from './prayerRequests';
import { BAR_LENGTH, barLength, reachedBoxes } from './progress';

export interface PrayerBox {
  /** To be held: a bubble tells what it holds. */
  closed: Node;
  /** Shines, and opens with a tap. */
  sun: Node;
  opened: Node;
}

export interface PrayerBoxesParts {
  bar: ProgressBar;
  boxes: readonly PrayerBox[];
  tip: Node;
  tipLabel: Label;
}

/** Four boxes that open as the day's prayers add up. */
export class PrayerBoxes extends Component {
  private chips: Record<string, number> = {};

  constructor(private readonly parts: PrayerBoxesParts) {
    super();
  }

  override onLoad(): void {
    const { boxes, tip } = this.parts;
    tip.active = false;
    for (const [i, { closed }] of boxes.entries()) {
      this.draw(i, 'closed');
      closed.on('start', () => this.showTip(i), this);
      for (const end of ['end', 'cancel'] as const) closed.on(end, () => this.hideTip(), this);
    }
  }

  setChips(chips: Record<string, number>): void {
    this.chips = chips;
  }

  show({ hasGotTimes, boxStatus }: { hasGotTimes: number; boxStatus: readonly number[] }): void {
    const { bar, boxes } = this.parts;
    const reached = reachedBoxes(hasGotTimes);
    bar.progress = barLength(hasGotTimes) / BAR_LENGTH;
    // a box that opens below the finger doesn't hear it leave
    this.hideTip();
    for (const i of boxes.keys()) {
      if (i >= reached) this.draw(i, 'closed');
      else this.draw(i, boxStatus[2 * i + 1] ? 'opened' : 'sun');
    }
  }

  onGetAccumulate(index: number): void {
    openPrayerBox.send(
      { index: index + 1 },
      whileHere(this, {
        done: () => {
          g.ui.showPrizeView({ chips: this.chips[index + 1] });
          this.draw(index, 'opened');
        },
      }),
    );
  }

  private draw(index: number, look: keyof PrayerBox): void {
    const box = this.parts.boxes[index]!;
    for (const [name, node] of Object.entries(box)) node.active = name === look;
  }

  private showTip(index: number): void {
    const { tip, tipLabel, boxes } = this.parts;
    const chips = this.chips[index + 1];
    if (!chips) return;
    tipLabel.text = g.func.formatBigInt(chips);
    tip.x = boxes[index]!.closed.x;
    tip.active = true;
  }

  private hideTip(): void {
    this.parts.tip.active = false;
  }
}
