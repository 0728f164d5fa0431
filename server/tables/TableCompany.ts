import type { Packet } from '../../src/protocol';
import { jsonParse } from '../../src/shared/jsonText';
import type { Account, World } from '../contract';
import type { Room } from '../rooms';
import { BotTalk } from './BotTalk';
import type { Member, Seat } from './Member';
import type { SeatedPlayer, TableProtocol } from './tableProtocol';

export interface TableOptions {
  gameType: string;
  tid: number;
  room: Room;
  seatCount: number;
  /** Players that bots fill the table up to. */
  company: readonly [least: number, most: number];
  /** A bot whose table this is: he stays when everybody else has gone. */
  host?: Account;
  /** People are here day and night, and most chairs are taken when the first player comes. */
  isBusy?: boolean;
  /** The last one has left. */
  onEmpty?: () => void;
}

/** No app sends a longer packet. */
const LONGEST_MESSAGE = 2048;
/** Ready-made lines are the longest that somebody says. */
const LONGEST_LINE = 100;

/** Who is at a table, and what they and the operator say there. */
export abstract class TableCompany<Protocol extends TableProtocol = TableProtocol> {
  readonly members = new Map<number, Member>();
  readonly seats: (Seat | undefined)[];
  private readonly botTalk = new BotTalk(this);

  constructor(
    readonly world: World,
    protected readonly protocol: Protocol,
    readonly options: TableOptions,
  ) {
    this.seats = new Array(options.seatCount).fill(undefined);
  }

  get tid(): number {
    return this.options.tid;
  }

  get room(): Room {
    return this.options.room;
  }

  get seated(): Seat[] {
    return this.seats.filter((seat) => seat !== undefined);
  }

  get humans(): Member[] {
    return [...this.members.values()].filter(({ account, hasLeft }) => !account.isBot && !hasLeft);
  }

  /** A chair is free, or a bot would give up his. */
  get hasRoom(): boolean {
    return this.humans.length < this.options.seatCount;
  }

  /** Whether somebody is here, and not on his way out. */
  holds(uid: number): boolean {
    const member = this.members.get(uid);
    return member !== undefined && !member.hasLeft;
  }

  freeSeats(): number[] {
    return this.seats.flatMap((seat, seatId) => (seat ? [] : [seatId]));
  }

  // ---- what is said ----

  send<Written>(member: Member, packet: Packet<unknown, Written>, record: Written): void {
    member.link?.send(packet.command, packet.write(record, member.uid));
  }

  /** To everybody at the table; a function gives each receiver his own record. */
  broadcast<T extends object>(packet: Packet<unknown, T>, record: T | ((receiver: number) => T)): void {
    for (const member of [...this.members.values()]) {
      if (!member.link) continue;
      this.send(member, packet, typeof record === 'function' ? record(member.uid) : record);
    }
  }

  /** The operator's own words to everybody at the table. */
  tell(message: Record<string, unknown>): void {
    this.broadcast(this.protocol.EVT_SYS_TABLE_BROADCAST, { tid: this.tid, msg: JSON.stringify(message) });
    this.botTalk.see(message);
  }

  describe({ account, seatId, chips }: Seat): SeatedPlayer {
    return {
      uid: account.uid,
      seatId,
      gender: account.gender,
      exp: account.exp,
      userName: account.name,
      pic: account.picture,
      giftId: account.giftId,
      vip: 0,
      // what was spent elsewhere may still be counted on the seat
      seatChips: Math.min(chips, account.chips),
      userChips: account.chips,
    };
  }

  protected relay(member: Member, body: Uint8Array): void {
    const { record } = this.protocol.EVT_USER_TABLE_BROADCAST.read(body);
    if (!record || body.length > LONGEST_MESSAGE || !member.seat) return;
    if (!member.maySpeak(this.world.clock.now())) return;
    const message = jsonParse(record.msg);
    if (String(message['message'] ?? '').length > LONGEST_LINE) return;
    this.speak(member, message);
    this.botTalk.hear(message);
  }

  /** Whatever somebody says of himself, he speaks under his own name and from his own seat. */
  speak({ account, seat }: Member, message: Record<string, unknown>): void {
    if (!seat) return;
    const sender = { uid: account.uid, seatId: seat.seatId, gender: account.gender, pic: account.picture };
    const msg = JSON.stringify({ ...message, ...sender, name: account.name });
    this.broadcast(this.protocol.EVT_USER_TABLE_BROADCAST, { msg });
  }
}
