import { g } from '../core/context';
import { num } from '../core/http/shape';
import { fill } from '../core/lang/fill';
import type { PushMessage } from '../core/records';
import { laterForHim } from '../core/user/laterForHim';
import type { DialogRequest } from '../shell/dialogs/dialogTypes';
import { playNow } from '../shell/playNow';

/** What a table left for the lobby to say. */
type Notice = 'noOperateForLongTime' | 'isUserLocked' | 'serverUpdate' | 'vindleNotEnoughChipsKicked';

const NOTICES: Record<Notice, () => DialogRequest> = {
  noOperateForLongTime: () => ({ content: g.lang.getContent('table.logoutNoOperateForLongTime') }),
  isUserLocked: () => ({
    content: g.lang.getContent('common.lockTip'),
    mustBeRead: true,
    cannotTouchClose: true,
    cannotClose: true,
    callback: () => {
      if (g.func.isInstantPlatform()) g.fbSdk.quit();
    },
  }),
  serverUpdate: () => ({
    content: g.lang.getContent('common.serverUpdate'),
    callback: playNow,
  }),
  vindleNotEnoughChipsKicked: () => ({
    content: fill(g.lang.getContent('room.kickedForNotEnoughChips'), {
      chips: g.func.formatBigInt(g.vindleNotEnoughChipsKicked ?? 0),
    }),
  }),
};

/** The one about too few chips, as long as help may still come. */
let chipsNotice: DialogRequest | undefined;

/** Each is shown once, and only if it is still due by then. */
export function showDueNotices(): void {
  for (const notice of Object.keys(NOTICES) as Notice[]) {
    if (!g[notice]) continue;
    const request = { type: g.ui.DialogType.ALERT, target: g, ...NOTICES[notice]() };
    g[notice] = undefined;
    if (notice === 'vindleNotEnoughChipsKicked') chipsNotice = request;
    g.ui.showDialog(request);
  }
}

/** Another table has let him in: what an earlier one had against him is old news. */
export function forgetNotices(): void {
  for (const notice of Object.keys(NOTICES) as Notice[]) g[notice] = undefined;
}

/** Who has lost everything gets help, or else an offer, and needn't read that he has too few chips. */
export function helpBankrupt(push: PushMessage, pauseBeforeOffer = 0): void {
  const isHelped = num(push['supportChips']) > 0;
  if (!isHelped && (!num(push['enableBankruptPaySet']) || g.packageConf.isLudraOppoApp())) return;
  g.vindleNotEnoughChipsKicked = undefined;
  if (chipsNotice) g.ui.window.withdraw(chipsNotice);
  // nothing leads back to the help
  if (isHelped) g.ui.showWindow('FirstBankRupt', { ...push, mustBeRead: true, cannotTouchClose: true });
  else laterForHim(pauseBeforeOffer, () => g.ui.showWindow('BankruptFadaView', { ...push }));
}

/** What a table has kept for the lobby. */
export function helpBankruptOfTable(): void {
  const { bankruptData } = g;
  g.bankruptData = undefined;
  if (bankruptData) helpBankrupt(bankruptData);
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
