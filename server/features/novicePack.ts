import { ErrorCode } from '../../src/protocol/errorCode';
import { PerPlayer } from '../accounts/PerPlayer';
import type { Account } from '../contract';
import { dayOf } from '../days';
import { whole } from '../web/fields';
import { refuseUnless, route } from '../web/route';
import type { Feature, Services } from './Feature';

const REWARDS = [
  { chips: 500_000, exp: 100 },
  { chips: 1_000_000, magic: 10, exp: 100 },
  { chips: 2_000_000, exp: 200 },
];

const Status = { NOT_YET: 0, CLAIMABLE: 1, TAKEN: 2 } as const;

/** A gift for each of a player's first three days; one that he missed waits for him. */
export function novicePack({ accounts, clock }: Services): Feature {
  const packs = new PerPlayer(() => ({ firstDay: dayOf(clock), taken: new Set<number>() }));

  const days = (player: Account) => {
    const { firstDay, taken } = packs.of(player);
    const today = dayOf(clock) - firstDay;
    return REWARDS.map((reward, day) => {
      const status = taken.has(day) ? Status.TAKEN : day <= today ? Status.CLAIMABLE : Status.NOT_YET;
      return { status, reward };
    });
  };

  return {
    userRecord: (player) => ({ novicePack: days(player) }),
    redDots: (player) => ({ novicePack: days(player).some(({ status }) => status === Status.CLAIMABLE) ? 1 : 0 }),
    routes: {
      'novice_pack/list': route({}, (player) => ({ info: days(player) })),
      'novice_pack/reward': route({ day: whole }, (player, { day }) => {
        const entry = days(player)[day - 1];
        refuseUnless(entry?.status === Status.CLAIMABLE, ErrorCode.ERR_REWARD_END);
        packs.of(player).taken.add(day - 1);
        accounts.grant(player, entry.reward);
        return {};
      }),
    },
  };
}
