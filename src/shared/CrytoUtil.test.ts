/*
 * Pins down the text helpers for hashing, Base64 and sealing, partly against fixed results and
 * partly by sending a text there and back. The fixed results matter most, since a round trip alone
 * would still pass if both directions changed in the same way.
 */
import { expect, it } from 'vitest';
import { decodeBase64, decryptFromBase64, encodeBase64, encryptToBase64, md5 } from './CrytoUtil';

it('digests the UTF-8 bytes', () => {
  // Empty input is hashed like any other and gives the well-known MD5 of zero bytes, not an empty
  // string.
  expect(md5('')).toBe('d41d8cd98f00b204e9800998ecf8427e');
  // In UTF-8 this letter takes two bytes, C3 A9, but only one in Latin-1, so a digest over
  // character codes would differ here.
  expect(md5('é')).toBe('66ddcd97cfdeabb2f6fb8a999b4bc76f');
});

it('seals a text as other implementations of the cipher do', () => {
  // These 48 Base64 characters stand for 36 bytes, sealed from a text of 31 UTF-8 bytes: 13 for
  // the Latin part and 3 for each of the 6 Chinese characters. Any change to key handling, padding
  // or byte order shows up as a different string.
  const sealed = 'QncB1C0rHQoZ1eRiPM4dsZtRi9pNrp7sqvX76cFXvrrIHXL6';
  // The key has just 10 bytes, so this also fixes how a key shorter than 16 bytes is filled up.
  expect(encryptToBase64('Hello World! 你好，中国！', '1234567890')).toBe(sealed);
  expect(decryptFromBase64(sealed, '1234567890')).toBe('Hello World! 你好，中国！');
});

it('reads anything else as an empty text', () => {
  const sealed = encryptToBase64('rahasia', 'a key');
  // A wrong key has to be noticed by decryptWords itself; otherwise the garbled bytes would be
  // decoded and returned as text.
  expect(decryptFromBase64(sealed, 'another key')).toBe('');
  // This doesn't reach the catch in fromBase64: atob skips the spaces and decodes the remaining 14
  // letters to 10 bytes. It is decryptWords that has to turn them down.
  expect(decryptFromBase64('not sealed at all', 'a key')).toBe('');
  // An empty text is returned before the cipher runs, so it stays empty and has no sealed form.
  expect(encryptToBase64('', 'a key')).toBe('');
});

// btoa throws on characters above code 255, so the emoji passes only because encodeBase64 turns
// the text into UTF-8 bytes first.
it('carries any text through Base64', () => {
  expect(decodeBase64(encodeBase64('Selamat datang 🎲'))).toBe('Selamat datang 🎲');
});
