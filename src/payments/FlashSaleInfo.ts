/** The flash sale. */
export class FlashSaleInfo {
  init(): void {}
}

declare module '../core/context' {
  interface Context {
    flashSaleInfo: FlashSaleInfo;
  }
}
