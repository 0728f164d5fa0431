import { g } from '../../core/context';
import { type Activity, ActivityId } from './ActCenterInfo';

type Action = () => void;

/** What the button of a picture does, if anything. */
export function pictureAction({ activityId, action, actionParam }: Activity): Action | undefined {
  if (action === 'pay') return () => g.ui.showWindow('FadaView');
  if (action === 'url' && actionParam && activityId !== ActivityId.SNOWBALL) return () => g.func.openURL(actionParam);
  return actionOfId(activityId, actionParam);
}

function actionOfId(activityId: number, address: string): Action | undefined {
  if (activityId === ActivityId.PRAYER) return () => g.ui.showWindow('HajraView');
  if (activityId === ActivityId.LUCKY_TOP_UP) return () => g.ui.showWindow('LuckyFada');
  if (activityId !== ActivityId.SNOWBALL || g.curScene !== 'Lobby') return undefined;
  if (!g.packageConf.isSupportB2()) return () => g.func.openURL(address);
  return () => g.ui.showWindow('ChristmasPreView', { isParentShow: true });
}
