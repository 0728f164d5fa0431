import { g } from '../../core/context';
import { Component } from '../../engine';
import { clock } from '../../shared/clock';
import { ActionQueue } from '../ActionQueue';
import type { TableHand } from '../TableHand';
import type { BettingPots } from './BettingPots';
import type { BettingSpot } from './BettingSpot';
import type { BettingSnapshot, BettingTable } from './BettingTable';
import type { Turn } from './ControlPanel';
import { StageBets } from './StageBets';

/** Chips put in now, and what is left on the seat. */
export interface Payment {
  betChips: number;
  seatChips: number;
}

export interface TurnRecord extends Turn {
  uid: number;
  seatId: number;
}

export interface DealtPlayer {
  uid: number;
  seatId: number;
  seatChips: number;
}

const BET_RESTS = 0.3;
const POTS_REST = 0.5;
const VIBRATION = 500;

/**
 * Shows the betting of a hand as the server tells it: turns, bets, folds and pots. Bets and folds show at once;
 * whatever moves the pots waits in `moves` until they have landed. A game adds its cards.
 */
export abstract class BettingHand<
    Spot extends BettingSpot = BettingSpot,
    Table extends BettingTable<BettingSnapshot, Spot> = BettingTable<BettingSnapshot, Spot>,
  >
  extends Component
  implements TableHand
{
  isSelfPlaying = false;
  curSpeakSeatId = -1;
  needsView = false;
  readonly moves = new ActionQueue();
  /** Everybody who was dealt in, also who has left since: the pots know them. */
  players: readonly { uid: number; seatId: number }[] = [];
  protected readonly bets = new StageBets();
  private pot = 0;
  /** Nobody's turn begins before everybody has his cards. */
  private isDealing = false;
  private heldTurn?: TurnRecord;
  /** When the running turn began. */
  private askedAt = 0;

  constructor(
    protected readonly table: Table,
    private readonly pots: BettingPots,
  ) {
    super();
  }

  abstract begin(record: unknown): void;
  /** Cards in the air lie on the table, and the turn that waited for them begins. */
  abstract finishDeal(): void;

  leave(uid: number): void {
    if (uid === g.user.uid) this.isSelfPlaying = this.needsView = false;
  }

  reset(): void {
    this.isSelfPlaying = false;
    this.curSpeakSeatId = -1;
    this.needsView = false;
    this.unscheduleAll();
    this.moves.clear();
    this.pots.clear();
    this.players = [];
    this.bets.clear();
    this.heldTurn = undefined;
    this.isDealing = false;
    this.showPot(0);
  }

  protected dealIn(players: readonly DealtPlayer[], bankerSeatId: number): void {
    this.players = players;
    this.isSelfPlaying = players.some(({ uid }) => uid === g.user.uid);
    this.table.startHand(players);
    this.table.moveBankerTo(bankerSeatId);
  }

  // ---- turns ----

  protected onPlayerSpeak(record: TurnRecord): void {
    if (this.isDealing) this.heldTurn = record;
    else this.showTurn(record);
  }

  protected holdTurns(): void {
    this.isDealing = true;
  }

  protected releaseTurn(): void {
    const turn = this.heldTurn;
    this.heldTurn = undefined;
    this.isDealing = false;
    if (turn) this.showTurn(turn);
  }

  /** Once he has left the table its last hand only stands there. */
  protected showTurn(record: TurnRecord, seconds = this.table.snapshot?.speakTime): void {
    if (seconds === undefined) return;
    const { table } = this;
    const seat = table.seats[record.seatId];
    if (seat?.player?.uid !== record.uid) {
      g.warn('turn of somebody who is not on seat', record.seatId, record.uid);
      return;
    }
    // whose bet was refused is asked again, and his time runs on
    if (this.curSpeakSeatId !== record.seatId) this.askedAt = clock.now();
    table.stopTimers();
    this.curSpeakSeatId = record.seatId;
    seat.setTopTitleText('name');
    seat.runTimer(seconds, this.askedAt);
    if (seat.isMySelf) this.beginOwnTurn(record);
    else this.watchTurn();
  }

  protected beginOwnTurn(record: TurnRecord): void {
    const { panel } = this.table;
    panel.setPotValue(this.pot);
    panel.playShowAnim(record);
    g.audio.playSound('SPEAK');
    if (g.user.settingInfo?.vibrate === 1) g.func.vibrate(VIBRATION);
    this.keepView(!panel.isChoseAuto());
  }

  keepView(needsView: boolean): void {
    this.needsView = needsView;
    this.table.followHand();
  }

  protected watchTurn(): void {
    const { table } = this;
    this.keepView(false);
    if (this.hasChoice()) table.panel.playShowAutoAnim();
    else table.restPanel();
  }

  /** Nobody is on turn. */
  endTurn(): void {
    this.curSpeakSeatId = -1;
    this.keepView(false);
    this.table.stopTimers();
  }

  /** He has folded, or it is over. */
  endOwnHand(): void {
    this.isSelfPlaying = false;
    this.table.leaveHand();
  }

  /** He has acted, or the server for him. */
  protected endOwnTurn(): void {
    this.keepView(false);
    this.table.panel.endTurn();
  }

  /** The own player will have to decide something again in this hand. */
  protected hasChoice(): boolean {
    return this.isSelfPlaying && (this.table.ownSpot?.seat.seatChips ?? 0) > 0;
  }

  // ---- bets ----

  /** They fly to the stack before his seat. */
  protected putIn(spot: BettingSpot, payment: Payment): void {
    const { seat } = spot;
    seat.setSeatChipsLabel(payment.seatChips);
    if (payment.seatChips <= 0) seat.showAllInAnim();
    if (seat.isMySelf) this.table.spendChips(payment.seatChips);
    const release = this.moves.hold();
    this.pots.bet(spot, payment.betChips, () => this.scheduleOnce(release, BET_RESTS));
  }

  protected onPlayerFold({ uid, seatId }: { uid: number; seatId: number }): void {
    this.bets.forget(seatId);
    this.showCallValue();
    const spot = this.table.spotOf(uid);
    if (!spot) return;
    const { seat } = spot;
    seat.stopTimer();
    seat.setSeatGray(true);
    seat.setTopTitleText('fold');
    g.audio.playSound('FOLD');
    this.finishDeal();
    const release = this.moves.hold();
    if (seat.isMySelf) this.endOwnHand();
    spot.fold(release);
  }

  protected showCallValue(): void {
    const { own } = this.table.ring;
    if (own && this.isSelfPlaying) this.table.panel.setAutoCallValue(this.bets.toCall(own.seatId));
  }

  // ---- pots ----

  protected layOutPots(pots: readonly { potChips: number }[]): void {
    this.pots.layOut(pots);
  }

  /** The bets of this round are over and make these pots. */
  protected endRound(pots: readonly { potChips: number }[]): void {
    this.bets.clear();
    this.endTurn();
    this.table.panel.setAutoCallValue(0);
    this.collect(pots);
  }

  protected collect(pots: readonly { potChips: number }[]): void {
    this.moves.add((done) => {
      this.pots.collect(pots, () => {
        this.scheduleOnce(() => {
          this.clearTitles();
          done();
        }, POTS_REST);
      });
    });
  }

  protected showPot(chips: number): void {
    this.pot = chips;
    this.table.showTotalPot(chips);
  }

  /** Who has folded or bet everything stays marked to the end. */
  private clearTitles(): void {
    for (const seat of this.table.seats) if (!seat.isGray && seat.seatChips > 0) seat.setTopTitleText('name');
  }
}
