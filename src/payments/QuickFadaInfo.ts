/** The quick top-up at a table. */
export class QuickFadaInfo {
  init(): void {}
}

declare module '../core/context' {
  interface Context {
    quickFadaInfo: QuickFadaInfo;
  }
}
