import { g } from '../../core/context';
import { CountDown, minutesAndSeconds } from '../../core/helpers/CountDown';
import type { PrizeRecord } from '../../core/records';
import { announceRedDots } from '../../core/user/redDots';
import type { Button, Node, SoundId, Sprite } from '../../engine';
import { whileLoading } from '../../shell/loading/whileLoading';
import { WindowView } from '../../shell/windows/WindowView';
import type { ChestState } from './LotteryInfo';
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
  /** Won but not shown yet: the reels still roll. */
  private reward?: string;
  private rolling?: SoundId;

  constructor(private readonly parts: TimedAwardParts) {
    super();
  }

  override onLoad(): void {
    const { windowCover, claim } = this.parts;
    windowCover.active = false;
    this.blink();
    this.schedule(() => this.blink(), BLINK);
    if (g.lotteryInfo.getLotteryDataCache()?.remain === 0) {
      this.showReady();
      return;
    }
    claim.interactable = false;
    this.refreshLotteryTimed();
  }

  override onDestroy(): void {
    this.countDown.stop();
    g.audio.stopSound(this.rolling);
    if (this.reward) showPrize(this.reward);
  }

  onBtnClick(): void {
    this.parts.claim.interactable = false;
    if (g.lotteryInfo.getLotteryDataCache()?.remain === 0) this.requestLotteryAwardInfo();
    else this.refreshLotteryTimed();
  }

  private requestLotteryAwardInfo(): void {
    this.parts.miniLoading.active = true;
    g.lotteryInfo.getLotteryAwardInfo({
      done: ({ reward }) => {
        if (!this.isValid) {
          showPrize(reward);
          return;
        }
        this.playAnimate(reward);
        this.refreshLotteryTimed();
      },
      failed: () => {
        if (!this.isValid) return;
        this.showReady();
        this.refreshLotteryTimed();
      },
    });
  }

  private refreshLotteryTimed(): void {
    const { miniLoading, claim } = this.parts;
    const show = (state: ChestState) => {
      if (state.status === 1) {
        this.showReady();
      } else {
        claim.interactable = false;
        this.countDown.start(state.remain);
      }
      g.lotteryInfo.announce(state);
    };
    const failed = () => {
      g.ui.showTopTip(g.lang.getContent('common.badNetworkForLoging'));
      if (!claim.label.text) this.offerRetry();
    };
    g.lotteryInfo.getLotteryData(whileLoading(miniLoading, show, failed));
  }

  /** Nobody knows yet how long the chest takes: its button asks again. */
  private offerRetry(): void {
    this.label(g.lang.getContent('common.clickRetry'));
    this.parts.claim.interactable = true;
  }

  private playAnimate(reward: string): void {
    const { reels, windowCover } = this.parts;
    this.reward = reward;
    this.isLocked = true;
    windowCover.active = true;
    this.rolling = g.audio.playSound('SLOT_LOOP', true);
    const { chips = 0 } = g.func.jsonParse<PrizeRecord>(reward);
    const thousands = String(Math.round(Number(chips) / 1000));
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
function showPrize(reward: string): void {
  g.ui.showPrizeView({ ...g.func.jsonParse<PrizeRecord>(reward), extraParams: true });
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    TimedAwardView: undefined;
  }
}
