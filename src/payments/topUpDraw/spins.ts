import type { FillValues } from '../../core/lang/fill';
import type { TextKey } from '../../core/lang/textKeys';
import { formatBigInt } from '../../shared/amounts';
import type { DrawState } from './topUpDrawRequests';

/** What a spin leaves behind, as far as the app can tell; tickets are only named when some were paid. */
export function afterSpin(state: DrawState, curTicket: number): DrawState {
  const paidTickets = curTicket > 0;
  const ticktSpinTimes = state.ticktSpinTimes + Number(paidTickets);
  const isTicketOut = (paidTickets && curTicket < state.ticketCond) || ticktSpinTimes >= state.ticketLimit;
  return {
    ...state,
    leftSpinTimes: Math.max(0, state.leftSpinTimes - 1),
    ticktSpinTimes,
    chargSpinTimes: state.chargSpinTimes + Number(!paidTickets),
    hasSpinTimes: state.hasSpinTimes + 1,
    canUseTicket: isTicketOut ? 0 : state.canUseTicket,
  };
}

/** Neither top-ups nor tickets bring another spin today. */
export function isOverToday(state: DrawState): boolean {
  const { leftSpinTimes, hasSpinTimes, totalLimt } = state;
  return (leftSpinTimes === 0 && hasSpinTimes >= totalLimt) || (hasUsedTopUps(state) && !state.canUseTicket);
}

/** What the button promises. */
export function caption(state: DrawState): { key: TextKey; values: FillValues } {
  const { leftSpinTimes, canUseTicket, ticktSpinTimes, ticketLimit, ticketCond } = state;
  if (isOverToday(state)) return { key: 'fadaLottery.useOut', values: {} };
  if (leftSpinTimes > 0) return { key: 'fadaLottery.leftTime', values: { num: leftSpinTimes } };
  if (canUseTicket && ticktSpinTimes < ticketLimit)
    return { key: 'fadaLottery.userTicktGo', values: { ticket: formatBigInt(ticketCond) } };
  return { key: 'fadaLottery.chongQianBa', values: {} };
}

function hasUsedTopUps({ chargSpinTimes, totalLimt, ticketLimit }: DrawState): boolean {
  return chargSpinTimes >= totalLimt - ticketLimit;
}
