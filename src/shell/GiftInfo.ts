export interface Gift {
  giftId: number;
  /** Path on the content server; empty for none. */
  icon: string;
}

/** The catalogue of gifts and props that the operator sells. */
export class GiftInfo {
  GIFT: Record<number, Gift> = {};

  init(): void {
    this.GIFT = {};
  }
}

declare module '../core/context' {
  interface Context {
    giftInfo: GiftInfo;
  }
}
