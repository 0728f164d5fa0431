/*
 * Runs the table around the hands: it opens an `OrvelRound`, passes the seated players' packets to
 * it and describes the state to whoever enters or comes back. `BettingTable` drives this through
 * the overridden methods. Between hands `round` gives way to `lastRound`, which keeps the finished
 * hand so that its cards can still be shown; opening the next hand drops it. Code that reads the
 * table therefore has to cope with a running hand, a finished one, or neither.
 */
import { OrvelProtocol } from '../../../src/protocol/games/orvel';
import { OrvelGameStatus, OrvelPlayerStatus } from '../../../src/protocol/games/orvelCodes';
import type { World } from '../../contract';
import { BettingTable } from '../betting/BettingTable';
import type { Member, Seat } from '../Member';
import type { TableOptions } from '../TableCompany';
import type { SeatedPlayer } from '../tableProtocol';
import { inHand, ownPart, seatChipsOf, statusOf, whoIs } from './handRecords';
import { OrvelRound, SPEAK_TIME } from './OrvelRound';

/** What most players bring, in big blinds. */
const USUAL_BUY_IN = 100;

/** How often a bot shows what he held, and how long he thinks about it in milliseconds. */
const BOT_SHOWS = 0.15;
const BEFORE_SHOWING = 3000;

/** A table of the card game with hole cards and community cards. */
export class OrvelTable extends BettingTable<typeof OrvelProtocol, OrvelRound> {
  /** The hand whose cards may still be shown, and who has shown them. */
  private lastRound?: OrvelRound;
  /**
   * Holds seats, not accounts, and is replaced after each hand, so everyone may show again next
   * time.
   */
  private shown = new Set<Seat>();

  constructor(world: World, options: TableOptions) {
    super(world, OrvelProtocol, options);
  }

  override roundOver(pause: number): void {
    // Taken before the call to the base class, because the bot's turn to show comes after it.
    // `lastRound` has to be set by then: the delayed showing compares it with this round.
    const { round } = this;
    this.lastRound = round;
    this.shown = new Set();
    super.roundOver(pause);
    // If the hands were opened there is nothing left to show. Otherwise only one player is still
    // in, which `letBotShow` relies on.
    if (round && !round.isOpen) this.letBotShow(round);
  }

  override describe(seat: Seat): SeatedPlayer {
    return { ...super.describe(seat), ...seatChipsOf(seat) };
  }

  protected openRound(seats: readonly Seat[]): OrvelRound {
    // Ends the time for showing cards: from here `showCards` refuses, and a bot's delayed showing
    // finds another hand and does nothing.
    this.lastRound = undefined;
    return new OrvelRound(this, seats, { small: this.room.smallBlind, big: this.room.bigBlind });
  }

  protected get usualBuyIn(): number {
    return this.room.bigBlind * USUAL_BUY_IN;
  }

  /** Short stacks play on as long as they can pay the blinds. */
  protected get leastStack(): number {
    // One chip more than the big blind, so that nobody is all in merely by posting it: with a big
    // blind of 100 the least is 101.
    return this.room.bigBlind + 1;
  }

  protected tellFilledUp(seat: Seat, chips: number): void {
    const { seatId, account } = seat;
    const record = { uid: account.uid, seatId, ...seatChipsOf(seat), buyInChips: chips, buyInType: 0 };
    this.broadcast(this.protocol.ORVEL_BROADCAST_BUY_IN_CHIPS, record);
  }

  protected override wishedSeat({ seatId, systemSelect }: { seatId: number; systemSelect?: number }): number {
    // The request counts seats from 1, the table from 0, so a wish for 3 means seat 2. With
    // `systemSelect` 1 the first free seat is taken; -1 stands for no seat when the table is full.
    return (systemSelect === 1 ? this.freeSeats()[0] : seatId - 1) ?? -1;
  }

  protected override mustPlayOn(seat: Seat): boolean {
    // Lets a player who is all in, or whose hand lies open, keep his part in the pots though he
    // leaves. Between hands nobody is held.
    return this.round?.isBound(seat) ?? false;
  }

