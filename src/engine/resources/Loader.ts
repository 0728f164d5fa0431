import { clock } from '../../shared/clock';
import { Component } from '../Component';
import { type DisplaySize, display } from '../display';
import type { Node } from '../Node';
import type { SkeletonData } from '../skeleton/SkeletonData';
import { Sprite } from '../widgets/Sprite';
import { A_LITTLE_LONGER } from './PictureFile';
import { type Picture, pictures } from './pictures';

/** Builds a new tree of nodes with its components and their bound data. */
export interface Prefab {
  create(): Node;
}

export interface AssetKinds {
  scene: Prefab;
  prefab: Prefab;
  skeleton: SkeletonData;
  picture: Picture;
}

export type AssetKind = keyof AssetKinds;
export type LoadId = number;

type ModuleKind = Exclude<AssetKind, 'picture'>;
type Modules = Record<string, () => Promise<unknown>>;

/**
 * Loads everything the code asks for by path, on demand. Answers always come, later and in any order, unless the load
 * is cancelled; what can't be loaded answers with undefined and tells the developer.
 */
class Loader {
  private readonly modules: Record<ModuleKind, Modules> = { scene: {}, prefab: {}, skeleton: {} };
  /** Code that has come, which stays, and whatever was built of it just now. */
  private readonly loaded = new Map<string, Promise<unknown>>();
  /** Who waits for an answer, and whether that comes from the game's own server. */
  private readonly waiting = new Map<LoadId, { isOwn: boolean }>();
  private lastId = 0;

  /** Registers modules by the path they are asked for; each has its asset as default export. */
  provide(kind: ModuleKind, modules: Modules): void {
    for (const [path, open] of Object.entries(modules)) this.modules[kind][path] = open;
  }

  /** Whether there is something at the path at all. */
  has(kind: ModuleKind, path: string): boolean {
    return path in this.modules[kind];
  }

  paths(kind: ModuleKind): string[] {
    return Object.keys(this.modules[kind]);
  }

  load<K extends AssetKind>(kind: K, path: string, done: (asset: AssetKinds[K] | undefined) => void): LoadId {
    const id = this.begin();
    const answer = (asset: unknown) => this.answer(id, () => done(asset as AssetKinds[K] | undefined));
    if (kind === 'picture') pictures.load(path, answer);
    else void this.open(kind as ModuleKind, path).then(answer);
    return id;
  }

