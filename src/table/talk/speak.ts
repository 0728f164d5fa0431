import { g } from '../../core/context';
import { TableBeanEvent } from '../../core/events';
import type { TextKey } from '../../core/lang/textKeys';
import { canBeHeard } from '../canBeHeard';
import { RoomBroadcastUtil, type Speaker } from './RoomBroadcastUtil';

/** Says a line to the table; false, with a word why, when that can't be done now. */
export function sayToTable(line: string): boolean {
  if (!line) return refuse('table.sendEmptyMessage');
  if (!g.isSelfSit) return refuse('table.noSitChat');
  return send(RoomBroadcastUtil.concatNormalChatBroadcastMsg(me(), line));
}

export function showEmojiToTable(id: number): boolean {
  if (!g.isSelfSit) return refuse('table.sendEmojiNotInSeat');
  return send(RoomBroadcastUtil.concatEmojiBroadcastMsg(me(), id));
}

function me(): Speaker {
  const { uid, seatId, gender, sPic, mPic } = g.user;
  return { uid, seatId, gender, pic: sPic || mPic };
}

function send(message: string): boolean {
  if (!canBeHeard()) return false;
  g.eventCenter.emit(TableBeanEvent.EVT_CLI_USER_TABLE_BROADCAST, message);
  g.eventCenter.emit(TableBeanEvent.EVT_BROADCAST_DELAY_CLOSE_MENU_PANEL);
  return true;
}

function refuse(why: TextKey): false {
  g.tell(why);
  return false;
}
