import { g } from '../core/context';
import { DataBeanEvent } from '../core/events';
import { announceRedDots } from '../core/user/redDots';

/** Nothing waits in the activity any more: its buttons in the lobby and in the activity centre lose their dots. */
export function clearRedDot(dot: 'snowball' | 'lesserBairam' | 'newYearPray', activityId: number): void {
  g.user.redDot[dot] = 0;
  announceRedDots();
  g.eventCenter.emit(DataBeanEvent.EVT_ACTIVITY_CENTER_RED_DOT, { activityId, type: 'reward' });
  // while the activity centre is closed only the operator knows whether anything else waits there
  g.lotteryInfo.getUserRedDotData();
}
