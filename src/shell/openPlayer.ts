import { g } from '../core/context';

/** What lists know of somebody. */
export interface ListedPlayer extends Pictured {
  uid: number;
  name: string;
}

/** Whoever taps somebody in a list sees who that is, above the list. Of some no more than the id is known. */
export function openPlayer(player: ListedPlayer | { uid: number }): void {
  const above = { isDialog: true, isParentShow: true };
  if (player.uid === g.user.uid) g.ui.showWindow('LudraAppProfileView', { ...above, uid: player.uid });
  else if ('gender' in player) g.ui.showWindow('OtherProfileView', { ...above, data: player });
  else g.ui.showWindow('OtherProfileView', { ...above, uid: player.uid });
}

/** Pictures by their size; not everybody has all of them. */
export interface Pictured {
  gender: string;
  bPic?: string;
  mPic?: string;
  sPic?: string;
  pic?: string;
}

export const largestPicture = ({ bPic, mPic, sPic, pic }: Omit<Pictured, 'gender'>): string =>
  bPic || mPic || sPic || pic || '';

/** Whoever taps somebody's head on his card sees it as large as the display is high. */
export function openHead(player: Pictured): void {
  const head = { gender: player.gender, url: largestPicture(player) };
  g.ui.showWindow('BigHeadView', { ...head, isParentShow: true });
}

/** A player from a list, or only the id of who spoke to everybody. */
export type OtherProfileParams = { data: ListedPlayer } | { uid: number };
