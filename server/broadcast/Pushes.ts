import { SVR_SYSTEM_BROADCAST, SVR_SYSTEM_MULTICAST } from '../../src/protocol';
import type { BackendLink, PushService } from '../contract';

export interface Listener {
  link: BackendLink;
  /** Drawn by each start of the app: tells a reconnect from a second device. */
  processKey: number;
}

/** What somebody sees who is given something: a new level, a delivery, a helping hand, an invitation's reward. */
const PRIZES = new Set([3, 9, 15, 40, 45]);
const MOST_PRIZES = 20;

interface Prizes {
  loginKey: string;
  messages: string[];
}

/**
 * Tells players what changed while they weren't asking. Amounts are asked for by who comes back after a broken line. A
 * prize would be lost with it, so it is told again; its number tells the app whether it has been seen.
 */
export class Pushes implements PushService {
  private readonly listeners = new Map<number, Listener>();
  /** Of each player since he signed in. */
  private readonly prizes = new Map<number, Prizes>();
  private prizeCount = 0;

  toUser(uid: number, type: number, members: Record<string, unknown>): void {
    if (!PRIZES.has(type)) {
      this.send(uid, JSON.stringify({ type, ...members }));
      return;
    }
    const message = JSON.stringify({ type, ...members, serial: ++this.prizeCount });
    const prizes = this.prizes.get(uid);
    if (prizes) prizes.messages = [...prizes.messages, message].slice(-MOST_PRIZES);
    this.send(uid, message);
  }

  private send(uid: number, message: string): void {
    const link = this.listeners.get(uid)?.link;
    link?.send(SVR_SYSTEM_MULTICAST.command, SVR_SYSTEM_MULTICAST.write({ message }));
  }

  toAll(type: number, members: Record<string, unknown>): void {
    const body = SVR_SYSTEM_BROADCAST.write({ message: JSON.stringify({ type, ...members }) });
    for (const { link } of this.listeners.values()) link.send(SVR_SYSTEM_BROADCAST.command, body);
  }

  isListening(uid: number): boolean {
    return this.listeners.has(uid);
  }

  /** Answers with the listener whose place was taken. */
  join({ uid, loginKey }: { uid: number; loginKey: string }, listener: Listener): Listener | undefined {
    const older = this.listeners.get(uid);
    this.listeners.set(uid, listener);
    const prizes = this.prizes.get(uid);
    if (prizes?.loginKey === loginKey) for (const message of prizes.messages) this.send(uid, message);
    else this.prizes.set(uid, { loginKey, messages: [] });
    return older;
  }

  leave(uid: number, link: BackendLink): void {
    if (this.listeners.get(uid)?.link === link) this.listeners.delete(uid);
  }
}
