import { g } from '../../core/context';
import { fillPlain } from '../../core/lang/fill';
import { Component, type Label, type Point } from '../../engine';
import { clock } from '../../shared/clock';
import { ActionQueue } from '../ActionQueue';
import type { BankerIcon } from '../BankerIcon';
import type { TableParts } from '../TableDescription';
import type { TableHand } from '../TableHand';
import type { TableFacts } from '../tableFacts';
import { cameAt } from '../traffic/arrival';
import type { BettingPots, Pots } from './BettingPots';
import type { BettingSpot } from './BettingSpot';
import { BANKER_MARK_RESTS } from './bettingLayout';
import type { ControlPanel } from './ControlPanel';
import {
  afterAnswer,
  afterBet,
  afterBetting,
  afterDeal,
  afterFold,
  afterLeave,
  afterRound,
  afterSpeak,
  afterWin,
  type Bet,
  type Bettor,
  bettor,
  type HandState,
  isPlaying,
  type Turn,
  titleOf,
  toCall,
  type Winner,
  willBeAsked,
} from './HandState';

export interface BettingParts<Spot extends BettingSpot = BettingSpot> extends TableParts, TableFacts {
  spots: readonly Spot[];
  pots: BettingPots;
  panel: ControlPanel;
  /** Brings the cards. */
  deal: Component & { finish(): void; clear(): void };
  dealerIcon: BankerIcon;
  totalPot: Label;
}

/** What a hand needs of the table it is played at. */
export interface HandTable {
  /** Gone as soon as the player leaves: his last hand only stands there. */
  readonly snapshot?: { speakTime: number };
  /** Light and windows follow whose turn it is. */
  followHand(): void;
  /** Nothing to decide now: who stands may take a seat. */
  restPanel(): void;
  /** So many of the own player's chips are still flying to him. */
  expectChips(chips: number): void;
  /** Everybody has seen how it has ended. */
  clearAfterHand(): void;
}

const BET_RESTS = 0.3;
const POTS_REST = 0.5;
const VIBRATION = 500;

/**
 * Plays the bets of a hand as the server tells them. `state` holds what is to be seen; people, buttons, clock and light
 * follow it at once, and whatever moves the pots waits in `moves` until the bets have landed. A game adds its cards.
 */
