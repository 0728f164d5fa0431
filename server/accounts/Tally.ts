import type { Account, Deed } from '../contract';
import type { Orders } from '../payments/Orders';
import type { Accounts } from './Accounts';
import { PerPeriod } from './PerPeriod';

interface Needs {
  accounts: Accounts;
  orders: Orders;
}

type Watcher = (player: Account) => void;

/** Counts what players do within a day, a week or a month: whatever is given for playing is counted here. */
export class Tally {
  private readonly counts: PerPeriod<Map<string, number>>;
  private readonly watchers: Watcher[] = [];

  constructor({ accounts, orders }: Needs, period: () => number) {
    this.counts = new PerPeriod(period, () => new Map());
    accounts.watchHands((player, { gameType, hasWon }) => {
      if (player.isBot) return;
      this.note(player, ['hands', keyOf('hands', gameType), ...(hasWon ? ['wins', keyOf('wins', gameType)] : [])]);
    });
    orders.watchPayments(({ player }) => this.note(player, ['payments']));
  }

  /** At one game, or at all of them. */
  count(player: { uid: number }, deed: Deed, gameType?: string): number {
    return this.counts.of(player).get(gameType ? keyOf(deed, gameType) : deed) ?? 0;
  }

  /** After everything that was counted. */
  watch(watcher: Watcher): void {
    this.watchers.push(watcher);
  }

  private note(player: Account, keys: string[]): void {
    const counts = this.counts.of(player);
    for (const key of keys) counts.set(key, (counts.get(key) ?? 0) + 1);
    for (const watch of this.watchers) watch(player);
  }
}

const keyOf = (deed: Deed, gameType: string) => `${deed} ${gameType}`;
