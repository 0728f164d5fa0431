/** The shop where tickets become goods. */
export class ExchangeShopInfo {
  init(): void {}
}

declare module '../core/context' {
  interface Context {
    exchangeShopInfo: ExchangeShopInfo;
  }
}
