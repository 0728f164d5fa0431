/** The top-up offer that ends soon. */
export class FlashFadaInfo {
  init(): void {}
}

declare module '../core/context' {
  interface Context {
    flashFadaInfo: FlashFadaInfo;
  }
}
