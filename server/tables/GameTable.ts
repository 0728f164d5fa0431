import { ErrorCode } from '../../src/protocol/errorCode';
import type { TimerId } from '../../src/shared/clock';
import type { Account, BackendLink, PlayedHand, TableSeat, World } from '../contract';
import { Attendance, PLACE_KEPT } from './Attendance';
import { BotCrowd } from './BotCrowd';
import { Member, type Seat } from './Member';
import { TableCompany, type TableOptions } from './TableCompany';
import type { Left, TableProtocol } from './tableProtocol';

const SECONDS = 1000;
const BEFORE_FIRST_HAND = 3 * SECONDS;
/** New levels come so many seconds before the next hand. */
const TO_CELEBRATE = 1;

/**
 * One table: who comes, sits, stands up and goes, and when the next hand begins. A game adds its hand: `startHand`
 * begins one and in the end calls `roundIsOver`; `dropOut` takes a leaving player out of it.
 */
export abstract class GameTable<Protocol extends TableProtocol = TableProtocol> extends TableCompany<Protocol> {
  readonly attendance: Attendance<Protocol>;
  private readonly bots: BotCrowd;
  private nextHand?: TimerId;
  /** Who was there when the hand began. */
  private dealtIn: readonly Seat[] = [];
  /** A hand is over, and the clients show how it ended. */
  private isEndShown = false;

  constructor(world: World, protocol: Protocol, options: TableOptions) {
    super(world, protocol, options);
    this.attendance = new Attendance(this, protocol);
    this.bots = new BotCrowd(this, options.company);
  }

  // ---- what a game brings ----

  protected abstract readonly isPlaying: boolean;
  /** `players` are those to whom it is dealt. */
  protected abstract startHand(players: readonly Seat[]): void;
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
  /** From now on another plays for him, or he himself again: on his turn the rest of the time is waited for anew. */
  protected renewTurn(_seat: Seat): void {}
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
    const isSeen = member !== undefined && this.holds(uid) && member.isHere;
    this.world.accounts.addChips(uid, chips, { silent: isSeen });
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

  /** Whoever sits here may lose chips, and so may who has left his hand. */
  isAtStake(uid: number): boolean {
    const seat = this.members.get(uid)?.seat;
    return seat !== undefined && (this.holds(uid) || this.mustPlayOn(seat));
  }

  // ---- coming and going ----

  /** Comes in, or comes back to the seat that was kept. */
  join(account: Account, link: BackendLink | undefined, wantsSeat: boolean): Member {
    const { clock } = this.world;
    if (this.options.isBusy && !account.isBot && this.humans.length === 0) this.bots.gather();
    const member = this.members.get(account.uid) ?? new Member(account, link);
    clock.clear(member.patience);
    member.link = link;
    if (member.hasLeft) member.goesAfterHand = undefined;
    member.arrive(clock.now());
    this.members.set(account.uid, member);
    const mayHaveSeat = (wantsSeat && !member.mustStand) || member.isWaiting;
    if (!member.seat && mayHaveSeat) this.seatSomewhere(member);
    this.welcomeBack(member);
    this.bots.look();
    return member;
  }

