/** Invitation codes. */
export class InvitationInfo {
  init(): void {}
}

declare module '../core/context' {
  interface Context {
    invitationInfo: InvitationInfo;
  }
}
