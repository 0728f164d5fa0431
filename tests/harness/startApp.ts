import { readFileSync } from 'node:fs';
import { g } from '../../src/core/context';
import { blankPictures, director, display, type SoundOutput } from '../../src/engine';
import type { Host } from '../../src/platform/host';
import { provideResources } from '../../src/resources';
import { silence } from './silence';
import { World } from './World';

export interface AppOptions {
  /** The scene to begin with. */
  scene?: string;
  /** What the page address says behind its "?", like "edition=korrin&uid=1002". */
  query?: string;
  width?: number;
  height?: number;
  /** The app that died before this one starts; its operator goes on. */
  before?: World;
  /** Another device than a browser. */
  device?: Partial<Host>;
  /** Somebody who listens. */
  sounds?: SoundOutput;
}

const MANIFEST = new URL('../../generated/assets/manifest.json', import.meta.url);

/**
 * Starts the real app without a browser: real scenes and windows, the operator in memory, time moved by hand. May be
 * called again for a fresh one; the last one is taken down first.
 */
export async function startApp({
  scene = 'Login',
  query = '',
  width = 960,
  height = 640,
  before,
  device = {},
  sounds = silence,
}: AppOptions = {}): Promise<World> {
  g.ui?.init();
  for (const node of [...director.root.children]) node.destroy();
  director.frame(0);
  const app = World.open(`http://game/?${query}`, before);
  Object.assign(app.host, device);
  provideResources(JSON.parse(readFileSync(MANIFEST, 'utf8')), 'assets/', { pictures: blankPictures, sounds });
  display.follow(width, height);
  director.start();
  director.loadScene(scene);
  await app.run(0);
  return app;
}
