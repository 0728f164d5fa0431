import { ErrorCode } from '../../src/protocol/errorCode';
import type { Member, Seat } from './Member';
import type { TableCompany } from './TableCompany';
import type { TableProtocol } from './tableProtocol';

const SECOND = 1000;
/** Every app speaks each 5 seconds, give or take a little. */
const OVERDUE = 6 * SECOND;
/** Who is silent for longer than a slow line explains isn't there. */
const SILENCE = 8 * SECOND;
/** An app that has lost its line has noticed it by then, and has called again. */
const WAY_BACK = 20 * SECOND;
/** Seconds until the server moves for who doesn't come to it anyway. */
const SHORT_TURN = 1;
/** A place is kept so long for who isn't there, on a seat or beside the table. */
export const PLACE_KEPT = 180 * SECOND;
/** The same for who is there, and lets the server play. */
const PATIENCE = 300 * SECOND;
/** Where nobody sees that the server plays for him, he may let so many turns in a row pass. */
const TURNS_TO_MISS = 3;

/**
 * Knows who is there, and what becomes of who isn't: whether the next hand is dealt to him, how long his turn is waited
 * for, when the server plays for him and when he loses his place.
 */
export class Attendance<Protocol extends TableProtocol = TableProtocol> {
  constructor(
    private readonly table: TableCompany<Protocol>,
    private readonly protocol: Protocol,
  ) {}

  /** Whether he sees what happens at the table. */
  isHere(member: Member): boolean {
    return (member.account.isBot || member.link !== undefined) && this.silenceOf(member) < SILENCE;
  }

  /** Who is silent for longer than every app may have got lost just now: in a moment it is known. */
  isSurelyHere(member: Member): boolean {
    return this.isHere(member) && this.silenceOf(member) < OVERDUE;
  }

  /** To these the next hand is dealt: they are here and play themselves. Who doesn't keeps his chair. */
  get players(): Seat[] {
    return this.table.seated.filter((seat) => !seat.isTrusted && this.isHere(this.memberOn(seat)));
  }

  get isUnsure(): boolean {
    return this.players.some((seat) => !this.isSurelyHere(this.memberOn(seat)));
  }

  /** Seconds in which his move may still come; `left` are those that everybody has. */
  turnTime(seat: Seat, left: number): number {
    const isGone = this.silenceOf(this.memberOn(seat)) >= WAY_BACK;
    return seat.isTrusted || isGone ? SHORT_TURN : left;
  }

  /** His time has run out: the server plays for him until he is back. */
  letPass(seat: Seat): void {
    seat.missedTurns++;
    if (this.hasTrust) this.trust(seat);
  }

  /** He plays himself again. */
  playsHimself(seat: Seat): void {
    seat.missedTurns = 0;
    seat.playedAt = this.now;
    if (seat.isTrusted) this.setTrust(seat, false);
  }

  /** The server plays for him. */
  trust(seat: Seat): void {
    if (!seat.isTrusted) this.setTrust(seat, true);
  }

  /** Why his place isn't kept any longer, if it isn't. */
  reasonToGo(member: Member): number | undefined {
    const { link, seat } = member;
    if (!link) return this.silenceOf(member) >= PLACE_KEPT ? ErrorCode.LOGOUT_OFFLINE_TIMEOUT : undefined;
    if (!seat || !this.isHere(member)) return undefined;
    const isIdle = this.hasTrust
      ? seat.isTrusted && this.now - seat.playedAt >= PATIENCE
      : seat.missedTurns >= TURNS_TO_MISS;
    return isIdle ? ErrorCode.LOGOUT_TIMEOUT_OP : undefined;
  }

  /** Whoever looks at the table sees the marks of those for whom the server plays. */
  tellTrust({ account, seatId, isTrusted }: Seat): void {
    const { EVT_BROADCAST_TRUST: trust } = this.protocol;
    if (trust) this.table.broadcast(trust, { uid: account.uid, seatId, trustStatus: Number(isTrusted) });
  }

  /** Not every game lets its players take the cards back from the server. */
  private get hasTrust(): boolean {
    return this.protocol.EVT_CLI_CANCEL_TRUST !== undefined;
  }

  private setTrust(seat: Seat, isTrusted: boolean): void {
    seat.isTrusted = isTrusted;
    this.tellTrust(seat);
  }

  private memberOn(seat: Seat): Member {
    return this.table.members.get(seat.account.uid)!;
  }

  private silenceOf({ account, heardAt }: Member): number {
    return account.isBot ? 0 : this.now - heardAt;
  }

  private get now(): number {
    return this.table.world.clock.now();
  }
}
