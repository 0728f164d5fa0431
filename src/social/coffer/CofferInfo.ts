import { g } from '../../core/context';
import { ApiRequest, type FailedReply, type ReplyOf, type RequestCallbacks } from '../../core/http/ApiRequest';
import { listOf, num, recordOf } from '../../core/http/shape';
import { ErrorCode } from '../../protocol/errorCode';
import { randomInt } from '../../shared/random';

const transferShape = recordOf({ dstUid: num, transferChips: num, time: num });
const balances = { boxChips: num, chips: num };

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
  codes: { [ErrorCode.ERR_VERIFY_FAIL]: 'coffer.wrongPassword' },
});
const store = new ApiRequest({
  path: 'safe_box/store',
  fields: ['pass', 'chips', 'moveId'],
  reply: balances,
  codes: { [ErrorCode.ERR_NOT_ENOUGH]: 'coffer.userChipsNotEnoughTip' },
});
const fetch = new ApiRequest({
  path: 'safe_box/fetch',
  fields: ['pass', 'chips', 'moveId'],
  reply: balances,
  codes: { [ErrorCode.ERR_OVERR_LIMIT]: 'coffer.cofferChipsNotEnoughTip' },
});
const setPass = new ApiRequest({ path: 'safe_box/setPass', fields: ['pass', 'newPass'] });
const cleanPass = new ApiRequest({ path: 'safe_box/cleanPass', fields: ['pass'] });

/** Nothing more can be sent today. */
const DAY_IS_FULL = 11_003;
const transfer = new ApiRequest({
  path: 'safe_box/transfer',
  fields: ['uid', 'dstUid', 'transferChips', 'moveId'],
  codes: { [ErrorCode.ERR_INVALID]: 'coffer.uidNotExist', [DAY_IS_FULL]: 'coffer.transferLimit' },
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
  /** Wishes to move chips that were never answered. Asked again they keep their number, so that they happen once. */
  private readonly unanswered = new Map<string, number>();

  init(): void {}

  requestCofferLogin({ pass }: { pass?: string }, done: (state: SafeState) => void, failed?: () => void): void {
    const opened = (state: SafeState) => {
      // whatever became of them, it shows now
      this.unanswered.clear();
      g.user.rateFeeTransfer = state.rateFeeTransfer;
      done(state);
    };
    login.send({ pass }, { done: opened, failed: () => failed?.() });
  }

  requestCofferStore({ pass, chips }: Move, done: (balances: SafeBalances) => void, failed?: () => void): void {
    const { moveId, ...callbacks } = this.move(`store ${chips}`, done, failed);
    store.send({ pass, chips, moveId }, callbacks);
  }

  requestCofferFetch({ pass, chips }: Move, done: (balances: SafeBalances) => void, failed?: () => void): void {
    const { moveId, ...callbacks } = this.move(`fetch ${chips}`, done, failed);
    fetch.send({ pass, chips, moveId }, callbacks);
  }

  requestCofferTransfer(
    { receiverUid, chips }: { receiverUid: string; chips: number },
    done: () => void,
    failed?: () => void,
  ): void {
    const { moveId, ...callbacks } = this.move(`transfer ${chips} to ${receiverUid}`, done, failed);
    transfer.send({ uid: g.user.uid, dstUid: receiverUid, transferChips: chips, moveId }, callbacks);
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

  private move<Reply>(wish: string, done: (reply: Reply) => void, failed?: () => void) {
    const moveId = this.unanswered.get(wish) ?? randomInt(1, Number.MAX_SAFE_INTEGER);
    this.unanswered.set(wish, moveId);
    const callbacks: RequestCallbacks<Reply> = {
      done: (reply) => {
        this.unanswered.delete(wish);
        done(reply);
      },
      failed: (reply?: FailedReply) => {
        // an answer that nobody can read leaves it open whether chips have moved
        if (reply && !Number.isNaN(reply.ret)) this.unanswered.delete(wish);
        failed?.();
      },
    };
    return { moveId, ...callbacks };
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
