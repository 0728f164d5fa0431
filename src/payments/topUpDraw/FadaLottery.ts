import { g } from '../../core/context';
import { LobbyBeanEvent } from '../../core/events';
import { hear } from '../../core/events/hear';
import { formatPeriod } from '../../core/helpers/formatDate';
import type { FailedReply } from '../../core/http/reply';
import { whileHere } from '../../core/http/whileHere';
import { fill, fillPlain } from '../../core/lang/fill';
import { announceRedDots } from '../../core/user/redDots';
import type { Button, Label, Node, RichText, SoundId } from '../../engine';
import { ROUND, type RunningLight } from '../../kit';
import type { Marquee } from '../../shell/lists/Marquee';
import { loadContent } from '../../shell/loading/loadContent';
import { holdLevels } from '../../shell/prizes/holdLevels';
import { Suspense } from '../../shell/prizes/Suspense';
import { soundsOf } from '../../shell/sound/soundsOf';
import { WindowView } from '../../shell/windows/WindowView';
import type { FadaLotteryItem } from './FadaLotteryItem';
import { afterSpin, caption, isOverToday } from './spins';
import {
  type DrawReward,
  type DrawSpin,
  type DrawState,
  drawHistory,
  drawState,
  drawWinners,
  isOutOfSpins,
  spin,
} from './topUpDrawRequests';

export interface FadaLotteryParts {
  cells: readonly FadaLotteryItem[];
  light: RunningLight;
  goBtn: Button;
  period: Label;
  /** Spins for top-ups, for tickets, and in all. */
  rules: readonly [RichText, RichText, RichText];
  winners: Marquee;
  miniLoading: Node;
  /** Keeps fingers off while the light runs. */
  cover: Node;
}

/** A draw for those who top up: the operator draws a cell, and the light runs until it is there. */
export class FadaLottery extends WindowView {
  private state?: DrawState;
  private readonly suspense = new Suspense(this);
  private readonly celebrateLevels = holdLevels(this);
  private sound?: SoundId;

  constructor(private readonly parts: FadaLotteryParts) {
    super();
  }

  override onLoad(): void {
    g.audio.prepare(soundsOf.draw);
    hear(this, { [LobbyBeanEvent.EVT_FADA_GET_LOTTERY_TIME]: () => this.load() });
    this.load();
  }

  override onDestroy(): void {
    this.finish();
  }

  onRecordClick(): void {
    const { state } = this;
    if (!state || this.suspense.isOn) return;
    if (isOverToday(state)) {
      g.tell('fadaLottery.tomorrowBack');
      return;
    }
    const refused = (reply?: FailedReply) => this.isValid && isOutOfSpins(reply) && this.refuse(state);
    spin.send({}, { done: (reply) => this.run(state, reply), failed: refused });
  }

  onTelInfoClick(): void {
    g.ui.showWindow('FadaView', { isParentShow: true });
  }

  onHistroyClick(): void {
    drawHistory.send(
      {},
      whileHere(this, {
        done: ({ info }) =>
          g.ui.showWindow('TransferHistory', {
            isParentShow: true,
            isFadaLottery: true,
            info: info.map(({ reward, time, icon }) => ({ ...reward, time, icon })),
          }),
      }),
    );
  }

  onSelfHead(): void {
    g.ui.showWindow('LudraAppProfileView', { uid: g.user.uid, isParentShow: true });
  }

  private load(): void {
    loadContent(
      this.parts.miniLoading,
      (show) =>
        // the winners' names would tell what he wins while the light still runs
        !this.suspense.isOn &&
        drawState.send(
          {},
          show((state) => this.show(state)),
        ),
    );
  }

