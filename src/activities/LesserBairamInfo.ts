/** The holiday prop event. */
export class LesserBairamInfo {
  init(): void {}
}

declare module '../core/context' {
  interface Context {
    lesserBairamInfo: LesserBairamInfo;
  }
}
