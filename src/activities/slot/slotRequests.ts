import { g } from '../../core/context';
import { ApiRequest, type ReplyOf } from '../../core/http/ApiRequest';
import { listOf, num, recordOf, type Shape, str } from '../../core/http/shape';
import { ErrorCode } from '../../protocol/errorCode';

/** For each reel one: a text, or a list of them. */
const letters: Shape<string> = (value) => str(value) || listOf(str)(value).join('');

export const slotHelp = new ApiRequest({
  path: 'slots/help',
  reply: {
    /** How many stakes of the table each of the three bets is. */
    bet: listOf(num),
    /** What pays how often the bet: a letter for each reel. */
    odds: listOf(recordOf({ odds: num, type: letters })),
  },
});

/** The server draws and pays; the reels find it. */
export const turnSlots = new ApiRequest(
  {
    path: 'slots/start',
    fields: ['bet'],
    isWish: true,
    reply: { slots: listOf(letters), odds: num, winChips: num },
    codes: { [ErrorCode.ERR_NOT_SATISFY_CONDITION]: 'slot.slotLack', [ErrorCode.ERR_NOT_SIT]: 'slot.slotStand' },
    otherwise: 'common.badNetworkForLoging',
  },
  ({ winChips }, isWatched) => !isWatched && winChips > 0 && g.ui.showPrizeView({ chips: winChips }),
);

export type SlotHelp = ReplyOf<typeof slotHelp>;
export type SlotResult = ReplyOf<typeof turnSlots>;
