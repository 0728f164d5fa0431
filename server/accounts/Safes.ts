import type { Clock } from '../../src/shared/clock';
import { PerPlayer } from './PerPlayer';
import { isPassword, type KeptPassword, keepPassword } from './password';

export interface Transfer {
  dstUid: number;
  transferChips: number;
  /** Unix time in seconds. */
  time: number;
}

/** Chips that a player keeps apart from those he plays with. */
export interface Safe {
  chips: number;
  /** Newest first. */
  transfers: Transfer[];
}

interface Lock {
  password?: KeptPassword;
  wrongTries: number;
  closedUntil: number;
  /** The sign-in under which the password was given last. */
  openedUnder?: string;
}

interface Owner {
  uid: number;
  loginKey: string;
}

export type Opening = 'open' | 'wrong' | 'closed';

const TRIES = 5;
/** Milliseconds for which a safe stays shut after too many wrong passwords. */
export const CLOSED_FOR = 15 * 60_000;

/** Everybody's safe, and the lock on it. */
export class Safes {
  private readonly safes = new PerPlayer<Safe>(() => ({ chips: 0, transfers: [] }));
  private readonly locks = new PerPlayer<Lock>(() => ({ wrongTries: 0, closedUntil: 0 }));

  constructor(private readonly clock: Clock) {}

  of(owner: { uid: number }): Safe {
    return this.safes.of(owner);
  }

  hasPassword(owner: Owner): boolean {
    return this.locks.of(owner).password !== undefined;
  }

  tryOpen(owner: Owner, typed: string): Opening {
    const lock = this.locks.of(owner);
    if (this.clock.now() < lock.closedUntil) return 'closed';
    if (lock.password && !isPassword(typed, lock.password)) {
      // an empty one is no guess: the app asks so before it knows that there is a password
      if (typed) this.countWrongTry(lock);
      return 'wrong';
    }
    lock.wrongTries = 0;
    lock.openedUnder = owner.loginKey;
    return 'open';
  }

  /** Whether the password was given since this sign-in, for what is done without giving it again. */
  isOpen(owner: Owner): boolean {
    const { password, openedUnder } = this.locks.of(owner);
    return password === undefined || openedUnder === owner.loginKey;
  }

  /** Without a new one the safe has no password any more. */
  changePassword(owner: Owner, password?: string): void {
    this.locks.of(owner).password = password === undefined ? undefined : keepPassword(password);
  }

  private countWrongTry(lock: Lock): void {
    lock.wrongTries++;
    if (lock.wrongTries < TRIES) return;
    lock.wrongTries = 0;
    lock.closedUntil = this.clock.now() + CLOSED_FOR;
  }
}
