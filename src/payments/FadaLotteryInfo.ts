/** The spin that comes with a top-up. */
export class FadaLotteryInfo {
  init(): void {}
}

declare module '../core/context' {
  interface Context {
    fadaLotteryInfo: FadaLotteryInfo;
  }
}
