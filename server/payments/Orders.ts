import type { Clock } from '../../src/shared/clock';
import { type Random, randomInt } from '../../src/shared/random';
import type { Accounts } from '../accounts/Accounts';
import { drawKey } from '../accounts/drawKey';
import { chipsOf, type TopUp } from '../content/topUps';
import type { Account, PushService } from '../contract';

export interface Order {
  /** Finds the order on the payment page. */
  key: string;
  player: Account;
  item: TopUp;
  status: 'open' | 'paid' | 'cancelled';
  paidAt: number;
}

interface Needs {
  accounts: Accounts;
  pushes: PushService;
  clock: Clock;
  random: Random;
}

const CODE_LENGTH = 12;

/** Numbers of the messages that tell a player of his purchase. */
const Push = { DELIVERED: 9, NEW_IN_HISTORY: 41, FIRST_TOP_UP_USED: 45 } as const;

/** Every purchase from the moment somebody wants to pay. However often the payment is reported, it delivers once. */
export class Orders {
  private readonly orders = new Map<string, Order>();
  private readonly watchers: ((order: Order) => void)[] = [];
  private readonly limits: ((player: Account, item: TopUp) => boolean)[] = [];

  constructor(private readonly needs: Needs) {}

  /** Who asks again, because the answer was lost or the page closed, goes on with the order he has. */
  open(player: Account, item: TopUp): Order {
    const waiting = this.of(player).find((order) => order.status === 'open' && order.item === item);
    if (waiting) return waiting;
    const order: Order = { key: this.drawKey(item), player, item, status: 'open', paidAt: 0 };
    this.orders.set(order.key, order);
    return order;
  }

  /** For what isn't sold to everybody at any time. What has been ordered in time can be paid later. */
  limitSales(mayBuy: (player: Account, item: TopUp) => boolean): void {
    this.limits.push(mayBuy);
  }

  isForSale(player: Account, item: TopUp): boolean {
    return this.limits.every((mayBuy) => mayBuy(player, item));
  }

  find(key: string): Order | undefined {
    return this.orders.get(key);
  }

  pay(order: Order): void {
    if (order.status !== 'open') return;
    const isFirst = !this.hasPaid(order.player);
    order.status = 'paid';
    order.paidAt = this.needs.clock.now();
    this.deliver(order, isFirst);
    for (const watch of this.watchers) watch(order);
  }

  /** For what players get on top of what they bought. */
  watchPayments(watch: (order: Order) => void): void {
    this.watchers.push(watch);
  }

  cancel(order: Order): void {
    if (order.status === 'open') order.status = 'cancelled';
  }

  /** What has been ordered of these can't be paid any more. */
  withdraw(player: Account, items: readonly TopUp[]): void {
    for (const order of this.of(player)) if (items.includes(order.item)) this.cancel(order);
  }

  hasPaid(player: Account): boolean {
    return this.paidBy(player).length > 0;
  }

  /** The newest first. */
  paidBy(player: Account): Order[] {
    return this.of(player)
      .filter(({ status }) => status === 'paid')
      .reverse();
  }

  /** What is paid at a cash machine has a key that can be typed. */
  private drawKey({ channel }: TopUp): string {
    const { random } = this.needs;
    if (!channel.startsWith('bluepay')) return drawKey(random);
    return Array.from({ length: CODE_LENGTH }, () => randomInt(0, 9, random)).join('');
  }

  private deliver({ player, item }: Order, isFirst: boolean): void {
    const { accounts, pushes } = this.needs;
    accounts.grant(player, { chips: chipsOf(item), ...item.extras });
    pushes.toUser(player.uid, Push.DELIVERED, {});
    pushes.toUser(player.uid, Push.NEW_IN_HISTORY, {});
    if (isFirst) pushes.toUser(player.uid, Push.FIRST_TOP_UP_USED, { prize: { chips: chipsOf(item), ...item.extras } });
  }

  private of(player: Account): Order[] {
    return [...this.orders.values()].filter((order) => order.player === player);
  }
}
