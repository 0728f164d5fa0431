/*
 * Shows the timed chest: a countdown on its button, then a claim whose prize the reels roll out.
 * The chest's state comes in through the countdown event, and `show` turns it into the button's
 * label and readiness, with `g.user.redDot.timedBox` as the shared sign that it is ready. A claim
 * runs from `onBtnClick` through `openChest` to `playAnimate`, and `finish` ends it when the last
 * reel stops.
 */
import { g } from '../../core/context';
import { LobbyBeanEvent } from '../../core/events';
import { hear } from '../../core/events/hear';
import { CountDown, minutesAndSeconds } from '../../core/helpers/CountDown';
import { whileHere } from '../../core/http/whileHere';
import type { PrizeRecord } from '../../core/records';
import type { Button, Node, SoundId, Sprite } from '../../engine';
import { loadContent, withdrawRetry } from '../../shell/loading/loadContent';
import { Suspense } from '../../shell/prizes/Suspense';
import { soundsOf } from '../../shell/sound/soundsOf';
import { WindowView } from '../../shell/windows/WindowView';
import { showChestPrize } from './LotteryInfo';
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
  /**
   * At zero `onChestFull` marks the chest ready and emits the event, so `show` offers the claim at
   * once; `load` then asks the operator, whose answer comes by the same event and has the last
   * word.
   */
  private readonly countDown = new CountDown(
    (seconds) => this.label(minutesAndSeconds(seconds)),
    () => {
      g.lotteryInfo.onChestFull();
      this.load();
    },
  );
  private blinks = 0;
  private readonly suspense = new Suspense(this);
  /**
   * Kept so that `finish`, or `onDestroy` if the window goes in mid-roll, can stop the sound.
   */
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
    claim.node.active = false;
    hear(this, {
      [LobbyBeanEvent.EVT_TIMEDAWAR_COUNT_DOWN]: ({ lotteryNextCountDown }) => this.show(lotteryNextCountDown),
    });
    // A chest already known to be ready needs no request before it can be claimed.
    if (g.user.redDot.timedBox === 1) this.show(0);
    else this.load();
  }

  private load(): void {
    // The callback is empty because the answer arrives elsewhere: `noteChest` emits the countdown
    // event, and the handler set in `onLoad` calls `show`.
    loadContent(this.parts.miniLoading, (show) => g.lotteryInfo.refreshChest(show(() => {})));
  }

  override onDestroy(): void {
    this.countDown.stop();
    g.audio.stopSound(this.rolling);
  }

  onBtnClick(): void {
    const { claim, miniLoading } = this.parts;
    // Off before the request goes out, so a second tap can't send another claim meanwhile.
    claim.interactable = false;
    miniLoading.active = true;
    g.lotteryInfo.openChest(
      whileHere(this, {
        done: ({ reward }) => {
          // until somebody knows how long the next one takes
          this.label('');
          this.playAnimate(reward);
        },
        // Brings the button back while the red dot still says ready; `openChest` asks for the true
        // state right after this, and the event corrects the view.
        failed: () => this.show(0),
      }),
    );
  }

  /** So many seconds are left. */
  private show(seconds: number): void {
    const { claim, miniLoading } = this.parts;
    miniLoading.active = false;
    withdrawRetry(miniLoading);
    claim.node.active = true;
    // Readiness is read from the red dot and not from `seconds`, so `noteChest` has to set the dot
    // before it emits the event.
    claim.interactable = g.user.redDot.timedBox === 1;
    if (!claim.interactable) this.countDown.start(seconds);
    else {
      this.countDown.stop();
      this.label(g.lang.getContent('common.getAward'));
    }
  }

  private playAnimate(reward: PrizeRecord): void {
    const { reels, windowCover } = this.parts;
    // in thousands, as on the reels
    this.suspense.begin(() => showChestPrize({ ...reward, extraParams: true }));
    this.isLocked = true;
    windowCover.active = true;
    this.rolling = g.audio.playSound('SLOT_LOOP', true);
    // With four reels, 12500 chips give 12.5, rounded to "13" and padded to "0013".
    const thousands = String(Math.round(Number(reward.chips ?? 0) / 1000));
    const digits = thousands.padStart(reels.length, '0').slice(-reels.length);
    for (const [i, reel] of reels.entries()) {
      const fromRight = reels.length - 1 - i;
      // For "0013" the two left reels have `fromRight` 3 and 2, not below the length 2, so their
      // zeros are fillers. The delays from left to right are 0.6, 0.4, 0.2 and 0 seconds.
      reel.roll(Number(digits[i]), fromRight >= thousands.length, REEL_DELAY * fromRight, () => {
        g.audio.playSound('SLOT_END');
        // The leftmost reel starts last and each takes equally long, so its stop ends the whole
        // roll.
        if (i === 0) this.finish();
      });
    }
  }

  private finish(): void {
    g.audio.stopSound(this.rolling);
    this.suspense.end();
    this.isLocked = false;
    this.parts.windowCover.active = false;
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

declare module '../../shell/windows/Windows' {
  interface Windows {
    TimedAwardView: undefined;
  }
}
