import { ErrorCode } from '../../src/protocol/errorCode';
import type { Member, Seat } from './Member';
import type { TableCompany } from './TableCompany';
import type { TableProtocol } from './tableProtocol';

const SECOND = 1000;
/** Seconds until the server moves for who doesn't come to it anyway. */
const SHORT_TURN = 1;
/** A place is kept so long for who has lost his line, on a seat or beside the table. */
export const PLACE_KEPT = 180 * SECOND;
/** The same for who is there, and lets the server play. */
const PATIENCE = 300 * SECOND;
/** Where nobody sees that the server plays for him, he may let so many turns in a row pass. */
const TURNS_TO_MISS = 3;

/**
 * What becomes of who doesn't answer: the server plays his hand for him, deals him no other until he is back, and in the
 * end sends him away.
 */
export class Attendance<Protocol extends TableProtocol = TableProtocol> {
  constructor(
    private readonly table: TableCompany<Protocol>,
    private readonly protocol: Protocol,
  ) {}

  /** To these the next hand is dealt. Who doesn't play himself keeps his chair. */
  get players(): Seat[] {
    return this.table.seated.filter((seat) => !seat.isTrusted && this.memberOn(seat).isHere);
  }

  /** Seconds in which his move may still come; `left` are those that everybody has. Who is lost is waited for once. */
  turnTime(seat: Seat, left: number): number {
    const isLost = seat.missedTurns > 0 && !this.memberOn(seat).isHere;
    return seat.isTrusted || isLost ? SHORT_TURN : left;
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
  reasonToGo({ isHere, lostAt, seat }: Member): number | undefined {
    if (!isHere) return this.now - lostAt >= PLACE_KEPT ? ErrorCode.LOGOUT_OFFLINE_TIMEOUT : undefined;
    if (!seat) return undefined;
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

  private get now(): number {
    return this.table.world.clock.now();
  }
}
