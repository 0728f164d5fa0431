/*
 * Asks the server about the snowball event and starts games and claims rewards there, handing each
 * reply to the caller's callbacks. Only the static data is kept, so it is normally fetched once.
 */
import { g } from '../core/context';
import { ApiRequest, type RequestCallbacks } from '../core/http/ApiRequest';

/** What the server says of the event; its window knows the members. */
export type SnowballReply = Record<string, unknown>;

const info = new ApiRequest({ path: 'snowball_activity/info', fields: ['uid'] });
const staticData = new ApiRequest({ path: 'snowball_activity/static', fields: ['uid'] });
const start = new ApiRequest({ path: 'snowball_activity/start', fields: ['uid', 'propsLevel'] });
const reward = new ApiRequest({ path: 'snowball_activity/getReward', fields: ['uid', 'rewardIndexs'] });

const LEVELS = [1, 2];
/** Stands for a reward that nobody chose. */
const NONE = -1;

/** The snowball event. */
export class ChristmasInfo {
  /** The same as long as the app runs. */
  private staticData?: SnowballReply;

  requestChristmasListData(callbacks: RequestCallbacks<SnowballReply>): void {
    info.send(player(), callbacks);
  }

  getChristmasStaticData(callbacks: RequestCallbacks<SnowballReply>): void {
    // From memory `done` runs before this method returns. A failed request stores nothing, so the
    // next call asks again.
    if (this.staticData) callbacks.done?.(this.staticData);
    else this.requestChristmasStaticData(callbacks);
  }

  requestChristmasStaticData({ done, failed }: RequestCallbacks<SnowballReply>): void {
    staticData.send(player(), {
      done: (data) => {
        this.staticData = data;
        done?.(data);
      },
      failed,
    });
  }

  requestChristmasGameInfo(level: number, callbacks: RequestCallbacks<SnowballReply>): void {
    // Level 2 becomes "propLevel_2"; a level not listed sends undefined, and the request still
    // goes out.
    const propsLevel = LEVELS.includes(level) ? `propLevel_${level}` : undefined;
    start.send({ ...player(), propsLevel }, callbacks);
  }

  requestChristmasReward(indexes: readonly number[] = [], callbacks: RequestCallbacks<SnowballReply> = {}): void {
    // No indexes give "-1", while [0, 2] gives "0,2".
    const [first = NONE, ...others] = indexes;
    reward.send({ ...player(), rewardIndexs: [first, ...others].join(',') }, callbacks);
  }
}

/**
 * A function, so that each request takes the uid of whoever is the user at that moment.
 */
const player = () => ({ uid: g.user.uid });

declare module '../core/context' {
  interface Context {
    christmasInfo: ChristmasInfo;
  }
}
