import { g } from '../../core/context';
import { ApiRequest, type ReplyOf, type RequestCallbacks } from '../../core/http/ApiRequest';
import { prize } from '../../core/http/prize';
import { mapOf, maybe, num, recordOf, str } from '../../core/http/shape';
import { ErrorCode } from '../../protocol/errorCode';

const list = new ApiRequest({
  path: 'invite_code/list',
  reply: {
    /** 0 once the server has a picture that links with this code show. */
    need_upload: maybe(num),
    info: recordOf({
      inviteCode: str,
      /** Friends who have entered it. */
      inviteNumber: num,
      /** Chips for each of them. */
      inviteSend: num,
      /** By the tiers' numbers, from 1 on. */
      prizeState: mapOf(num),
      prizeInfo: mapOf(recordOf({ reward: recordOf({ chips: num }) })),
    }),
  },
  otherwise: 'common.badNetworkForLoging',
});
/** Rewards of tiers and of codes come one at a time. */
const reward = new ApiRequest(
  {
    path: 'invite_code/getReward',
    fields: ['index', 'inviteCode'],
    isWish: true,
    reply: { prize: maybe(prize) },
    codes: {
      [ErrorCode.ERR_FINISH]: 'invitation.invitationAlreadyTips',
      [ErrorCode.ERR_OVERR_LIMIT]: 'invitation.invitationOwnTips',
      [ErrorCode.ERR_NOT_FOUND]: 'invitation.invitationWrongTips',
      // so many friends haven't come yet, or their gift was taken
      [ErrorCode.ERR_NOT_SATISFY_CONDITION]: () => {},
    },
    otherwise: 'common.badNetworkForLoging',
  },
  ({ prize }) => prize && g.ui.showPrizeView(prize),
);

export type Invitations = ReplyOf<typeof list>;
type RewardCallbacks = RequestCallbacks<ReplyOf<typeof reward>>;

/** Everybody has a code; friends who enter it bring chips to both. */
export class InvitationInfo {
  requestInvitationListData(callbacks: RequestCallbacks<Invitations>): void {
    list.send({}, callbacks);
  }

  /** For so many friends; tiers count from 1. */
  requestGiftReward(tier: number, callbacks: RewardCallbacks): void {
    reward.send({ index: tier }, callbacks);
  }

  /** For a friend's code. */
  requestInvitationReward(inviteCode: string, callbacks?: RewardCallbacks): void {
    reward.send({ inviteCode }, callbacks);
  }
}

declare module '../../core/context' {
  interface Context {
    invitationInfo: InvitationInfo;
  }
}
