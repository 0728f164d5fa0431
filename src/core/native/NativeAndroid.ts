import { g } from '../context';
import { callNative } from './callNative';
import { hadGuestWithoutKey, sealDeviceText } from './guestKey';
import { PhoneBridge } from './PhoneBridge';

const SECONDS_DIGITS = 10;
const NANO_DIGITS = 19;
const ADDRESS_LENGTH = 13;
/** What newer phones tell every app in place of their own address. */
const COMMON_ADDRESS = '02:00:00:00:00:00';

/** The bridge to an Android phone. */
export class NativeAndroid extends PhoneBridge {
  override getMacFromSDBegin(): void {
    if (g.packageConf.isSupportSDStore())
      callNative('readFromSD', g.packageConf.getMacFileName(), 'g.native.readFromSDCallback');
    else this.readFromSDCallback();
  }

  readFromSDCallback(text?: string): void {
    this.answerDeviceKey(text, oldKey);
  }

  /** When the app was installed, sealed. File systems that count in nanoseconds are told from those that don't. */
  override getPackageInstallKey(): { installKey: string; isRN: 0 | 1 } | undefined {
    const time = callNative('getPackageTime');
    if (!time) return undefined;
    const [seconds, rest] = [time.slice(0, SECONDS_DIGITS), time.slice(SECONDS_DIGITS)];
    const isExact = time.length >= NANO_DIGITS && Number(seconds) !== 0 && Number(rest) > 0;
    return { installKey: sealDeviceText(time), isRN: isExact ? 1 : 0 };
  }

  protected override keepForGood(key: string): void {
    if (g.packageConf.isSupportSDStore()) callNative('writeToSD', g.packageConf.getMacFileName(), key);
  }
}

/**
 * Older versions of the app made the key from the phone's own address, and some kept it nowhere. As everybody can work it
 * out, it only leads their guests back to their accounts.
 */
function oldKey(): string {
  const address = hadGuestWithoutKey() ? callNative('getMacAddress').toLowerCase() : '';
  if (address.length < ADDRESS_LENGTH || address === COMMON_ADDRESS) return '';
  return sealDeviceText(address, g.packageConf.getDeviceKeySuffix());
}
