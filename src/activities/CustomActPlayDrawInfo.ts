/** Draws won by playing. */
export class CustomActPlayDrawInfo {
  init(): void {}
}

declare module '../core/context' {
  interface Context {
    customActPlayDrawInfo: CustomActPlayDrawInfo;
  }
}
