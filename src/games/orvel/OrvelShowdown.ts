import { g } from '../../core/context';
import { TableBeanEvent } from '../../core/events';
import { hear } from '../../core/events/hear';
import { OrvelCardType } from '../../protocol/games/orvelCodes';
import { BettingShowdown, type HandResult } from '../../table/betting/BettingShowdown';
import type { Winner } from '../../table/betting/HandState';
import { type GameOverRecord, OrvelBeanEvent, type ShowCardRecord, type ShowdownRecord } from './OrvelBeanEvent';
import type { OrvelHand, OrvelParts } from './OrvelHand';
import type { OrvelSpot } from './OrvelSpot';
import { SHOWN_POKERS } from './orvelLayout';

type Result = GameOverRecord['players'][number];

const BEFORE_POTS = 1.2;
const CLEAR = 4;
/** The table stays longer for each pot. */
const POT_SEEN = 4;
/** Who is celebrated stays in the light. */
const ABOVE_COVER = 1;

/** The end of a hand: open cards, and the pots go to who won them, with what he won them. */
export class OrvelShowdown extends BettingShowdown<OrvelSpot, OrvelHand, OrvelParts> {
  /** Only those of an open hand name its best cards. */
  private results: readonly Result[] = [];
  /** An own big hand has been called out: nothing else is marked after it. */
  private hasCalled = false;

  override onLoad(): void {
    hear(this, {
      [OrvelBeanEvent.EVT_BROADCAST_COMPARE_HAND_CARD]: (record) => this.onCompareHandCard(record),
      [OrvelBeanEvent.EVT_BROADCAST_SHOW_CARD]: (record) => this.onShowCard(record),
      [TableBeanEvent.EVT_BROADCAST_SHOWCARD_CLICKED]: () => this.onShowCardBtnClicked(),
    });
  }

  override reset(): void {
    super.reset();
    for (const { seat } of this.parts.spots) seat.node.z = 0;
    this.results = [];
    this.hasCalled = false;
  }

  // ---- cards on the table ----

  private onCompareHandCard({ players }: ShowdownRecord): void {
    const { hand } = this;
    const open = players.filter(({ isFold, cards }) => isFold === 0 && cards?.length);
    if (!hand.isRunning) return;
    hand.endBetting();
    hand.moves.add((done) => {
      for (const { uid, cards } of open) this.layOpen(uid, cards!);
      this.scheduleOnce(() => {
        open.forEach(({ uid, cardType }, i) => {
          if (cardType === undefined) return;
          const isCalled = hand.isComplete && !hand.hasRunOut;
          hand.spotOf(uid)?.cards.showCardType(cardType, { isAnimated: true, isCalled, hasSound: i === 0 });
        });
        done();
      }, BEFORE_POTS);
    });
  }

  private layOpen(uid: number, cards: readonly number[]): void {
    const spot = this.hand.spotOf(uid);
    if (spot && !spot.seat.isMySelf) spot.cards.showOthersPoker(cards, spot.openPoint);
  }

  // ---- the pots ----

  override play({ players, pots }: GameOverRecord): void {
    const { hand } = this;
    const isOfferingCards = hand.mayShowCards && this.isOwnHandSecret(players);
    const winners = pots.map((pot) => pot.winners);
    this.results = players.map((player) => (player.isShowdown === 1 ? player : { ...player, maxCards: [] }));
    this.endHand(winners);
    if (isOfferingCards) this.parts.panel.playShowShowCardAnim();
    hand.moves.add((done) => {
      this.scheduleOnce(() => this.dividePots(winners, players, done), BEFORE_POTS);
      this.scheduleOnce(() => this.table.clearAfterHand(), BEFORE_POTS + CLEAR + POT_SEEN * pots.length);
    });
  }

