import { host } from '../../platform/host';
import { config } from '../../shared/config';

const STORED_UNDER = 'guestKey';
const BYTES = 16;

/** The secret that makes this browser (or installed app) the same guest again; made once and kept in its own storage. */
export function guestKey(): string {
  if (config.webSignKey) return config.webSignKey;
  const kept = host.storage.getItem(STORED_UNDER);
  if (kept) return kept;
  const key = secretDigits();
  host.storage.setItem(STORED_UNDER, key);
  return key;
}

/** From the system's own source: a guest's key is his password. */
function secretDigits(): string {
  const bytes = crypto.getRandomValues(new Uint8Array(BYTES));
  return Array.from(bytes, (byte) => byte.toString(16).padStart(2, '0')).join('');
}
