/** The leaderboards. */
export class RankInfo {
  init(): void {}
}

declare module '../core/context' {
  interface Context {
    rankInfo: RankInfo;
  }
}
