import { g } from '../../core/context';
import type { Button, Label, Skeleton } from '../../engine';
import { COLOR, GOLD_TEXT } from '../../kit';
import { WindowView } from '../../shell/windows/WindowView';

export interface HundredTotalParams {
  /** Won, or lost when below 0. */
  chipCount: number;
  /** It came from the jackpot. */
  isPotProflt?: boolean;
}

export interface HundredTotalParts {
  anim: Skeleton;
  count: Label;
  /** Counts down until the window goes by itself. */
  okButton: Button;
}

const STAYS = 3;

/** What a round has brought the own player. It goes by itself, so that nobody misses the next round. */
abstract class HundredTotalAnim extends WindowView<HundredTotalParams> {
  /** How it shows a share in the jackpot. */
  protected readonly potClip: string = 'play1';
  private left = STAYS;

  constructor(private readonly parts: HundredTotalParts) {
    super();
  }

  override setParams({ chipCount, isPotProflt }: HundredTotalParams): void {
    const { anim, count } = this.parts;
    const hasWon = chipCount > 0;
    count.text = `${hasWon ? '+' : '-'}${g.func.formatBigInt(Math.abs(chipCount))}`;
    count.change({ color: hasWon ? GOLD_TEXT : COLOR.lost });
    if (isPotProflt) {
      anim.play(0, this.potClip);
      g.audio.playSound('KORRIN_HUNDRED_POT_WIN');
    } else {
      anim.play(0, hasWon ? 'play1' : 'play2');
      g.audio.playSound(hasWon ? 'KORRIN_HUNDRED_TOTAL_WIN' : 'KORRIN_HUNDRED_TOTAL_LOSE');
    }
  }

  override start(): void {
    this.countDown();
    this.schedule(() => this.countDown(), 1);
  }

  private countDown(): void {
    this.parts.okButton.label.text = `Setuju ${this.left}`;
    if (this.left-- <= 0) this.close();
  }
}

export class KorrinHundredTotalAnim extends HundredTotalAnim {
  protected override readonly potClip = 'play3';
}

export class DiceHundredTotalAnim extends HundredTotalAnim {}

declare module '../../shell/windows/Windows' {
  interface Windows {
    KorrinHundredTotalAnim: HundredTotalParams;
    DiceHundredTotalAnim: HundredTotalParams;
  }
}
