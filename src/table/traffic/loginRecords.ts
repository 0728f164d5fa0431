import { g } from '../../core/context';
import type { TableLogin } from '../../core/games';

/** What a player asks for when he leaves one table for another. */
export interface TableChange {
  /** Of the table being left. */
  classId: number;
  autoSit: number;
}

const who = () => ({
  uid: g.user.uid,
  loginKey: g.user.loginKey,
  version: g.native.getVersion(),
  processKey: g.gameAppProcessKey,
});

/** The defaults are written back: the kept login is sent again when the link has to be rebuilt. */
export function tableLoginRecord(login: Partial<TableLogin>): object {
  login.systemSelect ??= 1;
  login.autoSit ??= 1;
  const { tid = 0, systemSelect, tableType = 0, classId = 0, autoSit } = login;
  return { ...who(), tid, systemSelect, tableType, classId, autoSit };
}

/** Some servers always choose the seat themselves; a table or a room that is named only narrows their choice. */
export const openLoginRecord = (login: Partial<TableLogin>): object => ({
  ...tableLoginRecord(login),
  systemSelect: 1,
});

export function changeTableRecord({ classId, autoSit }: TableChange): object {
  return { ...who(), classId, autoSit };
}

export const homeForeRecord = (): object => ({ loginKey: g.user.loginKey });

/** Longer messages don't fit a packet. */
const LONGEST_MESSAGE = 1500;

export function userMessageRecord(msg: string): object | undefined {
  if (new TextEncoder().encode(msg).length <= LONGEST_MESSAGE) return { msg };
  g.tell('common.operationFail');
  return undefined;
}
