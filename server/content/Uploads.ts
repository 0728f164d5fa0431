import type { UploadedFile, WebReply } from '../web/messages';

const LARGEST = 2 * 1024 * 1024;
const MOST = 200;

/** Pictures by the first bytes of their files; whatever else players send isn't handed to others. */
const KINDS = [
  { type: 'image/jpeg', ending: 'jpg', start: [0xff, 0xd8, 0xff] },
  { type: 'image/png', ending: 'png', start: [0x89, 0x50, 0x4e, 0x47] },
];

/** Pictures that players sent; the oldest make room for new ones. */
export class Uploads {
  private readonly files = new Map<string, WebReply>();
  private count = 0;

  /** Answers with the picture's path on the content server, or with nothing when it isn't one. */
  keep({ bytes }: UploadedFile): string | undefined {
    const kind = KINDS.find(({ start }) => start.every((byte, i) => bytes[i] === byte));
    if (!kind || bytes.length > LARGEST) return undefined;
    const path = `uploads/${++this.count}.${kind.ending}`;
    this.files.set(path, { status: 200, type: kind.type, body: bytes });
    if (this.files.size > MOST) this.files.delete(this.files.keys().next().value!);
    return path;
  }

  find(path: string): WebReply | undefined {
    return this.files.get(path);
  }
}
