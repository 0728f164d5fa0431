import { g } from '../../core/context';
import { ApiRequest } from '../../core/http/ApiRequest';
import { maybe } from '../../core/http/shape';
import type { PrizeRecord } from '../../core/records';
import { ErrorCode } from '../../protocol/errorCode';

/** Asks for the reward that came with a letter. */
export const mailReward = new ApiRequest(
  {
    path: 'mail/getGiftAll',
    fields: ['id', 'type'],
    isWish: true,
    reply: { gift: maybe((gift) => gift as PrizeRecord | string) },
    codes: { [ErrorCode.ERR_NOT_EXIST]: 'common.rewardEnd' },
    otherwise: 'common.badNetworkForLoging',
  },
  ({ gift }) => gift && g.ui.showPrizeView(gift),
);
