/*
 * Seats two signed-in players at one table directly, without sockets or frames between them and
 * it, on a clock that moves only when told. Whatever the table sends to the first member is noted
 * with its time, and the reading methods work from these notes: whose turn it is, what a packet
 * said last, and how far apart packets came. So a turn packet must have been heard before anybody
 * can speak by default.
 */
import type { Packet } from '../../src/protocol';
import type { World } from '../contract';
import { type GameType, type Room, roomsOf } from '../rooms';
import type { GameTable } from '../tables/GameTable';
import type { Member } from '../tables/Member';
import type { TableOptions } from '../tables/TableCompany';
import type { TableProtocol } from '../tables/tableProtocol';
import { liveLink } from './liveLink';
import { startOperator } from './startOperator';

interface Heard {
  at: number;
  command: number;
  body: Uint8Array;
}

/** Two players at a table of their own, where a hand is just beginning. What the first one hears is kept with its time. */
export class TableForTwo<Table extends GameTable> {
  readonly table: Table;
  readonly members: readonly [Member, Member];
  readonly room: Room;
  /**
   * Can be replaced by an empty list, so that `last` and `since` look only at what comes
   * afterwards.
   */
  heard: Heard[] = [];
  private readonly clock: ReturnType<typeof startOperator>['clock'];
  private readonly names: ReadonlyMap<number, string>;

  constructor(
    gameType: GameType,
    protocol: TableProtocol,
    private readonly turn: Packet<{ uid: number }, never>,
    open: (world: World, options: TableOptions) => Table,
  ) {
    const { operator, signIn, clock } = startOperator();
    const { world } = operator;
    this.clock = clock;
    // Leads back from a command number to its packet's name, which `since` shows in place of the
    // number.
    this.names = new Map((Object.values(protocol) as Packet[]).map(({ command, name }) => [command, name]));
    this.room = roomsOf(gameType)[0]!;
    this.table = open(world, { gameType, tid: 1, room: this.room, seatCount: 7, company: [2, 2] });
    const join = (name: string, send: (command: number, body: Uint8Array) => void) =>
      this.table.join(world.accounts.byUid(signIn(name).uid)!, liveLink(clock, send), true);
    const listen = (command: number, body: Uint8Array) => this.heard.push({ at: clock.now(), command, body });
    this.members = [join('first', listen), join('second', () => {})];
    // Timers on the manual clock come due only through such a step, so whatever joining set going
    // runs here.
    this.advance(3);
  }

  advance(seconds: number): void {
    // Rounded since fractions aren't exact: 1.005 * 1000 gives 1004.9999999999999, which becomes
    // 1005.
    this.clock.advance(Math.round(seconds * 1000));
  }

  /**
   * Worked out anew at each reading from the latest turn packet, so it moves on with the game.
   */
  get speaker(): Member {
    const { uid } = this.last(this.turn);
    return this.members.find((member) => member.uid === uid)!;
  }

  /** Without a player the speaker says it. */
  say<Written>(packet: Packet<unknown, Written>, record: Written, player = this.speaker): void {
    this.table.receive(player, packet.command, packet.write(record));
  }

  last<Read>(packet: Packet<Read, never>): Read {
    // Throws if no such packet has been heard yet.
    return packet.read(this.heard.findLast(({ command }) => command === packet.command)!.body).record!;
  }

  /** Seconds since `first` was heard, and what has been heard from then on. */
  since({ command: first }: Packet<unknown, never>): [number, string][] {
    // Counts from the first packet of that kind, which must have been heard: times 3000 and 5500
    // give 0 and 2.5.
    const start = this.heard.findIndex(({ command }) => command === first);
    return this.heard.slice(start).map(({ at, command }) => {
      // Cuts everything up to the last "_SVR_" or "_BROADCAST_"; a name with neither stays whole.
      const name = this.names.get(command)!.replace(/^.*_(BROADCAST|SVR)_/, '');
      return [(at - this.heard[start]!.at) / 1000, name];
    });
  }
}
