declare module '../context' {
  interface Context {
    native: NativeBridge;
    /** The next picture for `onGetPic` belongs to a message to customer service, not to the profile. */
    uploadFeedbackPic?: boolean;
    isBuyingProduct?: boolean;
  }
}

/**
 * The app's way to the device it runs on. Every system answers every operation; where a system has nothing to say the
 * answer is an empty text, and where it has nothing to do nothing happens.
 */
export interface NativeBridge {
  init(): void;

  /** Version of the app's resources. */
  getVersion(): string;
  getAppVersionCode(): number | string;
  /** The package id; it picks the edition. */
  getAppPackageName(): string;
  getIOSVersion(): string;
  getIOSModel(): string;
  /** JSON text {model, android_release}. */
  getAndroidVersion(): string;
  getPackageInstallKey(): { installKey: string; isRN: 0 | 1 } | undefined;
  /** Battery level, 0 to 100. */
  getPhonePower(): string;

  /** Answers with "DataBeanEvent.SD_MAC_GET" and the key that signs this device's guest in. */
  getMacFromSDBegin(): void;
  /** Writes a file on storage that all apps share. An empty text in the device-key file makes the phone forget its guest. */
  writeToSD(fileName: string, text: string): void;
  /** Milliseconds since the epoch, as text. */
  getFilelastModified(path: string): string;
  /** Sends a file with a form's fields; the named entry point gets the reply's text, or "failed". */
  uploadFile(callbackName: string, path: string, fields: Record<string, string | number>, address: string): void;

  vibrate(ms: number): void;
  /** Takes away the picture that the phone shows while the app starts. */
  removeAppCover(): void;
  restartApplication(): void;
  /** Ends the app; an iPhone leaves that to its owner, and a page can only let go of him. */
  exitApplication(): void;
  gotoMarket(): void;
  sendMsgToLine(link: string): void;
  /** Puts a text on the clipboard; `done` hears whether it is there. */
  copyText(text: string, done?: (isCopied: boolean) => void): void;

  /** These two let the player pick a picture and call the named entry point with its path. */
  getHeadPic(callbackName: string): void;
  getFeedbackPic(callbackName: string): void;
  /** Uploads a chosen picture: as the player's head, or to customer service when `uploadFeedbackPic` is set. */
  onGetPic(path: string): void;
  uploadProfitFeed(path: string): void;
  uploadInvitePic(path: string): void;

  /** Buys in the phone's own store; the answer is "DataBeanEvent.ON_IOS_BUY_SUCESS" or its failure. */
  buyProduct(goodsId: string): void;
}
