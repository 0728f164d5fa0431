import { g } from '../core/context';
import { returnToTable } from '../shell/enterTable';

/** Back to the table where he still sits, or to the one he was invited to. Tells whether he goes. */
export function goWhereHeBelongs(): boolean {
  const { online } = g.user;
  const tid = g.entryPointData?.tid;
  if (online) {
    g.user.online = undefined;
    returnToTable(online);
  } else if (tid) {
    g.entryPointData!.tid = undefined;
    g.ludraTableInfo.play({ tid: Number(tid) });
  } else return false;
  return true;
}

/** What may have changed since the lobby was last seen. */
export function catchUp(): void {
  g.launcher?.checkHotFixUpdate();
  g.fadaInfo.checkUnDelivered();
  g.giftInfo.getGiftJson(g.user.giftFile, () => {});
  g.dataBean.syncChips();
  if (g.packageConf.isSupportGetFileModified()) {
    g.logMgr.removeErrLog();
    g.logMgr.uploadErrLog();
  }
}

/** Back from the lesson, which pays once. */
export function rewardGuideVisitor(): void {
  if (!g.isLogoutFromVindleRoomGuide) return;
  g.isLogoutFromVindleRoomGuide = false;
  if (g.guideInfo.canRewardNoviceGuide()) g.ui.showWindow('VindleNewGuideRewardView');
}
