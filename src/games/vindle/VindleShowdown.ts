/*
 * Plays the end of a hand as a chain of timed steps. The way it ended is announced, then the cards
 * of those who show first open, then the others' cards, then comes the verdict on the opener, and
 * last the chips are paid and the table closes the hand. Each step schedules the next on this
 * component, so the waits add up. Only the sweep of the pile runs beside the chain, at a fixed
 * time.
 */
import { g } from '../../core/context';
import { Component } from '../../engine';
import { VindleRoomDef } from '../../protocol/games/vindleCodes';
import type { HandTable } from './HandTable';
import type { GameOverPlayer, GameOverRecord } from './VindleBeanEvent';
import type { VindleCards } from './VindleCards';
import type { VindleEffects } from './VindleEffects';
import type { VindleOutPokers } from './VindleOutPokers';
import type { VindleSeat } from './VindleSeat';
import { inward, type VindleLayout } from './vindleLayout';

const { gameoverType: TYPE, resultType: RESULT } = VindleRoomDef;

/** Seconds from one step to the next. Nobody has done anything to talk about when the deck is empty. */
const TIMES = { sweep: 1.5, show: 1, showSpecial: 2, pause: 0.3, talk: 3, noTalk: 0.1, chips: 2.5 };

interface Ending {
  record: GameOverRecord;
  /**
   * Undefined when `openUid` matches none of the players.
   */
  opener?: GameOverPlayer;
  /** Somebody opened plain cards: the table hears whether he was right. */
  hasVerdict: boolean;
}

/** Who has ended the hand shows first, with all whose hands are special. */
const showsFirst =
  ({ openUid }: GameOverRecord) =>
  ({ uid, cardType }: GameOverPlayer): boolean =>
    uid === openUid || Boolean(cardType);

/** The end of a hand: how it came, everybody's cards, the chips that change hands. */
export class VindleShowdown extends Component {
  constructor(
    private readonly table: HandTable,
    private readonly layout: VindleLayout,
    private readonly cards: VindleCards,
    private readonly pile: VindleOutPokers,
    private readonly effects: VindleEffects,
  ) {
    super();
  }

  /**
   * As each step is scheduled by the one before, dropping what is due now ends the whole chain,
   * including the closing of the hand.
   */
  reset(): void {
    this.unscheduleAll();
  }

  play(record: GameOverRecord): void {
    const opener = record.players.find(({ uid }) => uid === record.openUid);
    const hasVerdict = record.gameoverType === TYPE.VINDLE_OPEN && opener !== undefined && !opener.cardType;
    const ending = { record, opener, hasVerdict };
    // Independent of the cards: after a plain opening they start to show at 1 second, before this
    // sweep at 1.5.
    this.scheduleOnce(() => this.pile.playCollectAnim(), TIMES.sweep);
    this.announce(ending);
    this.scheduleOnce(() => this.openCards(ending), this.timeToAnnounce(ending));
  }

  /** Where nobody shows first there is nothing to wait for. */
  private timeToAnnounce({ record, opener }: Ending): number {
    // Otherwise the opener's hand decides: 2 seconds if it is special, 1 if it is plain or if
    // there is no opener but somebody else has a special hand.
    if (!record.players.some(showsFirst(record))) return 0;
    return opener?.cardType ? TIMES.showSpecial : TIMES.show;
  }

  // ---- how it came ----

  private announce({ record, opener }: Ending): void {
    const { effects, table, layout } = this;
    const seat = opener && this.seatOf(opener);
    if (record.gameoverType === TYPE.VINDLE_OPEN) {
      for (const player of record.players) {
        if (player.cardType) this.announceSpecial(this.seatOf(player));
      }
      // A special opener was announced in the loop above, so the opening animation is for plain
      // cards only.
      if (!seat || opener.cardType) return;
      this.effects.play('VindleKaiAnim/VindleKaiAnim', layout.openAnimation[seat.place]!);
      g.audio.playSound('KAI_CARDS');
    } else if (record.gameoverType === TYPE.VINDLE_FOLLOW_DRAW) {
      const payer = table.seatOf(record.followDrawUid);
      // The shake is passed on as a callback, so the effect decides when the table shakes.
      if (payer) this.scheduleOnce(() => effects.playBombAnim(layout.seats[payer.place]!, () => table.shake()), 0.5);
    } else if (record.gameoverType === TYPE.VINDLE_SELF_DRAW && seat) effects.playZimoEffect();
  }

