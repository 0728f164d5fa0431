/*
 * Pays the relief if the desk agrees, and otherwise refuses with a reason.
 */
import { ErrorCode } from '../../src/protocol/errorCode';
import { refuseUnless, route } from '../web/route';
import type { Feature, Services } from './Feature';

/** Where a broke player takes the chips he was promised. */
export function relief({ relief: desk }: Services): Feature {
  return {
    routes: {
      'bankrupt/getReward': route({}, ({ uid }) => {
        if (desk.canHelp(uid)) return { reward: desk.help(uid) };
        // No help yet today means he doesn't qualify; one or more means he has had his share.
        const hasHadIt = desk.timesToday(uid) > 0;
        refuseUnless(hasHadIt, ErrorCode.ERR_NOT_SATISFY_CONDITION);
        refuseUnless(false, ErrorCode.ERR_DUPLICATED);
      }),
    },
  };
}
