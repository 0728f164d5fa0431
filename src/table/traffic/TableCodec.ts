import { g } from '../../core/context';
import type { EventData, EventName } from '../../core/events';
import { TableBeanEvent } from '../../core/events';
import { type GameKey, games } from '../../core/games';
import type { GameCodec } from '../../core/net/GameCodec';
import type { Packet } from '../../protocol';
import { clock } from '../../shared/clock';
import { cameAt } from './arrival';
import { type ChipsTold, noteOwnChips } from './ownChips';

/** A packet from the server and the event that tells of it. */
export interface Answer {
  packet: Packet<object, never>;
  event: EventName;
  /** Doesn't wait until the table scene is ready. */
  isImmediate?: boolean;
  /** The one packet that makes sense after a stay in the background. */
  endsAbsence?: boolean;
  /** Adds to the record before anybody sees it. */
  complete?(record: object, codec: TableCodec): object;
}

/** An event of the table scene and the packet it becomes. */
export interface Request {
  event: EventName;
  packet: Packet<unknown, never>;
  /** Makes the packet's record of the event's data; without it the data is the record. */
  record?(data: never): object | undefined;
  /** Names the game to the proxy first: table logins. */
  bindsLink?: boolean;
  /** The server's clock is read off its answer. */
  isTimed?: boolean;
}

export interface CodecDescription {
  game: GameKey;
  answers: readonly Answer[];
  requests: readonly Request[];
  chips?: ChipsTold;
}

interface HeldEvent {
  name: EventName;
  data: unknown;
}

/** Short looks at another app change nothing; after a long one the connection is rebuilt anyway. */
export const SHORT_ABSENCE = 5_000;
export const LONG_ABSENCE = 300_000;

/**
 * Stands between the connection and the table scene of one game. Requests of the scene become packets, packets become
 * events. While the scene isn't ready for them, events wait here in the order they came.
 */
export class TableCodec implements GameCodec {
  readonly game: GameKey;
  private held: HeldEvent[] = [];
  private isTableReady = false;
  private subscriptions: EventName[] = [];
  private requestedAt = 0;
  /** Client time less server time. */
  private timeFix = 0;
  private readonly answers: ReadonlyMap<number, Answer>;

  constructor(private readonly description: CodecDescription) {
    this.game = description.game;
    this.answers = new Map(description.answers.map((answer) => [answer.packet.command, answer]));
  }

  init(): void {
    this.held = [];
    this.isTableReady = false;
    this.addEvents();
  }

  removeEvent(): void {
    for (const name of this.subscriptions) g.eventCenter.off(name, this);
    this.subscriptions = [];
  }

  onPacketReceived(command: number, body: Uint8Array): void {
    const answer = this.answers.get(command);
    if (!answer || !this.isWelcome(answer)) return;
    const { record, problem } = answer.packet.readAnyway(body, g.user.uid);
    if (problem) g.warn(problem);
    noteOwnChips(record, this.description.chips);
    const data = answer.complete?.(record, this) ?? record;
    cameAt(data);
    if (answer.isImmediate) g.eventCenter.emit(answer.event, data as never);
    else this.tellOrHold({ name: answer.event, data });
  }

  /** A new snapshot closes the gate until the scene has built it; what was held before is part of it. */
  holdEvents(): void {
    this.held = [];
    if (!g.tableRoad.isSwitchingTable) this.isTableReady = false;
  }

  /** The client time at which something began of which the server tells now. Not every server says when that was. */
  clientTime(serverTime: number): number {
    const now = clock.now();
    return serverTime ? Math.min(serverTime + this.timeFix, now) : now;
  }

  /** The answer says when the request came in, which was as good as when it went out. */
  setServerTime(syncTime: number): void {
    this.timeFix = this.requestedAt - syncTime;
  }

  private addEvents(): void {
    const { eventCenter } = g;
    this.removeEvent();
    this.subscriptions = [eventCenter.on(TableBeanEvent.EVT_TABLE_READY_STATUS, this.onTableStatus, this)];
    for (const request of this.description.requests) {
      const send = (data: EventData<EventName>) => this.send(request, data);
      this.subscriptions.push(eventCenter.on(request.event, send, this));
    }
  }

  private onTableStatus({ ready }: { ready: boolean }): void {
    this.isTableReady = ready;
    const held = this.held;
    this.held = [];
    if (ready) for (const event of held) this.tellOrHold(event);
  }

  private tellOrHold(event: HeldEvent): void {
    // who isn't let in hears at once why
    if (this.isTableReady || g.tableRoad.isAsking) g.eventCenter.emit(event.name, event.data as never);
    else this.held.push(event);
  }

  /** After a stay in the background the table asks for a fresh picture; what was under way before it is stale. */
  private isWelcome({ endsAbsence }: Answer): boolean {
    if (!g.enterForegroundFlag) return true;
    const away = g.enterForeTime - g.enterBackTime;
    if (away > LONG_ABSENCE || (away > SHORT_ABSENCE && !endsAbsence)) return false;
    g.enterForegroundFlag = false;
    return true;
  }

  private send({ packet, record, bindsLink, isTimed }: Request, data: unknown): void {
    const { id } = games[this.game];
    const written = record ? record(data as never) : ((data as object | undefined) ?? {});
    if (!written) return;
    if (bindsLink) g.socketBean.requestSetGameID(id);
    g.socketBean.sendToGame(id, packet, written as never);
    if (isTimed) this.requestedAt = clock.now();
  }
}
