import { Period } from '../accounts/Period';
import type { Account } from '../contract';
import { dayOf } from '../days';
import { route } from '../web/route';
import type { Feature, Services } from './Feature';

const PUSH = 17;

/** Gathers which buttons of the app should carry a red dot. With a new day many do: whoever is there is told to look. */
export function redDots({ accounts, pushes, clock }: Services, features: readonly Feature[]): Feature {
  const tellAll = () => {
    for (const { uid } of accounts.humans) pushes.toUser(uid, PUSH, {});
  };
  new Period(
    clock,
    () => dayOf(clock),
    () => {},
    tellAll,
  );
  const dotsOf = (player: Account): Record<string, unknown> =>
    Object.assign({ mail: {}, taskDaily: {} }, ...features.map((feature) => feature.redDots?.(player)));
  return {
    userRecord: (player) => ({ redDot: dotsOf(player) }),
    routes: { 'users/updateUserRedDot': route({}, (player) => ({ redDot: dotsOf(player) })) },
  };
}
