import {
  CLI_LOGIN_BROADCAST,
  CLI_LOGOUT_BROADCAST,
  CLI_TRANSMIT_BROADCAST,
  CLI_TRANSMIT_MULTICAST,
  type Packet,
  SVR_LOGIN_BROADCAST_FAIL,
  SVR_LOGIN_BROADCAST_SUCCESS,
  SVR_LOGOUT_BROADCAST_SUCCESS,
  SVR_SYSTEM_BROADCAST,
  SVR_SYSTEM_MULTICAST,
} from '../../protocol';
import { ErrorCode } from '../../protocol/errorCode';
import { clock } from '../../shared/clock';
import { jsonParse } from '../../shared/jsonText';
import { randomInt } from '../../shared/random';
import { g } from '../context';
import { BroadcastBeanEvent, DataBeanEvent, LobbyBeanEvent, SocketBeanEvent } from '../events';
import { maybe, num, recordOf } from '../http/shape';
import { askNow, hearNews, missNews } from '../news';
import type { PushMessage } from '../records';
import { laterForHim } from '../user/laterForHim';

declare module '../context' {
  interface Context {
    /** Drawn once a launch; tells the operator a reconnect from a second device. */
    gameAppProcessKey: number;
  }
}

declare module '../events' {
  interface Events {
    'BroadcastBeanEvent.EVT_CLI_TRANSMIT_MULTICAST': {
      uid: number;
      userName: string;
      toUids: number[];
      message: string;
    };
    'BroadcastBeanEvent.EVT_CLI_TRANSMIT_BROADCAST': { uid: number; userName: string; message: string };
  }
}

const readPush = recordOf({ type: maybe(num), serial: maybe(num) });

/** What a pushed message does, by its type. */
export type PushTable = Record<number, (push: PushMessage) => void>;

export interface PushTables {
  /** Messages to this player. */
  multicasts: PushTable;
  /** Messages to everybody. */
  broadcasts: PushTable;
}

type Send = <Written>(packet: Packet<unknown, Written>, record: Written) => void;

/** A server that comes back is heard by everybody at once; the web server shouldn't be asked by all of them then. */
const SPREAD = 8000;
/** Who listens so soon after signing in has missed nothing, unless a wish was carried out before. */
const SOON = 15_000;

/** The player's line to the broadcast server: signing in and out there, and what it pushes. */
export class BroadcastService {
  /** By their numbers: after a broken line they are told again. */
  private readonly seenPrizes = new Set<number | undefined>();

  /** Until then he knows everything from signing in. */
  private freshUntil = 0;
  /** As `askNow` counts: what was asked before may have been pushed to nobody. */
  private listensSince = 0;
  /** Then he learns what he has missed, however often the line breaks before. */
  private catchesUpAt = 0;

  /** He plays on another device; signing in here once more would throw him out there, and that one this one again. */
  private isElsewhere = false;

  constructor(
    private readonly send: Send,
    private readonly pushes: PushTables,
  ) {}

  init(): void {
    const { eventCenter } = g;
    eventCenter.on(BroadcastBeanEvent.EVT_CLI_LOGIN, (user) => this.login(user), this);
    eventCenter.on(BroadcastBeanEvent.EVT_CLI_LOGOUT, () => this.logout(), this);
    eventCenter.on(LobbyBeanEvent.EVT_LOGIN_SUCCESS, () => this.onSignedIn(), this);
    eventCenter.on(DataBeanEvent.EVT_WISH_GRANTED, ({ asked }) => this.onWishGranted(asked), this);
    eventCenter.on(
      SocketBeanEvent.EVT_CONNECT_SUCCESS,
      () => {
        this.isElsewhere = false;
      },
      this,
    );
    eventCenter.on(
      BroadcastBeanEvent.EVT_CLI_TRANSMIT_MULTICAST,
      (message) => this.send(CLI_TRANSMIT_MULTICAST, message),
      this,
    );
    eventCenter.on(
      BroadcastBeanEvent.EVT_CLI_TRANSMIT_BROADCAST,
      (message) => this.send(CLI_TRANSMIT_BROADCAST, message),
      this,
    );
  }

  private login(user: { uid: number; loginKey: string }): void {
    if (!this.isElsewhere) this.send(CLI_LOGIN_BROADCAST, { ...user, processKey: g.gameAppProcessKey || 0 });
  }

  private onJoined(): void {
    g.eventCenter.emit(BroadcastBeanEvent.EVT_SVR_LOGIN_SUCCESS);
    this.listensSince = askNow();
    if (clock.now() > this.freshUntil) this.catchUp();
    this.freshUntil = 0;
  }

  private onWishGranted(asked: number): void {
    this.freshUntil = 0;
    if (asked < this.listensSince) this.catchUp();
  }

  private catchUp(): void {
    const now = clock.now();
    if (now <= this.catchesUpAt) return;
    this.catchesUpAt = now + randomInt(1, SPREAD);
    laterForHim(this.catchesUpAt - now, missNews);
  }

  private onSignedIn(): void {
    this.freshUntil = clock.now() + SOON;
  }

  private logout(): void {
    this.seenPrizes.clear();
    this.catchesUpAt = 0;
    this.send(CLI_LOGOUT_BROADCAST, {});
  }

  /** False for packets that are none of the broadcast server's. */
  onPacketReceived(command: number, body: Uint8Array): boolean {
    const answer = this.answers[command];
    answer?.(body);
    return answer !== undefined;
  }

  private readonly answers: Record<number, (body: Uint8Array) => void> = {
    [SVR_LOGIN_BROADCAST_SUCCESS.command]: () => this.onJoined(),
    [SVR_LOGIN_BROADCAST_FAIL.command]: (body) =>
      g.eventCenter.emit(BroadcastBeanEvent.EVT_SVR_LOGIN_FAIL, SVR_LOGIN_BROADCAST_FAIL.readAnyway(body).record),
    [SVR_LOGOUT_BROADCAST_SUCCESS.command]: (body) => {
      const { record } = SVR_LOGOUT_BROADCAST_SUCCESS.readAnyway(body);
      this.isElsewhere = record.errorCode === ErrorCode.LOGOUT_DUPLICATED;
      g.eventCenter.emit(BroadcastBeanEvent.EVT_SVR_LOGOUT_SUCCESS, record);
    },
    [SVR_SYSTEM_MULTICAST.command]: (body) => {
      hearNews();
      this.dispatch(this.pushes.multicasts, SVR_SYSTEM_MULTICAST.readAnyway(body).record.message);
    },
    [SVR_SYSTEM_BROADCAST.command]: (body) =>
      this.dispatch(this.pushes.broadcasts, SVR_SYSTEM_BROADCAST.readAnyway(body).record.message),
  };

  private dispatch(table: PushTable, text: string): void {
    const { type, serial, ...push } = readPush(jsonParse(text));
    if (type === undefined || this.seenPrizes.has(serial)) return;
    if (serial !== undefined) this.seenPrizes.add(serial);
    table[type]?.({ type, ...push });
  }
}
