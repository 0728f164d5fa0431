/** The new-year prayer draw. */
export class HajraInfo {
  init(): void {}
}

declare module '../core/context' {
  interface Context {
    hajraInfo: HajraInfo;
  }
}
