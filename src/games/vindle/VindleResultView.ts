/*
 * Shows the result window of a hand: the own result with a counted amount, and a row of cards for
 * the others. The record fills the window and sets the time at which it should close. From loading
 * on, a countdown and a fixed limit both lead to the same step as the continue button. In the
 * tutorial the buttons are hidden, and the window leads back to the lobby instead.
 */
import { g } from '../../core/context';
import { LobbyBeanEvent, TableBeanEvent } from '../../core/events';
import { hear } from '../../core/events/hear';
import { type Button, delay, fadeIn, type Label, type Node, type Skeleton, sequence } from '../../engine';
import { COLOR, countUp, GOLD_TEXT } from '../../kit';
import { VindleRoomDef } from '../../protocol/games/vindleCodes';
import { clock } from '../../shared/clock';
import { ownHead } from '../../shell/people/ownLooks';
import { WindowView } from '../../shell/windows/WindowView';
import { seatedPlayer } from '../../table/seats/seatedPlayer';
import { cameAt } from '../../table/traffic/arrival';
import { resultCard } from './resultCards';
import { type GameOverRecord, VindleBeanEvent } from './VindleBeanEvent';

export interface VindleResultParams {
  record: GameOverRecord;
}

export interface VindleResultParts {
  win: Skeleton;
  lose: Skeleton;
  amount: Label;
  /** Gets a card for everybody else. */
  infoNode: Node;
  /** To go on or to leave; the tutorial has neither. */
  btnsNode: Node;
  continueBtn: Button;
}

const CARD_GAP = 212;
const GUIDE_READS = 3;
/** Milliseconds, however many the server leaves for it. */
const STAYS = 8000;

/** How a hand ended for everybody. It goes by itself, at the latest when the table shows something newer. */
export class VindleResultView extends WindowView<VindleResultParams> {
  private closesAt = 0;

  constructor(private readonly parts: VindleResultParts) {
    super();
  }

  override setParams({ record }: VindleResultParams): void {
    const { infoNode, amount, win, lose } = this.parts;
    // The record has to list the own player, because his entry is read below without a check.
    const own = record.players.find(({ uid }) => uid === g.user.uid)!;
    // Somebody for whom no seated player is found gets no card, and the row closes up.
    const others = record.players.flatMap(({ uid, finalDeltaChips }) => {
      const player = seatedPlayer(uid);
      return player && uid !== own.uid ? resultCard(player, signed(finalDeltaChips)) : [];
    });
    const hasWon = own.result === VindleRoomDef.resultType.VINDLE_WIN;
    // Counted from the record and not from the opening of the window, so a window that opens late
    // has less time left. `settleTime` is in seconds, the clock in milliseconds.
    this.closesAt = cameAt(record) + 1000 * record.settleTime;
    const anim = hasWon ? win : lose;
    anim.attach('head', ownHead({ size: 144 }));
    anim.play(0, 'play');
    amount.change({ color: hasWon ? GOLD_TEXT : COLOR.lost });
    // The sign follows the result, as `shortOf` drops the one of the chips.
    countUp(amount, own.finalDeltaChips, (chips) => (hasWon ? '+' : '-') + shortOf(chips));
    others.forEach((card, i) => {
      // Centres the row: two cards stand at -106 and 106, three at -212, 0 and 212.
      card.x = (i - (others.length - 1) / 2) * CARD_GAP;
      infoNode.addChild(card);
    });
    if (!hasWon) return;
    const applause = g.audio.playSound('APPLAUSE');
    // Closing early must not leave the applause playing.
    this.onEnd(() => g.audio.stopSound(applause));
  }

  override onLoad(): void {
    this.isLocked = true;
    // the own result comes first
    for (const node of [this.parts.infoNode, this.parts.btnsNode]) {
      node.opacity = 0;
      node.run(sequence(delay(0.3), fadeIn(0.5)));
    }
    this.parts.btnsNode.active = !g.isVindleRoomGuide;
    if (g.isVindleRoomGuide) this.scheduleOnce(() => this.leaveGuide(), GUIDE_READS);
    // Whichever comes first closes the window. Both timers belong to the clock, so they are
    // cleared by hand when the window ends.
    const timers = [clock.every(1000, () => this.countDown()), clock.after(STAYS, () => this.onContinueClick())];
    for (const timer of timers) this.onEnd(() => clock.clear(timer));
    hear(this, {
      [VindleBeanEvent.EVT_BROADCAST_GAME_START]: () => this.close(),
      [VindleBeanEvent.EVT_SVR_LOGIN_SUCCESS]: () => this.close(),
    });
  }

  onQuitClick(): void {
    this.close();
    g.eventCenter.emit(TableBeanEvent.EVT_CLI_REQUEST_RETURN_TABLE);
  }

  onContinueClick(): void {
    this.close();
    g.eventCenter.emit(VindleBeanEvent.EVT_CLOSE_RESULT_VIEW);
  }

  private leaveGuide(): void {
    g.eventCenter.emit(LobbyBeanEvent.EVT_QUIT_TO_LOBBY, { isFromGuide: true });
  }

  /** By the time of day: timers may stand still in the background. */
  private countDown(): void {
    if (g.isVindleRoomGuide) return;
    // Rounded down, so 0 is still shown during the last second: with 400 ms left the label says 0,
    // and 400 ms too late gives -1, which closes.
    const left = Math.floor((this.closesAt - clock.now()) / 1000);
    if (left < 0) this.onContinueClick();
    else this.parts.continueBtn.label.text = `${g.lang.getContent('common.continueLable')} ${left}`;
  }
}

const shortOf = (chips: number): string => g.func.formatBigInt(Math.abs(chips), 1);
/**
 * Zero gets a plus.
 */
const signed = (chips: number): string => (chips < 0 ? '-' : '+') + shortOf(chips);

declare module '../../shell/windows/Windows' {
  interface Windows {
    VindleResultView: VindleResultParams;
  }
}
