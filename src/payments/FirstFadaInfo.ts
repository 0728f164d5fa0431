/** The pack for a first top-up. */
export class FirstFadaInfo {
  init(): void {}
}

declare module '../core/context' {
  interface Context {
    firstFadaInfo: FirstFadaInfo;
  }
}
