import { ErrorCode } from '../../protocol/errorCode';
import { g } from '../context';
import type { PrizeRecord } from '../records';
import { ApiRequest } from './ApiRequest';
import { maybe } from './shape';

/** Asks for the reward that came with a letter. Everybody who does has his own, so that they don't wait for each other. */
export const mailReward = () =>
  new ApiRequest(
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