  private announceSpecial(seat?: VindleSeat): void {
    if (!seat) return;
    const { x, y } = this.layout.seats[seat.place]!;
    // The bottom seat has a fixed point near the middle; beside the others the effect stands 190
    // units towards the inside.
    const at = seat.place === 0 ? { x: 0, y: -70 } : { x: x + 190 * inward(seat.place), y };
    this.effects.play('VindleSpecialNew/VindleSpecialNew', at);
  }

  // ---- everybody's cards ----

  private openCards(ending: Ending): void {
    const { record } = ending;
    const { players } = record;
    // Somebody who should show first but has no cards in the record moves to the others, where his
    // hand is cleared.
    const first = players.filter(showsFirst(record)).filter(({ cards }) => cards);
    const others = players.filter((player) => !first.includes(player));
    if (first.some(({ cardType }) => cardType)) g.audio.playSound('SPECIAL_CARD');
    // The first cards open at once, as `showAll(first)` is worked out before the timer is set; the
    // others open inside it. If the first take 0.1 seconds and the others 0.4, the verdict comes
    // after 0.1 + 0.4 + 0.3 = 0.8.
    this.scheduleOnce(() => {
      this.scheduleOnce(() => this.judge(ending), this.showAll(others) + TIMES.pause);
    }, this.showAll(first));
  }

  /** Answers how many seconds the slowest takes. */
  private showAll(players: readonly GameOverPlayer[]): number {
    // All of them start together. The 0 is for an empty list, for which the maximum would be minus
    // infinity.
    return Math.max(0, ...players.map((player) => this.showCards(player)));
  }

  private showCards(player: GameOverPlayer): number {
    const seat = this.seatOf(player);
    // Whoever has no seat any more shows nothing and holds nobody up.
    if (!seat) return 0;
    seat.hideCallAnim();
    const hand = this.cards.of(seat);
    const { cards, cardType = 0, taem = 0, result } = player;
    if (cards) return hand.showCards({ cards, cardType, taem }, result === RESULT.VINDLE_WIN);
    hand.clear();
    return 0;
  }

  /** The seat still belongs to whoever played there. */
  private seatOf({ uid }: GameOverPlayer): VindleSeat | undefined {
    return this.table.seatOf(uid);
  }

  // ---- chips ----

  private judge(ending: Ending): void {
    const { opener, hasVerdict, record } = ending;
    const seat = opener && this.seatOf(opener);
    if (hasVerdict && seat) {
      // The verdict is on the opening, so it reads `openResult`, while the lights at the payment
      // go by `result`.
      const hasWon = opener.openResult === RESULT.VINDLE_WIN;
      g.audio.playSound(hasWon ? 'RESULT_WIN' : 'RESULT_LOSE');
      this.effects.play(
        hasWon ? 'VINDLEOpenWin/VINDLEOpenWin' : 'VINDLEOpenLost/VINDLEOpenLost',
        this.layout.openAnimation[seat.place]!,
      );
    }
    const isDull = record.gameoverType === TYPE.VINDLE_ALL_DRAW;
    // The wait is the same whether or not a verdict was shown; only an `VINDLE_ALL_DRAW` ending
    // shortens it.
    this.scheduleOnce(() => this.pay(record), isDull ? TIMES.noTalk : TIMES.talk);
  }

  private pay(record: GameOverRecord): void {
    for (const player of record.players) {
      const seat = this.seatOf(player);
      // When the player has no seat any more, his chips float over his old chair, but only while
      // it is empty. If somebody else sits there, nothing is shown, so the newcomer doesn't seem
      // to win or lose them.
      const chair = this.table.seats[player.seatId];
      if (seat) {
        if (player.result === RESULT.VINDLE_WIN) seat.playHeadFrameAnim();
        this.table.showPayment(seat, player.deltaChips, player.userChips);
      } else if (chair?.isEmpty) this.table.floatChips(chair, player.deltaChips);
    }
    g.audio.playSound('CHANGE_CHIPS');
    // The last step: the table gets the hand back once the chips have had 2.5 seconds to be seen.
    this.scheduleOnce(() => this.table.closeHand(record), TIMES.chips);
  }
}
