import { g } from '../../core/context';
import { hear } from '../../core/events/hear';
import { OrvelBetType, OrvelGameStatus, OrvelPlayerStatus } from '../../protocol/games/orvelCodes';
import { cardsOf } from '../../shared/cards';
import { BettingHand, type BettingParts } from '../../table/betting/BettingHand';
import type { BetAction, HandState } from '../../table/betting/HandState';
import { cameAt } from '../../table/traffic/arrival';
import type { BigHandCall } from './BigHandCall';
import type { CommPoker } from './CommPoker';
import {
  type CallRecord,
  type CheckRecord,
  type FlopRecord,
  type GameStartRecord,
  OrvelBeanEvent,
  type OrvelPlayer,
  type OrvelSnapshot,
} from './OrvelBeanEvent';
import type { DealtHand, OrvelDeal } from './OrvelDeal';
import type { OrvelSpot } from './OrvelSpot';
import { madeOf } from './rules/handTypes';

export interface OrvelParts extends BettingParts<OrvelSpot> {
  deal: OrvelDeal;
  commPoker: CommPoker;
  bigHandCall: BigHandCall;
}

/** The next cards in the middle. */
type Street = Pick<FlopRecord, 'isAllinShowdown' | 'players' | 'cardType' | 'maxCards'> & { cards: readonly number[] };

const BEFORE_DEAL = 0.3;
const SLOTS = [0, 1];
const CARDS_REST = 0.9;
const FLOP = 3;
const ALL = 5;
const ACTIONS: Readonly<Record<number, BetAction>> = {
  [OrvelPlayerStatus.CHECK]: 'check',
  [OrvelPlayerStatus.CALL]: 'call',
  [OrvelPlayerStatus.RAISE]: 'raise',
  [OrvelPlayerStatus.ALLIN]: 'allin',
};
const NO_HAND: readonly number[] = [
  OrvelGameStatus.GAME_STATE_FREE,
  OrvelGameStatus.GAME_STATE_READY,
  OrvelGameStatus.GAME_STATE_OVER,
];
const NOT_DEALT: readonly number[] = [OrvelPlayerStatus.NON_PLAY, OrvelPlayerStatus.STAND];

/** Plays a hand up to the end of the betting: blinds, two cards for everybody, five in the middle, bets between them. */
export class OrvelHand extends BettingHand<OrvelSpot, OrvelParts> {
  playId = '';
  /** He may show his cards at the end: he has seen the whole hand, or had folded when he came back to it. */
  mayShowCards = false;
  /** All cards have fallen over open hands, which were called out then. */
  hasRunOut = false;

  override onLoad(): void {
    hear(this, {
      [OrvelBeanEvent.EVT_BROADCAST_SPEAK]: (record) => this.onSpeak(record),
      [OrvelBeanEvent.EVT_SVR_RAISE_FAIL]: () => this.askAgain(),
      [OrvelBeanEvent.EVT_BROADCAST_CHECK]: (record) => this.onCheck(record),
      [OrvelBeanEvent.EVT_BROADCAST_CALL]: (record) => this.onPaid(record, 'call'),
      [OrvelBeanEvent.EVT_BROADCAST_RAISE]: (record) =>
        this.onPaid(record, record.betType === OrvelBetType.ALLIN ? 'allin' : 'raise'),
      [OrvelBeanEvent.EVT_BROADCAST_FOLD]: (record) => this.onFold(record),
      [OrvelBeanEvent.EVT_BROADCAST_POT]: ({ pots }) => this.endRound(pots),
      [OrvelBeanEvent.EVT_BROADCAST_DEAL_FLOP]: (record) => this.onDeal({ ...record, cards: record.flopCards }),
      [OrvelBeanEvent.EVT_BROADCAST_DEAL_TURN]: (record) => this.onDeal({ ...record, cards: record.turnCards }),
      [OrvelBeanEvent.EVT_BROADCAST_DEAL_RIVER]: (record) => this.onDeal({ ...record, cards: record.riverCards }),
    });
  }

  override reset(): void {
    super.reset();
    this.mayShowCards = false;
    this.hasRunOut = false;
    this.parts.commPoker.reset();
    this.parts.bigHandCall.clear();
  }

  /** An own big hand is worth a look, too. */
  override get needsView(): boolean {
    return super.needsView || this.parts.bigHandCall.isOwn;
  }

  // ---- as a snapshot finds it ----

  /** Nothing between two hands, when it only tells what lay in the middle last. */
  show(snapshot: OrvelSnapshot): void {
    const { commPoker } = this.parts;
    const { playId, selfCards, cards, pots } = snapshot;
    const players = snapshot.players.filter(({ playStatus }) => !NOT_DEALT.includes(playStatus));
    if (players.length === 0 || NO_HAND.includes(snapshot.tableStatus)) return;
    this.playId = playId;
    this.mayShowCards = players.some(
      ({ uid, playStatus }) => uid === g.user.uid && playStatus === OrvelPlayerStatus.FOLD,
    );
    commPoker.open();
    commPoker.lay(cards);
    for (const player of players) this.showCards(player, snapshot);
    this.showBets(handOf(snapshot, players), pots, selfCards);
  }

  /** The own ones stay open when he has folded; other people's are gone then. */
  private showCards(player: OrvelPlayer, { selfCards, selfCardType = 0, cards }: OrvelSnapshot): void {
    const spot = this.spotOf(player.uid);
    if (!spot) return;
    const hasFolded = player.playStatus === OrvelPlayerStatus.FOLD;
    if (spot.seat.isMySelf) {
      if (!selfCards) return;
      spot.cards.setHandPokers(selfCards);
      if (hasFolded) spot.cards.showAllPokerCover();
      // two cards alone have no name
      if (cards.length >= FLOP) spot.cards.showCardType(selfCardType);
    } else if (hasFolded || !player.preflopCardCount) return;
    else if (player.cards?.length) {
      spot.cards.setOpenPokers(player.cards);
      if (player.cardType) spot.cards.showCardType(player.cardType);
    } else spot.cards.setHandPokers();
    spot.placeCards();
  }

