import { g } from '../../core/context';
import { ApiRequest, type ReplyOf } from '../../core/http/ApiRequest';
import { prize } from '../../core/http/prize';
import { mapOf, maybe, num, recordOf, str } from '../../core/http/shape';
import { ErrorCode } from '../../protocol/errorCode';

/** Everybody has a code; friends who enter it bring chips to both. */
export const invitations = new ApiRequest({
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
/** For so many friends, by the tier's number from 1 on, or for the code of one. */
export const invitationReward = new ApiRequest(
  {
    path: 'invite_code/getReward',
    fields: ['index', 'inviteCode'],
    isWish: true,
    reply: { prize: maybe(prize) },
    codes: {
      [ErrorCode.ERR_FINISH]: 'invitation.invitationAlreadyTips',
      [ErrorCode.ERR_OVERR_LIMIT]: 'invitation.invitationOwnTips',
      [ErrorCode.ERR_NOT_FOUND]: 'invitation.invitationWrongTips',
    },
    otherwise: 'common.badNetworkForLoging',
  },
  ({ prize }) => prize && g.ui.showPrizeView(prize),
);

export type Invitations = ReplyOf<typeof invitations>;
