import { host } from '../../platform/host';
import { encodeBase64, encryptToBase64 } from '../../shared/CrytoUtil';
import { config } from '../../shared/config';
import { jsonParse } from '../../shared/jsonText';
import { StorageKeys } from '../files/storageKeys';

const STORED_UNDER = 'guestKey';
const OWN_SUFFIX = '_varnow';
const BYTES = 16;
const DEVICE_KEY = 100;
/** What phones' layers say in place of a key that they don't have. */
const NO_KEY = ['', 'fail', 'cancel'];

/** The secret that makes this browser (or installed app) the same guest again; an empty text before there is one. */
export function keptGuestKey(): string {
  return host.storage.getItem(STORED_UNDER) ?? '';
}

export function keepGuestKey(key: string): string {
  host.storage.setItem(STORED_UNDER, key);
  return key;
}

export function newGuestKey(): string {
  return keepGuestKey(secretDigits());
}

/** The next sign-in is a new guest's, also where an older version knew one. */
export function forgetGuestKey(): void {
  host.storage.setItem(STORED_UNDER, '');
}

/** Whether somebody has played as a guest here when keys weren't kept yet. */
export function hadGuestWithoutKey(): boolean {
  const loginType: unknown = jsonParse(host.storage.getItem(StorageKeys.loginType));
  return host.storage.getItem(STORED_UNDER) === null && typeof loginType === 'string' && loginType !== 'fb';
}

/** Whether a phone has really found what was asked for. */
export function isKey(answer: string | undefined): answer is string {
  return answer !== undefined && !NO_KEY.includes(answer);
}

/** How apps and servers write what only this device knows. */
export function sealDeviceText(text: string, suffix = ''): string {
  return encryptToBase64(encodeBase64(text + (suffix || OWN_SUFFIX)), config.hashKeys[DEVICE_KEY]!);
}

/** From the system's own source: a guest's key is his password. */
function secretDigits(): string {
  const bytes = crypto.getRandomValues(new Uint8Array(BYTES));
  return Array.from(bytes, (byte) => byte.toString(16).padStart(2, '0')).join('');
}
