import { g } from '../core/context';

/** What lists know of somebody. */
export interface ListedPlayer {
  uid: number;
  name: string;
  gender: string;
  mPic: string;
  sPic: string;
  /** The largest one he has. */
  bPic?: string;
  pic?: string;
}

/** Whoever taps a head in a list sees who that is, above the list. */
export function openPlayer(player: ListedPlayer): void {
  const above = { isDialog: true, isParentShow: true };
  if (player.uid === g.user.uid) g.ui.showWindow('LudraAppProfileView', { ...above, uid: player.uid });
  else g.ui.showWindow('OtherProfileView', { ...above, data: player });
}

/** A player from a list, or only the id of who spoke to everybody. */
export type OtherProfileParams = { data: ListedPlayer } | { isFromSpaker: true; uid: number };
