/** Payment through the store of the OPPO edition. */
export class FadaOppoPlay {
  init(): void {}
}

declare module '../core/context' {
  interface Context {
    fadaOppoPlayInfo: FadaOppoPlay;
  }
}
