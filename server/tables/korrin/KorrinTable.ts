/*
 * Joins the betting rounds of this game to a table. Packets from seated members are read here and
 * passed to the running round, and room, seats and round are put together into a snapshot made for
 * one receiver. The remaining methods answer what the betting base class asks: how to open a
 * round, how much to buy in and which chair a wish means. Between rounds a snapshot can still be
 * made, with zeros, empty lists and players who look on.
 */
import { ErrorCode } from '../../../src/protocol/errorCode';
import { KorrinProtocol } from '../../../src/protocol/games/korrin';
import { KorrinPlayerStatus } from '../../../src/protocol/games/korrinCodes';
import type { World } from '../../contract';
import { BettingTable } from '../betting/BettingTable';
import type { Member, Seat } from '../Member';
import type { TableOptions } from '../TableCompany';
import { arrangeGroupOf, inHand } from './handRecords';
import { CARD_COUNT_DOWN, KorrinRound, SPEAK_TIME } from './KorrinRound';

/** The usual buy-in, in smallest ones. */
const USUAL_BUY_IN = 4;

/** A table of the domino game with bets. */
export class KorrinTable extends BettingTable<typeof KorrinProtocol, KorrinRound> {
  protected override readonly noChairLeft = ErrorCode.ERR_EXIST;

  constructor(world: World, options: TableOptions) {
    super(world, KorrinProtocol, options);
  }

  /**
   * The snapshot goes out first, then the round is told to restart the time for this member;
   * without a round only the snapshot is sent.
   */
  override sendSnapshot(member: Member): void {
    super.sendSnapshot(member);
    this.round?.restartTime(member.uid);
  }

  protected openRound(seats: readonly Seat[]): KorrinRound {
    return new KorrinRound(this, seats, this.room.blind);
  }

  protected get usualBuyIn(): number {
    return this.room.minBuyin * USUAL_BUY_IN;
  }

  protected get leastStack(): number {
    return this.room.minBuyin;
  }

  protected tellFilledUp({ account }: Seat, chips: number): void {
    const member = this.members.get(account.uid);
    if (member) this.send(member, this.protocol.EVT_SVR_AUTO_ADD_CHIPS, { uid: account.uid, buyin: chips });
  }

  /**
   * A wish of 0 takes the first free chair, any other number counts from 1, so 3 means seat 2.
   * When no chair is free the lookup is undefined and the answer becomes -1.
   */
  protected override wishedSeat({ seatId }: { seatId: number }): number {
    return (seatId === 0 ? this.freeSeats()[0] : seatId - 1) ?? -1;
  }

  /**
   * Only who sits at a running round is heard. A body that yields no record is dropped without an
   * answer.
   */
  protected hear(member: Member, command: number, body: Uint8Array): void {
    const { round, protocol } = this;
    const { uid, seat } = member;
    if (!round || !seat) return;
    let hasActed = false;
    if (command === protocol.EVT_CLI_RAISE.command) {
      const { record } = protocol.EVT_CLI_RAISE.read(body);
      if (record) hasActed = round.bet(uid, record.betType, record.bet);
    } else if (command === protocol.EVT_CLI_SYN_ARRANGE_CARD.command) {
      const { record } = protocol.EVT_CLI_SYN_ARRANGE_CARD.read(body);
      if (record) round.arrange(uid, record.cards);
    } else if (command === protocol.EVT_CLI_FOLD.command) hasActed = round.fold(uid);
    else if (command === protocol.EVT_CLI_CONFIRM_ARRANGE_CARD.command) hasActed = round.confirm(uid);
    // Arranging leaves `hasActed` false, so moving tiles about doesn't count as playing; a bet,
    // fold or confirmation counts only if the round accepted it.
    if (hasActed) this.attendance.playsHimself(seat);
  }

  /**
   * The last two digits of `classId` become the table level: 1901 gives 1.
   */
  protected snapshotFor(receiver: Member) {
    const { round, room } = this;
    return {
      classId: room.classId,
      tid: this.tid,
      tableType: room.tableType,
      tableLevel: room.classId % 100,
      maxSeatCount: this.seats.length,
      minEntryChips: room.forbiddenPlayChips,
      blind: room.blind,
      minBuyIn: room.minBuyin,
      maxBuyIn: room.maxBuyin,
      norBuyIn: this.usualBuyIn,
      bankerSeatId: this.bankerSeatId,
      cardCountDown: CARD_COUNT_DOWN,
      speakTime: SPEAK_TIME,
      startCardCount: 3,
      leftCardCount: round?.hand.tilesLeft ?? 0,
      potChips: round?.hand.total ?? 0,
      players: this.seated.map((seat) => ({
        ...this.describe(seat),
        trustStatus: Number(seat.isTrusted),
        ...this.playOf(seat, receiver.uid),
      })),
      pots: round?.collected.map((pot) => ({ potChips: pot.chips, userCount: pot.seats.length })) ?? [],
      arrangeGroup: arrangeGroupOf(round?.playing(receiver.uid)),
    };
  }

  /**
   * Participants are matched by the seat object itself, so who sits at the table without being in
   * this round is shown as not playing.
   */
  private playOf(seat: Seat, receiver: number) {
    const { round } = this;
    if (!round) return { playStatus: KorrinPlayerStatus.LOOK_ON };
    const participant = round.participants.find((other) => other.seat === seat);
    if (participant) return inHand(round, participant, receiver);
    return { playStatus: KorrinPlayerStatus.NON_PLAY, isSelf: Number(seat.account.uid === receiver) };
  }
}