  private show(state: DrawState): void {
    const isFirst = !this.state;
    const period = formatPeriod(state.startTime, state.endTime, '-', 'yyyy/MM/dd');
    this.parts.period.text = g.lang.getContent('fadaLottery.actTime') + period;
    g.user.redDot.rechargLott = 0;
    announceRedDots();
    this.showState(state);
    if (isFirst) this.showRing(state);
    this.loadWinners();
    // the light comes first, also for who looks for a lost answer
    if (state.claim && !this.suspense.isOn && !spin.isRunning) this.askForNumber(state.claim);
  }

  /** Without a prize for each cell there is nothing to draw. */
  private showRing({ item }: DrawState): void {
    const { cells, light, goBtn } = this.parts;
    const isWhole = item.length >= cells.length;
    light.node.active = isWhole;
    goBtn.interactable = isWhole;
    if (!isWhole) return;
    for (const [i, cell] of cells.entries()) cell.setData(item[i]!);
  }

  private showState(state: DrawState): void {
    const { goBtn, rules } = this.parts;
    const { totalLimt, ticketLimit, ticketCond } = state;
    const { lang } = g;
    this.state = state;
    const { key, values } = caption(state);
    goBtn.label.text = fillPlain(lang.getContent(key), values);
    rules[0].text = fill(lang.getContent('fadaLottery.fadaAndGetOne'), {
      times: totalLimt - ticketLimit,
      used: state.chargSpinTimes,
    });
    rules[1].text = fill(lang.getContent('fadaLottery.goByTicket'), {
      ticket: g.func.formatBigInt(ticketCond),
      times: ticketLimit,
      used: state.ticktSpinTimes,
    });
    rules[2].text = fill(lang.getContent('fadaLottery.maxLottert'), { times: totalLimt, used: state.hasSpinTimes });
  }

  private loadWinners(): void {
    drawWinners.send(
      {},
      whileHere(this, {
        done: ({ info }) => this.parts.winners.show(info.map(({ userName, reward }) => newsOf(userName, reward))),
      }),
    );
  }

  private run(state: DrawState, { info, curTicket }: DrawSpin): void {
    const { light, cover, cells, goBtn } = this.parts;
    this.suspense.begin(() => this.present(state, info));
    if (!this.isValid || !cells[info.id]) {
      this.finish();
      if (this.isValid) this.load();
      return;
    }
    cover.active = true;
    goBtn.interactable = false;
    this.isLocked = true;
    g.isPraying = true;
    this.sound = g.audio.playSound('LUDRA_PLAY_DRAW_LOOP');
    this.showState(afterSpin(state, curTicket));
    const stopped = () => {
      this.finish();
      cover.active = false;
      goBtn.interactable = true;
      this.isLocked = false;
      this.load();
    };
    light.runTo(info.id, ROUND, () => light.blink(stopped));
  }

  private refuse({ hasSpinTimes, totalLimt }: DrawState): void {
    if (hasSpinTimes >= totalLimt) this.parts.goBtn.label.text = g.lang.getContent('fadaLottery.useOut');
    else g.ui.showWindow('FadaView');
  }

  private finish(): void {
    g.isPraying = false;
    g.audio.stopSound(this.sound);
    this.suspense.end();
    this.celebrateLevels();
  }

  private present({ item }: DrawState, { id, index, time }: DrawSpin['info']): void {
    const prize = item[id]?.reward;
    g.dataBean.syncChips();
    if (index !== undefined) this.askForNumber({ index, time });
    else if (prize) g.ui.showPrizeView(prize);
  }

  private askForNumber(claim: { index: string; time: string }): void {
    g.ui.window.whenInside(() => g.ui.showWindow('UserTelTypeIn', { isParentShow: true, ...claim }));
  }
}

function newsOf(name: string, { chips = 0, phoneBill }: DrawReward): string {
  const { lang, func } = g;
  if (phoneBill) return fill(lang.getContent('fadaLottery.getThehuafei'), { name, num: phoneBill }).trim();
  return fill(lang.getContent('fadaLottery.getTheChip'), { name, num: func.formatBigInt(chips) }).trim();
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    FadaLottery: undefined;
  }
}
