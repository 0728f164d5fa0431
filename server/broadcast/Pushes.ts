import { SVR_SYSTEM_BROADCAST, SVR_SYSTEM_MULTICAST } from '../../src/protocol';
import type { BackendLink, PushService } from '../contract';

export interface Listener {
  link: BackendLink;
  /** Drawn by each start of the app: tells a reconnect from a second device. */
  processKey: number;
}

/** Tells players what changed while they weren't asking. */
export class Pushes implements PushService {
  private readonly listeners = new Map<number, Listener>();

  toUser(uid: number, type: number, members: Record<string, unknown>): void {
    const listener = this.listeners.get(uid);
    if (!listener) return;
    const message = JSON.stringify({ type, ...members });
    listener.link.send(SVR_SYSTEM_MULTICAST.command, SVR_SYSTEM_MULTICAST.write({ message }));
  }

  toAll(type: number, members: Record<string, unknown>): void {
    const body = SVR_SYSTEM_BROADCAST.write({ message: JSON.stringify({ type, ...members }) });
    for (const { link } of this.listeners.values()) link.send(SVR_SYSTEM_BROADCAST.command, body);
  }

  isListening(uid: number): boolean {
    return this.listeners.has(uid);
  }

  /** Answers with the listener whose place was taken. */
  join(uid: number, listener: Listener): Listener | undefined {
    const older = this.listeners.get(uid);
    this.listeners.set(uid, listener);
    return older;
  }

  leave(uid: number, link: BackendLink): void {
    if (this.listeners.get(uid)?.link === link) this.listeners.delete(uid);
  }
}
