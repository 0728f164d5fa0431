import type { Account } from '../contract';
import { route } from '../web/route';
import type { Feature } from './Feature';

/** Gathers which buttons of the app should carry a red dot. */
export function redDots(features: readonly Feature[]): Feature {
  const dotsOf = (player: Account): Record<string, unknown> =>
    Object.assign({ mail: {}, taskDaily: {} }, ...features.map((feature) => feature.redDots?.(player)));
  return {
    userRecord: (player) => ({ redDot: dotsOf(player) }),
    routes: { 'users/updateUserRedDot': route({}, (player) => ({ redDot: dotsOf(player) })) },
  };
}
