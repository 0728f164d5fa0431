import { Rectangle, Texture } from 'pixi.js';
import { PictureFile, type Unpack } from './PictureFile';
import { fetchRemote } from './remotePictures';

/** Where a picture lies: in which file, at which pixels, and how large it is drawn. */
export interface PictureFrame {
  file: string;
  x: number;
  y: number;
  /** Pixels in the file. */
  w: number;
  h: number;
  /** Design units. */
  width: number;
  height: number;
  /** Nine-slice insets in design units: left, right, top, bottom. */
  insets?: readonly [number, number, number, number];
}

export interface Picture {
  /** Who shows the picture says so there. */
  readonly file: PictureFile;
  readonly texture: Texture;
  readonly width: number;
  readonly height: number;
  readonly insets?: readonly [number, number, number, number];
}

/** Finds a picture's place by the path the code asks for. */
export interface PictureIndex {
  (path: string): PictureFrame | undefined;
  /** All there are. */
  paths?: readonly string[];
}

/** Fetches one picture file, packed as it is. */
export type PictureFileLoader = (file: string, width?: number, height?: number) => Promise<Unpack>;

const loadInBrowser: PictureFileLoader = async (file) => {
  const response = await fetch(file);
  if (!response.ok) throw new Error(`${response.status} ${response.statusText}`);
  // Chromium fails to make a blob of what the page itself has asked for and is still on its way
  const packed = new Blob([await response.arrayBuffer()], { type: response.headers.get('Content-Type') ?? '' });
  return () => createImageBitmap(packed);
};

/** For runs without a browser: pictures of the right size with nothing in them. */
export const blankPictures: PictureFileLoader =
  async (_, width = 4096, height = 4096) =>
  async () => ({ width, height, close() {} });

/** All packaged pictures by path, loaded with the file they lie in. `PictureFile` knows how long they stay. */
class Pictures {
  private index: PictureIndex = () => undefined;
  private loadFile = loadInBrowser;
  private readonly files = new Map<string, PictureFile>();
  private readonly cut = new Map<string, Picture>();
  /** From the web, while somebody shows them. */
  private readonly remote = new Map<string, Promise<Picture | undefined>>();
  private waitingFor?: Set<Promise<unknown>>;

  use(index: PictureIndex, loadFile: PictureFileLoader = loadInBrowser): void {
    this.index = index;
    this.loadFile = loadFile;
  }

  /** How large a picture is drawn, known before it is loaded. */
  frame(path: string): PictureFrame | undefined {
    return this.index(path);
  }

  /** Everything whose path begins like this. */
  paths(folder: string): string[] {
    return (this.index.paths ?? []).filter((path) => path.startsWith(folder));
  }

  /** The picture when its file is unpacked. */
  get(path: string): Picture | undefined {
    const frame = this.index(path);
    const file = frame && this.files.get(frame.file);
    return file?.isOpen ? this.cutOut(path, file, frame!) : undefined;
  }

  /** Answers with the picture, or with undefined and a line for the developer when there is none. */
  load(path: string, done: (picture: Picture | undefined) => void): void {
    const frame = this.index(path);
    if (!frame) {
      console.warn(`No picture at "${path}"`);
      done(undefined);
      return;
    }
    const loading = this.file(frame.file)
      .open()
      .catch((error) => console.warn(`Picture file "${frame.file}" could not be loaded`, error))
      .then(() => done(this.get(path)));
    this.waitingFor?.add(loading);
  }

  /** Seconds after which whoever misses the picture asks again. */
  untilNextTry({ file }: PictureFrame): number {
    return this.file(file).untilNextTry();
  }

  /** Has the picture's file at hand, packed. */
  async fetch(path: string): Promise<void> {
    const frame = this.index(path);
    if (frame)
      await this.file(frame.file)
        .fetch()
        .catch(() => {});
  }

  /** Runs `build` and answers once every picture that it asked for is there or has failed. */
  async settled<T>(build: () => T): Promise<T> {
    const asked = new Set<Promise<unknown>>();
    this.waitingFor = asked;
    try {
      const result = build();
      this.waitingFor = undefined;
      await Promise.all(asked);
      return result;
    } finally {
      this.waitingFor = undefined;
    }
  }

  /** A picture from the web, cut to a circle for heads. All who show it at one time share it. */
  loadRemote(url: string, isRound = false): Promise<Picture | undefined> {
    const key = `${url} ${isRound}`;
    const coming = this.remote.get(key) ?? this.openRemote(url, isRound, () => this.remote.delete(key));
    this.remote.set(key, coming);
    return coming;
  }

  private async openRemote(url: string, isRound: boolean, forget: () => void): Promise<Picture | undefined> {
    const isInBrowser = this.loadFile === loadInBrowser;
    const fetchPacked = () => (isInBrowser ? fetchRemote(url, isRound) : this.loadFile(url, 128, 128));
    const file = new PictureFile(fetchPacked, forget);
    try {
      await file.open();
    } catch {
      forget();
      return undefined;
    }
    const { source } = file;
    return { file, texture: new Texture({ source }), width: source.width, height: source.height };
  }

  private file(path: string): PictureFile {
    const file = this.files.get(path) ?? new PictureFile(() => this.loadFile(path));
    this.files.set(path, file);
    return file;
  }

  private cutOut(path: string, file: PictureFile, frame: PictureFrame): Picture {
    const { width, height, insets } = frame;
    let picture = this.cut.get(path);
    if (!picture) {
      const texture = new Texture({
        source: file.source,
        frame: new Rectangle(frame.x, frame.y, frame.w, frame.h),
        orig: new Rectangle(0, 0, width, height),
      });
      picture = { file, texture, width, height, insets };
      this.cut.set(path, picture);
    }
    return picture;
  }
}

export const pictures = new Pictures();
