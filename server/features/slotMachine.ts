import { ErrorCode } from '../../src/protocol/errorCode';
import { isGameType, roomOf } from '../rooms';
import { SLOT_LINES, slotOdds, spinSlots } from '../rules/slots';
import { whole } from '../web/fields';
import { refuseUnless, route } from '../web/route';
import type { Feature, Services } from './Feature';

/** How many stakes of the table a turn may cost. */
const BETS = [1, 2, 5];
/** The balance would give the win away while the reels still turn. */
const TURNING = 4000;

/** A side game for those who sit at a table and wait for their turn. */
export function slotMachine({ accounts, tables, clock, random }: Services): Feature {
  return {
    routes: {
      'slots/help': route({}, () => ({ bet: BETS, odds: SLOT_LINES })),

      'slots/start': route({ bet: whole }, (player, { bet }) => {
        refuseUnless(BETS.includes(bet), ErrorCode.ERR_PARAM);
        const seat = tables.seatOf(player.uid);
        const room = seat && isGameType(seat.gameType) && roomOf(seat.gameType, seat.classId);
        refuseUnless(room, ErrorCode.ERR_NOT_SIT);
        const stake = room.blind * bet;
        // he must still be able to pay for the hand he is in
        refuseUnless(player.chips - stake >= room.forbiddenPlayChips, ErrorCode.ERR_NOT_SATISFY_CONDITION);
        accounts.addChips(player.uid, -stake);
        const slots = spinSlots(random);
        const odds = slotOdds(slots);
        const winChips = stake * odds;
        if (winChips) {
          accounts.addChips(player.uid, winChips, { silent: true });
          clock.after(TURNING, () => accounts.addChips(player.uid, 0));
        }
        return { slots: [slots], odds, winChips };
      }),
    },
  };
}
