import { g } from '../../core/context';
import { ApiRequest, type RequestCallbacks } from '../../core/http/ApiRequest';
import { listOf, num, recordOf, str } from '../../core/http/shape';

const entryShape = recordOf({
  activityId: num,
  type: num,
  name: str,
  redDot: num,
  iconType: num,
  title: str,
  content: str,
  descPic: str,
  action: str,
  actionParam: str,
  btnType: str,
  btnLabel: str,
  btnX: num,
  btnY: num,
  isClick: num,
});

export type Activity = ReturnType<typeof entryShape>;

export const ActivityType = { TEXT: 1, PICTURE: 2, CUSTOM: 3, DAILY_TASKS: 4, STAGE_TASKS: 5 } as const;

/** Activities with rules of their own. */
export const ActivityId = { LUCKY_TOP_UP: 14, PRAYER: 23, SNOWBALL: 33, HOLIDAY: 34 } as const;

const list = new ApiRequest({
  path: 'activity_center/list',
  fields: ['os', 'packageName'],
  reply: { info: listOf(entryShape) },
  otherwise: 'common.badNetworkForLoging',
});

const markSeen = () =>
  new ApiRequest({ path: 'activity_center/setShow', fields: ['activityId'], reply: { activityId: num, redDot: num } });

/** The panel of each activity that has one: its prefab, whose root carries an `ActivityPanel`. */
const PANELS: Readonly<Record<number, string>> = {
  1: 'CustomInvite',
  4: 'CustomTimePlay',
  5: 'CustomOpenBox',
  11: 'CustomTask',
  13: 'CustomTask',
  14: 'CustomLuckyFada',
  15: 'CustomTask',
  16: 'CustomTask',
  21: 'CustomActPlayDrawView',
  24: 'CustomPointPlay',
  25: 'CustomExchangeAction',
  33: 'CustomChristmas',
  34: 'CustomAct',
};

/** What goes on at present: the activity center's list and what is new in it. */
export class ActCenterInfo {
  /** One for each activity; a player leafs faster than a server answers. */
  private seen = new Map<number, ReturnType<typeof markSeen>>();

  init(): void {}

  panelOf(activityId: number): string | undefined {
    return PANELS[activityId];
  }

  isSupported({ type, activityId }: Activity): boolean {
    return type === ActivityType.TEXT || type === ActivityType.PICTURE || activityId in PANELS;
  }

  loadListData(callbacks: RequestCallbacks<{ info: Activity[] }>): void {
    list.send({ os: g.func.getDeviceOS(), packageName: g.func.getPackage() }, callbacks);
  }

  /** The player has looked at it. What he still has to take there keeps its dot. */
  setRead({ activityId }: Activity, done: () => void): void {
    const request = this.seen.get(activityId) ?? markSeen();
    this.seen.set(activityId, request);
    request.send(
      { activityId },
      { done: ({ redDot, activityId: id }) => redDot === 0 && id !== ActivityId.PRAYER && done() },
    );
  }

  cancelRequests(): void {
    list.cancel();
    for (const request of this.seen.values()) request.cancel();
  }
}

declare module '../../core/context' {
  interface Context {
    actCenterInfo: ActCenterInfo;
  }
}

declare module '../../core/events' {
  interface Events {
    /** He has looked at an activity, or taken a reward, and nothing is left there. */
    'DataBeanEvent.EVT_ACTIVITY_CENTER_RED_DOT': { activityId: number; type: 'click' | 'reward' };
  }
}
