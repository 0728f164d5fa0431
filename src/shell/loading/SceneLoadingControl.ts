import { g } from '../../core/context';
import { director, display, loader, type Node } from '../../engine';
import { LAYER } from '../layers';
import { SceneLoading, type SceneLoadingParams } from './SceneLoading';

export type { SceneLoadingParams } from './SceneLoading';

/** Holds the one loading cover; a new one takes the place of the old. */
export class SceneLoadingControl {
  node?: Node;
  /** From when another scene is on its way until it stands, with a cover or without. */
  isPreparing = false;
  private wish = 0;

  constructor(private readonly changed: () => void) {}

  show(params: SceneLoadingParams): void {
    const wish = ++this.wish;
    this.isPreparing = true;
    if (params.isLogin && g.user?.uid) {
      // who is signed in already is there at once
      this.remove();
      this.changed();
      return;
    }
    loader.load('prefab', 'prefabs/SceneLoading', (prefab) => {
      if (!prefab || wish !== this.wish) return;
      this.remove();
      const node = prefab.create();
      this.node = node;
      node.setPosition(display.width / 2, display.height / 2);
      director.addPersistent(node, LAYER.loading);
      node.component(SceneLoading).setParam(params);
      this.changed();
    });
  }

  /** Also takes back a cover that is still being loaded. */
  hide(): void {
    this.wish++;
    this.isPreparing = false;
    this.remove();
    this.changed();
  }

  private remove(): void {
    const { node } = this;
    if (!node) return;
    this.node = undefined;
    director.removePersistent(node);
    node.destroy();
  }
}
