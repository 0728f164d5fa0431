import type { Account } from '../../contract';
import { GameTable } from '../GameTable';
import type { Seat } from '../Member';
import type { TableProtocol } from '../tableProtocol';
import type { BettingRound, RoundTable } from './BettingRound';

/** A table to which players bring chips; what they lose there is filled up from their purse. */
export abstract class BettingTable<Protocol extends TableProtocol, Round extends BettingRound>
  extends GameTable<Protocol>
  implements RoundTable
{
  protected round?: Round;
  protected bankerSeatId = -1;
  private handCount = 0;

  /** `seats` in playing order, the banker first. */
  protected abstract openRound(seats: readonly Seat[]): Round;
  /** What players bring who don't say how much. */
  protected abstract readonly usualBuyIn: number;
  /** A seat with less is filled up before the next hand. */
  protected abstract readonly leastStack: number;
  protected abstract tellFilledUp(seat: Seat, chips: number): void;

  roundOver(pause: number): void {
    this.round = undefined;
    this.roundIsOver(pause);
  }

  currentSeat(uid: number): Seat | undefined {
    return this.members.get(uid)?.seat;
  }

  protected get isPlaying(): boolean {
    return this.round !== undefined;
  }

  protected startHand(players: readonly Seat[]): void {
    for (const seat of players) this.fillUp(seat);
    const banker = players.find(({ seatId }) => seatId > this.bankerSeatId) ?? players[0]!;
    this.bankerSeatId = banker.seatId;
    const first = players.indexOf(banker);
    this.round = this.openRound([...players.slice(first), ...players.slice(0, first)]);
    this.round.start(`${this.tid}-${++this.handCount}`);
  }

  protected dropOut(seat: Seat): void {
    this.round?.dropOut(seat);
  }

  protected override renewTurn(seat: Seat): void {
    this.round?.renewTurn(seat);
  }

  protected override chipsToSit({ chips }: Account, wish?: { buyInChips?: number }): number | undefined {
    const { minBuyin, maxBuyin } = this.room;
    if (chips < minBuyin) return undefined;
    const wished = wish?.buyInChips || this.usualBuyIn;
    return Math.min(Math.max(wished, minBuyin), maxBuyin, chips);
  }

  protected override canGoOn(seat: Seat): boolean {
    const { account, chips } = seat;
    const canRefill = this.refills(seat) && account.chips >= this.room.minBuyin;
    return canRefill || Math.min(chips, account.chips) > this.room.blind;
  }

  private refills({ account }: Seat): boolean {
    return this.members.get(account.uid)?.refillsSeat ?? false;
  }

  /** Too few chips to play with are filled up to the usual buy-in; chips spent elsewhere are gone. */
  private fillUp(seat: Seat): void {
    const { account } = seat;
    seat.chips = Math.min(seat.chips, account.chips);
    const missing = Math.min(this.usualBuyIn, account.chips) - seat.chips;
    if (seat.chips >= this.leastStack || missing <= 0 || !this.refills(seat)) return;
    seat.chips += missing;
    this.tellFilledUp(seat, missing);
  }
}
