import { g } from '../../core/context';
import { DataBeanEvent } from '../../core/events';
import { ApiRequest, type ReplyOf, type RequestCallbacks } from '../../core/http/ApiRequest';
import { listOf, maybe, num, recordOf, str } from '../../core/http/shape';
import { loader } from '../../engine';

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

/** All others have a panel of their own. */
export const ActivityType = { TEXT: 1, PICTURE: 2 } as const;

/** Activities with rules of their own. */
export const ActivityId = { LUCKY_TOP_UP: 14, PRAYER: 23, SNOWBALL: 33, HOLIDAY: 34 } as const;

const activityList = new ApiRequest({
  path: 'activity_center/list',
  fields: ['os', 'packageName'],
  reply: { info: listOf(entryShape) },
  otherwise: 'common.badNetworkForLoging',
});

export function readActivities(asker: RequestCallbacks<ReplyOf<typeof activityList>>): void {
  activityList.send({ os: g.func.getDeviceOS(), packageName: g.func.getPackage() }, asker);
}

const markSeen = () =>
  new ApiRequest({ path: 'activity_center/setShow', fields: ['activityId'], reply: { redDot: maybe(num) } });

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

  /** The prefab that shows it. */
  panelOf({ type, activityId }: Activity): string | undefined {
    return type === ActivityType.PICTURE ? 'ImageActView' : PANELS[activityId];
  }

  /** Older apps don't know every activity. */
  isSupported(activity: Activity): boolean {
    return activity.type === ActivityType.TEXT || loader.has('prefab', `prefabs/${this.panelOf(activity)}`);
  }

  /** The player has looked at it. What he still has to take there keeps its dot. */
  setRead({ activityId }: Activity): void {
    const request = this.seen.get(activityId) ?? markSeen();
    this.seen.set(activityId, request);
    request.send(
      { activityId },
      {
        done: ({ redDot }) => {
          if (redDot !== 0 || activityId === ActivityId.PRAYER) return;
          g.eventCenter.emit(DataBeanEvent.EVT_ACTIVITY_CENTER_RED_DOT, { activityId, type: 'click' });
        },
      },
    );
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
