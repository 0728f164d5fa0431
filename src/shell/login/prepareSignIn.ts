import { g } from '../../core/context';
import { StorageKeys } from '../../core/files/storageKeys';
import { host } from '../../platform/host';
import { clock } from '../../shared/clock';

declare module '../../core/context' {
  interface Context {
    isCheckedUpdateThisLaunch?: boolean;
  }
}

/** The screen meanwhile. */
interface UpdateScreen {
  showUpdating(): void;
  hideUpdating(): void;
}

/**
 * What an installed app does before anybody signs in: it puts a fetched update in place, once per launch, and invites to
 * the store when the app itself has grown old. In a browser there is nothing to do.
 */
export function prepareSignIn(screen: UpdateScreen, onReady: () => void): void {
  g.loader.preloadAll(() => {
    if (!g.launcher) return onReady();
    g.native.removeAppCover();
    if (g.isCheckedUpdateThisLaunch) return inviteToStore(onReady);
    g.isCheckedUpdateThisLaunch = true;
    g.launcher.checkNeedUpdate();
    if (g.launcher.getNeedUpdate()) {
      screen.showUpdating();
      g.launcher.startUpdate((_, needsRestart) => {
        if (needsRestart) return g.func.restartApp();
        screen.hideUpdating();
        inviteToStore(onReady);
      });
    } else if (g.launcher.getNeedRestartApp()) g.func.restartApp();
    else inviteToStore(onReady);
  });
}

/** Once a day, to who has an older app than the files in use were made for. */
function inviteToStore(onReady: () => void): void {
  const shownOn = host.storage.getItem(StorageKeys.lastShowUpdateTipsDay);
  const manifest = g.launcher?.getCurrentFlistJson();
  const isOld = manifest && g.packageAppVersionCode < Number(manifest.appVersion);
  if (!isOld || !manifest.updateTips || shownOn === String(new Date(clock.now()).getDate())) return onReady();
  g.ui.showWindow('UpdateTipsView', {
    updateTips: manifest.updateTips,
    callback: onReady,
  });
}
