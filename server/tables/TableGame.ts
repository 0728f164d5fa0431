/*
 * Finds a table for each client who logs in and keeps the tables of one game by their number. A
 * session checks who is asking, gets a table or a refusal from tableFor or otherTable, and only
 * then has enter move the player there. After that it hands his commands on to the table while the
 * member still carries this session's link. Tables are opened on demand and drop out of the map
 * through their onEmpty callback. What is remembered of a player, his last table and his wish for
 * refills, is kept by uid outside the tables and so outlives them.
 */
import type { Packet } from '../../src/protocol';
import { ErrorCode } from '../../src/protocol/errorCode';
import type { Account, BackendLink, BackendSession, GameService, RoomInfo, TableSeat, World } from '../contract';
import { bestRoom, GAME_IDS, type GameType, type Room, roomOf, roomsOf } from '../rooms';
import { crowd } from './crowd';
import type { GameTable } from './GameTable';
import type { Member } from './Member';
import type { TableOptions } from './TableCompany';
import type { TableLogin, TableProtocol } from './tableProtocol';

export interface GameDescription {
  gameType: GameType;
  protocol: TableProtocol;
  seatCount: number;
  company: readonly [least: number, most: number];
  /** Where tables number their kinds otherwise than room lists: the lists' numbers by the tables'. */
  roomTypes?: Readonly<Record<number, number>>;
  /** Nobody chooses a chair or only looks on. */
  givesSeats?: boolean;
  /**
   * Is called as a bare function, taken out of the description first, so an implementation can't
   * rely on `this`. The table has to call `onEmpty` from its options to disappear from the game.
   */
  openTable(world: World, options: TableOptions): GameTable;
}

/** How somebody wants to be seated. */
type Wish = Partial<Pick<TableLogin, 'tid' | 'autoSit' | 'autoBuyIn'>>;

/** Why somebody can't come to a table; the message is what his app fills into its text. */
export interface Refusal {
  errorCode: number;
  errMsg: string;
}

type Failure = TableProtocol['EVT_SVR_LOGIN_FAIL'];

const refusal = (errorCode: number, errMsg = ''): Refusal => ({ errorCode, errMsg });

/**
 * A room with forbiddenPlayChips of 500 gives the message "500".
 */
export const tooPoorFor = ({ forbiddenPlayChips }: Room): Refusal =>
  refusal(ErrorCode.ERR_NOT_ENOUGH, String(forbiddenPlayChips));

const FIRST_TID = 20_001;

/** All tables of one game: finds the right one for who comes in, opens new ones and closes those that were left. */
export class TableGame implements GameService {
  readonly gameType: GameType;
  readonly gameId: number;
  protected readonly tables = new Map<number, GameTable>();
  /** Where each player was last: who changes tables wants to see new faces. */
  private readonly lastTids = new Map<number, number>();
  /** Who said whether his seat shall be filled up. */
  private readonly refills = new Map<number, boolean>();
  /**
   * Only counts up, so the number of a closed table isn't given out again and a late login with it
   * ends in ERR_NOT_FOUND.
   */
  private nextTid: number;

  constructor(
    private readonly world: World,
    private readonly game: GameDescription,
  ) {
    this.gameType = game.gameType;
    this.gameId = GAME_IDS[game.gameType];
    // Games start 1000 numbers apart: a game with id 3 begins at 20001 + 3000 = 23001.
    this.nextTid = FIRST_TID + this.gameId * 1000;
  }

  connect(link: BackendLink): BackendSession {
    return new TableSession(this, this.world, this.game.protocol, link);
  }

  rooms(tableType?: number): RoomInfo[] {
    const now = this.world.clock.now();
    return roomsOf(this.gameType, tableType).map((room, place) => {
      // Taken seats plus an invented crowd that shrinks down the list: at its highest the first
      // room gets 140 and the second about 88.
      return { ...room, online: this.playersIn(room) + crowd(place, now) };
    });
  }

  findTable(tid: number) {
    const table = this.tables.get(tid);
    return table && { tid, tableType: table.room.tableType, classId: table.room.classId };
  }

  /**
   * Opens a new table even if others in the room have space. The host joins without a link, as one
   * who wants to sit; an unknown class id does nothing.
   */
  openFor(host: Account, classId: number): void {
    const room = roomOf(this.gameType, classId);
    if (!room) return;
    const table = this.openTable(room, host);
    const member = table.join(host, undefined, true);
    // A host who got no chair isn't kept as an onlooker.
    if (!member.seat) table.leave(member, ErrorCode.LOGOUT_NOT_ENOUGH);
  }

  seatOf(uid: number): TableSeat | undefined {
    for (const table of this.tables.values()) {
      const seat = table.seatFor(uid);
      if (seat) return seat;
    }
    return undefined;
  }

