/*
 * Lets players list, find, add and remove friends and send each of them chips once a day. A
 * request for the list also changes things: it greets the player and may seat a bot at a table. A
 * gift is charged to the giver first; a person then gets it by letter, while a bot gets the chips
 * at once and writes back later.
 */
import { ErrorCode } from '../../src/protocol/errorCode';
import { PerPeriod } from '../accounts/PerPeriod';
import type { Account } from '../contract';
import { dayOf } from '../days';
import { GAME_IDS, type GameType, roomsOf } from '../rooms';
import { whole } from '../web/fields';
import { refuseUnless, route } from '../web/route';
import type { Feature, Services } from './Feature';
import { playerCard, playerLooks } from './playerCard';
import { TableMessage } from './tableMessages';

const MOST_FRIENDS = 200;
const GIFT = 10_000;
/** Bots return a gift after a moment. */
const ANSWER_AFTER = 20_000;
const BOTS_PLAY: readonly GameType[] = ['zq', 'korrin'];
/**
 * The position is the rank in the list, so friends at tables come first.
 */
const ORDER = ['table', 'lobby', 'away'];

/** Who is friends with whom, where friends are, and a few chips a day from one to the other. */
export function friends({ accounts, friends, presence, tables, network, clock }: Services): Feature {
  const gifts = new PerPeriod(
    () => dayOf(clock),
    () => new Set<number>(),
  );
  const canSend = (player: Account, uid: number) => Number(!gifts.of(player).has(uid));

  /** A friend who plays does so where the player could join him. */
  const startPlaying = (bot: Account, player: Account) => {
    // The uid decides, so a bot keeps to one game: uid 7 gives 7 % 2 = 1, the second.
    const game = BOTS_PLAY[bot.uid % BOTS_PLAY.length]!;
    const purse = Math.min(bot.chips, player.chips);
    // The poorer of the two sets the limit: with a purse of 50,000, rooms up to a
    // forbiddenPlayChips of 5,000 qualify, and the last of them in the list is taken. If none
    // does, the bot isn't seated.
    const room = roomsOf(game).findLast(({ forbiddenPlayChips }) => forbiddenPlayChips * 10 <= purse);
    if (room) tables.game(game)?.openFor?.(bot, room.classId);
  };

  const whereabouts = (friend: Account) => {
    const seat = tables.seatOf(friend.uid);
    if (!seat) return {};
    const { gameType: svrType, tid, tableType } = seat;
    return { onlineInfo: { svrType, ...network.addressOf(GAME_IDS[svrType as GameType]), tid, tableType } };
  };

  const describe = (player: Account, friend: Account) => {
    const place = presence.of(friend);
    // Must come before whereabouts is called below, so that the answer can include the seat just
    // taken.
    if (friend.isBot && place === 'table' && !tables.seatOf(friend.uid)) startPlaying(friend, player);
    return {
      ...playerLooks(friend),
      chips: friend.chips,
      is_online: Number(place !== 'away'),
      ...whereabouts(friend),
      send_enabled: canSend(player, friend.uid),
      send_friend_chips: GIFT,
    };
  };

  const give = (player: Account, friend: Account) => {
    const words = `${player.name} memberi Anda chip.`;
    // The giver has already been charged by the route, whichever way the chips go.
    if (!friend.isBot) friends.write(player, friend, { words, chips: GIFT });
    else {
      accounts.addChips(friend.uid, GIFT);
      const thanks = { words: `Terima kasih! Ini balasan dari ${friend.name}.`, chips: GIFT };
      clock.after(ANSWER_AFTER, () => friends.write(friend, player, thanks));
    }
  };

  return {
    routes: {
      'friend/list': route({}, (player) => {
        friends.greet(player);
        // A uid without an account gives an empty list here and so drops out.
        const people = [...friends.of(player)].flatMap((uid) => accounts.byUid(uid) ?? []);
        const rank = (friend: Account) => ORDER.indexOf(presence.of(friend));
        // Sorting is done before describe seats any bot, so the order doesn't shift halfway.
        return { info: people.sort((a, b) => rank(a) - rank(b)).map((friend) => describe(player, friend)) };
      }),

      'friend/search': route({ otherUid: whole }, (player, { otherUid }) => {
        const other = accounts.byUid(otherUid);
        refuseUnless(other, ErrorCode.ERR_NOT_FOUND);
        const isFriend = friends.of(player).has(otherUid);
        return { ...playerLooks(other), ...playerCard(accounts, other), is_friend: Number(isFriend) };
      }),

      'friend/add': route({ dstUid: whole }, (player, { dstUid }) => {
        const own = friends.of(player);
        // One's own uid is refused like an unknown one.
        refuseUnless(accounts.byUid(dstUid) && dstUid !== player.uid, ErrorCode.ERR_NOT_FOUND);
        // the app knows this code as a full list
        refuseUnless(own.size < MOST_FRIENDS, ErrorCode.ERR_NOT_PERMISSION);
        own.add(dstUid);
        // Who sits at no table has nobody to tell.
        tables.seatOf(player.uid)?.broadcast({ type: TableMessage.FRIEND, uid: player.uid, dstUid });
        return {};
      }),

      'friend/delete': route({ dstUid: whole }, (player, { dstUid }) => {
        friends.of(player).delete(dstUid);
        return {};
      }),

      'friend/send': route({ dstUid: whole }, (player, { dstUid }) => {
        // Being a friend and having an account are both needed; if either is missing, the answer
        // is the same.
        const friend = friends.of(player).has(dstUid) && accounts.byUid(dstUid);
        refuseUnless(friend, ErrorCode.ERR_NOT_FOUND);
        refuseUnless(canSend(player, dstUid), ErrorCode.ERR_OVERR_LIMIT);
        // Charged before the gift is noted: if the charge throws, today's gift to this friend is
        // still open.
        accounts.charge(player, GIFT);
        gifts.of(player).add(dstUid);
        give(player, friend);
        return { send_enabled: canSend(player, dstUid) };
      }),
    },
  };
}
