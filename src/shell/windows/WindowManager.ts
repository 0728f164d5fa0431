import { g } from '../../core/context';
import { laterForHim } from '../../core/user/laterForHim';
import {
  ASK_AGAIN,
  changeMeaning,
  director,
  display,
  EditBox,
  type LoadId,
  loader,
  moveTo,
  Node,
  type Prefab,
} from '../../engine';
import { clock } from '../../shared/clock';
import { LAYER } from '../layers';
import { BaseWindow } from './BaseWindow';
import type { WindowRequest } from './Windows';
import type { WindowView } from './WindowView';

interface OpenWindow {
  uuid: string;
  name: string;
  params?: WindowRequest;
  baseWindow: Node;
}

interface QueuedRequest {
  name: string;
  params?: WindowRequest;
}

/** Where prefabs of windows lie. */
const FOLDERS = ['prefabs/', 'prefabs/package/'];
const FIRST_Z = 2;
const Z_STEP = 2;
const PAUSE_BEFORE_PENDING = 100;
const SLIDE = 0.3;
/** Whatever asked for a window mustn't close it at once. */
const DEAF = 500;

/**
 * Keeps the open windows on a stack above every scene, dims what lies under the top one and closes it when asked. What
 * has to be read lies over all others and stays until it is answered, wherever the player is by then.
 */
export class WindowManager {
  private stack: OpenWindow[] = [];
  private askedAt = Number.NEGATIVE_INFINITY;
  private isInside = true;
  private layer!: Node;
  private cover?: Node;
  /** Closes with a tap on the cover. */
  private dimmedFor?: Node;
  private waitingList: QueuedRequest[] = [];
  private pendingList: QueuedRequest[] = [];
  /** Asked for, and still on their way. */
  private fetching: (QueuedRequest & { load: LoadId })[] = [];
  /** What waits until it can be seen. */
  private postponed: (() => void)[] = [];

  init(): void {
    this.layer = new Node({ name: 'window_layer', anchorX: 0, anchorY: 0 });
    director.addPersistent(this.layer, LAYER.windows);
    this.loadCover();
  }

  /** Opens what was asked for before the cover was there. */
  showWaitingList(): void {
    const waiting = this.waitingList;
    this.waitingList = [];
    for (const { name, params } of waiting) this.addWindow(name, params);
  }

  /** A tap on the cover or the back key. */
  onCoverTouch(): void {
    if (clock.now() - this.askedAt < DEAF) return;
    if (this.top && !isLocked(this.top)) this.top.destroy();
  }

  /** Whether it is open or will be at once. A dialog that says something else is another one. */
  isDuplicated(name: string, params?: WindowRequest): boolean {
    const open = this.stack.filter(({ baseWindow }) => !baseWindow.isLeaving);
    return [...open, ...this.fetching, ...this.waitingList].some(
      (window) => window.name === name && messageOf(window.params) === messageOf(params),
    );
  }

  /** While windows are out of the way because it is his turn, the player hears why none opens. */
  addWindow(name: string, params?: WindowRequest): void {
    this.askedAt = clock.now();
    if (!this.isInside) {
      g.tell('table.isYourTurn');
      return;
    }
    if (!params?.allowDuplicated && this.isDuplicated(name, params)) {
      g.log('[WindowManager addWindow] duplicated, return ----');
      return;
    }
    if (!this.cover) {
      this.waitingList.push({ name, params });
      this.loadCover();
      return;
    }
    const folder = FOLDERS.find((each) => loader.has('prefab', each + name)) ?? FOLDERS[0];
    const load = loader.load('prefab', folder + name, (prefab) => {
      this.fetching = this.fetching.filter((window) => window.load !== load);
      if (prefab) this.openWindow(name, params, prefab);
      else this.giveUp(name, params);
    });
    this.fetching.push({ name, params, load });
    this.arrange();
  }

  getLoadingResCount(): number {
    return this.fetching.length;
  }

  isFetching(name: string): boolean {
    return this.fetching.some((window) => window.name === name);
  }

  removeWindow(uuid: string): void {
    const index = this.hasWindow(uuid);
    if (index === undefined) return;
    const [{ name }] = this.stack.splice(index, 1) as [OpenWindow];
    performance.clearMarks(markOf(name));
    this.arrange();
    if (!this.top) clock.after(PAUSE_BEFORE_PENDING, () => this.showPendingList());
  }

  /** Closes the window that was opened with this, if it still is: it has nothing to say any more. */
  withdraw(params: WindowRequest): void {
    this.stack.find((window) => window.params === params)?.baseWindow.destroy();
  }

  /** Whoever goes elsewhere leaves all windows behind but those that he has to read; whoever signs out, all. */
  removeAllWindow(isSigningOut = false): void {
    const stays = ({ params }: QueuedRequest) => !isSigningOut && params?.mustBeRead === true;
    for (const window of this.stack) if (!stays(window)) window.baseWindow.destroy();
    for (const window of this.fetching) if (!stays(window)) loader.cancel(window.load);
    this.fetching = this.fetching.filter(stays);
    this.waitingList = this.waitingList.filter(stays);
    this.pendingList = [];
    if (isSigningOut) this.postponed = [];
    this.arrange();
  }

  addPendingList(name: string, params?: WindowRequest): void {
    this.pendingList.push({ name, params });
  }