  /** A picture from the web; http and https only. */
  loadRemotePicture(url: string, done: (picture: Picture | undefined) => void, isRound = false): LoadId {
    return this.loadPictureFile(Promise.resolve(/^https?:\/\//i.test(url) ? url : undefined), done, isRound);
  }

  /** A picture that the app has put at an address of its own; no address, no picture. */
  loadPictureFile(
    address: Promise<string | undefined>,
    done: (picture: Picture | undefined) => void,
    isRound = false,
  ): LoadId {
    const id = this.begin(false);
    void address
      .then((known) => (known ? pictures.loadRemote(known, isRound) : undefined))
      .then((picture) => this.answer(id, () => done(picture)));
    return id;
  }

  /** Fetches a picture that will be shown soon; it takes up no room until then. What goes wrong shows then. */
  preparePicture(path: string): void {
    const id = this.begin();
    void pictures.fetch(path).then(() => this.answer(id, () => {}));
  }

  /** Brings in the code of all scenes and prefabs, so that opening one takes no time later. */
  prepareAll(done: () => void): LoadId {
    const id = this.begin();
    const kinds = ['scene', 'prefab'] as const;
    const coming = kinds.flatMap((kind) => this.paths(kind).map((path) => this.fetch(kind, path)));
    void Promise.allSettled(coming).then(() => this.answer(id, done));
    return id;
  }

  /** Begins to bring in the code of a scene that is about to be asked for; what goes wrong shows then. */
  prepareScene(path: string): void {
    if (this.has('scene', path)) void this.fetch('scene', path).catch(() => {});
  }

  /** Whether somebody still waits for something of the game's own. Other servers may never answer. */
  get isBusy(): boolean {
    return [...this.waiting.values()].some(({ isOwn }) => isOwn);
  }

  /** Whether somebody waits for an answer at all, wherever it comes from. */
  get isWaiting(): boolean {
    return this.waiting.size > 0;
  }

  /** The answer never comes; the load itself may go on for others. */
  cancel(id: LoadId | undefined): void {
    if (id !== undefined) this.waiting.delete(id);
  }

  private begin(isOwn = true): LoadId {
    this.waiting.set(++this.lastId, { isOwn });
    return this.lastId;
  }

  private answer(id: LoadId, done: () => void): void {
    if (this.waiting.delete(id)) done();
  }

  private async open(kind: ModuleKind, path: string): Promise<unknown> {
    // on another display other pictures are needed
    const size = kind === 'scene' ? display.next : display.now;
    const key = `${kind}:${path}:${size.width}x${size.height}`;
    const build = async () => {
      const asset = await this.fetch(kind, path);
      return kind === 'skeleton' ? asset : withPictures(asset as Prefab, size, () => this.loaded.delete(key));
    };
    try {
      return await this.once(key, build);
    } catch (error) {
      console.error(`The ${kind} "${path}" could not be loaded`, error);
      return undefined;
    }
  }

  /** Asked again, a browser takes a frame or two even for code that it has. */
  private fetch(kind: ModuleKind, path: string): Promise<unknown> {
    return this.once(`${kind}:${path}`, async () => {
      const open = this.modules[kind][path];
      if (!open) throw new Error(`there is no ${kind} at "${path}"`);
      return ((await open()) as { default: unknown }).default;
    });
  }

  /** What fails is tried again by whoever asks next. */
  private once(key: string, load: () => Promise<unknown>): Promise<unknown> {
    const loading = this.loaded.get(key) ?? load();
    this.loaded.set(key, loading);
    loading.catch(() => this.loaded.delete(key));
    return loading;
  }
}

/**
 * The first copy is built at once to see which pictures it needs; it is handed out when they are there. Whoever asks
 * later gets another one in the same way, as the pictures may be gone by then.
 */
async function withPictures(prefab: Prefab, size: DisplaySize, forget: () => void): Promise<Prefab> {
  const create = () => {
    const node = prefab.create();
    node.addComponent(new LastLook(prefab));
    return node;
  };
  const lastLook = pictures.settled(() => {
    for (const path of LastLook.of(prefab)) pictures.load(path, () => {});
  });
  // they are unpacked beside the page, while it builds
  await undefined;
  let first: Node | undefined = await pictures.settled(() => display.during(size, create));
  await lastLook;
  const takeFirst = () => {
    const taken = first;
    first = undefined;
    if (taken) forget();
    return taken;
  };
  clock.after(A_LITTLE_LONGER, () => takeFirst()?.destroy());
  return {
    create() {
      const ready = takeFirst();
      if (ready && size === display.now) return ready;
      ready?.destroy();
      return create();
    },
  };
}

/** Rows and figures come when a window stands already. What it showed in the end is at hand when it opens again. */
class LastLook extends Component {
  private static readonly paths = new WeakMap<Prefab, Set<string>>();

  constructor(private readonly prefab: Prefab) {
    super();
  }

  static of(prefab: Prefab): Iterable<string> {
    return LastLook.paths.get(prefab) ?? [];
  }

  override onDisable(): void {
    LastLook.paths.set(this.prefab, new Set(picturesBelow(this.node)));
  }
}

/** The paths of all that a node shows, there or on their way. */
export function picturesBelow(node: Node): string[] {
  const path = node.getComponent(Sprite)?.picturePath;
  return [...(path && pictures.frame(path) ? [path] : []), ...node.children.flatMap(picturesBelow)];
}

export const loader = new Loader();
