import { g } from '../../core/context';
import { DataBeanEvent } from '../../core/events';
import { hear } from '../../core/events/hear';
import { CountDown, minutesAndSeconds } from '../../core/helpers/CountDown';
import { whileHere } from '../../core/http/whileHere';
import type { PrizeRecord } from '../../core/records';
import { announceRedDots } from '../../core/user/redDots';
import type { Button, Node, SoundId, Sprite } from '../../engine';
import { whileLoading } from '../../shell/loading/whileLoading';
import { soundsOf } from '../../shell/sound/soundsOf';
import { WindowView } from '../../shell/windows/WindowView';
import { type ChestState, openTimedChest, timedChest } from './LotteryInfo';
import type { Reel } from './Reel';

export interface TimedAwardParts {
  claim: Button;
  /** From left to right. */
  reels: readonly Reel[];
  lamps: readonly Sprite[];
  miniLoading: Node;
  windowCover: Node;
}

const BLINK = 0.5;
const REEL_DELAY = 0.2;

/** Chips for waiting: four reels roll to what the chest holds, in thousands. */
export class TimedAwardView extends WindowView {
  private readonly countDown = new CountDown(
    (seconds) => this.label(minutesAndSeconds(seconds)),
    () => this.onReady(),
  );
  private blinks = 0;
  private isReady = false;
  /** Won but not shown yet: the reels still roll. */
  private reward?: PrizeRecord;
  private rolling?: SoundId;

  constructor(private readonly parts: TimedAwardParts) {
    super();
  }

  override onLoad(): void {
    g.audio.prepare(soundsOf.timedAward);
    const { windowCover, claim } = this.parts;
    windowCover.active = false;
    this.blink();
    this.schedule(() => this.blink(), BLINK);
    claim.interactable = false;
    if (g.user.redDot.timedBox === 1) this.showReady();
    else this.refreshLotteryTimed();
    hear(this, { [DataBeanEvent.EVT_NEWS_MISSED]: () => this.refreshLotteryTimed() });
  }

  override onDestroy(): void {
    this.countDown.stop();
    g.audio.stopSound(this.rolling);
    if (this.reward) showPrize(this.reward);
  }

  onBtnClick(): void {
    this.parts.claim.interactable = false;
    if (this.isReady) this.requestLotteryAwardInfo();
    else this.refreshLotteryTimed();
  }

  private requestLotteryAwardInfo(): void {
    this.parts.miniLoading.active = true;
    openTimedChest.send(
      {},
      whileHere(this, {
        done: ({ reward }) => {
          this.playAnimate(reward);
          this.refreshLotteryTimed();
        },
        failed: () => {
          this.showReady();
          this.refreshLotteryTimed();
        },
      }),
    );
  }

  private refreshLotteryTimed(): void {
    const { miniLoading, claim } = this.parts;
    const show = (state: ChestState) => {
      if (state.status === 1) {
        this.showReady();
      } else {
        this.isReady = false;
        claim.interactable = false;
        this.countDown.start(state.remain);
      }
      g.lotteryInfo.announce(state);
    };
    const failed = () => {
      g.ui.showTopTip(g.lang.getContent('common.badNetworkForLoging'));
      if (!claim.label.text) this.offerRetry();
    };
    timedChest.send({}, whileLoading(miniLoading, show, failed));
  }

  /** Nobody knows yet how long the chest takes: its button asks again. */
  private offerRetry(): void {
    this.label(g.lang.getContent('common.clickRetry'));
    this.parts.claim.interactable = true;
  }

  private playAnimate(reward: PrizeRecord): void {
    const { reels, windowCover } = this.parts;
    this.reward = reward;
    this.isLocked = true;
    windowCover.active = true;
    this.rolling = g.audio.playSound('SLOT_LOOP', true);
    const thousands = String(Math.round(Number(reward.chips ?? 0) / 1000));
    const digits = thousands.padStart(reels.length, '0').slice(-reels.length);
    for (const [i, reel] of reels.entries()) {
      const fromRight = reels.length - 1 - i;
      reel.roll(Number(digits[i]), fromRight >= thousands.length, REEL_DELAY * fromRight, () => {
        g.audio.playSound('SLOT_END');
        if (i === 0) this.finish();
      });
    }
  }

  private finish(): void {
    g.audio.stopSound(this.rolling);
    showPrize(this.reward!);
    this.reward = undefined;
    this.isLocked = false;
    this.parts.windowCover.active = false;
    g.dataBean.syncChips();
  }

  private onReady(): void {
    this.showReady();
    this.refreshLotteryTimed();
    g.user.redDot.timedBox = 1;
    announceRedDots();
  }

  private showReady(): void {
    this.countDown.stop();
    this.isReady = true;
    this.label(g.lang.getContent('common.getAward'));
    this.parts.claim.interactable = true;
  }

  private label(words: string): void {
    this.parts.claim.label.text = words;
  }

  /** Every other lamp is lit, in turns. */
  private blink(): void {
    for (const [i, lamp] of this.parts.lamps.entries())
      lamp.setPicture((this.blinks + i) % 2 ? 'bonus/lamp-off' : 'bonus/lamp-on');
    this.blinks++;
  }
}

/** In thousands, as on the reels. */
function showPrize(reward: PrizeRecord): void {
  g.ui.showPrizeView({ ...reward, extraParams: true });
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    TimedAwardView: undefined;
  }
}
