import { g } from '../../core/context';
import { ApiRequest, type ReplyOf } from '../../core/http/ApiRequest';
import { listOf, num, recordOf } from '../../core/http/shape';
import { ErrorCode } from '../../protocol/errorCode';

const transferShape = recordOf({ dstUid: num, transferChips: num, time: num });
const balances = { boxChips: num, chips: num };
const chipsOf = ({ chips }: { chips: number }) => ({ chips });

const store = new ApiRequest({
  path: 'safe_box/store',
  fields: ['pass', 'chips'],
  isWish: true,
  reply: balances,
  owned: chipsOf,
  codes: { [ErrorCode.ERR_NOT_ENOUGH]: 'coffer.userChipsNotEnoughTip' },
});
const fetch = new ApiRequest({
  path: 'safe_box/fetch',
  fields: ['pass', 'chips'],
  isWish: true,
  reply: balances,
  owned: chipsOf,
  codes: { [ErrorCode.ERR_OVERR_LIMIT]: 'coffer.cofferChipsNotEnoughTip' },
});
const setPass = new ApiRequest({ path: 'safe_box/setPass', fields: ['pass', 'newPass'] });
const cleanPass = new ApiRequest({ path: 'safe_box/cleanPass', fields: ['pass'] });

/** Nothing more can be sent today. */
const DAY_IS_FULL = 11_003;
const transfer = new ApiRequest({
  path: 'safe_box/transfer',
  fields: ['uid', 'dstUid', 'transferChips'],
  isWish: true,
  codes: { [ErrorCode.ERR_INVALID]: 'coffer.uidNotExist', [DAY_IS_FULL]: 'coffer.transferLimit' },
});

const login = new ApiRequest({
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
  settles: [store, fetch, transfer],
  codes: { [ErrorCode.ERR_VERIFY_FAIL]: 'coffer.wrongPassword' },
});

/** Chips sent to somebody; `time` in Unix seconds. */
export type TransferRecord = ReturnType<typeof transferShape>;
export type SafeState = ReplyOf<typeof login>;
export type SafeBalances = ReplyOf<typeof store>;

interface Move {
  pass?: string;
  chips: number;
}

/** The safe box: chips kept apart under a password. The password travels with requests and is kept nowhere. */
export class CofferInfo {
  /** `refused` hears that the password was wrong, or missing. */
  requestCofferLogin({ pass }: { pass?: string }, done: (state: SafeState) => void, refused?: () => void): void {
    const opened = (state: SafeState) => {
      g.user.rateFeeTransfer = state.rateFeeTransfer;
      done(state);
    };
    login.send({ pass }, { done: opened, failed: (reply) => reply?.ret === ErrorCode.ERR_VERIFY_FAIL && refused?.() });
  }

  requestCofferStore({ pass, chips }: Move, done: (balances: SafeBalances) => void, failed?: () => void): void {
    store.send({ pass, chips }, { done, failed });
  }

  requestCofferFetch({ pass, chips }: Move, done: (balances: SafeBalances) => void, failed?: () => void): void {
    fetch.send({ pass, chips }, { done, failed });
  }

  requestCofferTransfer(
    { receiverUid, chips }: { receiverUid: string; chips: number },
    done: () => void,
    failed?: () => void,
  ): void {
    transfer.send({ uid: g.user.uid, dstUid: receiverUid, transferChips: chips }, { done, failed });
  }

  requestCofferSetPass({ pass, newPass }: { pass?: string; newPass: string }, done: () => void, failed: () => void) {
    setPass.send({ pass, newPass }, { done, failed: () => failed() });
  }

  requestCofferCleanPass({ pass }: { pass?: string }, done: () => void): void {
    cleanPass.send({ pass }, { done });
  }

  cancelCofferLoginRequest(): void {
    login.cancel();
  }

  cancelCofferStoreRequest(): void {
    store.cancel();
  }

  cancelCofferFetchRequest(): void {
    fetch.cancel();
  }

  cancelCofferTransfer(): void {
    transfer.cancel();
  }

  cancelCofferSetPassRequest(): void {
    setPass.cancel();
  }

  cancelCofferCleanPassRequest(): void {
    cleanPass.cancel();
  }
}

declare module '../../core/context' {
  interface Context {
    cofferInfo: CofferInfo;
  }
}

declare module '../../core/user/UserRecord' {
  interface UserRecord {
    /** What sending chips to others costs, in percent; known once the safe box was opened. */
    rateFeeTransfer?: number;
  }
}
