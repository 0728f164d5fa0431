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
export abstract class PurseTable<
  Protocol extends TableProtocol,
  Player,
  Hand extends { readonly speaker: Player },
> extends GameTable<Protocol> {
  protected hand?: Hand;
  protected participants: Participant<Player>[] = [];
  protected bankerSeatId = -1;
  /** The speaker has been asked and may act. */
  protected isOpen = false;
  private handCount = 0;
  private waiting?: TimerId;

  // ---- what a game brings ----

  /** Seconds that a bot thinks about the move that it is asked for. */
  protected abstract readonly thinkingTime: number;
  /** Seconds in which a player's answer may still come. */
  protected abstract readonly answerTime: number;
  /** Makes the speaker's move for him. */
  protected abstract playFor(seat: Seat): void;

  protected get isPlaying(): boolean {
    return this.hand !== undefined;
  }

  protected get speaker(): Participant<Player> | undefined {
    return this.participantOf(this.hand?.speaker);
  }

  /** He has been asked; while a hand is dealt nobody is. */
  protected isOnTurn(seat: Seat): boolean {
    return this.isOpen && this.speaker?.seat === seat;
  }

  protected nextHandId(): string {
    return `${this.tid}-${++this.handCount}`;
  }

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

  /** The banker leads; when he is gone, whoever sits next to his chair. */
  protected inPlayingOrder(players: readonly Seat[]): Seat[] {
    const isAfter = ({ seatId }: Seat) => seatId >= this.bankerSeatId;
    return [...players.filter(isAfter), ...players.filter((seat) => !isAfter(seat))];
  }

  /** Waits until the speaker has moved; when he doesn't come to it, it is done for him. */
  protected awaitMove(): void {
    const { attendance } = this;
    const { seat } = this.speaker!;
    if (seat.account.isBot) this.next(this.thinkingTime, () => this.playFor(seat));
    else
      this.next(attendance.turnTime(seat, this.answerTime), () => {
        attendance.letPass(seat);
        this.playFor(seat);
      });
  }

  /** The turn doesn't get longer by that, however often it happens. */
  protected override renewTurn(seat: Seat): void {
    if (this.isOnTurn(seat)) this.awaitMove();
  }

  /** Nobody pays more than he has. Answers what he paid. */
  protected pay(from: Seat, to: Seat, amount: number): number {
    const paid = Math.min(amount, from.account.chips);
    this.moveChips(from.account.uid, -paid);
    this.moveChips(to.account.uid, paid);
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
    this.hand = undefined;
    this.isOpen = false;
    this.participants = [];
    this.roundIsOver(pause);
  }
}
