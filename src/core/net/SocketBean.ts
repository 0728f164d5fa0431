/*
 * Carries packets between the app and the servers behind the proxy. Once the connection stands, an
 * event tells the app, which asks for links by events of its own; the proxy's answer is matched to
 * its request by hash and gives the link the id that outgoing packet heads carry. Incoming frames
 * go first to the proxy's own handling, then to the broadcast service, then to a game's codec. A
 * lost connection takes both links with it, and they have to be asked for again.
 */
import {
  CLI_SET_GAME_ID,
  framePacket,
  type GameId,
  MAX_WS_PACK_LENGTH,
  openFrame,
  type Packet,
  type PacketHead,
  SVR_BACKEND_CLOSE,
  SVR_CONNECT_BACKEND_FAIL,
  SVR_CONNECT_BACKEND_SUCCESS,
  SVR_HEART_BEAT,
} from '../../protocol';
import { clock, type TimerId } from '../../shared/clock';
import { randomInt } from '../../shared/random';
import { g } from '../context';
import { LobbyBeanEvent, SocketBeanEvent } from '../events';
import { type GameKey, games } from '../games';
import type { ServerAddress } from '../records';
import { BackendLink } from './BackendLink';
import { BroadcastService, type PushTables } from './BroadcastService';
import type { GameCodec } from './GameCodec';
import { type LossReason, ProxyConnection, type ProxyListener } from './ProxyConnection';

declare module '../context' {
  interface Context {
    socketBean: SocketBean;
    proxy: { connected: boolean };
  }
}

const LINK_CHECK_PERIOD = 10_000;
const NO_ANSWER = 99_999;
const HIGHEST_HASH = 2 ** 31 - 1;

/**
 * Everything that travels over the proxy connection: the link to the broadcast server, the one to the current table's
 * server, and the packets on them. `GameApp` decides when a connection is wanted and which links.
 */
export class SocketBean implements ProxyListener {
  private readonly connection = new ProxyConnection(this);
  private readonly gameLink = new BackendLink((frame) => this.send(frame));
  private readonly broadcastLink = new BackendLink((frame) => this.send(frame));
  /**
   * Set by init, which has to run before connect: incoming frames and the connected flag in
   * g.proxy rely on what it creates.
   */
  private broadcast!: BroadcastService;
  private readonly codecs = new Map<GameId, GameCodec>();
  private linkCheck?: TimerId;

  init(codecs: readonly GameCodec[], pushes: PushTables): void {
    g.proxy = { connected: false };
    for (const codec of codecs) {
      // Kept by numeric id because incoming packet heads name the game that way.
      this.codecs.set(games[codec.game].id, codec);
      codec.init();
    }
    const { eventCenter } = g;
    eventCenter.on(SocketBeanEvent.EVT_DISCONNECT, () => this.connection.drop(), this);
    eventCenter.on(SocketBeanEvent.EVT_CONNECT_GAME, (address) => this.request(this.gameLink, address), this);
    eventCenter.on(SocketBeanEvent.EVT_CONNECT_BROADCAST, (address) => this.request(this.broadcastLink, address), this);
    // Also cancels a request still under way: closing clears the hash, so a late success no longer
    // matches.
    eventCenter.on(SocketBeanEvent.EVT_CLOSE_GAME, () => this.gameLink.close(), this);
    eventCenter.on(
      SocketBeanEvent.EVT_CLOSE_BROADCAST,
      () => this.broadcastLink.isOpen && this.broadcastLink.close(),
      this,
    );
    this.broadcast = new BroadcastService((packet, record) => this.sendToBroadcast(packet, record), pushes);
    this.broadcast.init();
  }

  /** Until `disconnect` there will be a connection whenever one can be had. */
  connect(proxies: readonly ServerAddress[], alternatives: readonly ServerAddress[]): void {
    this.connection.start(proxies, alternatives);
  }

  disconnect(): void {
    this.connection.stop();
  }

  isConnected(): boolean {
    return this.connection.isConnected;
  }

  /** There is a line to the current table's server. */
  get hasGameLink(): boolean {
    // The socket may already be shut before its close event has made the links forget their ids,
    // so both are checked.
    return this.connection.isConnected && this.gameLink.isOpen;
  }

  /** From now on only this game's codec answers the requests that all tables share. */
  setCurGame(game: GameKey): void {
    // The current codec is silenced as well, so choosing the same game again doesn't leave it
    // listening twice.
    for (const codec of this.codecs.values()) codec.removeEvent();
    this.codecs.get(games[game].id)?.init();
  }

  /** Goes before every table login. */
  requestSetGameID(gameId: GameId): void {
    this.send(framePacket({ command: CLI_SET_GAME_ID.command, link: this.gameLink.id, gameId }));
  }

  sendToGame<Written>(gameId: GameId, packet: Packet<unknown, Written>, record: Written): void {
    this.send(framePacket({ command: packet.command, link: this.gameLink.id, gameId }, packet.write(record)));
  }

  private sendToBroadcast<Written>(packet: Packet<unknown, Written>, record: Written): void {
    this.send(framePacket({ command: packet.command, link: this.broadcastLink.id }, packet.write(record)));
  }

  /**
   * Nothing is queued: a frame that is too long or finds no open connection is logged and lost.
   */
  private send(frame: Uint8Array): void {
    if (frame.length > MAX_WS_PACK_LENGTH) g.error(`[SocketBean send] a packet of ${frame.length} bytes is too long`);
    else if (!this.connection.send(frame)) g.error('[SocketBean send] error ws is closed');
  }

