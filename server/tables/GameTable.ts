import { ErrorCode } from '../../src/protocol/errorCode';
import type { TimerId } from '../../src/shared/clock';
import type { Account, BackendLink, TableSeat, World } from '../contract';
import { BotCrowd } from './BotCrowd';
import { Member, type Seat } from './Member';
import { TableCompany, type TableOptions } from './TableCompany';
import type { Left, TableProtocol } from './tableProtocol';

const SECONDS = 1000;
const BEFORE_FIRST_HAND = 3 * SECONDS;
/** Whoever has lost his connection is waited for this long, on a seat or beside the table. */
const PLACE_KEPT = 60 * SECONDS;

/**
 * One table: who comes, sits, stands up and goes, and when the next hand begins. A game adds its hand: `startHand`
 * begins one and in the end calls `roundIsOver`; `dropOut` takes a leaving player out of it.
 */
export abstract class GameTable<Protocol extends TableProtocol = TableProtocol> extends TableCompany<Protocol> {
  private readonly bots: BotCrowd;
  private nextHand?: TimerId;
  /** Who sat here when the hand began. */
  private dealtIn: readonly Seat[] = [];
  /** A hand is over, and the clients show how it ended. */
  private isEndShown = false;

  constructor(world: World, protocol: Protocol, options: TableOptions) {
    super(world, protocol, options);
    this.bots = new BotCrowd(this, options.company);
  }

  // ---- what a game brings ----

  protected abstract readonly isPlaying: boolean;
  protected abstract startHand(): void;
  /** He is about to lose his seat; a running hand goes on without him. */
  protected abstract dropOut(seat: Seat): void;
  /** Whether the hand needs him to the end: then the server plays for him until it is over. */
  protected mustPlayOn(_seat: Seat): boolean {
    return false;
  }
  /** Whether the hand that is over now was his, too. */
  protected tookPart(seat: Seat): boolean {
    return this.dealtIn.includes(seat);
  }
  protected abstract snapshotFor(receiver: Member): object;
  /** The game's own requests. */
  protected abstract hear(member: Member, command: number, body: Uint8Array): void;
  /** The player took the game back from the server. On his turn the rest of his time is his again. */
  protected tookBack(_seat: Seat): void {}
  /** He has left a hand that goes on with his tiles. */
  protected gaveUp(_seat: Seat): void {}
  /** After so many turns in a row that he let pass, the server plays for a player, and sends him away. */
  protected readonly turnsUntilTrust: number = 1;
  protected readonly turnsUntilSentAway: number = 4;
  /** How this game's clients are told that no chair is left. */
  protected readonly noChairLeft: number = ErrorCode.ERR_FULL;

  /** Chips with which somebody may sit down, or nothing when he may not. */
  protected chipsToSit(account: Account, _wish?: object): number | undefined {
    return account.chips >= this.room.forbiddenPlayChips ? account.chips : undefined;
  }

  /** Whether a seated player may stay for the next hand. */
  protected canGoOn(seat: Seat): boolean {
    return seat.account.chips >= this.room.forbiddenPlayChips;
  }

  /** What is won and lost here. Who isn't looking doesn't see it at the table. */
  moveChips(uid: number, chips: number): void {
    if (!chips) return;
    const member = this.members.get(uid);
    member?.countChips(chips);
    this.world.accounts.addChips(uid, chips, { silent: this.holds(uid) && member?.link !== undefined });
  }

  seatFor(uid: number): TableSeat | undefined {
    const seat = this.holds(uid) ? this.members.get(uid)!.seat : undefined;
    if (!seat) return undefined;
    const { classId, tableType } = this.room;
    return {
      tid: this.tid,
      classId,
      tableType,
      seatId: seat.seatId,
      uidAt: (seatId) => this.seats[seatId]?.account.uid,
      broadcast: (message) => this.tell(message),
    };
  }

  /** A hand runs in which he may still lose chips. */
  isAtStake(uid: number): boolean {
    const seat = this.members.get(uid)?.seat;
    return seat !== undefined && this.mustPlayOn(seat);
  }

  // ---- coming and going ----

  /** Comes in, or comes back to the seat that was kept. */
  join(account: Account, link: BackendLink | undefined, wantsSeat: boolean): Member {
    const { clock } = this.world;
    if (this.options.isBusy && !account.isBot && this.humans.length === 0) this.bots.gather();
    const member = this.members.get(account.uid) ?? new Member(account, link);
    clock.clear(member.patience);
    member.link = link;
    member.askedAt = clock.now();
    if (member.goesAfterHand?.leavesTable) member.goesAfterHand = undefined;
    member.arrive(clock.now());
    this.members.set(account.uid, member);
    if (member.seat) this.giveBack(member.seat);
    else if (wantsSeat || member.isWaiting) this.seatSomewhere(member);
    this.sendSnapshot(member);
    this.bots.look();
    return member;
  }

