export interface TopUp {
  paymentId: number;
  goodsId: string;
  channel: string;
  price: number;
  currency: string;
  chips: number;
  name: string;
  /** Percent on top. */
  more: number;
}

const product = (paymentId: number, price: number, chips: number, more: number): TopUp => ({
  paymentId,
  goodsId: `chips_${paymentId}`,
  channel: 'GooglePlay',
  price,
  currency: 'IDR',
  chips,
  name: `${chips / 1_000_000}M Chip`,
  more,
});

/** Chips for money. This operator takes none: the list lets the shop be seen. */
export const TOP_UPS: readonly TopUp[] = [
  product(1, 15_000, 10_000_000, 0),
  product(2, 29_000, 22_000_000, 5),
  product(3, 75_000, 60_000_000, 10),
  product(4, 149_000, 130_000_000, 15),
  product(5, 299_000, 280_000_000, 20),
  product(6, 749_000, 800_000_000, 30),
];
