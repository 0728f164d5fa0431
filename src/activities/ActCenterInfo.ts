/** The activity center. */
export class ActCenterInfo {
  init(): void {}
}

/**
 * Extends the type of Context only; no object is made.
 */
declare module '../core/context' {
  interface Context {
    actCenterInfo: ActCenterInfo;
  }
}
