/*
 * Carries many links over one client socket. A frame is opened and goes either to the proxy's own
 * commands or, by its link number, to the session of a service; what services send is framed with
 * that number on the way back. An entry in `links` means that the link is open: sending and
 * closing look there first, so a repeated close does nothing. A timer runs from construction on,
 * and `closed` has to be called to stop it and to tell the sessions.
 */
import {
  CLI_CLOSE_BACKEND,
  CLI_CONNECT_BACKEND,
  CLI_HEART_BEAT,
  CLI_SET_GAME_ID,
  framePacket,
  openFrame,
  SVR_BACKEND_CLOSE,
  SVR_CONNECT_BACKEND_FAIL,
  SVR_CONNECT_BACKEND_SUCCESS,
  SVR_HEART_BEAT,
} from '../../src/protocol';
import { ErrorCode } from '../../src/protocol/errorCode';
import type { Clock, TimerId } from '../../src/shared/clock';
import type { BackendSession } from '../contract';
import type { Destination, Network } from '../Network';

/** The operator's end of a client's socket. */
export interface ClientSocket {
  send(bytes: Uint8Array): void;
  close(): void;
}

export interface SocketReceiver {
  receive(frame: Uint8Array): void;
  /** The socket is gone. */
  closed(): void;
}

interface Link {
  session: BackendSession;
  gameId: number;
}

/**
 * Numbers run from 1 to this. 0 can't be given out: `openLink` would take it for no free link.
 */
const LAST_LINK = 255;
/**
 * In milliseconds, and longer than the minute between two signs of life from an app in the
 * background.
 */
const SILENCE = 90_000;

/** One socket of a client: answers its heartbeats and carries its links to the services behind the proxy. */
export class ProxyClient implements SocketReceiver {
  private readonly links = new Map<number, Link>();
  private lastLink = 0;

  private heardAt: number;
  private readonly watch: TimerId;

  constructor(
    private readonly socket: ClientSocket,
    private readonly network: Network,
    private readonly clock: Clock,
  ) {
    this.heardAt = clock.now();
    // Checked every 45 seconds, so a silent client is given up between 90 and 135 seconds after
    // its last frame.
    this.watch = clock.every(SILENCE / 2, () => this.giveUpIfSilent());
  }

  receive(frame: Uint8Array): void {
    // Set before the frame is opened: even bytes that are no packet show that somebody is there.
    this.heardAt = this.clock.now();
    const opened = openFrame(frame);
    if (!opened) return;
    const { head, body } = opened;
    // Own commands come first, whatever link they name, so services never receive these codes.
    const handle = this.ownCommands[head.cmdCode];
    if (handle) handle(body, head.link);
    else this.links.get(head.link)?.session.receive(head.cmdCode, body);
  }

  closed(): void {
    this.clock.clear(this.watch);
    for (const link of [...this.links.keys()]) this.closeLink(link);
  }

  /** Phones vanish without a word; apps in the background still speak once a minute. */
  private giveUpIfSilent(): void {
    if (this.clock.now() - this.heardAt < SILENCE) return;
    // Sessions are told without waiting for the socket to report its end. If it does so later, no
    // links are left to close twice.
    this.closed();
    this.socket.close();
  }

  /**
   * A body that can't be read gives no record and is passed over without an answer.
   */
  private readonly ownCommands: Record<number, (body: Uint8Array, link: number) => void> = {
    [CLI_HEART_BEAT.command]: (body) => {
      const { record } = CLI_HEART_BEAT.read(body);
      if (record) this.socket.send(framePacket(SVR_HEART_BEAT, SVR_HEART_BEAT.write(record)));
    },
    [CLI_CONNECT_BACKEND.command]: (body) => {
      const { record } = CLI_CONNECT_BACKEND.read(body);
      if (record) this.openLink(record);
    },
    [CLI_CLOSE_BACKEND.command]: (_, link) => this.closeLink(link),
    // A link's game is known from the address it leads to.
    [CLI_SET_GAME_ID.command]: () => {},
  };

  private openLink({ host, port, hash }: { host: string; port: number; hash: number }): void {
    const destination = this.network.find(host, port);
    const link = this.freeLink();
    if (!destination || !link) {
      // With an unknown address and no free number, the address is the reason given.
      const reason = destination ? ErrorCode.ERR_FULL : ErrorCode.ERR_NOT_FOUND;
      this.socket.send(framePacket(SVR_CONNECT_BACKEND_FAIL, SVR_CONNECT_BACKEND_FAIL.write({ reason, hash })));
      return;
    }
    // Sent before the service is connected, so the client knows the number before packets arrive
    // under it.
    this.socket.send(framePacket(SVR_CONNECT_BACKEND_SUCCESS, SVR_CONNECT_BACKEND_SUCCESS.write({ link, hash })));
    this.connect(link, destination);
  }

  private connect(link: number, { backend, gameId }: Destination): void {
    const heardAt = () => this.heardAt;
    const session = backend.connect({
      // A getter, so the service sees the latest time whenever it asks and not the one at
      // connecting.
      get heardAt() {
        return heardAt();
      },
      send: (command, body) => {
        if (this.links.has(link)) this.socket.send(framePacket({ command, link, gameId }, body));
      },
      close: () => {
        // The service ends the link itself, so its session isn't told. A second close finds no
        // entry and sends nothing.
        if (!this.links.delete(link)) return;
        this.socket.send(framePacket({ command: SVR_BACKEND_CLOSE.command, link, gameId }));
      },
    });
    this.links.set(link, { session, gameId });
  }

  private closeLink(link: number): void {
    const closing = this.links.get(link);
    // Removed before the session hears of it: should it call `close` in return, no notice goes to
    // the client.
    this.links.delete(link);
    closing?.session.closed();
  }

  /** Numbers go round, so that a late packet for a closed link doesn't reach the next one. */
  private freeLink(): number | undefined {
    for (let tries = 0; tries < LAST_LINK; tries++) {
      // Goes 1 to 255 and round again: 254 gives 255, and 255 gives 1. After 255 tries every
      // number has been looked at once.
      this.lastLink = (this.lastLink % LAST_LINK) + 1;
      if (!this.links.has(this.lastLink)) return this.lastLink;
    }
    return undefined;
  }
}
