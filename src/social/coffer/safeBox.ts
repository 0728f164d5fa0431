import { g } from '../../core/context';
import { DataBeanEvent } from '../../core/events';
import { ApiRequest, type ReplyOf } from '../../core/http/ApiRequest';
import { listOf, num, recordOf } from '../../core/http/shape';
import { ErrorCode } from '../../protocol/errorCode';

const transferShape = recordOf({ dstUid: num, transferChips: num, time: num });
const balances = { boxChips: num, chips: num };
const chipsOf = ({ chips }: { chips: number }) => ({ chips });

/** The operator's message says what stands in the way. */
const SAYS_WHY_ITSELF = { [ErrorCode.ERR_FORBIDDEN]: () => {}, [ErrorCode.ERR_LOCKED]: () => {} };

/**
 * The safe box: chips kept apart under a password. The password travels with requests and is kept nowhere. Whoever asks
 * says whether one was wrong or only missing.
 */
export const openSafeBox = new ApiRequest(
  {
    path: 'safe_box/login',
    fields: ['pass'],
    reply: {
      ...balances,
      enableTransfer: num,
      limitTransfer: num,
      transferHistory: listOf(transferShape),
      rateFeeTransfer: num,
    },
    owned: chipsOf,
    codes: { [ErrorCode.ERR_VERIFY_FAIL]: () => {}, ...SAYS_WHY_ITSELF },
    otherwise: 'common.badNetworkForLoging',
  },
  (state) => {
    Object.assign(g.user, { safeBox: state, rateFeeTransfer: state.rateFeeTransfer });
    noteBoxChips(state.boxChips);
  },
);

export const deposit = new ApiRequest(
  {
    path: 'safe_box/store',
    fields: ['pass', 'chips'],
    isWish: true,
    reply: balances,
    owned: chipsOf,
    codes: { [ErrorCode.ERR_NOT_ENOUGH]: 'coffer.userChipsNotEnoughTip', ...SAYS_WHY_ITSELF },
    otherwise: 'common.badNetworkForLoging',
  },
  ({ boxChips }) => noteBoxChips(boxChips),
);

export const takeOut = new ApiRequest(
  {
    path: 'safe_box/fetch',
    fields: ['pass', 'chips'],
    isWish: true,
    reply: balances,
    owned: chipsOf,
    codes: { [ErrorCode.ERR_OVERR_LIMIT]: 'coffer.cofferChipsNotEnoughTip', ...SAYS_WHY_ITSELF },
    otherwise: 'common.badNetworkForLoging',
  },
  ({ boxChips }) => noteBoxChips(boxChips),
);

export const setPassword = new ApiRequest({ path: 'safe_box/setPass', fields: ['pass', 'newPass'], isWish: true });
export const removePassword = new ApiRequest({ path: 'safe_box/cleanPass', fields: ['pass'], isWish: true });

/** Nothing more can be sent today. */
const DAY_IS_FULL = 11_003;
export const transfer = new ApiRequest({
  path: 'safe_box/transfer',
  fields: ['uid', 'dstUid', 'transferChips'],
  isWish: true,
  codes: { [ErrorCode.ERR_INVALID]: 'coffer.uidNotExist', [DAY_IS_FULL]: 'coffer.transferLimit' },
  otherwise: 'common.badNetworkForLoging',
});

/** Whoever shows them hears of it. */
export function noteBoxChips(boxChips: number): void {
  if (g.user.safeBox) g.user.safeBox.boxChips = boxChips;
  g.eventCenter.emit(DataBeanEvent.EVT_USER_BOX_CHIPS_VARY, boxChips);
}

/** Chips sent to somebody; `time` in Unix seconds. */
export type TransferRecord = ReturnType<typeof transferShape>;

declare module '../../core/user/UserRecord' {
  interface UserRecord {
    /** As the server last told of it; nothing until it was opened. */
    safeBox?: ReplyOf<typeof openSafeBox>;
    /** What sending chips to others costs, in percent. */
    rateFeeTransfer?: number;
  }
}

declare module '../../core/events' {
  interface Events {
    /** What lies in the safe box now. */
    'DataBeanEvent.EVT_USER_BOX_CHIPS_VARY': number;
  }
}
