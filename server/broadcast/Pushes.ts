import { SVR_LOGOUT_BROADCAST_SUCCESS, SVR_SYSTEM_BROADCAST, SVR_SYSTEM_MULTICAST } from '../../src/protocol';
import { ErrorCode } from '../../src/protocol/errorCode';
import type { Clock } from '../../src/shared/clock';
import type { BackendLink, PushService } from '../contract';

/** What somebody sees who is given something: a new level, a delivery, a helping hand, an invitation's reward. */
const PRIZES = new Set([3, 9, 15, 40, 45]);
/** Those of them that somebody has paid for. */
const DELIVERIES = new Set([9, 45]);
const MOST_PRIZES = 20;
/** Whoever has kept still for so long isn't there: his phone shows him something else. */
const AWAKE = 12_000;
/** Whoever leaves sooner hasn't read what he was told. */
const READING = 2000;

interface Prize {
  type: number;
  message: string;
  /** To whom it was told last, and when. */
  link?: BackendLink;
  toldAt: number;
}

interface Prizes {
  loginKey: string;
  told: Prize[];
}

/**
 * Tells players what changed while they weren't asking. Amounts are asked for by who comes back after a broken line. A
 * prize would be lost with it, so it is told again; its number tells the app whether it has been seen. What was paid for
 * while the game was closed, at a cash machine or in a bank's app, is told when its owner signs in the next time.
 */
export class Pushes implements PushService {
  /** Where each player listens. */
  private readonly links = new Map<number, BackendLink>();
  /** Of each player who has ever listened. */
  private readonly prizes = new Map<number, Prizes>();
  private prizeCount = 0;

  constructor(private readonly clock: Clock) {}

  toUser(uid: number, type: number, members: Record<string, unknown>): void {
    if (!PRIZES.has(type)) {
      this.send(uid, JSON.stringify({ type, ...members }));
      return;
    }
    const message = JSON.stringify({ type, ...members, serial: ++this.prizeCount });
    const prize = { type, message, toldAt: 0 };
    const prizes = this.prizes.get(uid);
    if (prizes) prizes.told = [...prizes.told, prize].slice(-MOST_PRIZES);
    this.tellPrize(uid, prize);
  }

  private tellPrize(uid: number, prize: Prize): void {
    prize.link = this.links.get(uid);
    prize.toldAt = this.clock.now();
    this.send(uid, prize.message);
  }

  private send(uid: number, message: string): void {
    this.links.get(uid)?.send(SVR_SYSTEM_MULTICAST.command, SVR_SYSTEM_MULTICAST.write({ message }));
  }

  toAll(type: number, members: Record<string, unknown>): void {
    const body = SVR_SYSTEM_BROADCAST.write({ message: JSON.stringify({ type, ...members }) });
    for (const link of this.links.values()) link.send(SVR_SYSTEM_BROADCAST.command, body);
  }

  isListening(uid: number): boolean {
    return this.links.has(uid);
  }

  join({ uid, loginKey }: { uid: number; loginKey: string }, link: BackendLink): void {
    this.links.set(uid, link);
    const known = this.prizes.get(uid);
    const isNew = known?.loginKey !== loginKey;
    const told = (known?.told ?? []).filter((prize) => !isNew || (DELIVERIES.has(prize.type) && !wasHeard(prize)));
    this.prizes.set(uid, { loginKey, told });
    for (const prize of told) this.tellPrize(uid, prize);
  }

  leave(uid: number, link: BackendLink): void {
    if (this.links.get(uid) !== link) return;
    this.links.delete(uid);
    const unread = this.prizes.get(uid)?.told.filter(({ toldAt }) => this.clock.now() - toldAt < READING) ?? [];
    for (const prize of unread) prize.link = undefined;
  }

  replace(uid: number): void {
    const link = this.links.get(uid);
    if (!link) return;
    this.links.delete(uid);
    sendLogout(link, ErrorCode.LOGOUT_DUPLICATED);
  }
}

export function sendLogout(link: BackendLink, errorCode: number): void {
  link.send(SVR_LOGOUT_BROADCAST_SUCCESS.command, SVR_LOGOUT_BROADCAST_SUCCESS.write({ errorCode }));
}

function wasHeard({ link, toldAt }: Prize): boolean {
  return link !== undefined && link.heardAt > toldAt - AWAKE;
}
