/** What opens by itself after sign-in. */
export class AutoPopupController {
  init(): void {}
}

declare module '../core/context' {
  interface Context {
    autoPopupControl: AutoPopupController;
  }
}