  onConnected(): void {
    // The flag and the timer are set before the event, since its listeners may ask for links at
    // once.
    g.proxy.connected = true;
    this.linkCheck = clock.every(LINK_CHECK_PERIOD, () => this.checkBroadcastLink());
    g.eventCenter.emit(SocketBeanEvent.EVT_CONNECT_SUCCESS);
  }

  onLost(reason: LossReason): void {
    g.proxy.connected = false;
    clock.clear(this.linkCheck);
    // Both links are forgotten before any event goes out, so listeners already find them closed.
    // EVT_CLOSED comes last and for every reason; only an error or silence has an event of its own
    // before it.
    this.gameLink.forget();
    this.broadcastLink.forget();
    if (reason === 'error') g.eventCenter.emit(SocketBeanEvent.EVT_CONNECT_FAILURE);
    if (reason === 'silence') g.eventCenter.emit(SocketBeanEvent.EVT_CHECK_HEART_BEAT_FAILED);
    g.eventCenter.emit(SocketBeanEvent.EVT_CLOSED);
  }

  onDelayed(): void {
    g.eventCenter.emit(LobbyBeanEvent.UPDATA_NETWORK_DELAY, NO_ANSWER);
  }

  onFrame(frame: Uint8Array): void {
    const opened = openFrame(frame);
    if (!opened) return;
    const { head, body } = opened;
    if (this.answer(head, body) || this.broadcast.onPacketReceived(head.cmdCode, body)) return;
    const { id, closedId } = this.gameLink;
    // Late packets of the previous table must not reach the new one. With link 7 closed and 9
    // open, a packet on 7 is dropped. If the proxy gives out 7 again, it equals the current id and
    // passes.
    if (head.link !== id && head.link === closedId) return;
    this.codecs.get(head.gameFlag as GameId)?.onPacketReceived(head.cmdCode, body);
  }

  /** The proxy's own packets. */
  private answer(head: PacketHead, body: Uint8Array): boolean {
    // A known command counts as handled even when its body can't be read, so it never falls
    // through to the broadcast service or a codec.
    switch (head.cmdCode) {
      case SVR_HEART_BEAT.command: {
        const { record } = SVR_HEART_BEAT.read(body);
        // The time in the reply is taken as that of our heartbeat: sent at 1000 and back at 1120
        // gives a delay of 120.
        if (record) g.eventCenter.emit(LobbyBeanEvent.UPDATA_NETWORK_DELAY, clock.now() - record.time);
        return true;
      }
      case SVR_CONNECT_BACKEND_SUCCESS.command: {
        const { record } = SVR_CONNECT_BACKEND_SUCCESS.read(body);
        if (record) this.onLinkOpen(record.link, record.hash);
        return true;
      }
      case SVR_CONNECT_BACKEND_FAIL.command: {
        const { record } = SVR_CONNECT_BACKEND_FAIL.read(body);
        if (record) this.onLinkRefused(record.hash);
        return true;
      }
      case SVR_BACKEND_CLOSE.command:
        this.onLinkClosed(head.link);
        return true;
      default:
        return false;
    }
  }

  private request(link: BackendLink, address: ServerAddress): void {
    let hash: number;
    // Answers are told apart by hash alone, so both links must never wait for the same one.
    // Drawing starts at 1 because 0 means that nothing was asked.
    do hash = randomInt(1, HIGHEST_HASH);
    while (this.gameLink.isAsking(hash) || this.broadcastLink.isAsking(hash));
    link.request(address, hash);
  }

  private onLinkOpen(id: number, hash: number): void {
    // A hash that fits neither link belongs to a request since replaced or given up, and its
    // answer is ignored.
    if (this.gameLink.isAsking(hash)) {
      this.gameLink.id = id;
      g.eventCenter.emit(SocketBeanEvent.EVT_CONNECT_GAME_SUCCESS);
    } else if (this.broadcastLink.isAsking(hash)) {
      this.broadcastLink.id = id;
      g.eventCenter.emit(SocketBeanEvent.EVT_CONNECT_BROADCAST_SUCCESS);
    }
  }

  /** A refused broadcast link is asked for again by the link check. */
  private onLinkRefused(hash: number): void {
    if (this.gameLink.isAsking(hash)) {
      this.gameLink.forget();
      g.eventCenter.emit(SocketBeanEvent.EVT_CONNECT_BACKEND_FAILED);
    } else if (this.broadcastLink.isAsking(hash)) {
      this.broadcastLink.forget();
    }
  }

  private onLinkClosed(id: number): void {
    // A link that isn't open has id 0 too; without this line a close for 0 would be taken for the
    // end of a table's link.
    if (id === 0) return;
    if (id === this.gameLink.id) {
      this.gameLink.forget();
      g.eventCenter.emit(SocketBeanEvent.EVT_BACKEND_CLOSE);
    } else if (id === this.broadcastLink.id) {
      // Forgetting keeps the time of the request, which the next check needs. It counts from
      // asking, not from opening: a link asked for 3 s ago waits for the link check, one asked for
      // a minute ago is reported at once.
      this.broadcastLink.forget();
      // behind a proxy that answers for a dead server it would go on so without a pause; the link check takes its time
      if (!this.broadcastLink.isYoung(LINK_CHECK_PERIOD)) g.eventCenter.emit(LobbyBeanEvent.EVT_BROADCAST_INFO_UPDATE);
    }
  }

  private checkBroadcastLink(): void {
    // A request gets 10 s to be answered before it counts as lost; a refused one has no hash left
    // and is renewed at the next check. The event only reports the need: the link is requested
    // when EVT_CONNECT_BROADCAST brings an address.
    if (this.broadcastLink.isOpen || this.broadcastLink.isAwaited(LINK_CHECK_PERIOD)) return;
    g.eventCenter.emit(LobbyBeanEvent.EVT_BROADCAST_INFO_UPDATE);
  }
}
