import { g } from '../context';
import { callNative } from './callNative';
import { isKey, keepGuestKey, keptGuestKey, newGuestKey, sealDeviceText } from './guestKey';
import { PhoneBridge } from './PhoneBridge';

const SECONDS_DIGITS = 10;
const NANO_DIGITS = 19;

/** The bridge to an Android phone. */
export class NativeAndroid extends PhoneBridge {
  /** Older versions of the app kept the key where every app can read it; it is taken over from there once. */
  override getMacFromSDBegin(): void {
    const key = keptGuestKey();
    if (key) this.answerDeviceKey(key);
    else if (!g.packageConf.isSupportSDStore()) this.answerDeviceKey(newGuestKey());
    else callNative('readFromSD', g.packageConf.getMacFileName(), 'g.native.readFromSDCallback');
  }

  readFromSDCallback(text?: string): void {
    const found = isKey(text) ? keepGuestKey(text) : '';
    this.answerDeviceKey(found || keptGuestKey() || newGuestKey());
  }

  /** When the app was installed, sealed. File systems that count in nanoseconds are told from those that don't. */
  override getPackageInstallKey(): { installKey: string; isRN: 0 | 1 } | undefined {
    const time = callNative('getPackageTime');
    if (!time) return undefined;
    const [seconds, rest] = [time.slice(0, SECONDS_DIGITS), time.slice(SECONDS_DIGITS)];
    const isExact = time.length >= NANO_DIGITS && Number(seconds) !== 0 && Number(rest) > 0;
    return { installKey: sealDeviceText(time), isRN: isExact ? 1 : 0 };
  }
}
