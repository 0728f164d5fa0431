/** The lucky top-up draw. */
export class LuckyFadaInfo {
  init(): void {}
}

declare module '../core/context' {
  interface Context {
    luckyFadaInfo: LuckyFadaInfo;
  }
}
