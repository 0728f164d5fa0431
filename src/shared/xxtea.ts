const DELTA = 0x9e3779b9;

/** The XXTEA block cipher over bytes; the length travels as a last word, so that padding can be taken off again. */
export function encryptWords(bytes: Uint8Array, key: Uint8Array): Uint8Array {
  const words = new Uint32Array(Math.ceil(bytes.length / 4) + 1);
  bytes.forEach((byte, i) => {
    words[i >> 2]! |= byte << ((i & 3) << 3);
  });
  words[words.length - 1] = bytes.length;
  encipher(words, keyWords(key));
  return toBytes(words, words.length * 4);
}

/** Gives nothing when the bytes weren't enciphered with this key. */
export function decryptWords(bytes: Uint8Array, key: Uint8Array): Uint8Array | undefined {
  if (bytes.length < 8 || bytes.length % 4 !== 0) return undefined;
  const words = new Uint32Array(bytes.length / 4);
  bytes.forEach((byte, i) => {
    words[i >> 2]! |= byte << ((i & 3) << 3);
  });
  decipher(words, keyWords(key));
  const length = words[words.length - 1]!;
  const room = (words.length - 1) * 4;
  return length > room || length < room - 3 ? undefined : toBytes(words, length);
}

function encipher(words: Uint32Array, key: Uint32Array): void {
  const last = words.length - 1;
  let previous = words[last]!;
  let sum = 0;
  for (let round = Math.floor(6 + 52 / words.length); round > 0; round--) {
    sum = (sum + DELTA) >>> 0;
    for (let i = 0; i <= last; i++) {
      const next = words[i === last ? 0 : i + 1]!;
      words[i]! += mix(previous, next, sum, i, key);
      previous = words[i]!;
    }
  }
}

function decipher(words: Uint32Array, key: Uint32Array): void {
  const last = words.length - 1;
  let next = words[0]!;
  let sum = Math.imul(Math.floor(6 + 52 / words.length), DELTA) >>> 0;
  for (; sum !== 0; sum = (sum - DELTA) >>> 0) {
    for (let i = last; i >= 0; i--) {
      const previous = words[i === 0 ? last : i - 1]!;
      words[i]! -= mix(previous, next, sum, i, key);
      next = words[i]!;
    }
  }
}

function mix(previous: number, next: number, sum: number, index: number, key: Uint32Array): number {
  const shifted = ((previous >>> 5) ^ (next << 2)) + ((next >>> 3) ^ (previous << 4));
  const keyed = (sum ^ next) + (key[(index & 3) ^ ((sum >>> 2) & 3)]! ^ previous);
  return shifted ^ keyed;
}

function keyWords(key: Uint8Array): Uint32Array {
  const words = new Uint32Array(4);
  key.subarray(0, 16).forEach((byte, i) => {
    words[i >> 2]! |= byte << ((i & 3) << 3);
  });
  return words;
}

function toBytes(words: Uint32Array, length: number): Uint8Array {
  return Uint8Array.from({ length }, (_, i) => words[i >> 2]! >>> ((i & 3) << 3));
}
