import { g } from '../../core/context';
import { LobbyBeanEvent } from '../../core/events';
import { hear } from '../../core/events/hear';
import { formatPeriod } from '../../core/helpers/formatDate';
import type { Button, Label, Node, SoundId } from '../../engine';
import type { LightRun, RunningLight } from '../../kit';
import { loadContent } from '../../shell/loading/loadContent';
import { playNow } from '../../shell/playNow';
import { holdLevels } from '../../shell/prizes/holdLevels';
import { Suspense } from '../../shell/prizes/Suspense';
import { soundsOf } from '../../shell/sound/soundsOf';
import { WindowView } from '../../shell/windows/WindowView';
import { ask } from '../askToPlay';
import { ActivityId } from '../center/ActCenterInfo';
import { clearRedDot } from '../clearRedDot';
import { whenOver } from '../refusals';
import type { HajraItem } from './HajraItem';
import type { PrayerBoxes } from './PrayerBoxes';
import {
  PRAYERS_OVER,
  type PrayerState,
  type Prayers,
  pray,
  prayerInfo,
  showAnswers,
  showUnseen,
} from './prayerRequests';

export interface HajraParts {
  cells: readonly HajraItem[];
  light: RunningLight;
  boxes: PrayerBoxes;
  /** How many prayers are left, between its words. */
  count: Label;
  beforeCount: Node;
  afterCount: Node;
  period: Label;
  prayBtns: readonly Button[];
  costs: readonly Label[];
  miniLoading: Node;
}

const ONE: LightRun = { laps: 4, wave: (steps) => Math.PI / steps / 5, isShuttle: true };
const OF_TEN: LightRun = { laps: 2, wave: (steps, cell) => (Math.PI / steps / 30) * cell, isShuttle: true };
const MOST_A_DAY = 50;
/** Whoever was away longer doesn't wait for the light. */
const SHORT_ABSENCE = 4000;

/** Prayers for a good new year: a light runs over ten prizes, once or ten times. */
export class HajraView extends WindowView {
  private state?: PrayerState;
  private isRunning = false;
  private readonly suspense = new Suspense(this);
  private readonly celebrateLevels = holdLevels(this);
  private sound?: SoundId;

  constructor(private readonly parts: HajraParts) {
    super();
  }

  override onLoad(): void {
    g.audio.prepare(soundsOf.prayer);
    hear(this, { [LobbyBeanEvent.ENTER_FOREGROUND]: () => this.onHomeClick() });
    this.load();
  }

  override onDestroy(): void {
    this.release();
  }

  onBackClick(): void {
    if (this.isRunning) g.tell('IslamNewYear.IslamNewYearParying');
    else this.frame.onCloseClick();
  }

  onHelpClick(): void {
    const string = g.lang.getContent('IslamNewYear.islamNewYearIntroduction');
    g.ui.showWindow('HajraHelpView', { string, isParentShow: true });
  }

  onRunClick(count: 1 | 10): void {
    const { state } = this;
    if (!state) this.load();
    else if (state.info.canUseTimes < count) this.explainLack(state.info);
    else if (!g.isPraying && !g.isPraying1) {
      this.hold(count);
      pray.send(
        { count },
        {
          // an answer without prizes is none
          done: (prayers) => (prayers.reward.length ? this.pray(prayers) : this.release()),
          failed: () => this.release(),
          isHere: () => this.isValid && !this.isRunning,
        },
      );
    }
  }

  /** New levels wait, and the back key does nothing. */
  private hold(count: number): void {
    if (count === 1) g.isPraying1 = true;
    else g.isPraying = true;
  }

  private load(): void {
    loadContent(this.parts.miniLoading, (show) =>
      prayerInfo.send(
        {},
        show((state) => this.show(state), whenOver(this, 'newYearPray', PRAYERS_OVER)),
      ),
    );
  }

