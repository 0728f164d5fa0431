import { KorrinProtocol } from '../../../src/protocol/games/korrin';
import { KorrinPlayerStatus } from '../../../src/protocol/games/korrinCodes';
import type { Account, World } from '../../contract';
import { GameTable, type TableOptions } from '../GameTable';
import type { Member, Seat } from '../Member';
import { arrangeGroupOf, inHand } from './handRecords';
import { CARD_COUNT_DOWN, KorrinRound, type RoundTable, SPEAK_TIME } from './KorrinRound';

/** The usual buy-in, in smallest ones. */
const USUAL_BUY_IN = 4;

/** Seconds the clients take to show the result, and to pay out one pot. */
const RESULT_SHOWN = 3;
const POT_PAID = 2.5;
const BREATH = 1;

/** A table of the betting game: players bring chips to it, and what they lose is filled up from their purse. */
export class KorrinTable extends GameTable<typeof KorrinProtocol> implements RoundTable {
  private round?: KorrinRound;
  private bankerSeatId = -1;
  private handCount = 0;

  constructor(world: World, options: TableOptions) {
    super(world, KorrinProtocol, options);
  }

  roundOver(potCount: number): void {
    this.round = undefined;
    this.roundIsOver(RESULT_SHOWN + POT_PAID * potCount + BREATH);
  }

  override sendSnapshot(member: Member): void {
    super.sendSnapshot(member);
    this.round?.restartTime(member.uid);
  }

  protected get isPlaying(): boolean {
    return this.round !== undefined;
  }

  protected startHand(): void {
    for (const seat of this.seated) this.fillUp(seat);
    const { seated } = this;
    const banker = seated.find(({ seatId }) => seatId > this.bankerSeatId) ?? seated[0]!;
    this.bankerSeatId = banker.seatId;
    const first = seated.indexOf(banker);
    this.round = new KorrinRound(this, [...seated.slice(first), ...seated.slice(0, first)], this.room.blind);
    this.round.start(`${this.tid}-${++this.handCount}`);
  }

  protected dropOut(seat: Seat): void {
    this.round?.dropOut(seat);
  }

  protected override tookBack(seat: Seat): void {
    this.round?.takeBack(seat);
  }

  protected override wishedSeat(seatId: number): number {
    return (seatId === 0 ? this.freeSeats()[0] : seatId - 1) ?? -1;
  }

  protected override chipsToSit({ chips }: Account, wish?: { buyInChips?: number }): number | undefined {
    const { minBuyin, maxBuyin } = this.room;
    if (chips < minBuyin) return undefined;
    const wished = wish?.buyInChips || this.usualBuyIn;
    return Math.min(Math.max(wished, minBuyin), maxBuyin, chips);
  }

  protected override canGoOn({ account, chips }: Seat): boolean {
    return account.chips >= this.room.minBuyin || Math.min(chips, account.chips) > this.room.blind;
  }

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
    if (hasActed) this.actedHimself(seat);
  }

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

  private playOf(seat: Seat, receiver: number) {
    const { round } = this;
    if (!round) return { playStatus: KorrinPlayerStatus.LOOK_ON };
    const participant = round.participants.find((other) => other.seat === seat);
    if (participant) return inHand(round, participant, receiver);
    return { playStatus: KorrinPlayerStatus.NON_PLAY, isSelf: Number(seat.account.uid === receiver) };
  }

  private get usualBuyIn(): number {
    return this.room.minBuyin * USUAL_BUY_IN;
  }

  /** Too few chips to play with are filled up to the usual buy-in; chips spent elsewhere are gone. */
  private fillUp(seat: Seat): void {
    const { account } = seat;
    seat.chips = Math.min(seat.chips, account.chips);
    const missing = Math.min(this.usualBuyIn, account.chips) - seat.chips;
    if (seat.chips >= this.room.minBuyin || missing <= 0) return;
    seat.chips += missing;
    const member = this.members.get(account.uid);
    if (member) this.send(member, this.protocol.EVT_SVR_AUTO_ADD_CHIPS, { uid: account.uid, buyin: missing });
  }
}
