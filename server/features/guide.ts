import { ErrorCode } from '../../src/protocol/errorCode';
import { PerPlayer } from '../accounts/PerPlayer';
import type { Account } from '../contract';
import { refuseUnless, route } from '../web/route';
import type { Feature, Services } from './Feature';
import { gameType } from './gameType';

const REWARD = { chips: 100_000 };

/** New players are shown how Vindle is played, once, and get chips for it. */
export function guide({ accounts }: Services): Feature {
  const visits = new PerPlayer(() => ({ hasSeen: false, hasGotReward: false }));

  const stateOf = (player: Account) => {
    const { hasSeen, hasGotReward } = visits.of(player);
    return { hasGuide: Number(!hasSeen), hasGotReward: Number(hasGotReward), reward: REWARD };
  };

  return {
    userRecord: (player) => ({ newPlayerGuide: { vindle: stateOf(player) } }),
    routes: {
      'guide/setShow': route({ gameType }, (player) => {
        visits.of(player).hasSeen = true;
        return {};
      }),
      'guide/getReward': route({ gameType }, (player) => {
        const visit = visits.of(player);
        refuseUnless(!visit.hasGotReward, ErrorCode.ERR_REWARD_END);
        visit.hasGotReward = true;
        accounts.grant(player, REWARD);
        return { reward: REWARD };
      }),
    },
  };
}
