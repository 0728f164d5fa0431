import { g } from '../../src/core/context';
import { LobbyBeanEvent } from '../../src/core/events';
import { director } from '../../src/engine';
import { toLobby } from '../harness/toLobby';
import type { World } from '../harness/World';

export const at = 0.5;

/** A learner is asked to take his first card. */
export async function show(app: World): Promise<void> {
  director.loadScene('Login');
  await toLobby(app);
  await app.run(2);
  g.eventCenter.emit(LobbyBeanEvent.EVT_ENTER_VINDLE_GUIDE_SCENE);
  await app.until(() => app.visible('beautyDialog'), 20);
}
