import { director, display, loader, type Node } from '../../engine';
import { LAYER } from '../layers';
import { SceneLoading, type SceneLoadingParams } from './SceneLoading';

export type { SceneLoadingParams } from './SceneLoading';

/** Holds the one loading cover; a new one takes the place of the old. */
export class SceneLoadingControl {
  node?: Node;
  private wish = 0;

  constructor(private readonly changed: () => void) {}

  show(params: SceneLoadingParams): void {
    const wish = ++this.wish;
    loader.load('prefab', 'prefabs/SceneLoading', (prefab) => {
      if (!prefab || wish !== this.wish) return;
      this.remove();
      const node = prefab.create();
      this.node = node;
      node.setPosition(display.width / 2, display.height / 2);
      director.root.addChild(node, LAYER.loading);
      node.component(SceneLoading).setParam(params);
      if (this.node === node) director.addPersistent(node);
      this.changed();
    });
  }

  /** Also takes back a cover that is still being loaded. */
  hide(): void {
    this.wish++;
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
