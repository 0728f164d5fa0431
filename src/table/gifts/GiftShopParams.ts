/** Who gets what is bought in the gift shop; without a receiver it is for oneself. */
export interface GiftShopParams {
  /** The own seat, 0-based; absent outside a table. */
  seatId?: number;
  dstSeatId?: number;
  dstUid?: number[];
  /** The shelf it opens on. */
  type?: 'gift' | 'prop';
}
