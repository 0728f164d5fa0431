import { ApiRequest, type ReplyOf, type RequestCallbacks } from '../../core/http/ApiRequest';
import { listOf, num, recordOf, str } from '../../core/http/shape';
import { ErrorCode } from '../../protocol/errorCode';

const help = new ApiRequest({
  path: 'slots/help',
  reply: {
    /** How many stakes of the table each of the three bets is. */
    bet: listOf(num),
    /** What pays how often the bet: a letter for each reel. */
    odds: listOf(recordOf({ odds: num, type: str })),
  },
});

const start = new ApiRequest({
  path: 'slots/start',
  fields: ['bet'],
  isWish: true,
  reply: { slots: listOf(str), odds: num, winChips: num },
  codes: { [ErrorCode.ERR_NOT_SATISFY_CONDITION]: 'slot.slotLack', [ErrorCode.ERR_NOT_SIT]: 'slot.slotStand' },
  otherwise: 'common.badNetworkForLoging',
});

export type SlotHelp = ReplyOf<typeof help>;
export type SlotResult = ReplyOf<typeof start>;

/** The slot machine at the tables. */
export class SlotInfo {
  requestSlotListData(callbacks: RequestCallbacks<SlotHelp>): void {
    help.send({}, callbacks);
  }

  /** The server draws and pays; whoever asks shows it. */
  requestSlotReward(bet: number, callbacks: RequestCallbacks<SlotResult>): void {
    start.send({ bet }, callbacks);
  }
}

declare module '../../core/context' {
  interface Context {
    slotInfo: SlotInfo;
  }
}
