import { g } from '../../core/context';
import { DataBeanEvent } from '../../core/events';
import { formatPeriod } from '../../core/helpers/formatDate';
import { fillPlain } from '../../core/lang/fill';
import type { PrizeRecord } from '../../core/records';
import type { Button, Label, Node, SoundId } from '../../engine';
import { ROUND, type RunningLight } from '../../kit';
import { loadContent } from '../../shell/loading/loadContent';
import { playNow } from '../../shell/playNow';
import { Suspense } from '../../shell/prizes/Suspense';
import { soundsOf } from '../../shell/sound/soundsOf';
import { ask } from '../askToPlay';
import type { Activity } from '../center/ActCenterInfo';
import { ActivityPanel } from '../center/ActivityPanel';
import type { ActivityPicture } from '../center/ActivityPicture';
import type { CustomActPlayDrawItem } from './CustomActPlayDrawItem';
import { type PlayDraw, type PlayDrawState, playDraw, playDrawInfo } from './playDrawRequests';

export interface PlayDrawParts {
  picture: ActivityPicture;
  /** The ring with its button; the rules take its place. */
  runView: Node;
  helpView: Node;
  helpBtn: Node;
  cells: readonly CustomActPlayDrawItem[];
  light: RunningLight;
  runBtn: Button;
  played: Label;
  drawn: Label;
  left: Label;
  period: Label;
  miniLoading: Node;
}

const HAS_MORE = 1;
/** The light stands on what was won before the prize covers it. */
const REST = 0.6;

/** Hands played in any room bring draws: a light runs round ten prizes. */
export class CustomActPlayDrawView extends ActivityPanel {
  private state?: PlayDrawState;
  private activityId = 0;
  private readonly suspense = new Suspense(this);
  private sound?: SoundId;

  constructor(private readonly parts: PlayDrawParts) {
    super();
  }

  override onLoad(): void {
    g.audio.prepare(soundsOf.draw);
    for (const part of ['runView', 'helpView', 'helpBtn'] as const) this.parts[part].active = false;
  }

  /** Whoever turns to something else while the light runs sees his prize at once. */
  override onDisable(): void {
    this.suspense.end();
  }

  override loadData(then: () => void): void {
    this.load();
    then();
  }

  override setData({ activityId, descPic }: Activity): void {
    this.activityId = activityId;
    this.parts.picture.show(descPic);
  }

  onRunClick(): void {
    const { state } = this;
    if (!state) return;
    if (state.info.canUseTimes > 0) {
      playDraw.send(
        {},
        {
          done: (draw) => this.run(draw),
          isHere: () => this.isValid,
        },
      );
    } else if (g.curScene === 'Lobby') ask(this, 'actPlayDraw.alert', playNow);
    else g.tell('actPlayDraw.playFirst');
  }

  onHelpBtnClick(): void {
    const { runView, helpView } = this.parts;
    this.suspense.end();
    helpView.active = runView.active;
    runView.active = !runView.active;
  }

  private load(): void {
    loadContent(this.parts.miniLoading, (show) =>
      playDrawInfo.send(
        {},
        show((state) => this.show(state)),
      ),
    );
  }

  private show(state: PlayDrawState): void {
    const { runView, helpView, helpBtn, cells, period } = this.parts;
    const { item } = state.info;
    this.state = state;
    for (const [i, cell] of cells.entries()) if (item[i]) cell.setData(item[i]);
    const span = formatPeriod(state.startActivityTime, state.endActivityTime, '—');
    period.text = g.lang.getContent('actPlayDraw.actTime') + span;
    this.showCounts(state);
    helpBtn.active = true;
    runView.active = !helpView.active;
  }

  private showCounts({ info: { playCount, hasGotTimes, canUseTimes } }: PlayDrawState): void {
    const { played, drawn, left } = this.parts;
    const { lang } = g;
    played.text = fillPlain(lang.getContent('actPlayDraw.alreadyPlay'), { num: playCount });
    drawn.text = fillPlain(lang.getContent('actPlayDraw.alreadyRun'), { num: hasGotTimes });
    left.text = fillPlain(lang.getContent('actPlayDraw.leftTimes'), { num: canUseTimes });
  }

  private run({ index, info }: PlayDraw): void {
    const state = this.state!;
    const { light, runBtn, cells, runView } = this.parts;
    const cell = cells[index]!;
    const { hasGotTimes, canUseTimes, btnStatus } = info;
    this.suspense.begin(() => this.present(state.info.item[index] ?? {}, cell));
    this.sound = g.audio.playSound('LUDRA_PLAY_DRAW_LOOP');
    light.runTo(index, ROUND, () => {
      cell.parts.glow.active = true;
      this.scheduleOnce(() => this.suspense.end(), REST);
    });
    runBtn.interactable = false;
    Object.assign(state.info, { hasGotTimes, canUseTimes });
    this.showCounts(state);
    if (!runView.isLive) this.suspense.end();
    if (btnStatus === HAS_MORE) return;
    const { activityId } = this;
    g.eventCenter.emit(DataBeanEvent.EVT_ACTIVITY_CENTER_RED_DOT, { activityId, type: 'reward' });
  }

  private present(prize: PrizeRecord, cell: CustomActPlayDrawItem): void {
    const { light, runBtn } = this.parts;
    this.unscheduleAll();
    g.audio.stopSound(this.sound);
    g.ui.showPrizeView(prize, () => {
      g.dataBean.syncChips();
      if (!this.isValid) return;
      cell.parts.glow.active = false;
      light.stop();
      runBtn.interactable = true;
    });
  }
}
