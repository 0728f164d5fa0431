import { g } from '../../core/context';
import { LobbyBeanEvent, TableBeanEvent } from '../../core/events';
import { hear } from '../../core/events/hear';
import { type Button, type Node, repeatForever, rotateBy, type Skeleton } from '../../engine';
import { clock, type TimerId } from '../../shared/clock';
import { WindowView } from '../../shell/windows/WindowView';
import type { GameOverRecord } from './LudraBeanEvent';
import { resultLines } from './resultLines';
import { resultRow } from './resultRow';

export interface TotalAnimParams {
  data: GameOverRecord;
  /** In double rooms passes and the way a hand ended multiply the stake. */
  isDoubleField: boolean;
}

export interface TotalAnimParts {
  /** Ribbon and confetti, over everything. */
  anim: Skeleton;
  /** Turns behind the window when the player has won. */
  rays: Node;
  rows: Node;
  /** Heads of the columns in double rooms. */
  topTitles: Node;
  continueBtn: Button;
}

const STAYS = 5000;
const GAP = 8;

/** How a hand ended for everybody. It goes by itself, so that nobody misses the next one. */
export class TotalAnim extends WindowView<TotalAnimParams> {
  private readonly closesAt = clock.now() + STAYS;
  private timer?: TimerId;

  constructor(private readonly parts: TotalAnimParts) {
    super();
  }

  override setParams({ data, isDoubleField }: TotalAnimParams): void {
    const { own, others } = resultLines(data, isDoubleField);
    const hasWon = !own || own.isWinner;
    this.parts.topTitles.active = isDoubleField;
    this.placeRows([...(own ? [resultRow(own, true)] : []), ...others.map((line) => resultRow(line, false))]);
    this.parts.rays.active = hasWon;
    this.parts.anim.play(0, hasWon ? 'play1' : 'play2');
    if (!own) return;
    const cheers = g.audio.playSound(hasWon ? 'APPLAUSE' : 'TOTAL_LOSE');
    this.onEnd(() => g.audio.stopSound(cheers));
  }

  override onLoad(): void {
    this.parts.rays.run(repeatForever(rotateBy(30, 360)));
    this.countDown();
    this.timer = clock.every(1000, () => this.countDown());
    hear(this, { [LobbyBeanEvent.ENTER_FOREGROUND]: () => this.countDown() });
  }

  override onDestroy(): void {
    clock.clear(this.timer);
  }

  onQuitBtnClick(): void {
    this.close();
    g.eventCenter.emit(TableBeanEvent.EVT_CLI_REQUEST_RETURN_TABLE);
  }

  onContinueBtnClick(): void {
    this.frame.onCloseClick();
    g.eventCenter.emit(TableBeanEvent.EVT_TOTAL_CLOSE);
  }

  /** By the time of day: timers may stand still in the background. */
  private countDown(): void {
    const left = Math.ceil((this.closesAt - clock.now()) / 1000);
    const words = g.lang.getContent('common.continueLable');
    this.parts.continueBtn.label.text = left > 0 ? `${words}${left} S` : words.trim();
    if (left > 0) return;
    clock.clear(this.timer);
    this.close();
    g.eventCenter.emit(TableBeanEvent.EVT_TOTAL_CLOSE);
  }

  private placeRows(rows: Node[]): void {
    let top = 0;
    for (const row of rows) {
      row.y = top - row.height / 2;
      top -= row.height + GAP;
      this.parts.rows.addChild(row);
    }
  }
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    TotalAnim: TotalAnimParams;
  }
}
