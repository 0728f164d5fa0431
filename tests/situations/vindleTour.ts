import { g } from '../../src/core/context';
import { director } from '../../src/engine';
import { toLobby } from '../harness/toLobby';
import type { World } from '../harness/World';

export const at = 0.5;

/** A new player is shown to the rooms. */
export async function show(app: World): Promise<void> {
  // only this edition has a tour
  app.host.address = 'http://127.0.0.1/?edition=vindle';
  director.loadScene('Login');
  await toLobby(app, { isGuided: true });
  await app.reads(g.lang.getContent('noviceGuide.clickTableListTips'));
}
