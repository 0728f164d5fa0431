import type { TimerId } from '../../src/shared/clock';
import { GameTable } from './GameTable';
import type { Seat } from './Member';
import type { TableProtocol } from './tableProtocol';

export interface Participant<Player> {
  seat: Seat;
  player: Player;
}

/**
 * A table where players pay each other from all they own. Whoever has begun a hand is in it to the end: without him
 * the others couldn't finish.
 */
export abstract class PurseTable<Protocol extends TableProtocol, Player> extends GameTable<Protocol> {
  protected participants: Participant<Player>[] = [];
  protected bankerSeatId = -1;
  private waiting?: TimerId;

  protected override mustPlayOn(seat: Seat): boolean {
    return this.participantOn(seat) !== undefined;
  }

  protected dropOut(): void {}

  protected participantOn(seat: Seat): Participant<Player> | undefined {
    return this.participants.find((participant) => participant.seat === seat);
  }

  protected participantOf(player: Player | undefined): Participant<Player> | undefined {
    return this.participants.find((participant) => participant.player === player);
  }

  /** The banker leads; when he has left, whoever sits next to his chair. */
  protected inPlayingOrder(): Seat[] {
    const isAfter = ({ seatId }: Seat) => seatId >= this.bankerSeatId;
    return [...this.seated.filter(isAfter), ...this.seated.filter((seat) => !isAfter(seat))];
  }

  /** Nobody pays more than he has. Answers what he paid. */
  protected pay(from: Seat, to: Seat, amount: number): number {
    const { accounts } = this.world;
    const paid = Math.min(amount, from.account.chips);
    accounts.addChips(from.account.uid, -paid, { silent: true });
    accounts.addChips(to.account.uid, paid, { silent: true });
    from.chips = from.account.chips;
    to.chips = to.account.chips;
    return paid;
  }

  /** The hand goes on after so many seconds; whatever was to happen before doesn't. */
  protected next(seconds: number, run: () => void): void {
    this.world.clock.clear(this.waiting);
    this.waiting = this.world.clock.after(seconds * 1000, run);
  }

  protected endHand(pause: number): void {
    this.world.clock.clear(this.waiting);
    this.participants = [];
    this.roundIsOver(pause);
  }
}
