/** The players who stand around a hundred-player table. */
export class HundredInfo {
  init(): void {}
}

declare module '../core/context' {
  interface Context {
    hundredInfo: HundredInfo;
  }
}