  /** He has folded, or everybody else has: nobody knows what he had. */
  private isOwnHandSecret(players: readonly Result[]): boolean {
    const own = players.find(({ uid }) => uid === g.user.uid);
    return own !== undefined && (own.isFold === 1 || players.every((other) => other === own || other.isFold === 1));
  }

  protected override dividePot(index: number, winners: readonly Winner[], results: readonly HandResult[]): void {
    const first = winners.find(({ uid }) => this.hand.dealtSpotOf(uid));
    const result = first && this.resultOf(first.uid);
    for (const { cards } of this.parts.spots) cards.clearEffect();
    if (!this.hasCalled) this.parts.commPoker.resetHightLight();
    if (result?.maxCards.length) this.showBest(result, winners);
    super.dividePot(index, winners, results);
  }

  private resultOf(uid: number): Result | undefined {
    return this.results.find((result) => result.uid === uid);
  }

  /** The five cards that win, in the middle and in the winners' hands; all others step back. */
  private showBest({ uid, maxCards, cardType = 0 }: Result, winners: readonly Winner[]): void {
    const { commPoker, bigHandCall, spots } = this.parts;
    const { hand } = this;
    const best = new Map(winners.map((winner) => [hand.dealtSpotOf(winner.uid), this.resultOf(winner.uid)?.maxCards]));
    for (const spot of spots) spot.cards.setHightLight(best.get(spot) ?? [], true);
    if (this.hasCalled) return;
    const isOwn = uid === g.user.uid;
    const isCalled = bigHandCall.play(cardType, isOwn, () => this.endCall()) && isOwn;
    commPoker.setHightLight(maxCards, cardType, isCalled);
    if (!isCalled) return;
    this.hasCalled = true;
    const { ownSpot } = hand;
    if (ownSpot) ownSpot.seat.node.z = ABOVE_COVER;
    ownSpot?.cards.playBigCardTypeAnim();
    this.table.followHand();
  }

  /** The cards shine as long as they are called out. */
  private endCall(): void {
    this.parts.commPoker.resetHightLight();
    for (const { cards } of this.parts.spots) cards.clearEffect();
    this.table.followHand();
  }

  /** The biggest hands are called out by their names alone, and who wins because all others folded needs no call. */
  protected override showWin(spot: OrvelSpot, uid: number): void {
    const cardType = this.resultOf(uid)?.cardType;
    const isCalled = cardType !== undefined && cardType < OrvelCardType.FOUR_OF_A_KIND;
    if (!spot.seat.isMySelf || isCalled) super.showWin(spot, uid);
  }

  /** Over the cards in the middle, and over the name of a big hand. */
  protected override get ownWinPoint() {
    const { bigHandCall, commPoker } = this.parts;
    if (bigHandCall.isOwn) return { x: 0, y: 170 };
    return { x: 0, y: commPoker.getPokeCount() > 0 ? 160 : 50 };
  }

  // ---- showing what nobody had to see ----

  private onShowCardBtnClicked(): void {
    const spot = this.hand.ownSpot;
    const cards = spot?.cards.getCards() ?? [];
    if (!spot || cards.length === 0) return;
    spot.cards.showSelfPoker(SHOWN_POKERS);
    g.eventCenter.emit(OrvelBeanEvent.EVT_CLI_REQUEST_SHOW_CARD, {
      playId: this.hand.playId,
      uid: g.user.uid,
      seatId: spot.seat.seatId + 1,
      showPreflopCount: cards.length,
      cards: cards.map((card, i) => ({ card, cardNumber: i + 1 })),
    });
  }

  private onShowCard({ uid, cards }: ShowCardRecord): void {
    const spot = this.hand.spotOf(uid);
    if (!spot || spot.seat.isMySelf) return;
    const inOrder = [...cards].sort((a, b) => a.cardNumber - b.cardNumber);
    spot.cards.setOpenPokers(inOrder.map(({ card }) => card));
    spot.placeCards();
    spot.seat.setTopTitleText('name');
  }
}
