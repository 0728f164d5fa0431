/*
 * Pays a prize for sharing, a limited number of times a day, and builds invitation links from the
 * web address of the request. Only the prize keeps state, a count per player and day.
 */
import { ErrorCode } from '../../src/protocol/errorCode';
import { PerPeriod } from '../accounts/PerPeriod';
import { dayOf } from '../days';
import { webAddressOf } from '../web/address';
import type { FieldReader } from '../web/fields';
import { refuseUnless, route } from '../web/route';
import type { Feature, Services } from './Feature';

const INVITATION_PRIZE = { chips: 20_000 };
const INVITATIONS_A_DAY = 5;

/** Friends read it in the link and type it in the game. */
const inviteCode: FieldReader<string> = (value = '') => (/^\d{8}$/.test(value) ? value : '');

/** Links that invite others to the game. */
export function sharing({ accounts, clock }: Services): Feature {
  const invitations = new PerPeriod(
    () => dayOf(clock),
    () => ({ rewarded: 0 }),
  );
  return {
    routes: {
      'share/getReward': route({}, (player) => {
        const today = invitations.of(player);
        // Counts 0 to 4 pass, so the fifth prize of a day is the last. The count goes up before
        // the prize is granted.
        refuseUnless(today.rewarded < INVITATIONS_A_DAY, ErrorCode.ERR_OVERR_LIMIT);
        today.rewarded++;
        accounts.grant(player, INVITATION_PRIZE);
        return { prize: JSON.stringify(INVITATION_PRIZE) };
      }),
      'share/getShareLink': route({ inviteCode }, (_, { inviteCode }, request) => ({
        link: `${webAddressOf(request)}/${inviteCode && `?inviteCode=${inviteCode}`}`,
      })),
      'share/share': route({}, () => ({})),
    },
  };
}
