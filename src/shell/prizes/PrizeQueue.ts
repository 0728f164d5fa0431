import type { PrizeRecord } from '../../core/records';
import { type Component, director, display, EditBox, type LoadId, loader, type Node, type Prefab } from '../../engine';
import { LAYER } from '../layers';

export interface PrizePopUpParams {
  prize: PrizeRecord | string;
  closeCallback?: () => void;
  /** The new one. */
  level?: number;
}

interface QueuedPopUp {
  name: 'PrizeView' | 'LevelUpView';
  params: PrizeRecord | string;
  callback?: () => void;
  level?: number;
}

interface PopUp extends Component {
  setParams(params: PrizePopUpParams): void;
}

/** Seconds that a prize needs to be read; from then on a tap closes it. */
export const READ_AFTER = 0.7;

interface Shown {
  popUp: QueuedPopUp;
  node: Node;
  isRead: boolean;
}

/**
 * Prizes and new levels, shown one at a time in the order they came. They wait while something would hide them; what was
 * hidden before anybody could read it, or went with its scene, is shown again.
 */
export class PrizeQueue {
  isShown = false;
  private queue: QueuedPopUp[] = [];
  private shown?: Shown;
  private loading?: LoadId;

  constructor(private readonly isFree: () => boolean) {}

  clear(): void {
    this.queue = [];
    loader.cancel(this.loading);
    this.shown?.node.destroy();
    this.shown = undefined;
    this.isShown = false;
  }

  add(popUp: QueuedPopUp): void {
    this.queue.push(popUp);
    this.showNext();
  }

  /** Something else has come or gone. */
  rearrange(): void {
    if (this.isFree()) this.showNext();
    else if (this.shown?.isRead === false) this.shown.node.destroy();
  }

  /** One that can't be fetched stays the next, for when something else comes or goes. */
  showNext(): void {
    const [next] = this.queue;
    if (!next || this.isShown || !this.isFree()) return;
    this.isShown = true;
    this.loading = loader.load('prefab', `prefabs/${next.name}`, (prefab) => {
      this.isShown = false;
      if (prefab && this.isFree()) this.show(this.queue.shift()!, prefab);
    });
  }

  private show(popUp: QueuedPopUp, prefab: Prefab): void {
    const shown: Shown = { popUp, node: prefab.create(), isRead: false };
    const { node } = shown;
    this.isShown = true;
    this.shown = shown;
    EditBox.endEditing();
    director.root.addChild(node, LAYER.prizes);
    const view = node.getComponent(popUp.name) as PopUp;
    view.setParams({ prize: popUp.params, level: popUp.level, closeCallback: () => this.closed(shown) });
    view.scheduleOnce(() => {
      shown.isRead = true;
    }, READ_AFTER);
    node.setPosition(display.width / 2, display.height / 2);
  }

  private closed(shown: Shown): void {
    if (shown !== this.shown) return;
    this.shown = undefined;
    if (shown.isRead) shown.popUp.callback?.();
    else this.queue.unshift(shown.popUp);
  }
}
