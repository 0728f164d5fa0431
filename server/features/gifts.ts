/*
 * Sells gifts to wear at the tables and keeps track of what each player wears. A purchase without
 * receivers goes to keep, which puts the gift in the buyer's bag and on him; one with receivers
 * goes to give, which makes sure that they sit at his table before it charges him. The bags say
 * what is owned and the account says what is worn, and worn brings the two together when it is
 * read.
 */
import { ErrorCode } from '../../src/protocol/errorCode';
import { GIFT_FILE } from '../content/content';
import { GIFT_SHELVES, type Gift, giftById } from '../content/gifts';
import type { Account } from '../contract';
import { type FieldReader, json, optional, whole } from '../web/fields';
import { refuseUnless, route } from '../web/route';
import type { Feature, Services } from './Feature';
import { TableMessage } from './tableMessages';

/** Gifts to wear at the tables, bought for oneself or for others at the same table. */
export function gifts({ accounts, giftBags, tables }: Services): Feature {
  const worn = (player: Account): number => {
    // A gift that is no longer in the bag is taken off here, on reading, so no timer is needed for
    // it.
    if (!giftBags.of(player).some(({ giftId }) => giftId === player.giftId)) player.giftId = 0;
    return player.giftId;
  };

  const wear = (player: Account, giftId: number) => {
    // Ownership isn't checked here: keep adds the gift to the bag first, and the use route looks
    // it up.
    player.giftId = giftId;
    tables.seatOf(player.uid)?.broadcast({ type: TableMessage.SEAT_GIFT, uid: player.uid, giftId });
  };

  /** Only who sits at the giver's table can be given something. */
  const receivers = (player: Account, uids: readonly number[]) => {
    const seat = tables.seatOf(player.uid);
    refuseUnless(seat, ErrorCode.ERR_NOT_SIT);
    const seated = uids.map((uid) => ({ account: accounts.byUid(uid), place: tables.seatOf(uid) }));
    // The giver's table is asked who sits in the receiver's seat number. If uid 7 has seat 3 at
    // another table, seat 3 here holds somebody else or nobody, and the whole purchase is refused.
    const isHere = seated.every(({ account, place }) => account && place && seat.uidAt(place.seatId) === account.uid);
    refuseUnless(isHere, ErrorCode.ERR_NOT_FOUND);
    return { seat, receivers: seated.map(({ account, place }) => ({ account: account!, seatId: place!.seatId })) };
  };

  /** Everybody sees it fly to them, and wear it from then on. */
  const give = (player: Account, gift: Gift, uids: readonly number[]) => {
    const { seat, receivers: others } = receivers(player, uids);
    // One price for each receiver: a gift of 500 for three costs 1,500. It is paid before any bag
    // is touched, so a charge that throws gives nothing away.
    pay(player, gift.chips * others.length);
    for (const { account } of others) {
      giftBags.add(account, gift);
      account.giftId = gift.giftId;
    }
    const dstInfo = others.map(({ account, seatId }) => ({ uid: account.uid, seatId }));
    const { seatId } = seat;
    // One message covers all receivers, so wear, which would send one for each, isn't used here.
    seat.broadcast({ type: TableMessage.GIFT, uid: player.uid, seatId, giftId: gift.giftId, deltaLike: 0, dstInfo });
  };

  const keep = (player: Account, gift: Gift) => {
    pay(player, gift.chips);
    giftBags.add(player, gift);
    wear(player, gift.giftId);
  };

  // Defined after give and keep, which works because they run only on a request, when this line
  // has long been passed.
  const pay = (player: Account, chips: number) => accounts.charge(player, chips, ErrorCode.ERR_CHIPS_NEEDED);

  return {
    userRecord: (player) => ({ giftFile: GIFT_FILE, giftId: worn(player) }),
    routes: {
      'gift_shop/list': route({}, () => ({
        info: GIFT_SHELVES.map(({ name, gifts }) => ({
          name,
          redDot: 0,
          gift: gifts.map(({ giftId, days }) => ({ giftId, days })),
        })),
      })),

      'gift_shop/buy': route({ giftId: whole, dstInfo: optional(uidList, []) }, (player, { giftId, dstInfo }) => {
        const gift = giftById(giftId);
        refuseUnless(gift, ErrorCode.ERR_NOT_FOUND);
        // An empty list of receivers means that the player buys for himself.
        if (dstInfo.length) give(player, gift, dstInfo);
        else keep(player, gift);
        return { giftId };
      }),

      'gift_shop/myList': route({}, (player) => ({ gift: giftBags.of(player), usedGiftId: worn(player) })),

      'gift_shop/use': route({ giftId: whole }, (player, { giftId }) => {
        refuseUnless(
          giftBags.of(player).some((gift) => gift.giftId === giftId),
          ErrorCode.ERR_NOT_FOUND,
        );
        wear(player, giftId);
        return { giftId };
      }),
    },
  };
}

/** The uids in a list of receivers; the seats in it are the app's belief. */
const uidList: FieldReader<number[]> = (value) => {
  const entries = json(value);
  if (!Array.isArray(entries)) return new Error('must be a list of receivers');
  // An entry that is null or lacks a uid becomes NaN, which the check below turns down along with
  // the whole list.
  const uids = entries.map((entry: unknown) => Number((entry as { uid?: unknown } | null)?.uid));
  // A uid named twice is paid for and given once: [7, 7, 9] becomes [7, 9].
  return uids.every(Number.isSafeInteger) ? [...new Set(uids)] : new Error('names receivers without a uid');
};
