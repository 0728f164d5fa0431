import { ErrorCode } from '../../src/protocol/errorCode';
import { PerPlayer } from '../accounts/PerPlayer';
import { MAGIC_PRICE } from '../content/props';
import { whole } from '../web/fields';
import { refuseUnless, route } from '../web/route';
import type { Feature, Services } from './Feature';
import { gameType } from './gameType';
import { TableMessage } from './tableMessages';

const MOST_FRIENDS = 200;

/** What players learn of each other, and who is friends with whom. */
export function people({ accounts, tables }: Services): Feature {
  const friends = new PerPlayer(() => new Set<number>());

  return {
    routes: {
      'users/other': route({ otherUid: whole, gameType }, (player, { otherUid, gameType: game }) => {
        const other = accounts.byUid(otherUid);
        refuseUnless(other, ErrorCode.ERR_NOT_FOUND);
        const { hands, wins } = accounts.scores.of(other, game);
        const { name, exp, chips } = other;
        const isFriend = friends.of(player).has(otherUid);
        return {
          name,
          exp,
          chips,
          winRate: hands ? wins / hands : 0,
          is_friend: Number(isFriend),
          magic: { price: MAGIC_PRICE },
        };
      }),

      'friend/add': route({ dstUid: whole }, (player, { dstUid }) => {
        const own = friends.of(player);
        refuseUnless(accounts.byUid(dstUid) && dstUid !== player.uid, ErrorCode.ERR_NOT_FOUND);
        // the app knows this code as a full list
        refuseUnless(own.size < MOST_FRIENDS, ErrorCode.ERR_NOT_PERMISSION);
        own.add(dstUid);
        tables.seatOf(player.uid)?.broadcast({ type: TableMessage.FRIEND, uid: player.uid, dstUid });
        return {};
      }),

      'friend/delete': route({ dstUid: whole }, (player, { dstUid }) => {
        friends.of(player).delete(dstUid);
        return {};
      }),
    },
  };
}
