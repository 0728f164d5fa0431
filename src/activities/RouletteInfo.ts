/** The lucky wheel. */
export class RouletteInfo {
  init(): void {}
}

declare module '../core/context' {
  interface Context {
    rouletteInfo: RouletteInfo;
  }
}
