/*
 * Sends the safe box's requests to the server and hands the answers to the caller's callbacks.
 * Each request is described once as a module-level constant with its path, fields and, where there
 * are any, texts for error codes; the class methods only fill in the fields and send. Logging in
 * does more: it writes the fee rate to `g.user` and tells a wrong password from one that wasn't
 * given. No password or balance is held in the class itself.
 */
import { g } from '../../core/context';
import { ApiRequest, type FailedReply, type ReplyOf, type RequestCallbacks } from '../../core/http/ApiRequest';
import { listOf, num, recordOf } from '../../core/http/shape';
import { ErrorCode } from '../../protocol/errorCode';

const transferShape = recordOf({ dstUid: num, transferChips: num, time: num });
/**
 * Both halves of the chips, as the replies to storing, fetching and logging in carry them.
 */
const balances = { boxChips: num, chips: num };
const chipsOf = ({ chips }: { chips: number }) => ({ chips });

/** The operator's message says what stands in the way. */
const SAYS_WHY_ITSELF = { [ErrorCode.ERR_FORBIDDEN]: () => {}, [ErrorCode.ERR_LOCKED]: () => {} };

const store = new ApiRequest({
  path: 'safe_box/store',
  fields: ['pass', 'chips'],
  isWish: true,
  reply: balances,
  owned: chipsOf,
  codes: { [ErrorCode.ERR_NOT_ENOUGH]: 'coffer.userChipsNotEnoughTip', ...SAYS_WHY_ITSELF },
  otherwise: 'common.badNetworkForLoging',
});
const fetch = new ApiRequest({
  path: 'safe_box/fetch',
  fields: ['pass', 'chips'],
  isWish: true,
  reply: balances,
  owned: chipsOf,
  codes: { [ErrorCode.ERR_OVERR_LIMIT]: 'coffer.cofferChipsNotEnoughTip', ...SAYS_WHY_ITSELF },
  otherwise: 'common.badNetworkForLoging',
});
const setPass = new ApiRequest({ path: 'safe_box/setPass', fields: ['pass', 'newPass'], isWish: true });
const cleanPass = new ApiRequest({ path: 'safe_box/cleanPass', fields: ['pass'], isWish: true });

/** Nothing more can be sent today. */
const DAY_IS_FULL = 11_003;
/**
 * No reply shape is declared, so `done` gets no typed balances here, unlike after storing or
 * fetching.
 */
const transfer = new ApiRequest({
  path: 'safe_box/transfer',
  fields: ['uid', 'dstUid', 'transferChips'],
  isWish: true,
  codes: { [ErrorCode.ERR_INVALID]: 'coffer.uidNotExist', [DAY_IS_FULL]: 'coffer.transferLimit' },
  otherwise: 'common.badNetworkForLoging',
});

/**
 * ERR_VERIFY_FAIL has an empty handler because `requestCofferLogin` decides whether a tip is due;
 * a text here would also show when no password was typed.
 */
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
  codes: { [ErrorCode.ERR_VERIFY_FAIL]: () => {}, ...SAYS_WHY_ITSELF },
  otherwise: 'common.badNetworkForLoging',
});

/** Chips sent to somebody; `time` in Unix seconds. */
export type TransferRecord = ReturnType<typeof transferShape>;
/**
 * Derived from the requests, so a change to a reply shape reaches every user of these types.
 */
export type SafeState = ReplyOf<typeof login>;
export type SafeBalances = ReplyOf<typeof store>;

/**
 * `chips` is the amount to move, not a balance.
 */
interface Move {
  pass?: string;
  chips: number;
}

/** The safe box: chips kept apart under a password. The password travels with requests and is kept nowhere. */
export class CofferInfo {
  /** `refused` hears that the password was wrong, or missing. */
  requestCofferLogin(
    { pass }: { pass?: string },
    { done, failed }: RequestCallbacks<SafeState>,
    refused?: () => void,
  ): void {
    // The rate is stored before `done` runs, so whatever `done` opens can already read it.
    const opened = (state: SafeState) => {
      g.user.rateFeeTransfer = state.rateFeeTransfer;
      done?.(state);
    };
    // Without a reply `isLocked` is false: `failed` still runs, but neither the tip nor `refused`
    // does.
    const closed = (reply?: FailedReply) => {
      const isLocked = reply?.ret === ErrorCode.ERR_VERIFY_FAIL;
      // who hasn't typed any password didn't type a wrong one
      if (isLocked && pass !== undefined) g.ui.showTopTip(g.lang.getContent('coffer.wrongPassword'));
      // `failed` hears of every failure and comes first; `refused` follows only after
      // ERR_VERIFY_FAIL.
      failed?.(reply);
      if (isLocked) refused?.();
    };
    login.send({ pass }, { done: opened, failed: closed });
  }

  /**
   * The spread passes a fresh object, so the request doesn't share the caller's.
   */
  requestCofferStore(move: Move, callbacks: RequestCallbacks<SafeBalances>): void {
    store.send({ ...move }, callbacks);
  }

  requestCofferFetch(move: Move, callbacks: RequestCallbacks<SafeBalances>): void {
    fetch.send({ ...move }, callbacks);
  }

  requestCofferTransfer(
    { receiverUid, chips }: { receiverUid: string; chips: number },
    callbacks: RequestCallbacks<object>,
  ): void {
    // The sender is taken from `g.user`, so a caller names only the receiver.
    transfer.send({ uid: g.user.uid, dstUid: receiverUid, transferChips: chips }, callbacks);
  }

  requestCofferSetPass(words: { pass?: string; newPass: string }, callbacks: RequestCallbacks<object>): void {
    setPass.send({ ...words }, callbacks);
  }

  requestCofferCleanPass(words: { pass?: string }, callbacks: RequestCallbacks<object>): void {
    cleanPass.send({ ...words }, callbacks);
  }
}

/**
 * Types `g.cofferInfo` only; the instance has to be assigned elsewhere at run time.
 */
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
