// The oldest browsers that play are those of iPhones which stay at iOS 15. `tsconfig.json` knows the language as it was
// then, so that nobody uses what they lack. This came to all of them a little earlier than to the standard.

interface ReadonlyArray<T> {
  findLast<Found extends T>(fits: (value: T, index: number) => value is Found): Found | undefined;
  findLast(fits: (value: T, index: number) => unknown): T | undefined;
  findLastIndex(fits: (value: T, index: number) => unknown): number;
}

interface Array<T> {
  findLast<Found extends T>(fits: (value: T, index: number) => value is Found): Found | undefined;
  findLast(fits: (value: T, index: number) => unknown): T | undefined;
  findLastIndex(fits: (value: T, index: number) => unknown): number;
}

interface Float32Array<TArrayBuffer extends ArrayBufferLike> {
  findLastIndex(fits: (value: number, index: number) => unknown): number;
}
