import { levelByExp } from '../../shared/levels';
import { g } from '../context';
import { DataBeanEvent, LobbyBeanEvent, TableBeanEvent } from '../events';
import { hearNews } from '../news';
import type { UserRecord } from './UserRecord';

/** What a player owns, by the members of the user record that say so. Nobody else writes these. */
export type Holdings = Partial<
  Pick<UserRecord, 'chips' | 'boxChips' | 'exp' | 'level' | 'ticket' | 'magic' | 'speaker'>
>;

/** Whoever shows one of them hears of it. */
const SHOWN_ON = {
  chips: DataBeanEvent.EVT_USER_CHIPS_CHANGE,
  boxChips: DataBeanEvent.EVT_USER_BOX_CHIPS_VARY,
  ticket: LobbyBeanEvent.UPDATE_EXCHANGE_TICKET,
  speaker: TableBeanEvent.EVT_UPDATE_SPEAKER_NUM,
  magic: TableBeanEvent.EVT_UPDATE_MAGIC_NUM,
} as const;

interface Source {
  /** When it was heard, or when the question was asked that it answers. */
  moment: number;
  isAnswer: boolean;
}

const sources = new Map<string, Source>();

/** It is so now. Pushes and the packets of a table come in the order in which things happened: the last one is right. */
export function nowOwns(holdings: Holdings): void {
  note(holdings, { moment: hearNews(), isAnswer: false });
}

/**
 * An answer says so. Whatever was heard since the question, or answers a later one, is newer and stays. False when a
 * later question was answered differently: they may have arrived in either order, so nobody knows what is true. After a
 * wish neither does a push: it may have been sent before the chips were moved. What it doesn't name stays as it was.
 */
export function answerOwns(holdings: Holdings, asked: number, isWish = false): boolean {
  const named = Object.entries(holdings).filter(([, value]) => value !== undefined);
  const entries = named as [keyof Holdings, number][];
  const isNewer = (name: string) => (sources.get(name)?.moment ?? 0) < asked;
  const isCertain = entries.every(
    ([name, value]) => isNewer(name) || !(isWish || sources.get(name)!.isAnswer) || g.user[name] === value,
  );
  note(Object.fromEntries(entries.filter(([name]) => isNewer(name))), { moment: asked, isAnswer: true });
  return isCertain;
}

function note(holdings: Holdings, source: Source): void {
  for (const name of Object.keys(holdings)) sources.set(name, source);
  const { exp = g.user.exp } = holdings;
  if (exp !== g.user.exp) g.user.level = levelByExp(exp);
  Object.assign(g.user, holdings);
  for (const [name, event] of Object.entries(SHOWN_ON)) {
    if (holdings[name as keyof Holdings] !== undefined) g.eventCenter.emit(event);
  }
}
