import { g } from '../../core/context';
import { hear } from '../../core/events/hear';
import { OrvelBetType, OrvelPlayerStatus } from '../../protocol/games/orvelCodes';
import { bestHand } from '../../protocol/games/orvelHands';
import { BettingHand } from '../../table/betting/BettingHand';
import type { BettingPots } from '../../table/betting/BettingPots';
import type { SeatTitle } from '../../table/betting/BettingSeat';
import type { CommPoker } from './CommPoker';
import {
  type CallRecord,
  type CheckRecord,
  type FlopRecord,
  type FoldRecord,
  type GameStartRecord,
  OrvelBeanEvent,
  type OrvelPlayer,
  type OrvelSnapshot,
  type RaiseRecord,
} from './OrvelBeanEvent';
import type { DealtHand, OrvelDeal } from './OrvelDeal';
import type { OrvelSpot } from './OrvelSpot';
import type { OrvelTable } from './OrvelTable';
import { madeOf } from './rules/handTypes';

/** The next cards in the middle. */
type Street = Pick<FlopRecord, 'isAllinShowdown' | 'players'> & { cards: readonly number[] };

const BEFORE_DEAL = 0.3;
const SLOTS = [0, 1];
const CARDS_REST = 0.9;
const FLOP = 3;
const ALL = 5;
const TITLES: Readonly<Record<number, SeatTitle>> = {
  [OrvelPlayerStatus.CHECK]: 'check',
  [OrvelPlayerStatus.CALL]: 'call',
  [OrvelPlayerStatus.RAISE]: 'raise',
  [OrvelPlayerStatus.ALLIN]: 'allin',
  [OrvelPlayerStatus.FOLD]: 'fold',
};

/** Plays a hand up to the end of the betting: blinds, two cards for everybody, five in the middle, bets between them. */
export class OrvelHand extends BettingHand<OrvelSpot, OrvelTable> {
  playId = '';
  /** All cards have fallen over open hands, which were called out then. */
  hasRunOut = false;

  constructor(
    table: OrvelTable,
    pots: BettingPots,
    private readonly cards: OrvelDeal,
    private readonly commPoker: CommPoker,
  ) {
    super(table, pots);
  }

  override onLoad(): void {
    hear(this, {
      [OrvelBeanEvent.EVT_BROADCAST_SPEAK]: (record) => this.onPlayerSpeak(record),
      [OrvelBeanEvent.EVT_BROADCAST_CHECK]: (record) => this.onPlayerCheck(record),
      [OrvelBeanEvent.EVT_BROADCAST_CALL]: (record) => this.onPlayerBetted(record, 'call'),
      [OrvelBeanEvent.EVT_BROADCAST_RAISE]: (record) => this.onPlayerRaise(record),
      [OrvelBeanEvent.EVT_BROADCAST_FOLD]: (record) => this.onPlayerFold(record),
      [OrvelBeanEvent.EVT_BROADCAST_POT]: ({ pots }) => this.endRound(pots),
      [OrvelBeanEvent.EVT_BROADCAST_DEAL_FLOP]: (record) => this.onDeal({ ...record, cards: record.flopCards }),
      [OrvelBeanEvent.EVT_BROADCAST_DEAL_TURN]: (record) => this.onDeal({ ...record, cards: record.turnCards }),
      [OrvelBeanEvent.EVT_BROADCAST_DEAL_RIVER]: (record) => this.onDeal({ ...record, cards: record.riverCards }),
    });
  }

  override reset(): void {
    super.reset();
    this.hasRunOut = false;
    this.cards.clear();
    this.commPoker.reset();
  }

  override finishDeal(): void {
    this.cards.finish();
  }

  // ---- as a snapshot finds it ----

  show(snapshot: OrvelSnapshot): void {
    const { players, pots, potChips, playId, selfCards } = snapshot;
    this.players = players;
    this.playId = playId;
    this.layOutPots(pots);
    this.showPot(potChips);
    this.commPoker.open();
    this.commPoker.lay(snapshot.cards);
    for (const player of players) {
      this.showPlayer(player);
      this.showCards(player, selfCards);
    }
    this.showOwnHand();
    this.showCallValue();
    const speaker = players.find(({ playStatus }) => playStatus === OrvelPlayerStatus.SPEAKING);
    if (speaker) this.resumeTurn(speaker, snapshot);
  }

  private resumeTurn({ uid, seatId }: OrvelPlayer, snapshot: OrvelSnapshot): void {
    const { selfMinBet = 0, selfMaxBet = 0, selfCanCall = 0, selfCanCheck = 0, leftTime, speakTime } = snapshot;
    const offer = { minBet: selfMinBet, maxBet: selfMaxBet, canCall: selfCanCall, canCheck: selfCanCheck };
    this.showTurn({ uid, seatId, ...offer }, leftTime || speakTime);
  }

  private showPlayer({ seatId, betChips = 0, playStatus }: OrvelPlayer): void {
    const { seat, bets } = this.table.spots[seatId]!;
    if (playStatus !== OrvelPlayerStatus.FOLD) this.bets.add(seatId, betChips);
    if (betChips > 0) bets.setPotChips(betChips);
    seat.setSeatGray(playStatus === OrvelPlayerStatus.FOLD || playStatus === OrvelPlayerStatus.NON_PLAY);
    seat.setTopTitleText(TITLES[playStatus] ?? 'name', betChips);
  }

