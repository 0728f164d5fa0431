/*
 * Asks the server for bets and odds, sends a turn, and plays the drawn result on the reels. A turn
 * goes from onShakeClick through the reply to slotRoll; the last reel leads to the win show or
 * straight to afterTurn, which starts the next turn while the auto box is checked. The isTurning
 * flag lasts from the reply to afterTurn and keeps a second result from playing over the first.
 * The chosen bet lives in g.slotbet, while the blind and the help reply are kept here.
 */
import { g } from '../../core/context';
import { TableBeanEvent } from '../../core/events';
import { hear } from '../../core/events/hear';
import { whileHere } from '../../core/http/whileHere';
import { fillPlain } from '../../core/lang/fill';
import { type Button, Component, type Label, type Skeleton, type SoundId, Sprite, type Toggle } from '../../engine';
import { Suspense } from '../../shell/prizes/Suspense';
import { soundsOf } from '../../shell/sound/soundsOf';
import type { SlotDrawer } from './SlotDrawer';
import type { SlotReel } from './SlotReel';
import type { SlotWin } from './SlotWin';
import { type SlotHelp, type SlotResult, slotHelp, turnSlots } from './slotRequests';

export interface SlotParts {
  drawer: SlotDrawer;
  /** From left to right. */
  reels: readonly SlotReel[];
  bets: readonly Button[];
  shakeBtn: Button;
  auto: Toggle;
  slotTipsMax: Label;
  lever: Skeleton;
  /** The icon at the edge. */
  slotIcon: Skeleton;
  win: SlotWin;
}

const MIDDLE_BET = 1;
/** Seconds between the starts of two reels, and when they stand, one after another. */
const START = 0.5;
const STOPS = [3, 3.5, 4];

/** A side game at a table: the server draws three pictures and pays, the reels find them. */
export class SlotView extends Component {
  private help?: SlotHelp;
  private blind = 0;
  private isTurning = false;
  private rolling?: SoundId;
  private readonly suspense = new Suspense(this);

  constructor(private readonly parts: SlotParts) {
    super();
  }

  override onLoad(): void {
    g.audio.prepare(soundsOf.slot);
    this.showBets();
    hear(this, {
      [TableBeanEvent.EVT_TABLE_BLIND]: ({ blind }) => this.refreshSlotList(blind),
      [TableBeanEvent.EVT_TABLE_SLOT]: () => this.stopAuto(),
    });
  }

  override onDestroy(): void {
    g.audio.stopSound(this.rolling);
  }

  /** Chosen once for all tables of a game, until he goes home. */
  private get bet(): number {
    // An index into help.bet, not an amount of chips.
    return g.slotbet?.bet ?? MIDDLE_BET;
  }

  /** It is open, or turns behind the edge. */
  get isInUse(): boolean {
    const { drawer, auto } = this.parts;
    return drawer.isOpen || this.isTurning || auto.isChecked;
  }

  onFoldClick(): void {
    this.parts.drawer.open();
    // Fetches the help on opening if no blind event has brought it yet; without g.slotbet there is
    // no blind to reckon with.
    if (!this.help && g.slotbet) this.refreshSlotList(g.slotbet.blind);
  }

  onCloseClick(): void {
    this.parts.drawer.fold();
  }

  onShowHelpView(): void {
    if (!this.help) return;
    this.parts.drawer.fold();
    g.ui.showWindow('SlotHelpView', this.help);
  }

  /** The bet that runs by itself stays what it is. */
  onBlindBet(bet: number): void {
    if (this.parts.auto.isChecked || !g.slotbet) return;
    g.slotbet.bet = bet;
    this.showBets();
  }

  onSlotLoop(): void {
    if (this.parts.auto.isChecked) this.onShakeClick();
  }

  onShakeClick(): void {
    const bet = this.help?.bet[this.bet];
    if (this.isTurning) return;
    // Without help, or with a multiple of 0, there is no stake to send, so the automatic turns end
    // here too.
    if (!bet) {
      this.stopAuto();
      return;
    }
    turnSlots.send(
      { bet },
      {
        done: (result) => this.slotRoll(result),
        failed: () => this.stopAuto(),
        // the outcome of a lost turn may come during another
        isHere: () => this.isValid && !this.isTurning,
      },
    );
  }

  private refreshSlotList(blind: number): void {
    this.blind = blind;
    this.showBets();
    slotHelp.send(
      {},
      whileHere(this, {
        done: (help) => {
          this.help = help;
          this.showBets();
        },
      }),
    );
  }

  private showBets(): void {
    const { bets, slotTipsMax } = this.parts;
    const { bet: multiples = [], odds = [] } = this.help ?? {};
    // With a blind of 100 and multiples 1, 5 and 10 the bets are 100, 500 and 1000 chips; a
    // missing multiple counts as 0 and leaves its button blank.
    const chips = (bet: number) => this.blind * (multiples[bet] ?? 0);
    for (const [i, button] of bets.entries()) {
      button.node.component(Sprite).setPicture(i === this.bet ? 'slot/bet-on' : 'slot/bet');
      button.label.text = chips(i) ? g.func.formatBigInt(chips(i)) : '';
    }
    // The 0 is needed while odds is empty, since Math.max of nothing is -Infinity. A bet of 500
    // with best odds of 20 gives 10000.
    const best = chips(this.bet) * Math.max(0, ...odds.map((line) => line.odds));
    slotTipsMax.text = fillPlain(g.lang.getContent('slot.slotWinMax'), { chips: g.func.formatBigInt(best) });
  }

  private slotRoll({ slots, odds, winChips }: SlotResult): void {
    const { reels, lever, slotIcon, shakeBtn, drawer, win } = this.parts;
    const symbols = slots[0] ?? '';
    this.isTurning = true;
    if (winChips) this.suspense.begin(() => g.ui.showPrizeView({ chips: winChips }));
    shakeBtn.interactable = false;
    drawer.keepAwake(true);
    win.hide();
    g.audio.playSound('SLOT_AUTO_BET');
    this.rolling = g.audio.playSound('LUDRA_SLOT_LOOP');
    lever.play(0, 'play2');
    if (!drawer.isOpen) slotIcon.play(0, 'play1');
    for (const [i, reel] of reels.entries()) {
      reel.turnTo(symbols[i]!, START * i, STOPS[i]!, () => {
        g.audio.playSound('SLOT_END');
        // The reels start at 0, 0.5 and 1 seconds and have later and later stops, so only the last
        // one may go on with the turn.
        if (i < reels.length - 1) return;
        if (winChips) this.onShowWinAnim(odds, winChips);
        else this.afterTurn();
      });
    }
  }

  private onShowWinAnim(odds: number, winChips: number): void {
    const { drawer, win, slotIcon } = this.parts;
    // From here the machine shows the win itself, so the prize view handed to begin is no longer
    // wanted.
    this.suspense.forget();
    g.audio.playSound('SLOT_WIN');
    if (!drawer.isOpen) {
      slotIcon.play(0, 'play2');
      win.wave(winChips);
    }
    win.celebrate(odds, winChips, () => this.afterTurn());
  }

  private afterTurn(): void {
    // Has to come before onSlotLoop: with isTurning still true, onShakeClick would return at once
    // and the automatic turns would stall.
    this.isTurning = false;
    this.parts.shakeBtn.interactable = true;
    this.parts.drawer.keepAwake(false);
    this.onSlotLoop();
  }

  private stopAuto(): void {
    this.parts.auto.isChecked = false;
  }
}