  isAtStake(uid: number): boolean {
    return [...this.tables.values()].some((table) => table.isAtStake(uid));
  }

  /** The table a login asks for, or why there is none. */
  tableFor(account: Account, login: TableLogin): GameTable | Refusal {
    const own = this.tableOf(account.uid);
    // Has to come before the ERR_EXIST check, or a player whose seat is still held could not get
    // back to his own table.
    if (own && leadsTo(own, login)) return own;
    if (this.world.tables.seatOf(account.uid)) return refusal(ErrorCode.ERR_EXIST);
    // A table number of 0 counts as none, just like a missing one.
    if (login.tid) {
      const table = this.tables.get(login.tid);
      if (!table) return refusal(ErrorCode.ERR_NOT_FOUND);
      // Other games let him in at a full table, since he can look on there.
      if (this.game.givesSeats && !table.hasRoom) return refusal(ErrorCode.ERR_FULL);
      return this.unlessTooPoor(account, table.room, () => table);
    }
    const room = login.classId ? roomOf(this.gameType, login.classId) : this.bestRoomFor(account, login);
    if (!room) return refusal(ErrorCode.ERR_NOT_FOUND);
    // Only an autoSit of exactly 0 means looking on; a missing one means sitting. With 300 chips
    // and a limit of 500 he is refused unless he sent 0.
    if (login.autoSit !== 0 && account.chips < room.forbiddenPlayChips) return tooPoorFor(room);
    return this.tableIn(room);
  }

  /** Another table of the same room. */
  otherTable(account: Account, classId: number): GameTable | Refusal {
    const room = roomOf(this.gameType, classId);
    if (!room) return refusal(ErrorCode.ERR_NOT_FOUND);
    // Leaves out the table he entered last. If no other has people and room, a new one is opened.
    return this.unlessTooPoor(account, room, () => this.tableIn(room, this.lastTids.get(account.uid)));
  }

  /** Where everybody gets a seat nobody can come only to look on. */
  private unlessTooPoor(account: Account, room: Room, table: () => GameTable): GameTable | Refusal {
    // The table comes as a function, so that a refused player doesn't cause a new one to be
    // opened.
    const mustSit = this.game.givesSeats && account.chips < room.forbiddenPlayChips;
    return mustSit ? tooPoorFor(room) : table();
  }

  /** Nobody is at two tables of a game. */
  enter(account: Account, table: GameTable, link: BackendLink, { tid, autoSit, autoBuyIn }: Wish): Member {
    const old = this.tableOf(account.uid);
    // The old table is left before the new one is joined. When both are the same he stays a member
    // and join meets him as a known one.
    if (old && old !== table) old.leave(old.members.get(account.uid)!, ErrorCode.LOGOUT_NORMAL);
    this.lastTids.set(account.uid, table.tid);
    // A login that says nothing keeps his earlier answer, also from another table. 1 means yes,
    // any other number no, and who never answered gets refills.
    if (autoBuyIn !== undefined) this.refills.set(account.uid, autoBuyIn === 1);
    const known = table.members.get(account.uid);
    // he doesn't come back to where he sat: he comes to play
    if (known && !tid) known.mustStand = false;
    const member = table.join(account, link, autoSit !== 0);
    member.refillsSeat = this.refills.get(account.uid) ?? true;
    return member;
  }

  tableOf(uid: number): GameTable | undefined {
    return [...this.tables.values()].find((table) => table.holds(uid));
  }

  /** People meet: tables with players come first. */
  protected tableIn(room: Room, exceptTid?: number): GameTable {
    // Rooms are compared by identity, so the room passed in must be the very object the tables
    // were opened with. A table with nobody but bots is passed over.
    const open = [...this.tables.values()].filter(
      (table) => table.room === room && table.tid !== exceptTid && table.hasRoom && table.humans.length > 0,
    );
    // Of tables with one and three humans, the one with three is chosen.
    return open.sort((a, b) => b.humans.length - a.humans.length)[0] ?? this.openTable(room);
  }

  protected openTable(room: Room, host?: Account): GameTable {
    const { gameType, seatCount, company, openTable } = this.game;
    const tid = this.nextTid++;
    const onEmpty = () => this.tables.delete(tid);
    const table = openTable(this.world, { gameType, tid, room, seatCount, company, host, onEmpty });
    this.tables.set(tid, table);
    return table;
  }

  private bestRoomFor(account: Account, login: TableLogin): Room | undefined {
    const rooms = roomsOf(this.gameType);
    // Type 0 stands for no wish and falls back to the type of the first room in the list.
    const type = this.roomTypeOf(login) || rooms[0]?.tableType;
    return bestRoom(this.gameType, roomsOf(this.gameType, type), account.chips);
  }

