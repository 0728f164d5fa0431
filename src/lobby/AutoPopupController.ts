import { g } from '../core/context';
import { LobbyBeanEvent } from '../core/events';
import { StorageKeys } from '../core/files/storageKeys';
import { DayStatus, hasTakenAll } from '../core/user/noviceDays';
import { host } from '../platform/host';
import { clock } from '../shared/clock';
import type { DialogRequest } from '../shell/dialogs/dialogTypes';
import type { WindowRequest } from '../shell/windows/Windows';
import { isGuideWaiting } from './vindleTour';

/** What opens by itself once the lobby stands: packs, sign-in, notices, and once a day the news and the tasks. */
export class AutoPopupController {
  private shouldShowNovicepacks = false;

  init(): void {
    this.shouldShowNovicepacks = false;
  }

  /** Queues what is due and tells how many; not 0 either when a window is open, which keeps everything else away. */
  check(): number {
    if (g.ui.window.hasWindowShow()) return 1;
    const isTourDue = isGuideWaiting();
    const checks = [
      () => this.checkNovicepacks(),
      () => this.checkMonthSignIn(),
      ...(isTourDue
        ? []
        : [() => this.checkGoogleNotFinishOrders(), () => this.checkActCenter(), () => this.checkTask()]),
    ];
    const due = checks.filter((isDue) => isDue()).length;
    if (due === 0 && isTourDue) g.eventCenter.emit(LobbyBeanEvent.EVT_START_VINDLE_NEW_GUIDE);
    g.ui.window.showPendingList();
    return due;
  }

  private checkNovicepacks(): boolean {
    this.shouldShowNovicepacks = false;
    const packs = g.user.novicePack;
    if (packs.length === 0) {
      g.eventCenter.emit(LobbyBeanEvent.EVT_NOVICE_UPDATE);
      return false;
    }
    const next = packs.findIndex(({ status }) => status === DayStatus.CLAIMABLE);
    const before = next < 0 ? packs : packs.slice(0, next);
    if (hasTakenAll(before)) {
      g.user.novicePack = [];
      g.eventCenter.emit(LobbyBeanEvent.EVT_NOVICE_UPDATE);
    }
    // who has stayed over midnight has a list of yesterday; the dot knows of the new day
    this.shouldShowNovicepacks = next >= 0 || (!hasTakenAll(packs) && g.user.redDot.novicePack === 1);
    return this.shouldShowNovicepacks && queue('NovicePack');
  }

  private checkMonthSignIn(): boolean {
    return g.user.signIn.status === 1 && queue('SignInView');
  }

  private checkGoogleNotFinishOrders(): boolean {
    const billing = g.fadaInfo.fadaGooglePlay;
    if (!billing?.checkCurrentPlayerNotFinishGPOrders() || g.packageConf.isLudraOppoApp()) return false;
    const notice: DialogRequest = {
      content: g.lang.getContent('fada.haveNotFinishOrders'),
      type: g.ui.DialogType.ALERT,
      cannotTouchClose: true,
      cannotClose: true,
      target: g,
      callback: (result) => {
        if (result === g.ui.DialogConst.CONFIRM_BUTTON_CLICK) billing.processNotFinishGPOrders();
      },
    };
    return queue('Dialog', notice);
  }

  private checkActCenter(): boolean {
    return this.isFirstToday(StorageKeys.lastShowActCenterDay) && queue('ActCenterView');
  }

  private checkTask(): boolean {
    return this.isFirstToday(StorageKeys.lastShowTaskDay) && queue('NewTaskView');
  }

  /** Where a newcomer pack waits, the day counts as done: one thing at a time is enough for a new player. */
  private isFirstToday(storageKey: string): boolean {
    const key = storageKey + g.user.uid;
    const today = new Date(clock.now()).getDate();
    const isFirst = !this.shouldShowNovicepacks && Number(g.func.jsonParse(host.storage.getItem(key))) !== today;
    if (isFirst || this.shouldShowNovicepacks) host.storage.setItem(key, JSON.stringify(today));
    return isFirst;
  }
}

function queue(name: string, params?: WindowRequest): true {
  g.ui.window.addPendingList(name, params);
  return true;
}

declare module '../core/context' {
  interface Context {
    autoPopupControl: AutoPopupController;
  }
}
