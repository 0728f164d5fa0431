import { md5 as digest } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { decryptWords, encryptWords } from './xxtea';

/** 32 lower-case hexadecimal digits; of a text, those of its UTF-8 bytes. */
export const md5 = (content: string | Uint8Array): string =>
  bytesToHex(digest(typeof content === 'string' ? utf8ToBytes(content) : content));

export function encodeBase64(text: string): string {
  return toBase64(new TextEncoder().encode(text));
}

/** Text that isn't Base64 gives an empty text. */
export function decodeBase64(encoded: string): string {
  return new TextDecoder().decode(fromBase64(encoded));
}

/** Seals a text with XXTEA under the first 16 bytes of the key. */
export function encryptToBase64(text: string, key: string): string {
  return text && toBase64(encryptWords(new TextEncoder().encode(text), new TextEncoder().encode(key)));
}

/** Gives an empty text for anything that wasn't sealed under this key. */
export function decryptFromBase64(sealed: string, key: string): string {
  const bytes = decryptWords(fromBase64(sealed), new TextEncoder().encode(key));
  return bytes ? new TextDecoder().decode(bytes) : '';
}

export function toBase64(bytes: Uint8Array): string {
  let binary = '';
  for (const byte of bytes) binary += String.fromCharCode(byte);
  return btoa(binary);
}

/** Text that isn't Base64 gives no bytes. */
export function fromBase64(encoded: string): Uint8Array {
  try {
    return Uint8Array.from(atob(encoded), (letter) => letter.charCodeAt(0));
  } catch {
    return new Uint8Array();
  }
}
