import { g } from '../../core/context';
import { LobbyBeanEvent } from '../../core/events';
import { gameOfScene, games } from '../../core/games';
import { ApiRequest } from '../../core/http/ApiRequest';
import { listOf, num, recordOf, some, str } from '../../core/http/shape';
import { ErrorCode } from '../../protocol/errorCode';

const friendShape = recordOf({
  uid: num,
  name: str,
  chips: num,
  gender: str,
  mPic: str,
  sPic: str,
  is_online: num,
  /** The table where he plays. */
  onlineInfo: some(recordOf({ svrType: str, ip: str, port: num, tid: num, tableType: num })),
  /** 1 while he can be sent chips, and how many. */
  send_enabled: num,
  send_friend_chips: num,
});

/** Somebody's card: who he is and how well he plays. */
export const personTable = {
  uid: num,
  name: str,
  chips: num,
  exp: num,
  winRate: num,
  hand: num,
  gender: str,
  mPic: str,
  sPic: str,
  is_friend: num,
};
const personShape = recordOf(personTable);

export type Friend = ReturnType<typeof friendShape>;
export type Person = ReturnType<typeof personShape>;

export const sendChips = new ApiRequest({
  path: 'friend/send',
  isWish: true,
  fields: ['dstUid'],
  reply: { send_enabled: num },
});
export const friendList = new ApiRequest({
  path: 'friend/list',
  fields: ['new'],
  reply: { info: listOf(friendShape) },
  otherwise: 'common.badNetworkForLoging',
});
const add = new ApiRequest({
  path: 'friend/add',
  fields: ['dstUid', 'gameType'],
  isWish: true,
  codes: { [ErrorCode.ERR_NOT_PERMISSION]: 'profile.firendLimit' },
});
const remove = new ApiRequest({ path: 'friend/delete', fields: ['dstUid'], isWish: true });
export const searchFriend = new ApiRequest({
  path: 'friend/search',
  fields: ['otherUid'],
  reply: personTable,
  otherwise: 'friend.noSearchResult',
});

/** Makes or ends a friendship, says how it went, and tells whether they are friends now. Nobody has to wait for it. */
export function switchFriendship(dstUid: number, areFriends: boolean, ended: (areFriends: boolean) => void): void {
  const done = () => {
    g.tell(areFriends ? 'profile.delFriendSuccess' : 'profile.addFriendSuccess');
    g.eventCenter.emit(LobbyBeanEvent.UPDATE_FRIEND_DATA);
    ended(!areFriends);
  };
  const failed = () => {
    g.tell(areFriends ? 'profile.delFriendFail' : 'profile.addFriendFail');
    ended(areFriends);
  };
  const { serverKey: gameType } = gameOfScene(g.curScene) ?? games.ludra;
  if (areFriends) remove.send({ dstUid }, { done, failed });
  else add.send({ dstUid, gameType }, { done, failed });
}
