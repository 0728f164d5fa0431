/** The snowball event. */
export class ChristmasInfo {
  init(): void {}
}

declare module '../core/context' {
  interface Context {
    christmasInfo: ChristmasInfo;
  }
}
