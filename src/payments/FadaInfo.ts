/** Top-ups: the products, and the stores they are bought in. */
export class FadaInfo {
  init(): void {}

  /** After each sign-in: starts the store's billing where the build has one. */
  paySetting(): void {}

  /** After each sign-in: hands in receipts that the server hasn't confirmed. */
  checkAppStoreUnDeliver(): void {}

  /** At sign-out: what belongs to the last player is forgotten. */
  clear(): void {}
}

declare module '../core/context' {
  interface Context {
    fadaInfo: FadaInfo;
  }
}