  protected hear(member: Member, command: number, body: Uint8Array): void {
    const { round, protocol } = this;
    const { uid, seat } = member;
    if (!seat) return;
    // Comes before the look at `round`, since cards are shown when no hand is running. Bets count
    // as a sign of life only if the round accepts them, so refused ones don't make a player
    // present.
    if (command === protocol.ORVEL_CLI_SHOW_CARD.command) this.showCards(seat);
    else if (round && this.act(round, uid, command, body)) this.attendance.playsHimself(seat);
  }

  /**
   * Tells whether the round took the bet. Unknown commands and raises that can't be read give
   * false without reaching the round.
   */
  private act(round: OrvelRound, uid: number, command: number, body: Uint8Array): boolean {
    const { protocol } = this;
    if (command === protocol.ORVEL_CLI_CHECK.command) return round.check(uid);
    if (command === protocol.ORVEL_CLI_CALL.command) return round.call(uid);
    if (command === protocol.ORVEL_CLI_FOLD.command) return round.fold(uid);
    if (command !== protocol.ORVEL_CLI_RAISE.command) return false;
    const { record } = protocol.ORVEL_CLI_RAISE.read(body);
    return record !== undefined && round.raise(uid, record.betChips);
  }

  /** After a hand, once, and only what he really held. */
  private showCards(seat: Seat): void {
    const { lastRound, shown } = this;
    // Compares the seat object, not its number: somebody who sat down in the same place after the
    // hand had no part in it and can't show anything.
    const participant = lastRound?.participants.find((other) => other.seat === seat);
    if (!lastRound || !participant || shown.has(seat)) return;
    shown.add(seat);
    this.broadcast(this.protocol.ORVEL_BROADCAST_SHOW_CARD, {
      playId: lastRound.playId,
      ...whoIs(participant),
      cards: participant.player.cards.map((card, i) => ({ card, cardNumber: i + 1 })),
    });
  }

  /** Everybody else has folded: some can't keep it to themselves. */
  private letBotShow(round: OrvelRound): void {
    const { clock, random } = this.world;
    const { seat } = round.live[0]!;
    // Asks for the bot first, so no random number is drawn for a human winner. About one in seven
    // bots goes on to show.
    if (!seat.account.isBot || random() >= BOT_SHOWS) return;
    clock.after(BEFORE_SHOWING, () => {
      // Three seconds later the next hand may have begun or the bot may have left his place;
      // either way nothing is shown.
      if (this.lastRound === round && this.seats[seat.seatId] === seat) this.showCards(seat);
    });
  }

  protected snapshotFor({ seat: ownSeat }: Member) {
    const { round, lastRound, room } = this;
    // After the hand its cards stay in the middle until the next one opens. The slices below split
    // them by street: four cards give a flop of three, a turn of one and an empty river.
    const middle = (round ?? lastRound)?.hand.middle ?? [];
    return {
      classId: room.classId,
      tid: this.tid,
      tableType: room.tableType,
      tableLevel: room.classId % 100,
      leftTime: round?.leftTime ?? 0,
      maxSeatCount: this.seats.length,
      minBuyIn: room.minBuyin,
      maxBuyIn: room.maxBuyin,
      smallBlind: room.smallBlind,
      bigBlind: room.bigBlind,
      potChips: round?.hand.total ?? 0,
      speakTime: SPEAK_TIME,
      bankerSeatId: this.bankerSeatId,
      playId: round?.playId ?? '',
      tableStatus: round ? statusOf(round) : OrvelGameStatus[lastRound ? 'GAME_STATE_OVER' : 'GAME_STATE_READY'],
      flopCards: middle.slice(0, 3),
      turnCards: middle.slice(3, 4),
      riverCards: middle.slice(4),
      players: this.seated.map((seat) => ({ ...this.describe(seat), ...this.playOf(seat) })),
      pots: round?.collected.map(({ chips, seats }) => ({ potChips: chips, userCount: seats.length })) ?? [],
      ...ownPart(round, ownSeat),
    };
  }

  private playOf(seat: Seat) {
    // Who sat down while the hand was running isn't among its participants and is reported as not
    // playing until the next one.
    const participant = this.round?.participants.find((other) => other.seat === seat);
    return this.round && participant ? inHand(this.round, participant) : { playStatus: OrvelPlayerStatus.NON_PLAY };
  }
}
