import { director, display, loader, type Node, type Prefab } from '../../src/engine';
import type { World } from '../harness/World';

/**
 * Something to look at. A module tests/situations/NAME.ts exports `show`, which puts it on the stage; scenes and prefabs
 * can be looked at without one.
 */
export interface Situation {
  show(app: World): void | Promise<void>;
  /** Seconds that pass before the picture is taken; 1 where it says nothing. */
  at?: number;
}

const situations = import.meta.glob<Situation>('../situations/*.ts');

export async function openSituation(name: string): Promise<Situation> {
  const open = situations[`../situations/${name}.ts`];
  if (open) return open();
  if (loader.has('scene', name)) return { show: () => director.loadScene(name) };
  const prefab = [name, `prefabs/${name}`].find((path) => loader.has('prefab', path));
  if (prefab) return { show: () => void loader.load('prefab', prefab, showPrefab) };
  throw new Error(`There is no situation, scene or prefab "${name}"`);
}

function showPrefab(prefab: Prefab | undefined): void {
  if (prefab) showNode(prefab.create());
}

/** Puts a node in the middle of the display. */
export function showNode(node: Node): void {
  node.setPosition(display.width / 2, display.height / 2);
  director.root.addChild(node);
}
