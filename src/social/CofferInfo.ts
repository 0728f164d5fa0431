/** The safe box. */
export class CofferInfo {
  init(): void {}
}

declare module '../core/context' {
  interface Context {
    cofferInfo: CofferInfo;
  }
}