  sendSnapshot(member: Member): void {
    this.send(member, this.protocol.EVT_SVR_LOGIN_SUCC, this.snapshotFor(member) as never);
  }

  sit(member: Member, seatId: number, wish?: object): boolean {
    const chips = this.chipsToSit(member.account, wish);
    const isFree = this.seats[seatId] === undefined && seatId >= 0 && seatId < this.seats.length;
    if (member.seat || !isFree || chips === undefined) {
      const isFull = this.freeSeats().length === 0;
      const errorCode =
        chips === undefined ? ErrorCode.ERR_NOT_ENOUGH : isFull ? this.noChairLeft : ErrorCode.ERR_INVALID;
      const { EVT_SVR_SIT_DOWN_FAIL: fail } = this.protocol;
      if (fail) this.send(member, fail, { errorCode, errorMsg: '' });
      return false;
    }
    this.takeSeat(member, seatId, chips);
    this.broadcast(this.protocol.EVT_BROADCAST_SIT_DOWN, this.describe(member.seat!));
    return true;
  }

  stand(member: Member, reason: number): void {
    const { seat } = member;
    const { EVT_BROADCAST_STAND_UP: standUp } = this.protocol;
    member.isWaiting = false;
    if (!seat) return;
    if (!standUp) {
      this.leave(member, reason);
      return;
    }
    if (this.mustPlayOn(seat)) {
      member.goesAfterHand = { reason, leavesTable: false };
      this.playOnWithout(seat);
      return;
    }
    this.vacate(member, seat);
    if (!member.account.isBot) this.world.relief.lookAfter(member.uid);
    this.broadcast(standUp, this.left(member, seat, reason));
    this.bots.look();
  }

  leave(member: Member, reason: number): void {
    if (this.members.get(member.uid) !== member) return;
    if (member.seat && (this.isEndShown || this.mustPlayOn(member.seat)))
      this.leaveAfterHand(member, member.seat, reason);
    else this.remove(member, reason);
  }

  private remove(member: Member, reason: number): void {
    const { seat } = member;
    if (seat) this.vacate(member, seat);
    this.tellGone(member, seat, reason);
    this.members.delete(member.uid);
    this.endVisit(member);
    this.bots.look();
    if (this.members.size === 0) this.options.onEmpty?.();
  }

  protected tellGone(member: Member, seat: Seat | undefined, reason: number): void {
    this.broadcast(this.protocol.EVT_BROADCAST_LOGOUT_SUCC, this.left(member, seat, reason));
  }

  protected left({ uid, account }: Member, seat: Seat | undefined, reason: number): Left {
    return { tid: this.tid, uid, seatId: seat?.seatId ?? -1, userChips: account.chips, reason };
  }

  /** He is let go at once; the others see the server play his tiles, and what came of them. */
  private leaveAfterHand(member: Member, seat: Seat, reason: number): void {
    const handGoesOn = this.mustPlayOn(seat);
    this.send(member, this.protocol.EVT_BROADCAST_LOGOUT_SUCC, this.left(member, seat, reason));
    this.endVisit(member, handGoesOn);
    member.goesAfterHand = { reason, leavesTable: true };
    member.link = undefined;
    if (handGoesOn) this.playOnWithout(seat);
  }

  private playOnWithout(seat: Seat): void {
    this.setTrust(seat, true);
    this.gaveUp(seat);
  }

  /** The connection is gone: his place is kept for a while, and the server plays. */
  lose(member: Member): void {
    // Somebody sent away earlier may be back by another link.
    if (this.members.get(member.uid) !== member) return;
    member.link = undefined;
    if (member.seat) this.setTrust(member.seat, true);
    member.patience = this.world.clock.after(PLACE_KEPT, () => this.leave(member, ErrorCode.LOGOUT_OFFLINE_TIMEOUT));
  }

  // ---- requests ----

  receive(member: Member, command: number, body: Uint8Array): void {
    const { protocol } = this;
    if (this.members.get(member.uid) !== member) return;
    if (command === protocol.EVT_CLI_SIT_DOWN?.command) {
      const { record } = protocol.EVT_CLI_SIT_DOWN.read(body);
      if (record) this.sit(member, this.wishedSeat(record), record);
    } else if (command === protocol.EVT_CLI_STAND_UP?.command) this.stand(member, ErrorCode.LOGOUT_NORMAL);
    else if (command === protocol.EVT_CLI_CANCEL_TRUST?.command) {
      if (member.seat?.isTrusted) this.giveBack(member.seat);
    } else if (command === protocol.EVT_USER_TABLE_BROADCAST.command) this.relay(member, body);
    else this.hear(member, command, body);
  }

  // ---- the hand's frame ----

  /** A player let his time run out. After some in a row the server plays for him, then he is sent away. */
  missedTurn(seat: Seat): void {
    seat.missedTurns++;
    const member = this.members.get(seat.account.uid);
    const isEnough = seat.missedTurns >= this.turnsUntilSentAway;
    if (isEnough && member && !member.goesAfterHand) this.leave(member, ErrorCode.LOGOUT_TIMEOUT_OP);
    else if (seat.missedTurns >= this.turnsUntilTrust) this.setTrust(seat, true);
  }