  /** He looks at the table again, by a new connection or after something else. */
  welcomeBack(member: Member): void {
    member.askedAt = this.world.clock.now();
    if (member.seat) this.giveBack(member.seat);
    this.sendSnapshot(member);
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
    this.tellSeated(member.seat!);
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
    member.mustStand = !member.isHere;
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

  protected left({ account }: Pick<Member, 'account'>, seat: Seat | undefined, reason: number): Left {
    return { tid: this.tid, uid: account.uid, seatId: seat?.seatId ?? -1, userChips: account.chips, reason };
  }

  /** He is let go at once; the others see the server play his tiles, and what came of them. */
  private leaveAfterHand(member: Member, seat: Seat, reason: number): void {
    const handGoesOn = this.mustPlayOn(seat);
    this.send(member, this.protocol.EVT_BROADCAST_LOGOUT_SUCC, this.left(member, seat, reason));
    this.endVisit(member, handGoesOn);
    member.goesAfterHand = { reason, leavesTable: true };
    if (handGoesOn) this.playOnWithout(seat);
  }

  private playOnWithout(seat: Seat): void {
    this.attendance.trust(seat);
    this.renewTurn(seat);
  }

  /** The connection is gone: his place is kept for a while. */
  lose(member: Member): void {
    const { clock } = this.world;
    // Somebody sent away earlier may be back by another link.
    if (this.members.get(member.uid) !== member) return;
    member.link = undefined;
    member.lostAt = clock.now();
    // what he let pass before doesn't count
    if (member.seat) member.seat.missedTurns = 0;
    member.patience = clock.after(PLACE_KEPT, () => this.sendIdlersAway());
  }

  /** Nobody is sent away as long as he can still win. */
  private sendIdlersAway(): void {
    for (const member of this.humans) {
      const isInHand = this.isPlaying && member.seat !== undefined && this.tookPart(member.seat);
      const reason = isInHand ? undefined : this.attendance.reasonToGo(member);
      if (reason !== undefined) this.leave(member, reason);
    }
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

  /** Somebody took part in the hand that ends now. */
  noteHand(uid: number, exp: number, hand: Omit<PlayedHand, 'gameType'>): void {
    const { accounts } = this.world;
    const member = this.members.get(uid);
    if (member) member.exp += exp;
    else accounts.addExp(uid, exp);
    accounts.noteHand(uid, { ...hand, gameType: this.options.gameType });
  }

  /** The hand is over; the next one begins after so many seconds, when the clients have shown this one. */
  protected roundIsOver(pause: number): void {
    this.world.clock.after((pause - TO_CELEBRATE) * SECONDS, () => {
      for (const member of this.members.values()) this.teach(member);
    });
    this.isEndShown = true;
    for (const member of this.members.values()) {
      if (member.account.isBot || !member.seat || !this.tookPart(member.seat)) continue;
      member.countHand();
      if (member.hasLeft) this.endVisit(member);
    }
    this.startLater(pause * SECONDS);
  }

  /** A new level lies over everything else: it waits until the end has been seen. */
  private teach(member: Member): void {
    this.world.accounts.addExp(member.uid, member.exp);
    member.exp = 0;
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
      this.letGo();
      this.sendIdlersAway();
      this.clearSeats();
      this.nextHand = undefined;
      if (this.isWatched && this.isComplete) this.begin();
      else if (this.seated.length >= 2 && this.humans.length > 0) this.considerStart();
      this.bots.look();
    });
  }

  /** Nobody plays for empty chairs: who comes back finds a hand that is about to begin. */
  private get isWatched(): boolean {
    return this.humans.some(({ isHere }) => isHere);
  }

  /** Everybody is there for whom it is worth waiting. */
  protected get isComplete(): boolean {
    return this.attendance.players.length >= 2;
  }

  private begin(): void {
    const { attendance } = this;
    this.dealtIn = attendance.players;
    this.startHand(this.dealtIn);
    // a new hand clears the clients' seats of every mark
    for (const seat of this.seated) if (seat.isTrusted) attendance.tellTrust(seat);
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
      if (!member.isWaiting || !member.isHere) continue;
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
    // his own snapshot seats him already
    this.tellSeated(member.seat!, member);
  }

  protected tellSeated(seat: Seat, except?: Member): void {
    const seated = this.describe(seat);
    for (const member of this.members.values()) {
      if (member !== except) this.send(member, this.protocol.EVT_BROADCAST_SIT_DOWN, seated);
    }
  }

  private takeSeat(member: Member, seatId: number, chips: number): void {
    member.isWaiting = false;
    member.mustStand = false;
    const playedAt = this.world.clock.now();
    member.seat = { seatId, account: member.account, chips, isTrusted: false, missedTurns: 0, playedAt };
    this.seats[seatId] = member.seat;
    this.considerStart();
    this.bots.look();
  }

  private vacate(member: Member, seat: Seat): void {
    this.dropOut(seat);
    this.seats[seat.seatId] = undefined;
    member.seat = undefined;
    member.goesAfterHand = undefined;
  }

  private giveBack(seat: Seat): void {
    this.attendance.playsHimself(seat);
    this.renewTurn(seat);
  }

  private endVisit(member: Member, handGoesOn = false): void {
    const { visits, relief, clock, accounts } = this.world;
    this.teach(member);
    if (member.account.isBot) return;
    member.link = undefined;
    const visit = member.endVisit(clock.now(), handGoesOn);
    if (visit) visits.end(member.uid, this.options.gameType, visit);
    relief.lookAfter(member.uid);
    // of what he has bet last only the table has told him
    accounts.addChips(member.uid, 0);
  }
}
