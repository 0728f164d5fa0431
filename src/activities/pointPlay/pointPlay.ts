import { g } from '../../core/context';
import { LobbyBeanEvent } from '../../core/events';
import { ApiRequest, type ReplyOf } from '../../core/http/ApiRequest';
import { listOf, maybe, num, recordOf, some, str } from '../../core/http/shape';

const row = {
  uid: num,
  name: str,
  gender: str,
  mPic: str,
  sPic: str,
  /** From 1; −1 without a place. */
  rank: num,
  point: num,
  reword: recordOf({ chips: num }),
};

const reply = {
  isOpen: maybe(num),
  leftTime: num,
  startActivityTime: num,
  endActivityTime: num,
  rank: listOf(recordOf(row)),
  user: some(recordOf({ ...row, difference: num, playCount: num })),
};

const otherwise = 'common.badNetworkForLoging';

/** The first places, for the activity center. */
export const pointPlayInfo = new ApiRequest({ path: 'activity_point_play/info', reply, otherwise });

/** All who are paid, and how points are earned. */
export const pointPlayMore = new ApiRequest({
  path: 'activity_point_play/more',
  reply: { ...reply, helpPic: str },
  otherwise,
});

export type PointPlayState = ReplyOf<typeof pointPlayInfo>;
export type PointPlayMore = ReplyOf<typeof pointPlayMore>;
export type PointPlayRow = PointPlayState['rank'][number];

/** Tables show their button while the activity runs. */
export function switchPointPlay(isOpen: number | undefined): void {
  if (isOpen === undefined) return;
  g.user.funcSta['pointPlay'] = isOpen;
  g.eventCenter.emit(LobbyBeanEvent.UPDATA_POINT_PLAY_STATE);
}

const MILLION = 1_000_000;
const TIERS = [2000, 1000, 800, 500, 300, 100, 80].map((millions) => millions * MILLION);

/** The larger the prize, the richer its picture: 0 to 7. */
export function prizeTier(chips: number): number {
  const tier = TIERS.findIndex((least) => chips >= least);
  return tier < 0 ? TIERS.length : tier;
}
