import { host } from '../../platform/host';

const STORED_UNDER = 'guestKey';
const BYTES = 16;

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

/** The next sign-in is a new guest's. */
export function forgetGuestKey(): void {
  host.storage.removeItem(STORED_UNDER);
}

/** From the system's own source: a guest's key is his password. */
function secretDigits(): string {
  const bytes = crypto.getRandomValues(new Uint8Array(BYTES));
  return Array.from(bytes, (byte) => byte.toString(16).padStart(2, '0')).join('');
}