  private roomTypeOf({ tableType = 0 }: TableLogin): number {
    // With roomTypes of { 2: 1 } a login for type 2 looks among rooms of type 1; numbers not
    // listed there pass unchanged.
    return this.game.roomTypes?.[tableType] ?? tableType;
  }

  private playersIn(room: Room): number {
    return [...this.tables.values()]
      .filter((table) => table.room === room)
      .reduce((sum, table) => sum + table.seated.length, 0);
  }
}

/** A login that names no other table or room leads back to where the player still is. */
function leadsTo({ tid, room }: GameTable, login: TableLogin): boolean {
  // A table number outweighs the class id. For a player at table 23001 in room 5, a login for
  // 23002 is no way back, but one for room 5 or for nothing in particular is.
  return login.tid ? login.tid === tid : !login.classId || login.classId === room.classId;
}

/** One client's link to a game: first he logs in to a table, then the table hears him. */
class TableSession implements BackendSession {
  private table?: GameTable;
  private member?: Member;

  constructor(
    private readonly game: TableGame,
    private readonly world: World,
    private readonly protocol: TableProtocol,
    private readonly link: BackendLink,
  ) {}

  receive(command: number, body: Uint8Array): void {
    const { protocol } = this;
    // Login and change of table come before the check for a table, because both work without one.
    // A protocol without a change packet compares with undefined, which no command equals.
    if (command === protocol.EVT_CLI_LOGIN.command) this.logIn(body);
    else if (command === protocol.EVT_CLI_CHANGE_TABLE?.command) this.changeTable(body);
    else if (!this.table || this.member?.link !== this.link) return;
    else if (command === protocol.EVT_CLI_HOME_FORE.command) this.comeBack(body);
    else if (command === protocol.EVT_CLI_LOGOUT.command) this.logOut();
    else this.table.receive(this.member, command, body);
  }

  closed(): void {
    const { table, member } = this;
    this.table = undefined;
    this.member = undefined;
    // An old connection that closes after the player has come in on a new one must not take him
    // off the table.
    if (table && member?.link === this.link) table.lose(member);
  }

  private logIn(body: Uint8Array): void {
    const { record } = this.protocol.EVT_CLI_LOGIN.read(body);
    // An unreadable login and a wrong key end in the same refusal.
    const account = record && this.world.accounts.signedIn(record.uid, record.loginKey);
    if (!account) return this.refuse(refusal(ErrorCode.ERR_VERIFY_FAIL));
    this.enter(account, this.game.tableFor(account, record), record);
  }

  private changeTable(body: Uint8Array): void {
    const record = this.protocol.EVT_CLI_CHANGE_TABLE?.read(body).record;
    const account = record && this.world.accounts.signedIn(record.uid, record.loginKey);
    // May be undefined, in which case refuse falls back to the packet for a failed login.
    const { EVT_SVR_CHANGE_TABLE_FAIL: fail } = this.protocol;
    if (!account) return this.refuse(refusal(ErrorCode.ERR_VERIFY_FAIL), fail);
    this.enter(account, this.game.otherTable(account, record.classId), record, fail);
  }

  private enter(account: Account, table: GameTable | Refusal, wish: Wish, fail?: Failure): void {
    // The property name tells a refusal from a table, so GameTable must never get an `errorCode`
    // of its own. A refused change leaves the session at its present table.
    if ('errorCode' in table) return this.refuse(table, fail);
    this.table = table;
    this.member = this.game.enter(account, table, this.link, wish);
  }

  private comeBack(body: Uint8Array): void {
    const { record } = this.protocol.EVT_CLI_HOME_FORE.read(body);
    const { table, member } = this;
    // The key is checked against the uid of the member seated through this link, not against one
    // named in the packet.
    const isHe = record && member && this.world.accounts.signedIn(member.uid, record.loginKey);
    // The table may have dropped him in the meantime although the session still holds both
    // references.
    if (!isHe || !table?.members.has(member.uid)) {
      const { EVT_SVR_HOME_FORE_FAIL: fail } = this.protocol;
      this.say(fail, { errorCode: ErrorCode.ERR_NOT_FOUND, errorMsg: '' });
      return;
    }
    table.welcomeBack(member);
  }

  private logOut(): void {
    const { table, member } = this;
    if (!table || !member) return;
    table.leave(member, ErrorCode.LOGOUT_NORMAL);
    // Cleared so that closing the link later doesn't report him lost after he has left.
    this.table = undefined;
    this.member = undefined;
  }

  private refuse(reason: Refusal, fail: Failure = this.protocol.EVT_SVR_LOGIN_FAIL): void {
    this.say(fail, reason);
  }

  private say<Written>(packet: Packet<unknown, Written>, record: Written): void {
    this.link.send(packet.command, packet.write(record));
  }
}
