import { ErrorCode } from '../../src/protocol/errorCode';
import { randomInt } from '../../src/shared/random';
import { PerPlayer } from '../accounts/PerPlayer';
import type { Account } from '../contract';
import { refuseUnless, route } from '../web/route';
import type { Feature, Services } from './Feature';

const MINUTE = 60_000;
/** Each chest of a day takes longer than the one before. */
const WAITS = [1, 3, 5, 10, 20, 30].map((minutes) => minutes * MINUTE);
const THOUSANDS = { least: 20, most: 60 };

/** A chest of chips that opens after a while, again and again. */
export function chest({ accounts, clock, random }: Services): Feature {
  const chests = new PerPlayer(() => ({ opened: 0, readyAt: clock.now() + WAITS[0]! }));

  const state = (player: Account) => {
    const remain = Math.max(0, Math.ceil((chests.of(player).readyAt - clock.now()) / 1000));
    return { status: remain ? 0 : 1, remain };
  };

  return {
    redDots: (player) => ({ timedBox: state(player).status }),
    routes: {
      'online_box/getBox': route({}, state),
      'online_box/getReward': route({}, (player) => {
        refuseUnless(state(player).status, ErrorCode.ERR_TIME_LIMIT);
        const own = chests.of(player);
        own.opened++;
        own.readyAt = clock.now() + WAITS[Math.min(own.opened, WAITS.length - 1)]!;
        const chips = randomInt(THOUSANDS.least, THOUSANDS.most, random) * 1000 * Math.min(own.opened, WAITS.length);
        // the balance would give it away while the reels still roll: the app asks for it afterwards
        accounts.addChips(player.uid, chips, { silent: true });
        return { reward: JSON.stringify({ chips }) };
      }),
      'box/getBox': route({}, state),
    },
  };
}
