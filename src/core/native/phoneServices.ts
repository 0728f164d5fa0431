/** Services that only a phone's own layer has; a browser build goes without. */
declare module '../context' {
  interface Context {
    facebook?: FacebookBridge;
    fcmPush?: PushBridge;
  }
}

export interface FacebookBridge {
  init(): void;
  /** Answers with the access token, or without success with "fail" or "cancel". */
  login(callback: (isSignedIn: boolean, answer: string) => void, target: object): void;
  logout(): void;
  shareFeed(link: string): void;
  sendMessengerMsg(link: string): void;
}

export interface PushBridge {
  init(): void;
  /** JSON text {isSuccess, data}; the data is the token that pushes to this phone are addressed to. */
  getToken(): string;
}
