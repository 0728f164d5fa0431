import type { UploadedFile, WebReply } from '../web/messages';

const LARGEST = 2 * 1024 * 1024;
const MOST = 200;
/** Pixels a side: everybody at the table unpacks what one of them sends. */
const LONGEST_SIDE = 2000;

/** Pictures by the first bytes of their files; whatever else players send isn't handed to others. */
const KINDS = [
  { type: 'image/jpeg', ending: 'jpg', start: [0xff, 0xd8, 0xff], sides: sidesOfJpeg },
  { type: 'image/png', ending: 'png', start: [0x89, 0x50, 0x4e, 0x47], sides: sidesOfPng },
];

/** Pictures that players sent; the oldest make room for new ones. */
export class Uploads {
  private readonly files = new Map<string, WebReply>();
  private count = 0;

  /** Answers with the picture's path on the content server, or with nothing when it isn't one. */
  keep({ bytes }: UploadedFile): string | undefined {
    const kind = KINDS.find(({ start }) => start.every((byte, i) => bytes[i] === byte));
    if (!kind || bytes.length > LARGEST) return undefined;
    const sides = kind.sides(new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength));
    if (!sides || Math.max(...sides) > LONGEST_SIDE) return undefined;
    const path = `uploads/${++this.count}.${kind.ending}`;
    this.files.set(path, { status: 200, type: kind.type, body: bytes });
    if (this.files.size > MOST) this.files.delete(this.files.keys().next().value!);
    return path;
  }

  find(path: string): WebReply | undefined {
    return this.files.get(path);
  }
}

type Sides = [number, number];

function sidesOfPng(file: DataView): Sides | undefined {
  return file.byteLength < 24 ? undefined : [file.getUint32(16), file.getUint32(20)];
}

/** They stand in the part that says how the pixels are packed; each part names its length. */
function sidesOfJpeg(file: DataView): Sides | undefined {
  for (let at = 2; at + 9 <= file.byteLength; at += 2 + file.getUint16(at + 2)) {
    const part = file.getUint8(at + 1);
    const isFrame = part >= 0xc0 && part <= 0xcf && ![0xc4, 0xc8, 0xcc].includes(part);
    if (isFrame) return [file.getUint16(at + 5), file.getUint16(at + 7)];
  }
  return undefined;
}
