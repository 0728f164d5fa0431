import { g } from '../core/context';
import { type Component, director, display } from '../engine';

const LOOKS_EVERY = 0.3;
/** What is needed for the new size may get lost on its way. */
const TRIES_AGAIN = 5;

/**
 * A phone is turned, a window enlarged: what stands is only scaled. As soon as nothing lies above the scene and nobody is
 * in the middle of something, `renew` builds it anew, as large as the window has become. Who can't do that at once asks
 * `isFree` again.
 */
export function followWindow(scene: Component, renew: (isFree: () => boolean) => void, isBusy = () => false): void {
  const isFree = () => scene.isValid && display.isOutgrown && !g.ui.isSceneCovered && !isBusy();
  const look = () => {
    if (!isFree()) return;
    scene.unschedule(look);
    scene.scheduleOnce(follow, TRIES_AGAIN);
    director.preloadScene(director.sceneName, (isThere) => {
      if (isThere && isFree()) renew(isFree);
    });
  };
  const follow = () => scene.schedule(look, LOOKS_EVERY);
  follow();
}