  // ---- start and the own cards ----

  begin(record: GameStartRecord): void {
    const { players, bankerSeatId, playId, potChips, smallBlindSeatId, bigBlindSeatId } = record;
    const blinds = new Map([
      [smallBlindSeatId, record.smallBlind],
      [bigBlindSeatId, record.bigBlind],
    ]);
    const bettors = players.map(({ uid, seatId, seatChips }) => {
      return { uid, seatId, seatChips, bet: blinds.get(seatId) ?? 0 };
    });
    this.playId = playId;
    this.mayShowCards = true;
    this.parts.commPoker.open();
    const state = { bankerSeatId, players: bettors, total: potChips, stage: 'deal' } as const;
    this.dealIn(state, record.cards ?? [], () => this.deal(record), BEFORE_DEAL);
    for (const { uid, bet } of bettors) {
      const spot = this.spotOf(uid);
      if (spot && bet > 0) this.putIn(spot, bet);
    }
    g.audio.playSound('BET');
    this.showTotal();
  }

  private deal({ players, cards }: GameStartRecord): void {
    const hands = players.flatMap(({ uid }): DealtHand | [] => {
      const spot = this.spotOf(uid);
      return spot ? { spot, own: spot.seat.isMySelf ? cards : undefined } : [];
    });
    this.parts.deal.deal(hands, this.bankerSeatId, SLOTS, () => this.releaseTurn());
  }

  // ---- betting ----

  private onCheck({ uid, seatChips }: CheckRecord): void {
    this.onBet({ uid, action: 'check', bet: this.betOf(uid), seatChips, total: this.total });
  }

  /** The record tells all that lies before the seat now. */
  private onPaid({ uid, betChips, seatChips, potChips }: CallRecord, action: BetAction): void {
    this.onBet({ uid, action, bet: betChips, seatChips, total: potChips });
  }

  protected override onFold(record: { uid: number }): void {
    this.dimFor(record.uid);
    super.onFold(record);
  }

  override leave(uid: number): void {
    this.dimFor(uid);
    if (uid === g.user.uid) this.mayShowCards = false;
    super.leave(uid);
  }

  /** Nothing shines any more for who is out. */
  private dimFor(uid: number): void {
    if (uid === g.user.uid && this.isSelfPlaying) this.parts.commPoker.resetHightLight();
  }

  // ---- the cards in the middle ----

  private onDeal(street: Street): void {
    const { commPoker } = this.parts;
    this.holdTurns();
    this.moves.add((done) => {
      const isAllIn = street.isAllinShowdown === 1;
      commPoker.dealCard(street.cards, isAllIn, () => {
        this.nameHands(street);
        this.scheduleOnce(() => {
          done();
          this.releaseTurn();
        }, CARDS_REST);
      });
    });
  }

  /** The own hand; when nobody can bet any more everybody's lies open, and the last card decides. */
  private nameHands({ isAllinShowdown, cardType, maxCards = '', players = [] }: Street): void {
    this.hasRunOut = isAllinShowdown === 1 && this.isComplete;
    const hands = isAllinShowdown === 1 ? players : [{ uid: g.user.uid, cardType, maxCards }];
    hands.forEach((hand, i) => {
      if (hand.cardType === undefined) return;
      this.spotOf(hand.uid)?.cards.showCardType(hand.cardType, { isCalled: this.hasRunOut, hasSound: i === 0 });
      if (hand.uid === g.user.uid) this.markOwnHand(madeOf(hand.cardType, cardsOf(hand.maxCards)));
    });
  }

  /** For who has folded nothing shines. */
  private markOwnHand(made: readonly number[]): void {
    if (!this.isSelfPlaying) return;
    this.parts.commPoker.showMaxCardsHightLight(made, false);
    this.ownSpot?.cards.setHightLight(made, false);
  }

  /** No card comes any more. */
  get isComplete(): boolean {
    return this.parts.commPoker.getPokeCount() === ALL;
  }
}

function handOf(snapshot: OrvelSnapshot, players: readonly OrvelPlayer[]): HandState {
  const { selfMinBet = 0, selfMaxBet = 0, selfCanCall = 0, selfCanCheck = 0, leftTime, speakTime } = snapshot;
  const speaker = players.find(({ uid, playStatus }) =>
    uid === g.user.uid ? snapshot.isBetting === 1 : playStatus === OrvelPlayerStatus.SPEAKING,
  );
  const spent = leftTime ? speakTime - leftTime : 0;
  const offer = { minBet: selfMinBet, maxBet: selfMaxBet, canCall: selfCanCall, canCheck: selfCanCheck };
  return {
    bankerSeatId: snapshot.bankerSeatId,
    players: players.map(({ uid, seatId, seatChips, betChips = 0, playStatus }) => ({
      ...{ uid, seatId, seatChips, bet: betChips, action: ACTIONS[playStatus] },
      isOut: playStatus === OrvelPlayerStatus.FOLD,
    })),
    total: snapshot.potChips,
    stage: players.some(({ isShowdown }) => isShowdown === 1) ? 'cards' : 'bets',
    turn: speaker && { ...offer, uid: speaker.uid, seatId: speaker.seatId, askedAt: cameAt(snapshot) - 1000 * spent },
  };
}
