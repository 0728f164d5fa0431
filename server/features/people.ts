import { ErrorCode } from '../../src/protocol/errorCode';
import { PerPlayer } from '../accounts/PerPlayer';
import { MAGIC_PRICE } from '../content/props';
import type { Account } from '../contract';
import { GAME_IDS } from '../rooms';
import { type FieldReader, text, whole } from '../web/fields';
import { refuseUnless, route } from '../web/route';
import type { Feature, Services } from './Feature';
import { gameType } from './gameType';
import { TableMessage } from './tableMessages';

const MOST_FRIENDS = 200;
const LONGEST_NAME = 20;

const name: FieldReader<string> = (value = '') => {
  const trimmed = value.trim();
  const isName = trimmed.length > 0 && trimmed.length <= LONGEST_NAME && !/\p{Extended_Pictographic}/u.test(trimmed);
  return isName ? trimmed : new Error(`must be a name of up to ${LONGEST_NAME} letters`);
};

/** What players learn of each other, and who is friends with whom. */
export function people({ accounts, tables }: Services): Feature {
  const friends = new PerPlayer(() => new Set<number>());

  /** What a player has reached, for his own profile. */
  const classifyInfo = (player: Account) =>
    Object.fromEntries(
      Object.keys(GAME_IDS).map((game) => {
        const { hands, wins, bestWin, mostChips, odds, bestHand } = accounts.scores.of(player, game);
        const winRate = hands ? wins / hands : 0;
        return [
          game,
          { count: hands, winRate, oneMaxWin: bestWin, maxChips: mostChips, odds, maxCard: bestHand?.text ?? '' },
        ];
      }),
    );

  return {
    routes: {
      'users/info': route({}, (player) => {
        const { name, gender, chips, exp, giftId } = player;
        return { name, gender, chips, exp, giftId, safeBox: { isHasPass: 0 }, classifyInfo: classifyInfo(player) };
      }),

      'users/edit': route({ name, gender: text }, (player, wish) => {
        player.name = wish.name;
        player.gender = wish.gender === 'f' ? 'f' : 'm';
        return { name: player.name, gender: player.gender };
      }),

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
