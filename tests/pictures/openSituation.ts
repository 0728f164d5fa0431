import { g } from '../../src/core/context';
import { director, display, loader, type Node } from '../../src/engine';
import { BaseWindow } from '../../src/shell/windows/BaseWindow';
import type { WindowRequest } from '../../src/shell/windows/Windows';
import { startApp } from '../../src/start/startApp';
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

const FIRST_SCENE = 'Login';
const NO_WINDOW = 'Only windows take --params';
const situations = import.meta.glob<Situation>('../situations/*.ts');

export async function openSituation(name: string, params?: WindowRequest): Promise<Situation> {
  const open = situations[`../situations/${name}.ts`];
  if (params && (open || loader.has('scene', name))) throw new Error(NO_WINDOW);
  if (open) return open();
  if (loader.has('scene', name)) return { show: (app) => showScene(app, name) };
  const prefab = [`prefabs/${name}`, `prefabs/package/${name}`].find((path) => loader.has('prefab', path));
  if (prefab) return { show: (app) => showPrefab(app, prefab, params) };
  throw new Error(`There is no situation, scene or prefab "${name}"`);
}

/** Whoever sees another scene than the first has signed in before. */
async function showScene(app: World, name: string): Promise<void> {
  if (name !== FIRST_SCENE) await app.signIn();
  if (director.sceneName !== name) director.loadScene(name);
}

/** A window opens over the app as a new guest finds it, anything else stands by itself. */
async function showPrefab(app: World, path: string, params?: WindowRequest): Promise<void> {
  startApp();
  const node = await new Promise<Node | undefined>((ready) => {
    loader.load('prefab', path, (prefab) => ready(prefab?.create()));
  });
  if (node?.componentInTree(BaseWindow)) {
    await app.signIn();
    g.ui.window.addWindow(path.slice(path.lastIndexOf('/') + 1), params);
  } else if (params) throw new Error(NO_WINDOW);
  else if (node) showNode(node);
}

/** Puts a node in the middle of the display. */
export function showNode(node: Node): void {
  node.setPosition(display.width / 2, display.height / 2);
  director.root.addChild(node);
}
