/** Friends and their requests. */
export class FriendInfo {
  init(): void {}
}

declare module '../core/context' {
  interface Context {
    friendInfo: FriendInfo;
  }
}
