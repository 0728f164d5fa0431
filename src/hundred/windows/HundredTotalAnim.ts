import { g } from '../../core/context';
import { type Label, type Node, progress, type Skeleton } from '../../engine';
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
}

const COUNTING = 0.6;
const LOOK_AT_IT = 1.5;
const COUNTDOWN_AFTER = 0.6;
const STAYS = 3;

/** What a round has brought the own player. It goes by itself, so that nobody misses the next round. */
abstract class HundredTotalAnim extends WindowView<HundredTotalParams> {
  /** How it shows a share in the jackpot. */
  protected readonly potClip: string = 'play1';

  constructor(private readonly parts: HundredTotalParts) {
    super();
  }

  override setParams({ chipCount, isPotProflt }: HundredTotalParams): void {
    const { anim, count } = this.parts;
    const hasWon = chipCount > 0;
    const clip = isPotProflt ? this.potClip : hasWon ? 'play1' : 'play2';
    count.change({ color: hasWon ? GOLD_TEXT : COLOR.lost });
    count.node.run(progress(COUNTING, (part) => this.write(chipCount * part, hasWon)));
    anim.play(0, clip, false, () => this.onPlayed());
    if (isPotProflt) g.audio.playSound('KORRIN_HUNDRED_POT_WIN');
    else g.audio.playSound(hasWon ? 'KORRIN_HUNDRED_TOTAL_WIN' : 'KORRIN_HUNDRED_TOTAL_LOSE');
  }

  protected onPlayed(): void {}

  private write(chips: number, hasWon: boolean): void {
    this.parts.count.text = `${hasWon ? '+' : '-'}${g.func.formatBigInt(Math.floor(Math.abs(chips)))}`;
  }
}

export class KorrinHundredTotalAnim extends HundredTotalAnim {
  protected override readonly potClip = 'play3';

  protected override onPlayed(): void {
    this.scheduleOnce(() => this.close(), LOOK_AT_IT);
  }
}

/** Counts the seconds until it goes, beside a button for who doesn't want to wait. */
export class DiceHundredTotalAnim extends HundredTotalAnim {
  private left = STAYS;

  constructor(
    parts: HundredTotalParts,
    private readonly wayOut: Node,
    private readonly seconds: Label,
  ) {
    super(parts);
  }

  override start(): void {
    this.scheduleOnce(() => {
      this.wayOut.active = true;
      this.countDown();
      this.schedule(() => this.countDown(), 1);
    }, COUNTDOWN_AFTER);
  }

  onYesClick(): void {
    this.frame.onCloseClick();
  }

  private countDown(): void {
    if (this.left < 0) this.close();
    else this.seconds.text = this.left--;
  }
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    KorrinHundredTotalAnim: HundredTotalParams;
    DiceHundredTotalAnim: HundredTotalParams;
  }
}
