import { ApiRequest, type ReplyOf, type RequestCallbacks } from '../../core/http/ApiRequest';
import { prize } from '../../core/http/prize';
import { listOf, num, recordOf } from '../../core/http/shape';

const draws = {
  /** Made today. */
  hasGotTimes: num,
  /** Left. */
  canUseTimes: num,
};

const info = new ApiRequest({
  path: 'activity_game_guide/info',
  reply: {
    startActivityTime: num,
    endActivityTime: num,
    info: recordOf({ ...draws, item: listOf(prize), playCount: num }),
  },
  otherwise: 'common.badNetworkForLoging',
});
const spin = new ApiRequest({
  path: 'activity_game_guide/spin',
  isWish: true,
  reply: { index: num, info: recordOf({ ...draws, btnStatus: num }) },
  otherwise: 'common.badNetworkForLoging',
});

export type PlayDrawState = ReplyOf<typeof info>;
export type PlayDraw = ReplyOf<typeof spin>;

/** Draws won by playing. */
export class CustomActPlayDrawInfo {
  requestActPlayDrawListData(callbacks: RequestCallbacks<PlayDrawState>): void {
    info.send({}, callbacks);
  }

  requestRunReward(callbacks: RequestCallbacks<PlayDraw>): void {
    spin.send({}, callbacks);
  }
}

declare module '../../core/context' {
  interface Context {
    customActPlayDrawInfo: CustomActPlayDrawInfo;
  }
}
