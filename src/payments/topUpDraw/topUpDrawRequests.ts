import { g } from '../../core/context';
import { ApiRequest, type ReplyOf } from '../../core/http/ApiRequest';
import type { FailedReply } from '../../core/http/reply';
import { listOf, maybe, num, recordOf, some, str } from '../../core/http/shape';
import { ErrorCode } from '../../protocol/errorCode';

/** Chips, or phone credit in rupiah. */
const reward = recordOf({ chips: maybe(num), phoneBill: maybe(num) });
export type DrawReward = ReturnType<typeof reward>;

const cell = recordOf({ reward, icon: str });
export type DrawCell = ReturnType<typeof cell>;

export const drawState = new ApiRequest({
  path: 'recharge_lottery/info',
  reply: {
    /** Seconds. */
    startTime: num,
    endTime: num,
    /** The ring's ten cells, clockwise. */
    item: listOf(cell),
    curTicket: maybe(num),
    /** Spins a day, those for tickets among them. */
    totalLimt: num,
    ticketLimit: num,
    /** Tickets for one spin. */
    ticketCond: num,
    /** Spins that came with top-ups and are left. */
    leftSpinTimes: num,
    chargSpinTimes: num,
    ticktSpinTimes: num,
    hasSpinTimes: num,
    canUseTicket: num,
    /** Phone credit that was won and still waits for a number. */
    claim: some(recordOf({ index: str, time: str })),
  },
  owned: ({ curTicket }: { curTicket?: number }) => ({ ticket: curTicket }),
});

const NO_SPINS: readonly number[] = [ErrorCode.ERR_NOT_SATISFY_CONDITION, ErrorCode.ERR_OVERR_LIMIT];
/** There is no spin left to take. */
export const isOutOfSpins = (reply?: FailedReply): boolean => reply !== undefined && NO_SPINS.includes(reply.ret);
export const spin = new ApiRequest({
  path: 'recharge_lottery/spin',
  isWish: true,
  reply: {
    /** The cell that has won; phone credit is claimed with the other two. */
    info: recordOf({ id: num, index: maybe(str), time: str }),
    /** What is left, when tickets were paid. */
    curTicket: num,
  },
  owned: ({ curTicket }: { curTicket: number }) => (curTicket ? { ticket: curTicket } : {}),
  codes: Object.fromEntries(NO_SPINS.map((code) => [code, () => {}])),
  otherwise: 'common.badNetworkForLoging',
});
export const drawHistory = new ApiRequest({
  path: 'recharge_lottery/history',
  reply: { info: listOf(recordOf({ reward, time: num, icon: str })) },
  otherwise: 'common.badNetworkForLoging',
});
export const drawWinners = new ApiRequest({
  path: 'recharge_lottery/lastRecord',
  reply: { info: listOf(recordOf({ userName: str, reward })) },
});
export const claimPhoneCredit = new ApiRequest(
  {
    path: 'recharge_lottery/exchangeTariffe',
    fields: ['phoneOptIndx', 'index', 'time', 'phoneNo'],
    isWish: true,
    otherwise: 'common.badNetworkForLoging',
  },
  () => g.tell('fadaLottery.getSoon'),
);

export type DrawState = ReplyOf<typeof drawState>;
export type DrawSpin = ReplyOf<typeof spin>;
