import { g } from '../../core/context';
import { changeMeaning, director, display, type LoadId, loader, moveTo, Node, type Prefab } from '../../engine';
import { clock } from '../../shared/clock';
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
const LAYER_Z = 1280;
const DIALOG_LAYER_Z = 2288;
const FIRST_Z = 2;
const Z_STEP = 2;
const PAUSE_BEFORE_PENDING = 100;
const SLIDE = 0.3;

/** Keeps the open windows on a stack above every scene, dims what lies under the top one and closes it when asked. */
export class WindowManager {
  private stack: OpenWindow[] = [];
  private zCounter = FIRST_Z;
  private isInside = true;
  private layer!: Node;
  private cover?: Node;
  private waitingList: QueuedRequest[] = [];
  private pendingList: QueuedRequest[] = [];
  /** Asked for, and still on their way. */
  private fetching: (QueuedRequest & { load: LoadId })[] = [];
  /** What waits until windows are back. */
  private postponed: (() => void)[] = [];

  init(): void {
    this.layer = new Node({ name: 'window_layer', anchorX: 0, anchorY: 0 });
    director.addPersistent(this.layer, LAYER_Z);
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
    if (this.top && !isLocked(this.top)) this.top.destroy();
  }

  /** Whether it is open or will be at once. A dialog that says something else is another one. */
  isDuplicated(name: string, params?: WindowRequest): boolean {
    const open = this.stack.filter(({ baseWindow }) => baseWindow.isValid);
    return [...open, ...this.fetching, ...this.waitingList].some(
      (window) => window.name === name && messageOf(window.params) === messageOf(params),
    );
  }

  /** While windows are out of the way because it is his turn, the player hears why none opens. */
  addWindow(name: string, params?: WindowRequest): void {
    if (!this.isInside) {
      g.ui.showTopTip(g.lang.getContent('table.isYourTurn'));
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
    this.cover.active = true;
    const folder = FOLDERS.find((each) => loader.has('prefab', each + name)) ?? FOLDERS[0];
    const load = loader.load('prefab', folder + name, (prefab) => {
      this.fetching = this.fetching.filter((window) => window.load !== load);
      if (prefab) this.openWindow(name, params, prefab);
      else this.giveUp(name);
    });
    this.fetching.push({ name, params, load });
  }

  getLoadingResCount(): number {
    return this.fetching.length;
  }

  removeWindow(uuid: string): void {
    const index = this.hasWindow(uuid);
    if (index === undefined) return;
    this.stack.splice(index, 1);
    this.zCounter -= Z_STEP;
    if (this.zCounter < 0) this.zCounter = FIRST_Z;
    if (this.top) {
      this.top.opacity = 255;
      this.dimBelow(this.top);
      return;
    }
    if (this.fetching.length === 0) this.cover!.active = false;
    clock.after(PAUSE_BEFORE_PENDING, () => this.showPendingList());
  }

  /** Closes the window that was opened with this, if it still is: it has nothing to say any more. */
  withdraw(params: WindowRequest): void {
    this.stack.find((window) => window.params === params)?.baseWindow.destroy();
  }

  removeAllWindow(): void {
    for (const window of this.stack) window.baseWindow.destroy();
    for (const { load } of this.fetching) loader.cancel(load);
    this.fetching = [];
    this.pendingList = [];
    this.waitingList = [];
    this.zCounter = FIRST_Z;
    if (this.cover) this.cover.active = false;
  }

  addPendingList(name: string, params?: WindowRequest): void {
    this.pendingList.push({ name, params });
  }

  /** Held windows open one after another, in the lobby only. */
  showPendingList(): void {
    if (g.curScene !== 'Lobby' || this.hasWindowShow()) return;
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

  /** Clears the table while it is the player's turn. */
  moveOutWindow(): void {
    if (!this.isInside) return;
    this.isInside = false;
    this.slide(display.height + 200);
  }

  moveBackWindow(): void {
    if (this.isInside) return;
    this.isInside = true;
    this.slide(0);
    for (const open of this.postponed.splice(0)) open();
  }

  /** For what an answer opens: during the player's turn it waits. */
  whenInside(open: () => void): void {
    if (this.isInside) open();
    else this.postponed.push(open);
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
    const below = this.top;
    // the counter falls behind when a window goes from under another
    if (below) this.zCounter = Math.max(this.zCounter, below.z + Z_STEP);
    this.layer.addChild(window, this.zCounter);
    this.layer.z = params?.isDialog ? DIALOG_LAYER_Z : LAYER_Z;
    this.stack.push({ uuid: window.uuid, name, params, baseWindow: window });
    if (below && !params?.isDialog && !params?.isParentShow) below.opacity = 0;
    (window.getComponent(name) as WindowView<unknown> | undefined)?.setParams?.(params ?? {});
    window.setPosition(display.width / 2, display.height / 2);
    this.dimBelow(window);
    this.zCounter += Z_STEP;
  }

  /** From now on a tap beside it closes this window, and no other. */
  private dimBelow(window: Node): void {
    const cover = this.cover!;
    cover.active = true;
    cover.z = window.z - 1;
    changeMeaning(cover);
  }

  /** A window that can't be loaded says so, takes its dimming back and leaves its turn to the next. */
  private giveUp(name: string): void {
    g.log(`[WindowManager addWindow] load prefabs/${name} failed.`);
    g.ui.showTopTip(g.lang.getContent('common.badNetworkForLoging'));
    if (this.hasWindowShow() || this.fetching.length > 0) return;
    this.cover!.active = false;
    this.showPendingList();
  }

  private slide(y: number): void {
    this.layer.stopAllActions();
    this.layer.run(moveTo(SLIDE, 0, y));
  }
}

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