  /** The own ones stay open when he has folded; other people's are gone then. */
  private showCards(player: OrvelPlayer, selfCards: readonly number[] | undefined): void {
    const spot = this.table.spots[player.seatId]!;
    const hasFolded = player.playStatus === OrvelPlayerStatus.FOLD;
    if (spot.seat.isMySelf) {
      if (!selfCards) return;
      spot.cards.setHandPokers(selfCards);
      if (hasFolded) spot.cards.showAllPokerCover();
    } else if (hasFolded || !player.preflopCardCount) return;
    else if (player.cards?.length) {
      spot.cards.setOpenPokers(player.cards);
      if (this.isNamed && player.cardType !== undefined) spot.cards.showCardType(player.cardType);
    } else spot.cards.setHandPokers();
    spot.placeCards();
  }

  // ---- start and the own cards ----

  begin(record: GameStartRecord): void {
    const { players, bankerSeatId, playId, potChips } = record;
    this.dealIn(players, bankerSeatId);
    this.playId = playId;
    this.commPoker.open();
    for (const player of players) this.showStack(player);
    this.payBlind(record, record.smallBlindSeatId, record.smallBlind);
    this.payBlind(record, record.bigBlindSeatId, record.bigBlind);
    g.audio.playSound('BET');
    this.showPot(potChips);
    this.showCallValue();
    this.holdTurns();
    this.scheduleOnce(() => this.deal(record), BEFORE_DEAL);
  }

  private payBlind({ players }: GameStartRecord, seatId: number, betChips: number): void {
    const player = players.find((other) => other.seatId === seatId);
    if (!player) return;
    this.bets.add(seatId, betChips);
    this.putIn(this.table.spots[seatId]!, { ...player, betChips });
  }

  private showStack({ uid, seatChips }: GameStartRecord['players'][number]): void {
    const seat = this.table.spotOf(uid)?.seat;
    if (!seat) return;
    seat.setSeatChipsLabel(seatChips);
    if (seat.isMySelf) this.table.panel.setSeatChips(seatChips);
  }

  private deal({ players, cards }: GameStartRecord): void {
    const hands = players.flatMap(({ uid }): DealtHand | [] => {
      const spot = this.table.spotOf(uid);
      return spot ? { spot, own: spot.seat.isMySelf ? cards : undefined } : [];
    });
    this.cards.deal(hands, this.table.bankerSeatId, SLOTS, () => this.releaseTurn());
  }

  // ---- betting ----

  private onPlayerCheck({ uid }: CheckRecord): void {
    const seat = this.table.spotOf(uid)?.seat;
    if (!seat) return;
    g.audio.playSound('CHECK');
    seat.stopTimer();
    seat.setTopTitleText('check');
    if (seat.isMySelf) this.endOwnTurn();
  }

  private onPlayerRaise(record: RaiseRecord): void {
    this.onPlayerBetted(record, record.betType === OrvelBetType.ALLIN ? 'allin' : 'raise');
  }

  /** The record tells all that lies before the seat now; only what is new flies there. */
  private onPlayerBetted(record: CallRecord, title: SeatTitle): void {
    const { uid, seatId, potChips } = record;
    const betChips = record.betChips - this.bets.of(seatId);
    this.bets.add(seatId, betChips);
    this.showPot(potChips);
    const spot = this.table.spotOf(uid);
    if (!spot) return;
    spot.seat.stopTimer();
    spot.seat.setTopTitleText(title, record.betChips);
    g.audio.playSound('BET');
    this.putIn(spot, { ...record, betChips });
    if (spot.seat.isMySelf) this.endOwnTurn();
    this.showCallValue();
  }

  protected override onPlayerFold(record: FoldRecord): void {
    super.onPlayerFold(record);
    if (record.uid === g.user.uid) this.commPoker.resetHightLight();
  }

  // ---- the cards in the middle ----

  private onDeal(street: Street): void {
    this.holdTurns();
    this.moves.add((done) => {
      const isAllIn = street.isAllinShowdown === 1;
      this.commPoker.dealCard(street.cards, isAllIn, () => {
        this.showOwnHand();
        this.showOpenHands(street);
        this.scheduleOnce(() => {
          done();
          this.releaseTurn();
        }, CARDS_REST);
      });
    });
  }

  /** When nobody can bet any more everybody's hand lies open, and the last card decides. */
  private showOpenHands({ isAllinShowdown, players = [] }: Street): void {
    this.hasRunOut = isAllinShowdown === 1 && this.commPoker.getPokeCount() === ALL;
    players.forEach(({ uid, cardType }, i) => {
      this.table.spotOf(uid)?.cards.showCardType(cardType, { isCalled: this.hasRunOut, hasSound: i === 0 });
    });
  }

  /** Two cards alone have no name. */
  private get isNamed(): boolean {
    return this.commPoker.getPokeCount() >= FLOP;
  }

  /** What the own cards are worth so far. Who has folded still sees it, but nothing shines for him. */
  private showOwnHand(): void {
    const cards = this.table.ownSpot?.cards;
    if (!cards?.getCards().length || !this.isNamed) return;
    const best = bestHand([...cards.getCards(), ...this.commPoker.getCards()]);
    cards.showCardType(best.cardType);
    if (!this.isSelfPlaying) return;
    const made = madeOf(best.cardType, best.cards);
    this.commPoker.showMaxCardsHightLight(made, false);
    cards.setHightLight(made, false);
  }
}
