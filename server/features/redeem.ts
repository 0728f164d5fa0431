/*
 * Trades a typed code for its award. findCode counts a player's wrong tries and makes him rest
 * after too many; the handler then refuses a code he has used, one that has ended and one used up
 * by others, and notes the player before granting the award.
 */
import { ErrorCode } from '../../src/protocol/errorCode';
import { PerPlayer } from '../accounts/PerPlayer';
import { REDEEM_CODES } from '../content/redeemCodes';
import type { Account } from '../contract';
import { text } from '../web/fields';
import { refuseUnless, route } from '../web/route';
import type { Feature, Services } from './Feature';

const WRONG_TRIES = 10;
const REST = 10 * 60_000;

/** Codes from the fan page, each good once for every player. Nobody finds one by trying. */
export function redeem({ accounts, clock }: Services): Feature {
  const users = new Map<string, Set<number>>();
  const tries = new PerPlayer(() => ({ wrong: 0, until: 0 }));

  const findCode = (player: Account, typed: string) => {
    const own = tries.of(player);
    refuseUnless(clock.now() >= own.until, ErrorCode.ERR_TIME_LIMIT);
    const name = typed.trim().toUpperCase();
    if (Object.hasOwn(REDEEM_CODES, name)) return { name, ...REDEEM_CODES[name]! };
    own.wrong++;
    // The 10th, 20th and each further tenth miss brings a rest, during which even a right code is
    // refused. A right code doesn't reset the count.
    if (own.wrong % WRONG_TRIES === 0) own.until = clock.now() + REST;
    refuseUnless(false, ErrorCode.ERR_NOT_FOUND);
  };

  return {
    routes: {
      'redeem/get': route({ code: text }, (player, { code }) => {
        const {
          name,
          award,
          endsAt = Number.POSITIVE_INFINITY,
          limit = Number.POSITIVE_INFINITY,
        } = findCode(player, code);
        const usedBy = users.get(name) ?? new Set<number>();
        refuseUnless(!usedBy.has(player.uid), ErrorCode.ERR_EXIST);
        refuseUnless(clock.now() <= endsAt, ErrorCode.ERR_INVALID);
        // With a limit of 100, the hundredth player still finds 99 users and passes.
        refuseUnless(usedBy.size < limit, ErrorCode.ERR_NOT_ENOUGH);
        users.set(name, usedBy.add(player.uid));
        accounts.grant(player, award);
        return { award };
      }),
    },
  };
}
