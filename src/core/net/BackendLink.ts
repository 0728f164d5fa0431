import { CLI_CLOSE_BACKEND, CLI_CONNECT_BACKEND, framePacket } from '../../protocol';
import { clock } from '../../shared/clock';
import type { ServerAddress } from '../records';
import { isUsable } from './serverAddress';

/**
 * A link through the proxy to one server behind it.
 *
 *     closed ── request ──► asked ── answer with our hash ──► open ── closed by either side ──► closed
 *
 * The hash tells the answers of several requests apart: a newer request makes the answer to an older one meaningless.
 */
export class BackendLink {
  /** As packet heads name it; 0 unless the link is open. */
  id = 0;
  /** Of the one that was closed last: its last words belong to nobody. */
  closedId?: number;
  private hash = 0;
  private askedAt = 0;

  constructor(private readonly send: (frame: Uint8Array) => void) {}

  get isOpen(): boolean {
    return this.id !== 0;
  }

  isAwaited(patience: number): boolean {
    return this.hash !== 0 && !this.isOpen && this.isYoung(patience);
  }

  /** It was asked for no longer ago than that. */
  isYoung(ms: number): boolean {
    return clock.now() - this.askedAt < ms;
  }

  request(address: ServerAddress, hash: number): void {
    this.forget();
    if (!isUsable(address)) return;
    this.hash = hash;
    this.askedAt = clock.now();
    this.send(framePacket(CLI_CONNECT_BACKEND, CLI_CONNECT_BACKEND.write({ ...address, hash })));
  }

  isAsking(hash: number): boolean {
    return this.hash !== 0 && this.hash === hash;
  }

  close(): void {
    this.send(framePacket({ command: CLI_CLOSE_BACKEND.command, link: this.id }));
    this.forget();
  }

  /** The link is gone without our doing. */
  forget(): void {
    this.closedId = this.id || this.closedId;
    this.id = 0;
    this.hash = 0;
  }
}
