import { g } from '../../core/context';
import type { ServerKey } from '../../core/games';
import { ApiRequest } from '../../core/http/ApiRequest';
import { nowOwns } from '../../core/user/holdings';
import { ErrorCode } from '../../protocol/errorCode';
import { DEALER } from './RoomBroadcastUtil';

/** At whom a magic emoji is thrown. */
export interface MagicThrow {
  targetUid: number;
  targetSeatId: number;
  magicId: number;
  itemId: number;
}

const useMagic = new ApiRequest({
  path: 'prop_shop/useMagic',
  fields: ['seatId', 'dstUid', 'dstSeatId', 'itemId', 'magicId', 'gameType'],
  isWish: true,
  codes: { [ErrorCode.ERR_NOT_ENOUGH]: 'magic.noMagicItem' },
  otherwise: 'magic.magicError',
});

/** Uses up one magic emoji; everybody sees it fly when the operator tells the table. The dealer minds nothing. */
export function throwMagic(gameType: ServerKey, { targetUid, targetSeatId, magicId, itemId }: MagicThrow): void {
  const { user, lang } = g;
  const isAtDealer = targetSeatId === DEALER.seatId;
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
    { seatId: user.seatId, dstUid: targetUid, dstSeatId: targetSeatId, itemId, magicId, gameType },
    { done: spend },
  );
}
