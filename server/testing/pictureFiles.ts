const word = (value: number) => [value >> 8, value & 255];

/** The beginning of a picture file, up to what tells its size. */
export const pngFile = (width = 100, height = 100): Uint8Array<ArrayBuffer> =>
  new Uint8Array([0x89, 0x50, 0x4e, 0x47, ...new Array(12).fill(0), 0, 0, ...word(width), 0, 0, ...word(height)]);

/** The same; another part stands before the one with the size. */
export const jpegFile = (width = 100, height = 100): Uint8Array<ArrayBuffer> =>
  new Uint8Array([0xff, 0xd8, 0xff, 0xe0, 0, 4, 0, 0, 0xff, 0xc2, 0, 17, 8, ...word(height), ...word(width), 3]);
