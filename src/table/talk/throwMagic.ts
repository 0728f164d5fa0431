import { g } from '../../core/context';
import { gameOfScene } from '../../core/games';
import { ApiRequest } from '../../core/http/ApiRequest';
import { ErrorCode } from '../../protocol/errorCode';
import { DEALER } from './RoomBroadcastUtil';

/** One use of a magic emoji; they aren't sold by the box. */
const ITEM = 1;

const useMagic = new ApiRequest({
  path: 'prop_shop/useMagic',
  fields: ['seatId', 'dstUid', 'dstSeatId', 'itemId', 'magicId', 'gameType'],
  isWish: 'each',
  owned: () => ({ magic: Math.max(0, g.user.magic - 1) }),
  codes: { [ErrorCode.ERR_NOT_ENOUGH]: 'magic.noMagicItem' },
  otherwise: 'magic.magicError',
});

/**
 * Throws a magic emoji at somebody at the table, or at its dealer, who minds nothing. Everybody sees it fly when the
 * operator tells the table.
 */
export function throwMagic(magicId: number, target: { uid: number; seatId: number }): void {
  const { user } = g;
  const gameType = gameOfScene(g.curScene)?.serverKey;
  const isAtDealer = target.seatId === DEALER.seatId;
  const thrown = user.sendMagicCounter ?? 0;
  if (!isAtDealer && thrown >= (user.magicLimit ?? Number.POSITIVE_INFINITY)) {
    g.tell('table.sendMagicTooBusy');
    return;
  }
  if (!isAtDealer && user.enableMagic === 0) {
    g.tell('magic.magicForbiden');
    return;
  }
  user.sendMagicCounter = thrown + 1;
  // one at a time: a second tap while the first is on its way only counts
  if (useMagic.isAwaited) return;
  const to = { dstUid: target.uid, dstSeatId: target.seatId };
  useMagic.send({ seatId: user.seatId, ...to, itemId: ITEM, magicId, gameType });
}
