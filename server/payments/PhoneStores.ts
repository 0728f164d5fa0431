import type { Random } from '../../src/shared/random';
import { drawKey } from '../accounts/drawKey';
import { type TopUp, topUpByGoods } from '../content/topUps';
import type { Account } from '../contract';
import type { Orders } from './Orders';

interface Sale {
  item: TopUp;
  signature: string;
  /** The player's id, where the store was told. */
  buyer?: number;
  isDelivered: boolean;
}

/**
 * Plays the phones' own stores, too: they sell to pretended phones for money that nobody pays. So the operator knows a
 * real purchase from a made-up one, as others learn it by asking the store.
 */
export class PhoneStores {
  /** By the text that proves the purchase. */
  private readonly sales = new Map<string, Sale>();

  constructor(private readonly needs: { orders: Orders; random: Random }) {}

  /** The store's side: somebody has paid. */
  sell(goodsId: string, buyer?: number): { receipt: string; signature: string } | undefined {
    const item = topUpByGoods(goodsId);
    if (!item) return undefined;
    const { random } = this.needs;
    const receipt = JSON.stringify({ productId: goodsId, purchaseToken: drawKey(random) });
    const signature = drawKey(random);
    this.sales.set(receipt, { item, signature, buyer, isDelivered: false });
    return { receipt, signature };
  }

  /** The operator's side: gives out what was bought, once, and to nobody but the buyer. */
  deliver(player: Account, receipt: string, signature?: string): 'delivered' | 'known' | 'unknown' {
    const sale = this.sales.get(receipt);
    const isReal =
      sale && (signature ?? sale.signature) === sale.signature && (sale.buyer ?? player.uid) === player.uid;
    if (!isReal) return 'unknown';
    if (sale.isDelivered) return 'known';
    sale.isDelivered = true;
    const { orders } = this.needs;
    orders.pay(orders.open(player, sale.item));
    return 'delivered';
  }
}