  /** A player acted himself. */
  actedHimself(seat: Seat): void {
    seat.missedTurns = 0;
  }

  /** The hand is over; the next one begins after so many seconds, when the clients have shown this one. */
  protected roundIsOver(pause: number): void {
    this.isEndShown = true;
    for (const member of this.members.values()) {
      if (member.seat && this.tookPart(member.seat)) member.countHand();
      if (member.goesAfterHand?.leavesTable) this.endVisit(member);
    }
    this.startLater(pause * SECONDS);
  }

  /** Whoever wanted to go during the hand was part of its end. */
  private letGo(): void {
    this.isEndShown = false;
    for (const member of [...this.members.values()]) {
      const { goesAfterHand } = member;
      member.goesAfterHand = undefined;
      if (goesAfterHand?.leavesTable) this.remove(member, goesAfterHand.reason);
      else if (goesAfterHand) this.stand(member, goesAfterHand.reason);
    }
  }

  /** Called whenever there may be enough players. */
  considerStart(): void {
    if (!this.isPlaying && this.nextHand === undefined) this.startLater(BEFORE_FIRST_HAND);
  }

  private startLater(ms: number): void {
    this.world.clock.clear(this.nextHand);
    this.nextHand = this.world.clock.after(ms, () => {
      this.nextHand = undefined;
      this.letGo();
      this.clearSeats();
      if (this.seated.length >= 2 && this.humans.length > 0 && !this.isPlaying) this.begin();
      this.bots.look();
    });
  }

  private begin(): void {
    this.dealtIn = this.seated;
    this.startHand();
    // a new hand clears the clients' seats of every mark
    for (const seat of this.seated) if (seat.isTrusted) this.tellTrust(seat);
  }

  /** Between two hands: who can't pay stands up, bots make room, whoever waits sits down. */
  private clearSeats(): void {
    for (const member of [...this.members.values()]) {
      if (member.seat && !this.canGoOn(member.seat)) {
        if (member.account.isBot) this.leave(member, ErrorCode.LOGOUT_NORMAL);
        else this.stand(member, ErrorCode.LOGOUT_NOT_ENOUGH);
      }
    }
    this.bots.makeRoom();
    for (const member of this.humans) {
      // who is lost is dealt nothing, but keeps his claim
      if (!member.isWaiting || !member.link) continue;
      const [seatId] = this.freeSeats();
      if (seatId === undefined) return;
      this.sit(member, seatId);
    }
  }

  // ---- chairs ----

  /** Some games let the server choose. */
  protected wishedSeat({ seatId }: { seatId: number }): number {
    return seatId;
  }

  private seatSomewhere(member: Member): void {
    const chips = this.chipsToSit(member.account);
    if (chips === undefined) return;
    const [seatId] = this.freeSeats();
    if (seatId === undefined) {
      member.isWaiting = true;
      return;
    }
    this.takeSeat(member, seatId, chips);
    this.broadcastToOthers(member);
  }

  /** His own snapshot seats him already. */
  private broadcastToOthers(member: Member): void {
    const seated = this.describe(member.seat!);
    for (const other of this.members.values()) {
      if (other !== member) this.send(other, this.protocol.EVT_BROADCAST_SIT_DOWN, seated);
    }
  }

  private takeSeat(member: Member, seatId: number, chips: number): void {
    member.isWaiting = false;
    member.seat = { seatId, account: member.account, chips, isTrusted: false, missedTurns: 0 };
    this.seats[seatId] = member.seat;
    this.considerStart();
    this.bots.look();
  }

  private vacate(member: Member, seat: Seat): void {
    this.dropOut(seat);
    this.seats[seat.seatId] = undefined;
    member.seat = undefined;
  }

  private giveBack(seat: Seat): void {
    seat.missedTurns = 0;
    if (!seat.isTrusted) return;
    this.setTrust(seat, false);
    this.tookBack(seat);
  }

  private setTrust(seat: Seat, isTrusted: boolean): void {
    if (seat.isTrusted === isTrusted) return;
    seat.isTrusted = isTrusted;
    this.tellTrust(seat);
  }

  private tellTrust({ account, seatId, isTrusted }: Seat): void {
    const { EVT_BROADCAST_TRUST: trust } = this.protocol;
    if (trust) this.broadcast(trust, { uid: account.uid, seatId, trustStatus: Number(isTrusted) });
  }

  private endVisit(member: Member, handGoesOn = false): void {
    const { visits, relief, clock } = this.world;
    const visit = member.endVisit(clock.now(), handGoesOn);
    if (!visit || member.account.isBot) return;
    visits.end(member.uid, this.options.gameType, visit);
    relief.lookAfter(member.uid);
  }
}
