import { g } from '../core/context';
import { ErrorCode } from '../core/errorCode';
import { games } from '../core/games';
import { ApiRequest } from '../core/http/ApiRequest';

const add = new ApiRequest({
  path: 'friend/add',
  fields: ['dstUid', 'gameType'],
  codes: { [ErrorCode.ERR_NOT_PERMISSION]: 'profile.firendLimit' },
});
const remove = new ApiRequest({ path: 'friend/delete', fields: ['dstUid'] });

/** Friends and their requests. */
export class FriendInfo {
  init(): void {}

  requestAddFriend(dstUid: number, done: () => void, failed: () => void): void {
    const game = Object.values(games).find(({ scene }) => scene === g.curScene) ?? games.ludra;
    add.send({ dstUid, gameType: game.serverKey }, { done, failed });
  }

  requestDelFriend(dstUid: number, done: () => void, failed: () => void): void {
    remove.send({ dstUid }, { done, failed });
  }

  /** Whoever asked has gone. */
  cancelRequests(): void {
    add.cancel();
    remove.cancel();
  }
}

declare module '../core/context' {
  interface Context {
    friendInfo: FriendInfo;
  }
}
