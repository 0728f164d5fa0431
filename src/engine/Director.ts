import { actionPlayer } from './actions/ActionPlayer';
import { display } from './display';
import { disposal } from './disposal';
import { liveComponents } from './liveComponents';
import { Node } from './Node';
import { loader } from './resources/Loader';
import { touchInput } from './touch/touchInput';
import { troubles } from './troubles';

/**
 * Runs the frames and changes the scenes. Nodes at the root count from the lower left corner of the display; a scene
 * brings one or more of them, persistent ones stay through every change.
 */
class Director {
  readonly root = new Node({ name: 'root', anchorX: 0, anchorY: 0 });
  /** The name of the running scene; empty before the first. Who has to go for it knows it already. */
  sceneName = '';
  private loads = 0;

  /** Call once the window's size is known. */
  start(): void {
    this.fitWindow();
    this.root.attachAsRoot();
    touchInput.useRoot(this.root);
  }

  /** One step of everything: schedules and updates, then actions, then what asked to be destroyed goes. */
  frame(dt: number): void {
    liveComponents.tick(dt);
    actionPlayer.tick(dt);
    disposal.flush();
    touchInput.look(dt);
    troubles.raise();
  }

  preloadScene(name: string, done?: (loaded: boolean) => void): void {
    loader.load('scene', name, (scene) => done?.(scene !== undefined));
  }

  /** Builds the scene anew, for the window as it is; the old one is destroyed first. A later call overtakes an earlier one. */
  loadScene(name: string, done?: () => void): void {
    const load = ++this.loads;
    loader.load('scene', name, (scene) => {
      if (!scene || load !== this.loads) return;
      this.sceneName = name;
      this.clearScene();
      this.fitWindow();
      this.root.addChild(scene.create());
      performance.mark(`scene ${name}`); // seen in the browser's timeline and by the benchmark
      done?.();
    });
  }

  addPersistent(node: Node, z?: number): void {
    node.persistent = true;
    if (node.parent !== this.root) this.root.addChild(node, z);
    else if (z !== undefined) node.z = z;
  }

  removePersistent(node: Node): void {
    node.persistent = false;
  }

  private fitWindow(): void {
    display.now = display.next;
    this.root.setSize(display.width, display.height);
  }

  private clearScene(): void {
    touchInput.cancelAll();
    for (const node of [...this.root.children]) if (!node.persistent) node.destroy();
    disposal.flush();
  }
}

export const director = new Director();
