import { g } from '../../core/context';
import { ApiRequest, type ReplyOf } from '../../core/http/ApiRequest';
import { amountText, listOf, maybe, num, recordOf } from '../../core/http/shape';
import { fill } from '../../core/lang/fill';
import type { TextKey } from '../../core/lang/textKeys';
import { ErrorCode } from '../../protocol/errorCode';

const transferShape = recordOf({ dstUid: num, transferChips: num, time: num });
const balances = { boxChips: num, chips: maybe(num) };
const owned = ({ boxChips, chips }: { boxChips: number; chips?: number }) => ({ boxChips, chips });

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
      limitTransfer: amountText,
      transferHistory: listOf(transferShape),
      rateFeeTransfer: num,
    },
    owned,
    codes: { [ErrorCode.ERR_VERIFY_FAIL]: () => {}, ...SAYS_WHY_ITSELF },
    otherwise: 'common.badNetworkForLoging',
  },
  ({ enableTransfer, limitTransfer, transferHistory, rateFeeTransfer }) => {
    Object.assign(g.user, { safeBox: { enableTransfer, limitTransfer, transferHistory }, rateFeeTransfer });
  },
);

/** Whoever has closed the safe box before the answer hears what lies in it now. */
const move = (path: string, codes: Record<number, TextKey>) =>
  new ApiRequest(
    {
      path,
      fields: ['pass', 'chips'],
      isWish: true,
      reply: balances,
      owned,
      codes: { ...codes, ...SAYS_WHY_ITSELF },
      otherwise: 'common.badNetworkForLoging',
    },
    ({ boxChips }, isWatched) => {
      const chips = g.func.formatThousands(boxChips);
      if (!isWatched) g.ui.showTopTip(fill(g.lang.getContent('coffer.moved'), { chips }));
    },
  );

export const deposit = move('safe_box/store', { [ErrorCode.ERR_NOT_ENOUGH]: 'coffer.userChipsNotEnoughTip' });
export const takeOut = move('safe_box/fetch', { [ErrorCode.ERR_OVERR_LIMIT]: 'coffer.cofferChipsNotEnoughTip' });

export const setPassword = new ApiRequest({ path: 'safe_box/setPass', fields: ['pass', 'newPass'], isWish: true });
export const removePassword = new ApiRequest({ path: 'safe_box/cleanPass', fields: ['pass'], isWish: true });

/** Nothing more can be sent today. */
const DAY_IS_FULL = 11_003;
export const transfer = new ApiRequest({
  path: 'safe_box/transfer',
  fields: ['uid', 'dstUid', 'transferChips'],
  isWish: true,
  owned: (_reply, { transferChips }) => ({ boxChips: (g.user.boxChips ?? 0) - Number(transferChips) }),
  codes: { [ErrorCode.ERR_INVALID]: 'coffer.uidNotExist', [DAY_IS_FULL]: 'coffer.transferLimit' },
  otherwise: 'common.badNetworkForLoging',
});

/** Chips sent to somebody; `time` in Unix seconds. */
export type TransferRecord = ReturnType<typeof transferShape>;

declare module '../../core/user/UserRecord' {
  interface UserRecord {
    /** What may be sent from it, and what was; nothing until it was opened. */
    safeBox?: Pick<ReplyOf<typeof openSafeBox>, 'enableTransfer' | 'limitTransfer' | 'transferHistory'>;
    /** What sending chips to others costs, in percent. */
    rateFeeTransfer?: number;
  }
}
