/** The daily sign-in. */
export class SignInInfo {
  init(): void {}
}

declare module '../core/context' {
  interface Context {
    signInInfo: SignInInfo;
  }
}
