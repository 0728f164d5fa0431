/*
 * Plays the part of one player's app at the tables of a single game. Entering or changing the
 * table opens a new socket, links it to the game's server and sends the login over it; everything
 * said or read afterwards goes through that line. One of the two must therefore come before any
 * other call that speaks or listens.
 */
import type { Packet } from '../../src/protocol';
import { GAME_IDS, type GameType } from '../rooms';
import type { TableProtocol } from '../tables/tableProtocol';
import type { ReceivedPacket, TestLine, TestPlayer } from './startOperator';

interface Wish {
  tid?: number;
  classId?: number;
  autoSit?: number;
  /** What it means differs from game to game. */
  systemSelect?: number;
}

/** A player at the tables of one game, as the app speaks for him. */
export class TableGuest<Protocol extends TableProtocol> {
  /**
   * Unset until the first connection, and replaced by each later one.
   */
  line!: TestLine;
  private heard = 0;

  constructor(
    readonly player: TestPlayer,
    private readonly gameType: GameType,
    private readonly protocol: Protocol,
    private readonly usual: Wish,
  ) {}

  get uid(): number {
    return this.player.uid;
  }

  /** By a new connection, as after every start of the app. */
  enter(wish: Wish = {}): this {
    this.connect();
    // The wish of this call beats the usual one, and both beat the defaults: usual { tid: 9,
    // classId: 1 } with wish { classId: 3 } asks for table 9 and class 3.
    const { tid = 0, classId = 0, autoSit = 1, systemSelect = 0 } = { ...this.usual, ...wish };
    const asked = { tid, systemSelect, tableType: 0, classId, autoSit };
    this.say(this.protocol.EVT_CLI_LOGIN as Packet<unknown>, { ...this.credentials, ...asked });
    return this;
  }

  changeTable(classId: number): this {
    this.connect();
    this.say(this.protocol.EVT_CLI_CHANGE_TABLE as Packet<unknown>, { ...this.credentials, classId, autoSit: 1 });
    return this;
  }

  say<Written>(packet: Packet<unknown, Written>, record: Written): void {
    this.line.send(packet, record, GAME_IDS[this.gameType]);
  }

  /** What came since the last time. */
  news(): ReceivedPacket[] {
    const { received } = this.line;
    const news = received.slice(this.heard);
    this.heard = received.length;
    return news;
  }

  all<Read>(packet: Packet<Read, never>): Read[] {
    return this.line.records(packet, this.uid);
  }

  last<Read>(packet: Packet<Read, never>): Read | undefined {
    // Searches the whole socket, whereas `all` keeps to the packets of this link.
    const last = this.line.socket.received.findLast(({ command }) => command === packet.command);
    return last && packet.read(last.body, this.uid).record;
  }

  private get credentials() {
    return { uid: this.uid, loginKey: this.player.loginKey, version: '1', processKey: 5 };
  }

  private connect(): void {
    const servers = this.player.user['gameSvr'] as Record<string, { ip: string; port: number }[]>;
    // The old socket only stops its heart beat and isn't closed, so the operator isn't told that
    // the player has left it.
    this.line?.socket.fallSilent();
    this.line = this.player.openSocket().link(servers[this.gameType]![0]!);
    this.line.socket.stayAwake();
    // The new line counts its packets from the beginning; with the old count `news` would skip the
    // first ones.
    this.heard = 0;
  }
}
