/** Messages to customer service. */
export class FeedbackInfo {
  init(): void {}
}

declare module '../core/context' {
  interface Context {
    feedbackInfo: FeedbackInfo;
  }
}