export abstract class BettingHand<
    Spot extends BettingSpot = BettingSpot,
    Parts extends BettingParts<Spot> = BettingParts<Spot>,
  >
  extends Component
  implements TableHand
{
  readonly moves = new ActionQueue();
  private state?: HandState;
  /** The own cards as they were told last. */
  private held?: readonly number[];
  /** Nobody's turn begins before everybody has his cards. */
  private isDealing = false;
  private waitingDeal?: () => void;

  constructor(
    protected readonly table: HandTable,
    protected readonly parts: Parts,
  ) {
    super();
  }

  abstract begin(record: unknown): void;

  // ---- what others ask ----

  get isRunning(): boolean {
    return this.state !== undefined && this.state.stage !== 'over';
  }

  get isSelfPlaying(): boolean {
    return isPlaying(this.state, g.user.uid);
  }

  /** He has cards of this hand, or has folded them. */
  get isSelfDealtIn(): boolean {
    return bettor(this.state, g.user.uid) !== undefined;
  }

  get curSpeakSeatId(): number {
    return this.turn?.seatId ?? -1;
  }

  private get turn() {
    return this.isDealing ? undefined : this.state?.turn;
  }

  /** His time isn't over. */
  get isStillAsked(): boolean {
    const { askedAt = 0 } = this.state?.turn ?? {};
    return clock.now() < askedAt + 1000 * (this.table.snapshot?.speakTime ?? 0);
  }

  /** Who has chosen ahead only watches. */
  get needsView(): boolean {
    const { turn } = this;
    return turn?.uid === g.user.uid && !turn.isAnswered && !this.parts.panel.isChoseAuto();
  }

  get bankerSeatId(): number {
    return this.state?.bankerSeatId ?? -1;
  }

  /** Where the banker's mark lies while the seats stand. */
  get bankerPoint(): Point {
    const banker = this.parts.spots[this.bankerSeatId];
    return banker && !banker.seat.isEmpty ? banker.bankerPoint : BANKER_MARK_RESTS;
  }

  spotOf(uid: number): Spot | undefined {
    return this.parts.spots.find(({ seat }) => seat.player?.uid === uid);
  }

  get ownSpot(): Spot | undefined {
    return this.spotOf(g.user.uid);
  }

  protected get total(): number {
    return this.state?.total ?? 0;
  }

  /** What he has put in since the pots were last collected. */
  protected betOf(uid: number): number {
    return bettor(this.state, uid)?.bet ?? 0;
  }

  /** Where somebody sat when the hand began, as far as that is known. */
  dealtSpotOf(uid: number): Spot | undefined {
    const player = this.state?.players.find((other) => other.uid === uid);
    return player ? this.parts.spots[player.seatId] : this.spotOf(uid);
  }

  // ---- the whole hand at once ----

  reset(): void {
    this.unscheduleAll();
    this.moves.clear();
    this.parts.deal.clear();
    this.parts.pots.clear();
    this.state = undefined;
    this.isDealing = false;
    this.waitingDeal = undefined;
    this.showTotal();
  }

  /** As a snapshot finds it, with the own cards. */
  protected showBets(state: HandState, pots: Pots, cards: readonly number[] = []): void {
    const { spots } = this.parts;
    this.state = state;
    this.hold(cards);
    this.parts.pots.layOut(withOrphans(pots, state));
    for (const spot of spots) this.showPlayer(spot);
    for (const { seatId, bet } of state.players) spots[seatId]?.bets.setPotChips(bet);
    this.showTotal();
    this.beginTurn();
  }

  /** What he has chosen for his next turn was meant for the cards that he held then. */
  private hold(cards: readonly number[]): void {
    if (this.held && !this.held.every((card) => cards.includes(card))) this.parts.panel.forgetChoice();
    this.held = cards;
  }

  /** Who isn't in the hand waits for the next. */
  private showPlayer({ seat }: Spot): void {
    const player = seat.player && bettor(this.state, seat.player.uid);
    seat.setSeatGray(!seat.isEmpty && (!player || player.isOut === true));
    if (!player) return;
    seat.setSeatChipsLabel(chipsOf(player));
    seat.setTopTitleText(titleOf(player));
  }

  /** Chips spent elsewhere are gone from the own seat, too. */
  followPurse(): void {
    const seat = this.ownSpot?.seat;
    const player = bettor(this.state, g.user.uid);
    seat?.setSeatChipsLabel(player ? chipsOf(player) : Math.min(seat.seatChips, g.user.chips));
    if (player) this.showButtons();
  }

  protected showTotal(): void {
    const { totalPot } = this.parts;
    const { total } = this;
    totalPot.text = fillPlain(g.lang.getContent('table.totalPot'), { chips: g.func.formatBigInt(total) });
    totalPot.node.active = total > 0;
  }

  // ---- the deal ----

  /** The cards come when the blinds have been seen. */
  protected dealIn(state: HandState, cards: readonly number[], deal: () => void, wait: number): void {
    const { spots, dealerIcon, panel } = this.parts;
    this.state = state;
    this.held = cards;
    this.holdTurns();
    panel.forgetChoice();
    this.table.restPanel();
    for (const spot of spots) this.showPlayer(spot);
    dealerIcon.moveTo(this.bankerPoint);
    this.waitingDeal = () => {
      this.waitingDeal = undefined;
      deal();
    };
    this.scheduleOnce(() => this.waitingDeal?.(), wait);
  }

  /** Cards in the air lie on the table, and the turn that waited for them begins: at the latest when nobody looks. */
  finishDeal(): void {
    this.waitingDeal?.();
    this.parts.deal.finish();
    if (g.isBackGround) this.releaseTurn();
  }

  protected holdTurns(): void {
    this.isDealing = true;
  }

  protected releaseTurn(): void {
    if (this.isDealing) this.openBets();
  }

  private openBets(): void {
    if (this.state) this.state = afterDeal(this.state);
    this.isDealing = false;
    this.beginTurn();
  }

  // ---- turns ----

  /** His time runs from here, however late it is shown. */
  protected onSpeak(record: Turn): void {
    if (!this.state || !this.table.snapshot) return;
    if (this.spotOf(record.uid)?.seat.seatId !== record.seatId) {
      g.warn('turn of somebody who is not on seat', record.seatId, record.uid);
      return;
    }
    this.state = afterSpeak(this.state, record, cameAt(record));
    if (!this.isDealing) this.openBets();
    else if (g.isBackGround) this.finishDeal();
  }

  private beginTurn(): void {
    this.showTurn();
    if (this.turn?.uid !== g.user.uid) return;
    g.audio.playSound('SPEAK');
    if (g.user.settingInfo?.vibrate === 1) g.func.vibrate(VIBRATION);
  }

  /** The own player has acted. */
  answer(): void {
    if (this.state) this.state = afterAnswer(this.state);
    this.showTurn();
  }

  /** What he wanted was refused: he decides anew, while his time runs on. */
  protected askAgain(): void {
    const turn = this.state?.turn;
    if (turn?.uid !== g.user.uid || !turn.isAnswered) return;
    this.state = { ...this.state!, turn: { ...turn, isAnswered: false } };
    this.parts.panel.forgetChoice();
    g.tell('common.operationFail');
    this.showTurn();
  }

  private showTurn(): void {
    this.showClocks();
    this.showButtons();
    this.table.followHand();
  }

  private showClocks(): void {
    const { turn } = this;
    for (const { seat } of this.parts.spots) {
      if (!turn || turn.isAnswered || seat.seatId !== turn.seatId) seat.stopTimer();
      else if (turn.askedAt !== undefined) seat.runTimer(this.table.snapshot?.speakTime ?? 0, turn.askedAt);
    }
  }

  /** Of who has acted they are gone until the server has said what came of it. */
  private showButtons(): void {
    const { state, turn } = this;
    const { panel } = this.parts;
    if (state?.stage === 'over') return;
    const own = bettor(state, g.user.uid);
    if (state && own) {
      panel.setSeatChips(chipsOf(own));
      panel.setPotValue(state.total);
      panel.setAutoCallValue(toCall(state, own));
    }
    if (turn && turn.uid === own?.uid) {
      if (!turn.isAnswered) panel.playShowAnim(turn);
    } else if (state && own && willBeAsked(state, own)) panel.playShowAutoAnim();
    else if (this.ownSpot) this.table.restPanel();
    // the server knows best whether a chair is free by now
    else if (turn) panel.playShowSitDownAnim();
  }

  /** His chair is free from now on. Who looks on is offered it with the next turn. */
  leave(uid: number): void {
    if (this.state) this.state = afterLeave(this.state, uid);
    this.showClocks();
    if (uid === g.user.uid) this.table.restPanel();
    else if (this.ownSpot) this.showButtons();
  }

  // ---- bets ----

  /** They fly to the stack before his seat; all else shows at once. */
  protected onBet(bet: Bet): void {
    if (!this.state) return;
    const before = this.betOf(bet.uid);
    this.state = afterBet(this.state, bet);
    this.showTotal();
    const spot = this.spotOf(bet.uid);
    if (spot) {
      g.audio.playSound(bet.action === 'check' ? 'CHECK' : 'BET');
      this.showPlayer(spot);
      if (bet.bet > before) this.putIn(spot, bet.bet - before);
    }
    this.showTurn();
  }

  /** After a silent line the next bets come before the last ones have joined the pots, which mustn't take them along. */
  protected putIn(spot: Spot, chips: number): void {
    this.moves.afterWaiting(() => {
      const release = this.moves.hold();
      this.parts.pots.bet(spot, chips, () => this.scheduleOnce(release, BET_RESTS));
    });
  }

  protected onFold({ uid }: { uid: number }): void {
    if (this.state) this.state = afterFold(this.state, uid);
    const spot = this.spotOf(uid);
    if (spot) {
      g.audio.playSound('FOLD');
      this.finishDeal();
      this.showPlayer(spot);
      spot.fold(this.moves.hold());
    }
    this.showTurn();
  }

  // ---- pots ----

  /** The bets of this round are over and make these pots. */
  protected endRound(pots: Pots, total?: number): void {
    if (this.state) this.state = afterRound(this.state, total);
    this.showTotal();
    this.showTurn();
    this.collect(pots);
  }

  protected collect(pots: Pots): void {
    this.moves.add((done) => {
      this.parts.pots.collect(pots, () => {
        this.scheduleOnce(() => {
          for (const spot of this.parts.spots) this.showPlayer(spot);
          done();
        }, POTS_REST);
      });
    });
  }

  // ---- the end ----

  /** Nobody is asked any more: the cards decide. */
  endBetting(): void {
    if (this.state) this.state = afterBetting(this.state, 'cards');
    this.showTurn();
  }

  end(): void {
    if (this.state) this.state = afterBetting(this.state, 'over');
    this.showTurn();
    this.table.restPanel();
  }

  /** A winner's share has come to his seat. */
  win(winner: Winner): void {
    if (!this.state) return;
    this.state = afterWin(this.state, winner);
    this.showTotal();
    const player = bettor(this.state, winner.uid);
    if (player) this.spotOf(winner.uid)?.seat.setSeatChipsLabel(chipsOf(player));
  }
}

/** Nobody knows any more where a leaver's bet lay: it is in the first pot already. */
function withOrphans(pots: Pots, { players, total }: HandState): Pots {
  const seen = [...pots.map(({ potChips }) => potChips), ...players.map(({ bet }) => bet)];
  const orphans = total - seen.reduce((sum, chips) => sum + chips, 0);
  if (orphans <= 0) return pots;
  const [first, ...others] = pots;
  return [{ potChips: (first?.potChips ?? 0) + orphans }, ...others];
}

/** Nobody has more on his seat than he owns. */
const chipsOf = ({ uid, seatChips }: Bettor): number =>
  uid === g.user.uid ? Math.min(seatChips, g.user.chips) : seatChips;
