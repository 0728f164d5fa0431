import { ErrorCode } from '../../src/protocol/errorCode';
import { PerPeriod } from '../accounts/PerPeriod';
import { PerPlayer } from '../accounts/PerPlayer';
import { dayOf } from '../days';
import { webAddressOf } from '../web/address';
import { type FieldReader, whole } from '../web/fields';
import { refuseUnless, route } from '../web/route';
import type { Feature, Services } from './Feature';

const HOUR = 3_600_000;
const FILM_PRIZE = { chips: 50_000 };
const INVITATION_PRIZE = { chips: 20_000 };
const INVITATIONS_A_DAY = 5;

/** Friends read it in the link and type it in the game. */
const inviteCode: FieldReader<string> = (value = '') => (/^\d{8}$/.test(value) ? value : '');

/** Links that invite others to the game, and thanks for a watched film. */
export function sharing({ accounts, clock }: Services): Feature {
  /** When each place last paid for a film; nobody here can check that it was watched. */
  const films = new PerPlayer(() => new Map<number, number>());
  const invitations = new PerPeriod(
    () => dayOf(clock),
    () => ({ rewarded: 0 }),
  );
  return {
    routes: {
      'share/getReward': route({}, (player) => {
        const today = invitations.of(player);
        refuseUnless(today.rewarded < INVITATIONS_A_DAY, ErrorCode.ERR_OVERR_LIMIT);
        today.rewarded++;
        accounts.grant(player, INVITATION_PRIZE);
        return { prize: JSON.stringify(INVITATION_PRIZE) };
      }),
      'share/getShareLink': route({ inviteCode }, (_, { inviteCode }, request) => ({
        link: `${webAddressOf(request)}/${inviteCode && `?inviteCode=${inviteCode}`}`,
      })),
      'share/share': route({}, () => ({})),
      'advertise/getReward': route({ placeId: whole }, (player, { placeId }) => {
        const seen = films.of(player);
        refuseUnless(clock.now() - (seen.get(placeId) ?? 0) >= HOUR, ErrorCode.ERR_RE_LOGIN);
        seen.set(placeId, clock.now());
        accounts.grant(player, FILM_PRIZE);
        return { prize: FILM_PRIZE };
      }),
    },
  };
}
