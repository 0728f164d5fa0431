import { g } from '../core/context';
import { type Component, display } from '../engine';

const LOOKS_EVERY = 0.3;

/**
 * A phone is turned, a window enlarged: what stands is only scaled. As soon as nothing lies above the scene and nobody is
 * on his way, `renew` builds it anew, as large as the window has become.
 */
export function followWindow(scene: Component, renew: () => void, isBusy = () => false): void {
  const look = () => {
    if (!display.isOutgrown || g.ui.isSceneCovered || isBusy()) return;
    scene.unschedule(look);
    renew();
  };
  scene.schedule(look, LOOKS_EVERY);
}
