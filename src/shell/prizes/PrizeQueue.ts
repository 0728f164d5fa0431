import type { PrizeRecord } from '../../core/records';
import type { Component } from '../../engine';
import { director, display, loader } from '../../engine';

export interface PrizePopUpParams {
  prize: PrizeRecord | string;
  closeCallback?: () => void;
}

interface QueuedPopUp {
  name: 'PrizeView' | 'LevelUpView';
  params: PrizeRecord | string;
  callback?: () => void;
}

interface PopUp extends Component {
  setParams(params: PrizePopUpParams): void;
}

const POP_UP_Z = 1282;

/** Prizes and new levels, shown one at a time in the order they came. */
export class PrizeQueue {
  isShown = false;
  private queue: QueuedPopUp[] = [];

  clear(): void {
    this.queue = [];
    this.isShown = false;
  }

  add(popUp: QueuedPopUp): void {
    this.queue.push(popUp);
    this.showNext();
  }

  showNext(): void {
    if (this.isShown) return;
    const next = this.queue.shift();
    if (!next) return;
    this.isShown = true;
    loader.load('prefab', `prefabs/${next.name}`, (prefab) => {
      if (!prefab) {
        this.isShown = false;
        this.showNext();
        return;
      }
      const node = prefab.create();
      director.root.addChild(node, POP_UP_Z);
      (node.getComponent(next.name) as PopUp).setParams({ prize: next.params, closeCallback: next.callback });
      node.setPosition(display.width / 2, display.height / 2);
    });
  }
}
