import type { Account } from '../contract';
import type { Accounts } from './Accounts';
import { PerPlayer } from './PerPlayer';

const FIRST_CODE = 10_000_000;
const CODES = 90_000_000;
/** Has no factor in common with the number of codes: no two players get the same. */
const STRIDE = 48_271_307;

/** Who came to the game through whom. Everybody has a code of eight digits to hand on. */
export class Invitations {
  private readonly guests = new PerPlayer(() => ({ count: 0 }));
  private readonly invited = new Set<number>();
  private readonly watchers: ((host: Account) => void)[] = [];

  constructor(private readonly accounts: Accounts) {}

  codeOf({ uid }: { uid: number }): string {
    return String(FIRST_CODE + (((uid % CODES) * STRIDE) % CODES));
  }

  ownerOf(code: string): Account | undefined {
    return this.accounts.humans.find((player) => this.codeOf(player) === code);
  }

  countOf(host: { uid: number }): number {
    return this.guests.of(host).count;
  }

  /** Everybody is invited once. */
  isInvited({ uid }: { uid: number }): boolean {
    return this.invited.has(uid);
  }

  accept(guest: { uid: number }, host: Account): void {
    this.invited.add(guest.uid);
    this.guests.of(host).count++;
    for (const watch of this.watchers) watch(host);
  }

  /** Calls back when somebody has brought a friend. */
  watch(watcher: (host: Account) => void): void {
    this.watchers.push(watcher);
  }
}
