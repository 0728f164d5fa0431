/** Letters from the operator and from friends. */
export class MailInfo {
  init(): void {}
}

declare module '../core/context' {
  interface Context {
    mailInfo: MailInfo;
  }
}
