import { g } from '../../core/context';
import { ApiRequest, type ReplyOf } from '../../core/http/ApiRequest';
import { prize } from '../../core/http/prize';
import { listOf, num, recordOf, some } from '../../core/http/shape';
import { announceRedDots } from '../../core/user/redDots';
import { ErrorCode } from '../../protocol/errorCode';

/** A day's reward, and the prize for a whole week. */
export const SignInStatus = { NOT_YET: 0, CLAIMABLE: 1, COLLECTED: 2 } as const;

const weekPrize = some(recordOf({ status: num }));

export const signInList = new ApiRequest({
  path: 'sign_in/list',
  fields: ['packageName', 'fb', 'edition'],
  reply: {
    totalDays: num,
    curDay: num,
    contPrize: weekPrize,
    prizeInfo: listOf(recordOf({ status: num, reward: recordOf({ chips: num }) })),
  },
  otherwise: 'common.badNetworkForLoging',
});

/** For the day after so many, or for the whole week. */
export const claimSignIn = new ApiRequest(
  {
    path: 'sign_in/getAward',
    fields: ['day', 'packageName', 'isContPrize', 'fb', 'edition'],
    isWish: true,
    reply: { prize, contPrize: weekPrize },
    codes: { [ErrorCode.ERR_REWARD_END]: 'common.rewardEnd' },
    otherwise: 'common.badNetworkForLoging',
  },
  ({ prize }, isWatched) => {
    // a day or the week may still be due
    if (!isWatched) signInList.send(signInPlayer(), { done: noteSignIn, asksWhy: () => false });
    g.ui.showPrizeView(prize);
  },
);

export type SignInList = ReplyOf<typeof signInList>;

export const isDayDue = ({ prizeInfo }: SignInList): boolean =>
  prizeInfo.some(({ status }) => status === SignInStatus.CLAIMABLE);

export const isWeekDue = ({ contPrize }: SignInList): boolean => contPrize?.status === SignInStatus.CLAIMABLE;

/** The lobby tells whether there is something to take. */
export function noteSignIn(state: SignInList): void {
  g.user.signIn.status = isDayDue(state) || isWeekDue(state) ? SignInStatus.CLAIMABLE : SignInStatus.COLLECTED;
  announceRedDots();
}

export type SignInAward = ReplyOf<typeof claimSignIn>;

/** Players who came through Facebook get more. */
export const signInPlayer = () => ({
  packageName: g.func.getPackage(),
  fb: g.user.loginType === 'fb' ? 1 : 0,
  edition: 1,
});
