import { director, display, loader, type Node } from '../../engine';
import { SceneLoading, type SceneLoadingParams } from './SceneLoading';

export type { SceneLoadingParams } from './SceneLoading';

const LOADING_Z = 1300;

/** Holds the one loading cover; a new one takes the place of the old. */
export class SceneLoadingControl {
  node?: Node;
  private wish = 0;

  show(params: SceneLoadingParams): void {
    const wish = ++this.wish;
    loader.load('prefab', 'prefabs/SceneLoading', (prefab) => {
      if (!prefab || wish !== this.wish) return;
      this.remove();
      const node = prefab.create();
      this.node = node;
      node.setPosition(display.width / 2, display.height / 2);
      director.root.addChild(node, LOADING_Z);
      node.component(SceneLoading).setParam(params);
      if (this.node === node) director.addPersistent(node);
    });
  }

  /** Also takes back a cover that is still being loaded. */
  hide(): void {
    this.wish++;
    this.remove();
  }

  private remove(): void {
    const { node } = this;
    if (!node) return;
    this.node = undefined;
    director.removePersistent(node);
    node.destroy();
  }
}
