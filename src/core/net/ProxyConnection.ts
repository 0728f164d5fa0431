import { host, type Socket, type SocketEvents } from '../../platform/host';
import { CLI_HEART_BEAT, framePacket } from '../../protocol';
import { clock, type TimerId } from '../../shared/clock';
import { g } from '../context';
import type { ServerAddress } from '../records';
import { isUsable } from './serverAddress';

const WAVE_PERIOD = 2000;
const ATTEMPT_PATIENCE = 10_000;
const HEARTBEAT_PERIOD = 5000;
const UNANSWERED_LIMIT = 2;
const RECONNECT_DELAY = 3000;

export interface ProxyListener {
  onConnected(): void;
  onLost(reason: LossReason): void;
  onFrame(frame: Uint8Array): void;
  /** The last heartbeat is still without an answer. */
  onDelayed(): void;
}

export type LossReason = 'closed' | 'error' | 'silence' | 'dropped';

/**
 * The app's one connection to a proxy, from sign-in to sign-out.
 *
 *              start                     a socket opens
 *     idle ─────────────► connecting ─────────────────────► connected
 *       ▲                  ▲   │  ▲                             │
 *       │ stop             │   └──┘ every 2 s: more sockets     │ closed, error, three heartbeats
 *       └── from anywhere  │                                    │ without any answer, drop
 *                          └──────────── waiting ◄──────────────┘
 *                               after 3 s
 *
 * All proxies are tried at once and the first that opens wins. Each state but idle has one timer: the next wave of
 * attempts (2 s), the heartbeat (5 s), the way back (3 s). A socket that lost, or was given up, is deaf from then on:
 * nothing it still reports can touch the connection that followed it. What runs over the connection is the business of
 * `SocketBean`; it has the fourth timer, which looks after the broadcast link.
 */
export class ProxyConnection {
  private state: 'idle' | 'connecting' | 'connected' | 'waiting' = 'idle';
  private timer?: TimerId;
  private socket?: Socket;
  /** Sockets still opening, with the time they were made. */
  private readonly attempts = new Map<Socket, number>();
  private proxies: readonly ServerAddress[] = [];
  private alternatives: readonly ServerAddress[] = [];
  private wave = 0;
  /** Heartbeats sent since the last frame came in. */
  private unanswered = 0;

  constructor(private readonly listener: ProxyListener) {}

  get isConnected(): boolean {
    return this.state === 'connected' && this.socket!.isOpen;
  }

  /** `alternatives` are tried in turn with the proxies when none of them answers. */
  start(proxies: readonly ServerAddress[], alternatives: readonly ServerAddress[]): void {
    this.stop();
    this.proxies = proxies.filter(isUsable);
    this.alternatives = alternatives.filter(isUsable);
    if (this.proxies.length + this.alternatives.length > 0) this.connect();
    else g.warn('no proxy to connect to:', proxies);
  }

  stop(): void {
    const wasConnected = this.state === 'connected';
    this.enter('idle');
    this.abandonSockets();
    if (wasConnected) this.listener.onLost('dropped');
  }

  /** Gives up an open connection that can't be trusted any more; a new one follows. */
  drop(): void {
    this.lose('dropped');
  }

  send(frame: Uint8Array): boolean {
    if (!this.isConnected) return false;
    this.socket!.send(frame);
    return true;
  }

  private connect(): void {
    this.enter(
      'connecting',
      clock.every(WAVE_PERIOD, () => this.startWave()),
    );
    this.wave = 0;
    this.startWave();
  }

  private startWave(): void {
    for (const [socket, since] of this.attempts) {
      if (clock.now() - since >= ATTEMPT_PATIENCE) this.giveUp(socket);
    }
    const isOtherTurn = this.wave++ % 2 === 1;
    const list = isOtherTurn && this.alternatives.length > 0 ? this.alternatives : this.proxies;
    for (const address of list) this.attempt(address);
  }

  private attempt(address: ServerAddress): void {
    const socket = host.socket(`${address.host}:${address.port}`, {
      ...DEAF,
      onOpen: () => this.win(socket),
      onClose: () => this.attempts.delete(socket),
    });
    this.attempts.set(socket, clock.now());
  }

  private win(socket: Socket): void {
    this.attempts.delete(socket);
    this.abandonSockets();
    this.socket = socket;
    socket.events = {
      ...DEAF,
      onMessage: (frame) => this.receive(frame),
      onError: () => this.lose('error'),
      onClose: () => this.lose('closed'),
    };
    this.unanswered = 0;
    this.enter(
      'connected',
      clock.every(HEARTBEAT_PERIOD, () => this.beat()),
    );
    this.listener.onConnected();
  }

  private receive(frame: Uint8Array): void {
    this.unanswered = 0;
    this.listener.onFrame(frame);
  }

  private beat(): void {
    if (this.unanswered > 0) this.listener.onDelayed();
    if (this.unanswered >= UNANSWERED_LIMIT) this.lose('silence');
    else this.sendHeartbeat();
  }

  private sendHeartbeat(): void {
    const body = CLI_HEART_BEAT.write({ sequence: this.unanswered++, time: clock.now() });
    this.send(framePacket(CLI_HEART_BEAT, body));
  }

  private lose(reason: LossReason): void {
    if (this.state !== 'connected') return;
    this.enter(
      'waiting',
      clock.after(RECONNECT_DELAY, () => this.connect()),
    );
    this.abandonSockets();
    this.listener.onLost(reason);
  }

  private enter(state: typeof this.state, timer?: TimerId): void {
    clock.clear(this.timer);
    this.state = state;
    this.timer = timer;
  }

  private abandonSockets(): void {
    for (const socket of this.attempts.keys()) this.giveUp(socket);
    if (this.socket) this.giveUp(this.socket);
    this.socket = undefined;
  }

  private giveUp(socket: Socket): void {
    this.attempts.delete(socket);
    socket.events = DEAF;
    socket.close();
  }
}

const DEAF: SocketEvents = {
  onOpen() {},
  onMessage() {},
  onError() {},
  onClose() {},
};
