import { host } from '../../platform/host';
import { config } from '../../shared/config';
import { packageNamed } from '../../shared/packages';
import { addressOption } from '../configuration/pageAddress';
import { g } from '../context';
import { DataBeanEvent } from '../events';
import { forgetGuestKey, keptGuestKey, newGuestKey } from './guestKey';
import type { NativeBridge } from './NativeBridge';

/** The bridge of a build without a phone around it: the build's settings answer in place of the phone. */
export class NativeSimulator implements NativeBridge {
  init(): void {}

  getVersion(): string {
    return g.version;
  }

  getAppVersionCode(): number {
    return g.versionCode;
  }

  /** The page address can choose another edition, by name ("edition=korrin") or by package id. */
  getAppPackageName(): string {
    return packageNamed(addressOption('edition')) ?? g.package;
  }

  getIOSVersion(): string {
    return '';
  }

  getIOSModel(): string {
    return '';
  }

  getAndroidVersion(): string {
    return JSON.stringify({ model: 'pc', android_release: '1.0.0.1' });
  }

  getPackageInstallKey(): undefined {}

  getPhonePower(): string {
    return '';
  }

  getMacFromSDBegin(): void {
    g.eventCenter.emit(DataBeanEvent.SD_MAC_GET, config.webSignKey || keptGuestKey() || newGuestKey());
  }

  /** There is no storage that apps share; emptying the key's file still means forgetting the guest. */
  writeToSD(fileName: string, text: string): void {
    if (!text && fileName === g.packageConf.getMacFileName()) forgetGuestKey();
  }

  getFilelastModified(): string {
    return '';
  }

  uploadFile(): void {}

  vibrate(ms: number): void {
    host.vibrate(ms);
  }

  removeAppCover(): void {}

  restartApplication(): void {
    host.restart();
  }

  exitApplication(): void {
    host.exit();
  }

  gotoMarket(): void {
    host.openUrl(g.packageConf.getStoreUrl());
  }

  sendMsgToLine(link: string): void {
    host.openUrl(`https://line.me/R/share?text=${encodeURIComponent(link)}`);
  }

  copyText(text: string, done?: (isCopied: boolean) => void): void {
    host.copyText(text, done);
  }

  getHeadPic(): void {}

  getFeedbackPic(): void {}

  onGetPic(): void {}

  uploadProfitFeed(): void {}

  uploadInvitePic(): void {}

  buyProduct(): void {}
}
