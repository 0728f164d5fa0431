import { ExtensionType, extensions, type GlTexture, glUploadImageResource, ImageSource } from 'pixi.js';
import { clock } from '../../shared/clock';

/** Pixels, until they are closed. */
export type Unpacked = Pick<ImageBitmap, 'width' | 'height' | 'close'>;
export type Unpack = () => Promise<Unpacked>;

/** Milliseconds that something nobody shows stays at hand, for whoever comes back to it. */
export const A_LITTLE_LONGER = 20_000;
/** While no more pixels are unpacked, all stay: a window that is opened again needs most of what the last one did. */
const ROOM = 15_000_000;
/** Seconds after which a figure or picture asks again for what got lost on the way. */
export const ASK_AGAIN = 5;
/** Seconds; frames and clock differ by less. */
const A_MOMENT = 0.5;

/**
 * How long pictures live is decided here, for all that lie in one file. Packed it stays for good. Unpacked it takes
 * thirty times the room, so it lies in one place only, in memory until the graphics card has it and then there, and goes
 * a little after the last one who showed something of it, unless there is room.
 */
export class PictureFile {
  private static readonly opened = new Set<PictureFile>();
  /** Shown by nobody for a while; the first were left first. */
  private static readonly idle = new Set<PictureFile>();

  /** Of its textures; there once it was opened, and the same ever after. */
  source!: ImageSource;
  private packed?: Promise<Unpack>;
  private opening?: Promise<void>;
  private nextTry = 0;
  private users = 0;
  /** How often it was left. */
  private times = 0;

  constructor(
    private readonly fetchPacked: () => Promise<Unpack>,
    /** Nobody has shown it for a while. */
    private readonly left = () => {},
  ) {}

  /** Brings back what the graphics card has lost. What it had not drawn yet may be gone with it. */
  static async unpackAgain(): Promise<void> {
    const lost = [...PictureFile.opened];
    for (const file of lost) file.close();
    await Promise.all(lost.map((file) => file.bringBack()));
  }

  get isOpen(): boolean {
    return PictureFile.opened.has(this);
  }

  /** Has it at hand, packed. */
  fetch(): Promise<Unpack> {
    this.packed ??= this.fetchPacked().catch((error) => {
      this.packed = undefined;
      throw error;
    });
    return this.packed;
  }

  /** Whoever asked for it has a little time to show it. */
  async open(): Promise<void> {
    this.opening ??= this.unpack().catch((error) => {
      this.opening = undefined;
      throw error;
    });
    await this.opening;
    if (!this.users) this.goSoon();
  }

  /** Seconds until it is asked for again after a failure: by all who miss something of it at one time. */
  untilNextTry(): number {
    const left = (this.nextTry - clock.now()) / 1000;
    if (left > A_MOMENT && left < ASK_AGAIN) return left;
    this.nextTry = clock.now() + ASK_AGAIN * 1000;
    return ASK_AGAIN;
  }

  /** Somebody shows something of it. */
  use(): void {
    this.users++;
    PictureFile.idle.delete(this);
    // he may have kept a picture for longer than it was at hand
    if (!this.isOpen) void this.bringBack();
  }

  leave(): void {
    this.users--;
    if (!this.users) this.goSoon();
  }

  private goSoon(): void {
    const time = ++this.times;
    PictureFile.idle.delete(this);
    clock.after(A_LITTLE_LONGER, () => {
      if (time !== this.times || this.users) return;
      PictureFile.idle.add(this);
      PictureFile.makeRoom();
    });
  }

  private static makeRoom(): void {
    const { idle, opened } = PictureFile;
    let pixels = [...opened].reduce((sum, { source }) => sum + source.width * source.height, 0);
    for (const file of idle) {
      if (pixels <= ROOM) break;
      pixels -= file.source.width * file.source.height;
      idle.delete(file);
      file.close();
      file.left();
    }
  }

  /** Whoever shows it doesn't ask a second time. */
  private async bringBack(): Promise<void> {
    if (this.users) await this.open().catch(() => clock.after(ASK_AGAIN * 1000, () => this.bringBack()));
  }

  /** A phone may end what keeps its browser's packed pictures while another app is in front. */
  private async pixels(): Promise<Unpacked> {
    const unpack = await this.fetch();
    return unpack().catch(async () => {
      this.packed = undefined;
      return (await this.fetch())();
    });
  }

  private async unpack(): Promise<void> {
    const resource = (await this.pixels()) as ImageBitmap;
    this.source ??= new ImageSource({ resource, alphaMode: 'premultiply-alpha-on-upload', autoGenerateMipmaps: true });
    // the library lets go of what wasn't drawn for a minute, also when it is needed next
    this.source.autoGarbageCollect = false;
    this.source.resource = resource;
    this.source.uploadMethodId = ONCE;
    this.source.update();
    PictureFile.opened.add(this);
    // left before the graphics card was lost, it would make room for itself
    PictureFile.idle.delete(this);
    PictureFile.makeRoom();
  }

  private close(): void {
    PictureFile.opened.delete(this);
    this.opening = undefined;
    emptied(this.source);
    this.source.unload();
  }
}

const ONCE = 'once';

/** The library draws a source without pixels as nothing. */
function emptied(source: ImageSource): void {
  (source.resource as ImageBitmap).close();
  source.uploadMethodId = 'unknown';
}

/** What the graphics card has needn't lie in memory beside it. */
extensions.add({
  extension: { type: ExtensionType.TextureUploaderWebGL, name: ONCE },
  id: ONCE,
  upload(source: ImageSource, texture: GlTexture, gl: WebGL2RenderingContext, version: number) {
    glUploadImageResource.upload(source, texture, gl, version);
    emptied(source);
  },
});
