import { g } from '../../core/context';
import { gameOfScene } from '../../core/games';
import { ApiRequest } from '../../core/http/ApiRequest';
import { nowOwns } from '../../core/user/holdings';
import { ErrorCode } from '../../protocol/errorCode';
import { DEALER } from './RoomBroadcastUtil';

/** One use of a magic emoji; they aren't sold by the box. */
const ITEM = 1;

const useMagic = new ApiRequest({
  path: 'prop_shop/useMagic',
  fields: ['seatId', 'dstUid', 'dstSeatId', 'itemId', 'magicId', 'gameType'],
  isWish: 'each',
  codes: { [ErrorCode.ERR_NOT_ENOUGH]: 'magic.noMagicItem' },
  otherwise: 'magic.magicError',
});

/**
 * Throws a magic emoji at somebody at the table, or at its dealer, who minds nothing. Everybody sees it fly when the
 * operator tells the table.
 */
export function throwMagic(magicId: number, target: { uid: number; seatId: number }): void {
  const { user, lang } = g;
  const gameType = gameOfScene(g.curScene)?.serverKey;
  const isAtDealer = target.seatId === DEALER.seatId;
  const thrown = user.sendMagicCounter ?? 0;
  if (!isAtDealer && thrown >= (user.magicLimit ?? Number.POSITIVE_INFINITY)) {
    g.ui.showTopTip(lang.getContent('table.sendMagicTooBusy'));
    return;
  }
  if (!isAtDealer && user.enableMagic === 0) {
    g.ui.showTopTip(lang.getContent('magic.magicForbiden'));
    return;
  }
  user.sendMagicCounter = thrown + 1;
  const spend = () => {
    nowOwns({ magic: Math.max(0, user.magic - 1) });
  };
  useMagic.send(
    { seatId: user.seatId, dstUid: target.uid, dstSeatId: target.seatId, itemId: ITEM, magicId, gameType },
    { done: spend },
  );
}
