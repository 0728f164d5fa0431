import { scrypt } from '@noble/hashes/scrypt.js';

const SALT_LENGTH = 16;
/** Slow enough to make guessing expensive, quick enough to answer at once. */
const COST = { N: 2 ** 12, r: 8, p: 1, dkLen: 32 };

/** What is kept of a password: enough to know it again, nothing to read it from. */
export interface KeptPassword {
  salt: Uint8Array;
  hash: Uint8Array;
}

export function keepPassword(password: string): KeptPassword {
  const salt = crypto.getRandomValues(new Uint8Array(SALT_LENGTH));
  return { salt, hash: scrypt(password, salt, COST) };
}

export function isPassword(typed: string, { salt, hash }: KeptPassword): boolean {
  const other = scrypt(typed, salt, COST);
  // every byte is looked at, so that the time taken tells nothing
  return hash.reduce((difference, byte, i) => difference | (byte ^ other[i]!), 0) === 0;
}
