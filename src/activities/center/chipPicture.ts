/** From how many chips on a bigger heap is shown. */
const HEAPS = [5_000_000, 10_000_000, 20_000_000, 40_000_000];

export function chipPicture(chips: number): string {
  return `texture/package/payment/payment_chips_0${HEAPS.filter((least) => chips >= least).length + 1}`;
}
