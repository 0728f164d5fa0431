import { g } from '../core/context';
import { num } from '../core/http/shape';
import { fill } from '../core/lang/fill';
import type { PushMessage } from '../core/records';
import type { DialogRequest } from '../shell/dialogs/dialogTypes';

/** What a table left for the lobby to say. */
type Notice = 'noOperateForLongTime' | 'isUserLocked' | 'serverUpdate' | 'vindleNotEnoughChipsKicked';

const NOTICES: Record<Notice, () => DialogRequest> = {
  noOperateForLongTime: () => ({ content: g.lang.getContent('table.logoutNoOperateForLongTime') }),
  isUserLocked: () => ({
    content: g.lang.getContent('common.lockTip'),
    cannotTouchClose: true,
    cannotClose: true,
    callback: () => {
      if (g.func.isInstantPlatform()) g.fbSdk.quit();
    },
  }),
  serverUpdate: () => ({
    content: g.lang.getContent('common.serverUpdate'),
    callback: () => g.ludraTableInfo.playNow(),
  }),
  vindleNotEnoughChipsKicked: () => ({
    content: fill(g.lang.getContent('room.kickedForNotEnoughChips'), {
      chips: ` ${g.func.formatBigInt(g.vindleNotEnoughChipsKicked ?? 0)}`,
    }),
  }),
};

/** Those that are due, each to be shown once. */
export function dueNotices(): (() => void)[] {
  return (Object.keys(NOTICES) as Notice[])
    .filter((notice) => g[notice])
    .map((notice) => () => {
      const request = NOTICES[notice]();
      g[notice] = undefined;
      g.ui.showDialog({ type: g.ui.DialogType.ALERT, target: g, ...request });
    });
}

/** Who ran out of chips at a table gets help, or else an offer. */
export function offerHelpToBankrupt(): void {
  const { bankruptData } = g;
  g.bankruptData = undefined;
  if (!bankruptData) return;
  if (num(bankruptData['supportChips'])) g.ui.showWindow('FirstBankRupt', { ...bankruptData });
  else if (num(bankruptData['enableBankruptPaySet']) && !g.packageConf.isLudraOppoApp())
    g.ui.showWindow('BankruptFadaView', { ...bankruptData });
}

declare module '../core/context' {
  interface Context {
    /** What the server said when the player ran out of chips at a Vindle table. */
    bankruptData?: PushMessage;
    noOperateForLongTime?: boolean;
    isUserLocked?: boolean;
    serverUpdate?: boolean;
    /** The chips that the Vindle table asks for. */
    vindleNotEnoughChipsKicked?: number;
  }
}
