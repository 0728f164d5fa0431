/** Purchases that the phone's store has taken money for but nobody has delivered yet. */
export interface StoreBilling {
  checkGooglePlayNotFinishOrders(): void;
  /** Whether one of them is the signed-in player's. */
  checkCurrentPlayerNotFinishGPOrders(): boolean;
  processNotFinishGPOrders(): void;
}

/** Top-ups: the products, and the stores they are bought in. */
export class FadaInfo {
  /** Only where the build sells through the phone's store. */
  fadaGooglePlay?: StoreBilling;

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