  /** Held windows open one after another, in the lobby only. */
  showPendingList(): void {
    if (g.curScene !== 'Lobby' || this.isBusy) return;
    const next = this.pendingList.shift();
    if (next) this.addWindow(next.name, next.params);
  }

  /** The window that the player has before him. */
  get top(): Node | undefined {
    return this.stack.at(-1)?.baseWindow;
  }

  hasWindow(uuid: string): number | undefined {
    const index = this.stack.findIndex((window) => window.uuid === uuid);
    return index < 0 ? undefined : index;
  }

  getWindowsCount(): number {
    return this.stack.length;
  }

  hasWindowShow(): boolean {
    return this.stack.length > 0;
  }

  hasPendingListWindow(): boolean {
    return this.pendingList.length > 0;
  }

  /** Something is open or on its way. */
  get isBusy(): boolean {
    return this.stack.length + this.fetching.length + this.waitingList.length > 0;
  }

  /** A dialog is open, or will be at once. */
  get isAsking(): boolean {
    return [...this.stack.slice(-1), ...this.fetching].some(({ params }) => params?.isDialog);
  }

  /** Something is open, or will be at once, that comes before all other news. */
  get hasToRead(): boolean {
    return [...this.stack, ...this.fetching].some(({ params }) => params?.mustBeRead);
  }

  /** Clears the table while it is the player's turn, but for what he has to answer. */
  moveOutWindow(): void {
    if (!this.isInside || (this.isAsking && this.hasToRead)) return;
    this.isInside = false;
    EditBox.endEditing();
    this.slide(display.page.height + 200);
  }

  moveBackWindow(): void {
    if (this.isInside) return;
    this.isInside = true;
    this.slide(0);
    this.showPostponed();
  }

  /** For what an answer opens: during the player's turn it waits, and while a scene is prepared. */
  whenInside(open: () => void): void {
    this.postponed.push(open);
    this.showPostponed();
  }

  showPostponed(): void {
    if (!this.isInside || g.ui.isPreparingScene) return;
    for (const open of this.postponed.splice(0)) open();
  }

  getIsInside(): boolean {
    return this.isInside;
  }

  /** Asked again by whoever waits for it, in case it got lost on its way. */
  private loadCover(): void {
    loader.load('prefab', 'prefabs/WindowCover', (prefab) => {
      if (!prefab || this.cover) return;
      this.cover = prefab.create();
      this.cover.active = false;
      this.layer.addChild(this.cover);
      this.showWaitingList();
    });
  }

  private openWindow(name: string, params: WindowRequest | undefined, prefab: Prefab): void {
    const window = prefab.create();
    window.name = name;
    if (params?.cannotTouchClose) lock(window);
    const place = params?.mustBeRead ? -1 : this.stack.findIndex((other) => other.params?.mustBeRead);
    this.stack.splice(place < 0 ? this.stack.length : place, 0, {
      uuid: window.uuid,
      name,
      params,
      baseWindow: window,
    });
    this.layer.addChild(window);
    performance.mark(markOf(name));
    this.arrange();
    (window.getComponent(name) as WindowView<unknown> | undefined)?.setParams?.(params ?? {});
    window.setPosition(display.width / 2, display.height / 2);
  }

  /** The stack alone tells who lies over whom, who is seen, what a tap beside the windows closes, and how high all lie. */
  private arrange(): void {
    let isSeen = true;
    for (let i = this.stack.length - 1; i >= 0; i--) {
      const { baseWindow, params } = this.stack[i]!;
      baseWindow.z = FIRST_Z + i * Z_STEP;
      baseWindow.opacity = isSeen ? 255 : 0;
      isSeen &&= params?.isParentShow ?? Boolean(params?.isDialog);
    }
    this.layer.z = this.stack.at(-1)?.params?.isDialog ? LAYER.dialogs : LAYER.windows;
    this.dim();
    g.ui.rearrange();
  }

  private dim(): void {
    const { cover, top } = this;
    if (!cover) return;
    cover.active = this.isBusy;
    if (!top) return;
    cover.z = top.z - 1;
    if (this.dimmedFor === top) return;
    changeMeaning(cover);
    EditBox.endEditing();
    this.dimmedFor = top;
  }

  /**
   * A window that can't be loaded says so, takes its dimming back and leaves its turn to the next. What has to be read
   * comes back.
   */
  private giveUp(name: string, params?: WindowRequest): void {
    if (params?.mustBeRead) laterForHim(ASK_AGAIN * 1000, () => this.whenInside(() => this.addWindow(name, params)));
    g.log(`[WindowManager addWindow] load prefabs/${name} failed.`);
    g.tell('common.badNetworkForLoging');
    this.arrange();
    this.showPendingList();
  }

  private slide(y: number): void {
    this.layer.stopAllActions();
    this.layer.run(moveTo(SLIDE, 0, y));
  }
}

/** Seen in the browser's timeline, and by whoever plays there, for as long as the window is open. */
const markOf = (name: string): string => `window ${name}`;

/** What a dialog says. */
function messageOf(params: WindowRequest & { content?: string } = {}): string | undefined {
  return params.content;
}

function isLocked(window: Node): boolean {
  return window.componentInTree(BaseWindow)?.cannotTouchClose ?? false;
}

function lock(window: Node): void {
  const frame = window.componentInTree(BaseWindow);
  if (frame) frame.cannotTouchClose = true;
}