  private show(state: PrayerState): void {
    const { cells, boxes, period, costs } = this.parts;
    const { item, baseCount, hasSeeResult, lastResult } = state.info;
    this.state = state;
    const span = formatPeriod(state.startActivityTime, state.endActivityTime, '—');
    period.text = g.lang.getContent('IslamNewYear.IslamNewYearActTime') + span;
    for (const [i, cost] of costs.entries())
      cost.text = `(${baseCount * (i ? 10 : 1)}${g.lang.getContent('common.time')})`;
    for (const [i, cell] of cells.entries()) if (item[i]) cell.setData(item[i]);
    boxes.setChips(state.boxChips);
    this.showPrayers(state);
    // the running light will find them itself, and so will whoever looks for a lost answer
    if (this.isRunning || pray.isRunning) return;
    if (hasSeeResult === 0 && lastResult.length) showUnseen(lastResult.map(({ reward }) => reward));
  }

  private showPrayers({ info }: PrayerState): void {
    const { count, beforeCount, afterCount, boxes } = this.parts;
    count.text = info.canUseTimes;
    const half = count.node.width / 2;
    beforeCount.x = count.node.x - half - 3;
    afterCount.x = count.node.x + half + 5;
    boxes.show(info);
  }

  private explainLack({ playCount, baseCount }: PrayerState['info']): void {
    const { ui, lang } = g;
    if (playCount >= MOST_A_DAY * baseCount) {
      ui.showDialog({
        type: ui.DialogType.ALERT,
        content: lang.getContent('IslamNewYear.IslamNewYearUseOut'),
        cannotTouchClose: true,
        cannotClose: true,
        target: this,
        callback: () => ui.window.removeAllWindow(),
      });
    } else if (g.curScene === 'Lobby') ask(this, 'IslamNewYear.IslamNewYearAlert', playNow);
    else g.tell('IslamNewYear.IslamNewYearPlease');
  }

  private pray({ info, reward }: Prayers): void {
    const state = this.state!;
    this.hold(reward.length);
    this.setRunning(true);
    Object.assign(state.info, info);
    this.showPrayers(state);
    if (info.canUseTimes === 0) clearRedDot('newYearPray', ActivityId.PRAYER);
    const giftId = reward.flatMap(({ reward: { gift } }) => gift?.[0]?.giftId ?? []).at(-1);
    if (giftId) {
      g.user.giftId = giftId;
      g.eventCenter.emit(LobbyBeanEvent.ENTER_BACKPACK_UPDATE_GIFT, { giftId });
    }
    g.dataBean.syncChips();
    this.suspense.begin(() => showAnswers(reward.map((won) => won.reward)));
    this.runAll(
      reward.map(({ index }) => index),
      reward.length > 1 ? OF_TEN : ONE,
    );
  }

  private runAll([cell, ...others]: readonly number[], run: LightRun): void {
    this.run(cell!, run, () => {
      if (others.length) this.runAll(others, run);
      else this.showWon();
    });
  }

  private run(cell: number, run: LightRun, then: () => void): void {
    const { light } = this.parts;
    this.sound = g.audio.playSound('HAJRA_TEST', true);
    light.runTo(cell, run, () => {
      g.audio.stopSound(this.sound);
      g.audio.playSound('HAJRA_TEST2');
      light.blink(then);
    });
  }

  private onHomeClick(): void {
    if (!this.suspense.isOn || !g.isPraying || g.enterForeTime - g.enterBackTime <= SHORT_ABSENCE) return;
    this.parts.light.stop();
    this.showWon();
  }

  private showWon(): void {
    this.setRunning(false);
    this.release();
  }

  private setRunning(isRunning: boolean): void {
    this.isRunning = isRunning;
    for (const button of this.parts.prayBtns) button.interactable = !isRunning;
  }

  /** The back key works again. */
  private release(): void {
    g.audio.stopSound(this.sound);
    g.isPraying = false;
    g.isPraying1 = false;
    this.suspense.end();
    this.celebrateLevels();
  }
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    HajraView: undefined;
  }
}
