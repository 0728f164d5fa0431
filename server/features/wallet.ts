import { route } from '../web/route';
import type { Feature } from './Feature';

/** The player's balance, for when the app wants to be sure. */
export function wallet(): Feature {
  return {
    userRecord: ({ chips, exp, props, giftId }) => ({
      chips,
      exp,
      ticket: props['ticket'] ?? 0,
      magic: props['magic'] ?? 0,
      speaker: props['speaker'] ?? 0,
      giftId,
    }),
    routes: { 'users/chips': route({}, ({ chips }) => ({ chips })) },
  };
}
