/** The magic emoji that players throw at each other. */
export class MagicInfo {
  init(): void {}
}

declare module '../core/context' {
  interface Context {
    magicInfo: MagicInfo;
  }
}
