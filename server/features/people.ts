/*
 * Serves a player's own profile, the edit of his name and gender, and his view of somebody else.
 * Figures come from the scores in the accounts: playerCard sums them up, classifyInfo splits them
 * by game, and wealthRank adds the place among the richest. Nothing is kept here; an edit writes
 * to the account itself.
 */
import { ErrorCode } from '../../src/protocol/errorCode';
import { soundsLikeOperator } from '../broadcast/worldLines';
import { MAGIC_PRICE } from '../content/props';
import type { Account } from '../contract';
import { GAME_IDS } from '../rooms';
import { type FieldReader, optional, text, whole } from '../web/fields';
import { refuseUnless, route } from '../web/route';
import type { Feature, Services } from './Feature';
import { gameType } from './gameType';
import { playerCard } from './playerCard';
import { wealthRank } from './ranks';

const LONGEST_NAME = 100;
/** What not every device draws, and signs that nobody sees but that turn the words around them or hide them. */
const NO_LETTERS = /[\p{Extended_Pictographic}\p{C}]/u;

/**
 * A bad name comes back as an Error value instead of being thrown. A missing one counts as empty
 * and is refused.
 */
const name: FieldReader<string> = (value = '') => {
  const trimmed = value.trim();
  // Length is measured after trimming and in UTF-16 units, so 100 pass and 101 don't.
  const isName =
    trimmed.length > 0 && trimmed.length <= LONGEST_NAME && !NO_LETTERS.test(trimmed) && !soundsLikeOperator(trimmed);
  return isName ? trimmed : new Error(`must be a name of up to ${LONGEST_NAME} letters`);
};

/** What players learn of themselves and of each other. */
export function people(services: Services): Feature {
  const { accounts, friends, safes } = services;

  /** What a player has reached, for his own profile. */
  const classifyInfo = (player: Account) =>
    Object.fromEntries(
      Object.keys(GAME_IDS).map((game) => {
        const { hands, wins, bestWin, mostChips, odds, bestHand } = accounts.scores.of(player, game);
        // 3 wins in 12 hands give 0.25; without hands the rate is 0, where dividing would give
        // NaN.
        const winRate = hands ? wins / hands : 0;
        const best = bestHand?.text ?? '';
        // Each game reads its best hand under a name of its own.
        const hand = { maxCard: best, maxPoker: best };
        return [game, { count: hands, winRate, oneMaxWin: bestWin, maxChips: mostChips, odds, ...hand }];
      }),
    );

  return {
    routes: {
      'users/info': route({}, (player) => {
        const { gender, giftId } = player;
        const safeBox = { isHasPass: Number(safes.hasPassword(player)) };
        const rank = wealthRank(services, player);
        return { ...playerCard(accounts, player), rank, gender, giftId, safeBox, classifyInfo: classifyInfo(player) };
      }),

      'users/edit': route(
        { name: (value) => (value === undefined ? undefined : name(value)), gender: text },
        (player, wish) => {
          // A name left out passes the reader as undefined, so the old one stays and gender can be
          // changed alone.
          player.name = wish.name ?? player.name;
          // Gender is written on each edit, and whatever isn't "f" becomes "m".
          player.gender = wish.gender === 'f' ? 'f' : 'm';
          return { name: player.name, gender: player.gender };
        },
      ),

      'users/other': route(
        { otherUid: whole, gameType: optional(gameType, undefined) },
        (player, { otherUid, gameType: game }) => {
          const other = accounts.byUid(otherUid);
          refuseUnless(other, ErrorCode.ERR_NOT_FOUND);
          // Friendship is looked up in the asker's list, not in the other player's.
          const isFriend = friends.of(player).has(otherUid);
          return {
            ...playerCard(accounts, other, game),
            rank: wealthRank(services, other),
            is_friend: Number(isFriend),
            magic: { price: MAGIC_PRICE },
          };
        },
      ),
    },
  };
}
