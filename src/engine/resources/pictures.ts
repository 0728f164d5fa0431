import { ImageSource, Rectangle, Texture, TextureSource } from 'pixi.js';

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

/** Brings one picture file into memory. */
export type PictureFileLoader = (file: string, width?: number, height?: number) => Promise<TextureSource>;

const loadInBrowser: PictureFileLoader = async (file) => {
  const response = await fetch(file);
  if (!response.ok) throw new Error(`${response.status} ${response.statusText}`);
  const resource = await createImageBitmap(await response.blob());
  return new ImageSource({ resource, alphaMode: 'premultiply-alpha-on-upload', autoGenerateMipmaps: true });
};

/** For runs without a browser: pictures of the right size with nothing in them. */
export const blankPictures: PictureFileLoader = async () => new TextureSource({ width: 4096, height: 4096 });

/** All packaged pictures by path, loaded with the file they lie in. */
class Pictures {
  private index: PictureIndex = () => undefined;
  private loadFile = loadInBrowser;
  private readonly files = new Map<string, Promise<TextureSource | undefined>>();
  private readonly ready = new Map<string, TextureSource>();
  private readonly cut = new Map<string, Picture>();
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

  /** The picture when its file is in memory. */
  get(path: string): Picture | undefined {
    const known = this.cut.get(path);
    if (known) return known;
    const frame = this.index(path);
    const source = frame && this.ready.get(frame.file);
    if (!frame || !source) return undefined;
    const picture = cutOut(source, frame);
    this.cut.set(path, picture);
    return picture;
  }

  /** Answers with the picture, or with undefined and a line for the developer when there is none. */
  load(path: string, done: (picture: Picture | undefined) => void): void {
    const frame = this.index(path);
    if (!frame) {
      console.warn(`No picture at "${path}"`);
      done(undefined);
      return;
    }
    const loading = this.openFile(frame.file).then(() => done(this.get(path)));
    this.waitingFor?.add(loading);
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

  /** A picture from the web, cut to a circle for heads. */
  async loadRemote(url: string, isRound = false): Promise<Picture | undefined> {
    try {
      const source = await this.openRemote(url, isRound);
      return { texture: new Texture({ source }), width: source.width, height: source.height };
    } catch {
      return undefined;
    }
  }

  private openFile(file: string): Promise<TextureSource | undefined> {
    let loading = this.files.get(file);
    if (!loading) {
      loading = this.loadFile(file).then(
        (source) => {
          this.ready.set(file, source);
          return source;
        },
        (error) => {
          console.warn(`Picture file "${file}" could not be loaded`, error);
          this.files.delete(file);
          return undefined;
        },
      );
      this.files.set(file, loading);
    }
    return loading;
  }

  private async openRemote(url: string, isRound: boolean): Promise<TextureSource> {
    if (this.loadFile !== loadInBrowser) return this.loadFile(url, 128, 128);
    const image = new Image();
    await new Promise((resolve, reject) => {
      Object.assign(image, { crossOrigin: 'anonymous', onload: resolve, onerror: reject, src: url });
    });
    // otherwise it is decoded while a frame waits; of an SVG browsers make a bitmap from its element, but not from its file
    const resource = isRound ? roundCut(image) : await createImageBitmap(image).catch(() => image);
    return new ImageSource({ resource, alphaMode: 'premultiply-alpha-on-upload', autoGenerateMipmaps: true });
  }
}

const ROUND_SIZE = 160;

/** The middle of a picture in a circle: cheaper than a mask around every head, every frame. */
function roundCut(image: HTMLImageElement): HTMLCanvasElement {
  const canvas = document.createElement('canvas');
  canvas.width = ROUND_SIZE;
  canvas.height = ROUND_SIZE;
  const pen = canvas.getContext('2d')!;
  const side = Math.min(image.naturalWidth, image.naturalHeight);
  const [left, top] = [(image.naturalWidth - side) / 2, (image.naturalHeight - side) / 2];
  pen.arc(ROUND_SIZE / 2, ROUND_SIZE / 2, ROUND_SIZE / 2, 0, Math.PI * 2);
  pen.clip();
  pen.drawImage(image, left, top, side, side, 0, 0, ROUND_SIZE, ROUND_SIZE);
  return canvas;
}

function cutOut(source: TextureSource, frame: PictureFrame): Picture {
  const texture = new Texture({
    source,
    frame: new Rectangle(frame.x, frame.y, frame.w, frame.h),
    orig: new Rectangle(0, 0, frame.width, frame.height),
  });
  return { texture, width: frame.width, height: frame.height, insets: frame.insets };
}

export const pictures = new Pictures();
