import { g } from '../context';
import { DataBeanEvent } from '../events';
import { callNative } from './callNative';
import { forgetGuestKey, isKey, keepGuestKey, keptGuestKey, newGuestKey } from './guestKey';
import type { NativeBridge } from './NativeBridge';
import { answerUpload, ChosenPictures, type UploadAnswer, uploadPicture } from './pictureUploads';

/**
 * What the bridges to both kinds of phones have in common. The phone answers by calling this bridge's methods by their
 * full names, like "g.native.onUploadFile": whoever renames one renames it in the phone's own layer, too.
 */
export abstract class PhoneBridge implements NativeBridge {
  private readonly chosenPictures = new ChosenPictures();

  /** Updated resources are newer than the app they came to. */
  constructor(private readonly updatedVersion: () => string | undefined) {}

  init(): void {}

  getVersion(): string {
    return this.updatedVersion() || callNative('getVersion');
  }

  getAppVersionCode(): string {
    return callNative('getAppVersionCode');
  }

  getAppPackageName(): string {
    return callNative('getAppPackageName');
  }

  getIOSVersion(): string {
    return callNative('getIOSVersion');
  }

  getIOSModel(): string {
    return callNative('getIOSModel');
  }

  getAndroidVersion(): string {
    return callNative('getAndroidVersion');
  }

  getPackageInstallKey(): { installKey: string; isRN: 0 | 1 } | undefined {
    return undefined;
  }

  getPhonePower(): string {
    return callNative('getPhonePower');
  }

  abstract getMacFromSDBegin(): void;

  writeToSD(fileName: string, text: string): void {
    if (!text && fileName === g.packageConf.getMacFileName()) this.forgetGuest();
    callNative('writeToSD', fileName, text);
  }

  getFilelastModified(path: string): string {
    return callNative('getFilelastModified', path);
  }

  uploadFile(callbackName: string, path: string, fields: Record<string, string | number>, address: string): void {
    const form = Object.entries(fields).map(([name, value]) => `${name}=${value}`);
    callNative('uploadFile', callbackName, path, form.join('&'), address);
  }

  vibrate(ms: number): void {
    callNative('vibrate', ms);
  }

  removeAppCover(): void {
    callNative('removeAppCover');
  }

  restartApplication(): void {
    callNative('restartApplication');
  }

  exitApplication(): void {
    callNative('exitApplication');
  }

  /** The phone's back key. */
  onBackPressed(): void {
    g.eventCenter.emit(DataBeanEvent.ON_KEY_BACK_PRESSED);
  }

  gotoMarket(): void {
    callNative('gotoMarket');
  }

  sendMsgToLine(link: string): void {
    callNative('sendMsgToLine', link);
  }

  copyText(text: string, done?: (isCopied: boolean) => void): void {
    callNative('copyText', text);
    done?.(true);
  }

  getHeadPic(callbackName: string): void {
    callNative('getHeadPic', callbackName);
  }

  getFeedbackPic(callbackName: string): void {
    callNative('getFeedbackPic', callbackName);
  }

  buyProduct(_goodsId: string): void {}

  onGetPic(path: string): void {
    this.chosenPictures.upload(path);
  }

  onUploadFile(answer: UploadAnswer): void {
    this.chosenPictures.answer(answer);
  }

  onGetFeedbackPic(filePath: string): void {
    g.eventCenter.emit(DataBeanEvent.UPLOAD_FEEDBACK_PIC, { filePath });
  }

  uploadProfitFeed(path: string): void {
    uploadPicture('g.native.onUploadProfitFeed', path, 'feed');
  }

  onUploadProfitFeed(answer: UploadAnswer): void {
    answerUpload(answer, (reply) => g.eventCenter.emit(DataBeanEvent.UPLOAD_PROFIT_FEED, reply));
  }

  uploadInvitePic(path: string): void {
    uploadPicture('g.native.onUploadInvitePic', path, 'inviteCode');
  }

  onUploadInvitePic(answer: UploadAnswer): void {
    answerUpload(answer, (reply) => g.eventCenter.emit(DataBeanEvent.UPLOAD_INVITE_CODE_PIC, reply));
  }

  protected forgetGuest(): void {
    forgetGuestKey();
  }

  /** The key is also kept where a new installation finds it again. */
  protected abstract keepForGood(key: string): void;

  /** A key that was kept for good may be the only one to an old account: it goes first, and none takes its place. */
  protected answerDeviceKey(keptForGood: string | undefined, oldKey: () => string): void {
    const key = isKey(keptForGood) ? keptForGood : keptGuestKey() || oldKey() || newGuestKey();
    if (key !== keptForGood) this.keepForGood(key);
    g.eventCenter.emit(DataBeanEvent.SD_MAC_GET, keepGuestKey(key));
  }
}
