/*
 * Sells props, uses them up and lets players tip the dealer. Counts live on the account under the
 * prop's id: buying adds to them, and throwing magic or using a loudspeaker takes one off. Magic
 * and tips need a seat, since the whole table is told of them, while a loudspeaker's line goes out
 * to the world.
 */
import { ErrorCode } from '../../src/protocol/errorCode';
import { speakToWorld } from '../broadcast/worldLines';
import { MAGIC_PRICE, PROPS } from '../content/props';
import type { Account } from '../contract';
import { type GameType, roomOf } from '../rooms';
import { text, whole } from '../web/fields';
import { refuseUnless, route } from '../web/route';
import type { Feature, Services } from './Feature';
import { DEALER, TableMessage } from './tableMessages';

const MAGIC_PER_MINUTE = 20;
const ANSWER_TIME = 1000;
/** It runs across everybody's screen. */
const LONGEST_LINE = 500;

const MAGIC_IDS = new Set([1, 3, 5, 7, 8, 10, 11, 12, 17, 18]);

/** Things that are used up: magic emoji thrown at a table, loudspeakers, and tips for the dealer. */
export function props({ accounts, tables, pushes, clock }: Services): Feature {
  // Lists each prop on sale, with 0 for those the player never had.
  const owned = ({ props }: Account) => PROPS.map(({ propId }) => ({ propId, count: props[propId] ?? 0 }));

  // With 3 left this stores 2; with none it refuses before anything changes, so a count can't fall
  // below zero here.
  const use = (player: Account, propId: string) => {
    const left = player.props[propId] ?? 0;
    refuseUnless(left > 0, ErrorCode.ERR_NOT_ENOUGH);
    player.props[propId] = left - 1;
    // The app takes one off by itself when the answer comes; the true total has to reach it after that.
    clock.after(ANSWER_TIME, () => accounts.tellProp(player, propId));
  };

  return {
    userRecord: () => ({ enableMagic: 1, magicLimit: MAGIC_PER_MINUTE }),
    routes: {
      'prop_shop/list': route({}, () => ({
        info: [{ name: 'Populer', redDot: 0, prop: PROPS.map(({ propId }) => ({ propId })) }],
      })),

      'prop_shop/myList': route({}, (player) => ({ info: { prop: owned(player) } })),

      'prop_shop/buy': route({ propId: text }, (player, { propId }) => {
        const prop = PROPS.find((prop) => prop.propId === propId);
        refuseUnless(prop, ErrorCode.ERR_NOT_FOUND);
        // The charge comes first: if it fails, no props are added.
        accounts.charge(player, prop.chips);
        accounts.addProp(player, propId, prop.count);
        // The answer is a function, so the props are counted when it is called, not at this point.
        return () => ({ prop: { prop: owned(player) } });
      }),

      'prop_shop/useMagic': route(
        { dstUid: whole, dstSeatId: whole, magicId: whole },
        (player, { dstUid, dstSeatId, magicId }) => {
          const seat = tables.seatOf(player.uid);
          refuseUnless(seat, ErrorCode.ERR_NOT_SIT);
          refuseUnless(MAGIC_IDS.has(magicId), ErrorCode.ERR_PARAM);
          // apps number the seats of some tables their own way
          const target = dstSeatId === DEALER.seatId ? DEALER : tables.seatOf(dstUid);
          // The dealer is at hand at each table. A player has to sit at the thrower's own: if
          // dstUid holds seat 3 elsewhere, seat 3 here belongs to another or nobody, and the throw
          // is refused.
          const isHere = target === DEALER || (target && seat.uidAt(target.seatId) === dstUid);
          refuseUnless(target && isHere, ErrorCode.ERR_NOT_FOUND);
          // Owned magic goes first, and chips are charged when none is left. The checks stand
          // above this, so a refused throw costs nothing.
          if (player.props['magic']) use(player, 'magic');
          else accounts.charge(player, MAGIC_PRICE);
          const { uid } = player;
          const { seatId } = seat;
          seat.broadcast({ type: TableMessage.MAGIC, magicId, uid, seatId, dstUid, dstSeatId: target.seatId });
          return {};
        },
      ),

      'prop_shop/sentChips': route({}, (player) => {
        const seat = tables.seatOf(player.uid);
        refuseUnless(seat, ErrorCode.ERR_NOT_SIT);
        // A tip is one blind of the room. An unknown room gives 0, which is refused below.
        const chips = roomOf(seat.gameType as GameType, seat.classId)?.blind ?? 0;
        refuseUnless(chips, ErrorCode.ERR_NOT_ENOUGH);
        accounts.charge(player, chips);
        const { uid, name } = player;
        const { seatId } = seat;
        seat.broadcast({ type: TableMessage.CHIPS, uid, name, seatId, dstSeatId: DEALER.seatId, chips });
        return { chips };
      }),

      'prop_shop/useSpeaker': route({ msg: text }, (player, { msg }) => {
        const line = msg.trim();
        // Checked before the loudspeaker is used, so an empty or overlong line doesn't cost one.
        refuseUnless(line && line.length <= LONGEST_LINE, ErrorCode.ERR_PARAM);
        use(player, 'speaker');
        speakToWorld(pushes, player, line);
        return {};
      }),
    },
  };
}
